import { clsx } from 'clsx';
import { type ComponentProps, useRef } from 'react';
import { Button } from '../../../forms/button/button.tsx';
import { useTexts } from '../../../texts.ts';
import { usePanelFocus } from '../focus-control.ts';
import type { LayoutState } from '../use-layout-state.ts';
import styles from './navigation-panel.module.css';

interface NavigationPanelProps extends Pick<ComponentProps<'div'>, 'style' | 'children'> {
  layout: LayoutState;
}

/** The navigation of the page. It stays as it is while it is closed. */
export function NavigationPanel({ layout, style, children }: NavigationPanelProps) {
  const texts = useTexts().pageFrame;
  const panel = useRef<HTMLDivElement>(null);
  const { isMobile, navigationId: id, navigationOpen: isOpen, onNavigationToggle, navigationFocusControl: control } = layout;
  usePanelFocus({ panel, id, isOpen, control, isWanted: isMobile });
  return (
    <div className={clsx(styles['navigation-container'], isOpen && styles['is-navigation-open'])} style={style}>
      <div ref={panel} id={id} tabIndex={-1} className={styles.navigation}>
        {/* There it covers the button that opened it. */}
        {isMobile && (
          <div className={styles['hide-navigation']}>
            <Button
              variant="icon"
              icon="close"
              aria-label={texts.close(layout.ariaLabels.navigation)}
              data-takes-focus
              onClick={() => onNavigationToggle(false)}
            />
          </div>
        )}
        {children}
      </div>
    </div>
  );
}
