import { clsx } from 'clsx';
import { type CSSProperties, useContext, useRef, useState } from 'react';
import { useTexts } from '../../../texts.ts';
import { PanelSlider, type PanelSliderProps } from '../../panel-slider/panel-slider.tsx';
import type { Drawer } from '../app-layout-props.ts';
import { CloseButton } from '../close-button.tsx';
import { type FocusControl, usePanelFocus } from '../focus-control.ts';
import { FrameContext } from '../frame.ts';
import styles from './drawers.module.css';
import motionStyles from './motion.module.css';
import { Toggle } from './toggle.tsx';
import toggleStyles from './toggles.module.css';

interface ClassicDrawerProps {
  drawer: Drawer;
  /** It takes the focus only where it covers the page. */
  isNavigation?: boolean;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
  sizing: Pick<PanelSliderProps, 'size' | 'min' | 'max' | 'onResize'>;
  onDragChange?: (isDragging: boolean) => void;
  focusControl: FocusControl;
  /** While it is closed, a strip with its button stands in its place. */
  hasStrip: boolean;
  /** Where it lies in the window. */
  place: CSSProperties;
}

/** A panel at the side of the page. What is in it stays when it is closed. */
export function ClassicDrawer({
  drawer,
  isNavigation = false,
  isOpen,
  onToggle,
  sizing,
  onDragChange,
  focusControl,
  hasStrip,
  place,
}: ClassicDrawerProps) {
  const { id, label, resizable, content } = drawer;
  const texts = useTexts().pageFrame;
  const { isMobile } = useContext(FrameContext);
  const panel = useRef<HTMLElement>(null);
  usePanelFocus({ panel, id, isOpen, control: focusControl, isWanted: isMobile || !isNavigation });
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);

  const width = isOpen && !isMobile ? { inlineSize: sizing.size } : undefined;
  const hasSlider = resizable && isOpen && !isMobile;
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
      {/* biome-ignore lint/a11y: the keyboard reaches the button in it. */}
      <div
        className={clsx(styles['drawer-content'], motionStyles['with-motion-horizontal'], !isOpen && styles['drawer-content-clickable'])}
        style={{ ...place, ...width }}
        // On mobile there is no strip, and the click that closes the drawer still comes by here.
        onClick={isOpen || isMobile ? undefined : () => onToggle(true)}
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
          ref={panel}
          id={id}
          // Navigation in it is a landmark by itself.
          aria-label={isNavigation ? undefined : label}
          tabIndex={-1}
          aria-hidden={!isOpen}
          className={styles[resizable ? 'drawer-resize-content' : 'drawer-content-wrapper']}
        >
          <div className={toggleStyles['close-button']}>
            <CloseButton panel={label} onClick={() => onToggle(false)} />
          </div>
          {wasOpen && content}
        </section>
      </div>
    </div>
  );
}
