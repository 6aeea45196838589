import { clsx } from 'clsx';
import { type ComponentProps, type CSSProperties, useRef, useState } from 'react';
import { Button } from '../../../forms/button/button.tsx';
import { useTexts } from '../../../texts.ts';
import { PanelSlider, type PanelSliderProps } from '../../panel-slider/panel-slider.tsx';
import type { Drawer } from '../app-layout.tsx';
import { type FocusControl, usePanelFocus } from '../focus-control.ts';
import { FrameContext } from '../frame.ts';
import styles from './drawers.module.css';
import motionStyles from './motion.module.css';
import { Toggle } from './toggle.tsx';
import toggleStyles from './toggles.module.css';

interface ClassicDrawerProps extends Pick<ComponentProps<'section'>, 'aria-label'> {
  drawer: Drawer;
  isMobile: boolean;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
  sizing: Pick<PanelSliderProps, 'size' | 'min' | 'max' | 'onResize'>;
  onDragChange?: (isDragging: boolean) => void;
  focusControl: FocusControl;
  /** It gets the focus also when not its own button opened it. */
  takesFocus: boolean;
  /** While it is closed, a strip with its button stands in its place. */
  hasStrip: boolean;
  /** Where it lies in the window. */
  place: CSSProperties;
}

/** A panel at the side of the page. What is in it stays when it is closed. */
export function ClassicDrawer({
  drawer,
  isMobile,
  isOpen,
  onToggle,
  sizing,
  onDragChange,
  focusControl,
  takesFocus,
  hasStrip,
  place,
  ...rest
}: ClassicDrawerProps) {
  const { id, label, resizable, content } = drawer;
  const texts = useTexts().pageFrame;
  const panel = useRef<HTMLElement>(null);
  usePanelFocus({ panel, id, isOpen, control: focusControl, isWanted: takesFocus });
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);

  const width = isOpen && !isMobile ? { inlineSize: sizing.size } : undefined;
  const hasSlider = resizable && isOpen && !isMobile;
  // On mobile there is no strip, and the click that closes the drawer still comes by here.
  const opener = isOpen || isMobile ? {} : { onClick: () => onToggle(true) };
  return (
    <div
      className={clsx(
        styles.drawer,
        motionStyles['with-motion-horizontal'],
        isMobile && styles['drawer-mobile'],
        !isOpen && styles['drawer-closed'],
        !isOpen && !hasStrip && styles.hide,
      )}
      style={width}
    >
      <div
        className={clsx(styles['drawer-content'], motionStyles['with-motion-horizontal'], !isOpen && styles['drawer-content-clickable'])}
        style={{ ...place, ...width }}
        {...opener}
      >
        {/* It stays while the drawer is open, so that the focus can come from it and go back to it. */}
        {hasStrip && !isMobile && (
          <Toggle ref={focusControl.refs.toggle} drawer={drawer} isOpen={isOpen} className={clsx(styles.toggle, isOpen && styles.hide)} />
        )}
        {hasSlider && (
          <div className={styles['resize-handle-wrapper']}>
            <PanelSlider {...sizing} side="side" aria-label={texts.resize(label)} aria-controls={id} onDragChange={onDragChange} />
          </div>
        )}
        <section
          {...rest}
          ref={panel}
          id={id}
          tabIndex={-1}
          aria-hidden={!isOpen}
          className={styles[resizable ? 'drawer-resize-content' : 'drawer-content-wrapper']}
        >
          <div className={toggleStyles['close-button']}>
            <Button variant="icon" icon="close" aria-label={texts.close(label)} data-takes-focus onClick={() => onToggle(false)} />
          </div>
          {wasOpen && <FrameContext value={{ hasToolbar: false, isMobile }}>{content}</FrameContext>}
        </section>
      </div>
    </div>
  );
}
