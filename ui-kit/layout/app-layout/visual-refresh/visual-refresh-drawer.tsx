import { clsx } from 'clsx';
import { useRef, useState } from 'react';
import { Button } from '../../../forms/button/button.tsx';
import { useTexts } from '../../../texts.ts';
import { propertyStyle } from '../../../tokens/properties.ts';
import { PanelSlider, type PanelSliderProps } from '../../panel-slider/panel-slider.tsx';
import type { Drawer } from '../app-layout.tsx';
import { type FocusControl, usePanelFocus } from '../focus-control.ts';
import styles from './visual-refresh-layout.module.css';

interface VisualRefreshDrawerProps {
  drawer: Drawer;
  isOpen: boolean;
  onClose: () => void;
  isMobile: boolean;
  sizing: Pick<PanelSliderProps, 'size' | 'min' | 'max' | 'onResize'>;
  focusControl: FocusControl;
}

/** One of several panels at the end of the page. What is in it stays when it is closed. */
export function VisualRefreshDrawer({ drawer, isOpen, onClose, isMobile, sizing, focusControl }: VisualRefreshDrawerProps) {
  const { id, label, content, resizable, defaultSize } = drawer;
  const texts = useTexts().pageFrame;
  const panel = useRef<HTMLElement>(null);
  usePanelFocus({ panel, id, isOpen, control: focusControl, isWanted: true });
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  const hasOwnSize = !isMobile && (resizable || defaultSize !== undefined);
  return (
    <section
      ref={panel}
      id={id}
      aria-label={label}
      tabIndex={-1}
      inert={!isOpen}
      className={clsx(styles.drawer, isOpen && styles['is-drawer-open'])}
      style={hasOwnSize ? propertyStyle('drawer-', { size: `${sizing.size}px` }) : undefined}
    >
      {resizable && !isMobile && (
        <div className={styles['drawer-slider']}>
          <PanelSlider {...sizing} side="side" aria-label={texts.resize(label)} aria-controls={id} />
        </div>
      )}
      <div className={styles['drawer-content-container']}>
        <div className={styles['drawer-close-button']}>
          <Button variant="icon" icon="close" aria-label={texts.close(label)} data-takes-focus onClick={onClose} />
        </div>
        <div className={clsx(styles['drawer-content'], !isOpen && styles['drawer-content-hidden'])}>{wasOpen && content}</div>
      </div>
    </section>
  );
}
