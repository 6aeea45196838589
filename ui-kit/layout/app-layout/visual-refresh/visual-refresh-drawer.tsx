/*
 * Renders one drawer as a section that stays in the document while closed, but inert. The layout
 * decides whether it is open, keeps its size and is told when it is to close. The content is first
 * rendered when the drawer opens and then kept, so its state outlasts closing.
 */
import { clsx } from 'clsx';
import { useRef, useState } from 'react';
import { useTexts } from '../../../texts.ts';
import { propertyStyle } from '../../../tokens/properties.ts';
import { useWidth } from '../../../tokens/use-width.ts';
import { PanelSlider } from '../../panel-slider/panel-slider.tsx';
import type { Drawer } from '../app-layout-props.ts';
import { CloseButton } from '../close-button.tsx';
import { usePanelFocus } from '../focus-control.ts';
import type { LayoutState } from '../use-layout-state.ts';
import styles from './visual-refresh-layout.module.css';

interface VisualRefreshDrawerProps {
  drawer: Drawer;
  layout: LayoutState;
}

/** One of several panels at the end of the page. What is in it stays when it is closed. */
export function VisualRefreshDrawer({ drawer, layout }: VisualRefreshDrawerProps) {
  const { id, label, content, resizable } = drawer;
  const { isMobile } = layout;
  // Compares objects, not ids: the drawer must come from layout.drawers itself, as a copy would
  // never count as open.
  const isOpen = drawer === layout.activeDrawer;
  // Already within its limits: a wanted 900 with room for 600 gives 600, and nothing goes below
  // 280.
  const sizing = layout.sizing(id);
  const texts = useTexts().pageFrame;
  const panel = useRef<HTMLElement>(null);
  usePanelFocus({ panel, id, isOpen, control: layout.drawersFocusControl, isWanted: true });
  const [wasOpen, setWasOpen] = useState(isOpen);
  // Set while rendering, so React renders again before it shows anything, and the panel does not
  // open empty. It never returns to false.
  if (isOpen && !wasOpen) setWasOpen(true);
  // True once the drawer was resized or if it has a defaultSize. Otherwise no size is set here,
  // and the style sheet decides.
  const hasOwnSize = !isMobile && layout.ownSizeOf(id) !== undefined;
  // Gives the slider the real width while there is no own size; sizing.size would then rest on the
  // layout's default.
  const width = useWidth(panel, Math.round);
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
          <PanelSlider
            {...sizing}
            size={hasOwnSize ? sizing.size : width}
            side="side"
            aria-label={texts.resize(label)}
            aria-controls={id}
          />
        </div>
      )}
      <div className={styles['drawer-content-container']}>
        <div className={styles['drawer-close-button']}>
          <CloseButton panel={label} onClick={() => layout.onActiveDrawerChange(null)} />
        </div>
        <div className={clsx(styles['drawer-content'], !isOpen && styles['drawer-content-hidden'])}>{wasOpen && content}</div>
      </div>
    </section>
  );
}
