/*
 * Keeps the navigation mounted whether it is open or not; only a class on the container changes,
 * so state inside the children outlasts closing.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useRef } from 'react';
import { CloseButton } from '../close-button.tsx';
import { usePanelFocus } from '../focus-control.ts';
import type { LayoutState } from '../use-layout-state.ts';
import styles from './navigation-panel.module.css';

interface NavigationPanelProps extends Pick<ComponentProps<'div'>, 'style' | 'children'> {
  layout: LayoutState;
}

/** The navigation of the page. It stays as it is while it is closed. */
export function NavigationPanel({ layout, style, children }: NavigationPanelProps) {
  // Refers to the inner element, which has `tabIndex` -1 so that it can take the focus itself when
  // nothing inside has `data-takes-focus`.
  const panel = useRef<HTMLDivElement>(null);
  const { isMobile, navigationId: id, navigationOpen: isOpen, onNavigationToggle, navigationFocusControl: control } = layout;
  // On mobile the panel covers the page, so it takes the focus whatever opened it, unless it is
  // only back because there is room again.
  usePanelFocus({ panel, id, isOpen, control, isWanted: isMobile });
  return (
    <div className={clsx(styles['navigation-container'], isOpen && styles['is-navigation-open'])} style={style}>
      <div ref={panel} id={id} tabIndex={-1} className={styles.navigation}>
        {/* There it covers the button that opened it. */}
        {isMobile && (
          <div className={styles['hide-navigation']}>
            <CloseButton panel={layout.ariaLabels.navigation} onClick={() => onNavigationToggle(false)} />
          </div>
        )}
        {children}
      </div>
    </div>
  );
}
