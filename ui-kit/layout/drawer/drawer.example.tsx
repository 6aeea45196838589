/*
 * Shows the drawer in five gallery rows: short, long with a sticky footer, loading, without
 * paddings, and under a toolbar. Each drawer stands in a small scrolling frame, because a footer
 * that stays in view shows its effect only where something scrolls. The last row also provides a
 * `FrameContext` value, from which the drawer learns of the toolbar and the expand button.
 */
import type { ReactNode } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { FrameContext } from '../app-layout/frame.ts';
import { Link } from '../link/link.tsx';
import { Drawer } from './drawer.tsx';

/**
 * Twelve lines, from 14:10 to 14:21, meant to be more than the 280px frame can hold. Rows that
 * need little text take `slice(0, 3)`, which ends at 14:12. The minute serves as the key, so it
 * must not occur twice.
 */
const log = [10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21].map((minute) => <div key={minute}>14:{minute} Harbour gate 4 answers</div>);

/** Stands for the drawer of a page frame. */
const Frame = ({ name, children }: { name: string; children: ReactNode }) => (
  // biome-ignore lint/a11y/noNoninteractiveTabindex: what scrolls has to be in reach of the keyboard.
  <section aria-label={name} tabIndex={0} style={{ blockSize: 280, inlineSize: 320, overflow: 'auto', border: '1px solid #879596' }}>
    {children}
  </section>
);

export default function Drawers() {
  // Shared by the long row and the toolbar row. The button shows an icon alone, so its name for
  // screen readers has to come from `aria-label`.
  const actions = <Button variant="icon" icon="refresh" aria-label="Refresh log" />;
  return (
    <>
      <Row name="A short content, with a footer">
        <Frame name="Short">
          <Drawer header="Log" footer={<Link href="#logs">All logs</Link>}>
            Nothing happened today.
          </Drawer>
        </Frame>
      </Row>
      <Row name="A long content, with a footer that stays in view">
        <Frame name="Long">
          <Drawer header="Log" headerActions={actions} footer={<Button>Save log</Button>} stickyFooter>
            {log}
          </Drawer>
        </Frame>
      </Row>
      <Row name="Loading">
        <Frame name="Loading">
          <Drawer header="Log" loading="Loading log" />
        </Frame>
      </Row>
      <Row name="Without paddings">
        <Frame name="Plain">
          <Drawer disableContentPaddings>{log.slice(0, 3)}</Drawer>
        </Frame>
      </Row>
      <Row name="Under a toolbar, where it can be expanded">
        <FrameContext value={{ hasToolbar: true, isMobile: false, hasExpandButton: true }}>
          <Frame name="Under a toolbar">
            <Drawer header="Log of Harbour gate 4 and 5" headerActions={actions}>
              {log.slice(0, 3)}
            </Drawer>
          </Frame>
        </FrameContext>
      </Row>
    </>
  );
}
