/*
 * Shows the split panel open, closed, floating, under a toolbar and in a narrow window. Frame
 * takes the place of the page frame: it keeps position, open state and size, and hands them down
 * with their setters through the two contexts that the panel reads. The panel calls these setters,
 * and the new state comes back to it the same way. The browser tests use Frame too, so a change to
 * its defaults or measures changes what they expect.
 */
import { type ComponentProps, type ReactNode, useId, useState } from 'react';
import { Badge } from '../../display/badge/badge.tsx';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { FrameContext, SplitPanelContext, type SplitPanelFrame } from '../app-layout/frame.ts';
import { Link } from '../link/link.tsx';
import { SplitPanel } from './split-panel.tsx';

type Position = SplitPanelFrame['position'];

/**
 * Whatever either context carries can be given as a prop, and Frame fills in the rest.
 */
interface FrameProps extends Partial<ComponentProps<typeof FrameContext>['value'] & SplitPanelFrame> {
  children: ReactNode;
}

/** Stands for a page frame, with its panel. */
export function Frame({ hasToolbar = false, isMobile = false, children, ...rest }: FrameProps) {
  // The props for position and open state only give the first value. Later changes of them have no
  // effect, as the state is written over them below.
  const [position, setPosition] = useState<Position>(rest.position ?? 'bottom');
  const [isOpen, setOpen] = useState(rest.isOpen ?? true);
  const [size, setSize] = useState(240);
  // The order matters. Defaults come first, so that props can replace them, even with undefined:
  // onPositionChange={undefined} takes the choice of position away. Position and open state come
  // last, or the props would hold them fast and the buttons of the panel would do nothing.
  const frame: SplitPanelFrame = {
    id: useId(),
    onPositionChange: setPosition,
    onToggle: setOpen,
    size,
    minSize: 160,
    maxSize: 360,
    onResize: setSize,
    hasOwnOpener: false,
    disableContentPaddings: false,
    openButton: null,
    ...rest,
    position,
    isOpen,
  };
  // The panel comes second in the row or column, so it lands below the page area or beside it. The
  // fixed height of 400 gives a panel at the side its height and leaves room for the largest size
  // of 360.
  return (
    <div
      style={{
        display: 'flex',
        flexDirection: position === 'bottom' ? 'column' : 'row',
        inlineSize: '100%',
        blockSize: 400,
        border: '1px solid #879596',
      }}
    >
      <div style={{ flex: 1, minInlineSize: 0, overflow: 'hidden' }}>Devices</div>
      <FrameContext value={{ hasToolbar, isMobile }}>
        <SplitPanelContext value={frame}>{children}</SplitPanelContext>
      </FrameContext>
    </div>
  );
}

const services = ['File share', 'Object storage', 'Registry', 'Clock', 'Mail relay', 'Name server'].map((name) => <p key={name}>{name}</p>);

export default function SplitPanels() {
  return (
    <>
      {(['bottom', 'side'] as const).map((position) => (
        <Row key={position} name={`With all that its header can hold, at the ${position}`}>
          <Frame position={position}>
            <SplitPanel
              header={position === 'bottom' ? 'Harbour gate 4' : 'Harbour gate 5'}
              tag={<Badge color="green">Ready</Badge>}
              info={
                <Link variant="info" aria-label="Info about devices">
                  Info
                </Link>
              }
              description="10.20.4.31"
              actions={<Button>Reboot</Button>}
            >
              {services}
            </SplitPanel>
          </Frame>
        </Row>
      ))}
      <Row name="Closed">
        <Frame isOpen={false}>
          <SplitPanel header="Registry">{services}</SplitPanel>
        </Frame>
      </Row>
      {(['bottom', 'side'] as const).map((position) => (
        <Row key={position} name={`Under a toolbar, at the ${position}`}>
          <Frame position={position} hasToolbar hasOwnOpener>
            <SplitPanel header={position === 'bottom' ? 'Services' : 'Features'}>{services}</SplitPanel>
          </Frame>
        </Row>
      ))}
      <Row name="Over the page, open and closed">
        <Frame isFloating>
          <SplitPanel header="Updates">{services}</SplitPanel>
        </Frame>
        <Frame isFloating position="side" isOpen={false}>
          <SplitPanel header="Jobs">{services}</SplitPanel>
        </Frame>
      </Row>
      <Row name="In a narrow window, without paddings">
        <Frame isMobile disableContentPaddings onPositionChange={undefined}>
          <SplitPanel header="Running now">{services}</SplitPanel>
        </Frame>
      </Row>
    </>
  );
}
