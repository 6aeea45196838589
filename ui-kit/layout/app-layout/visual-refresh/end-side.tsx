import { clsx } from 'clsx';
import { useRef } from 'react';
import { useTexts } from '../../../texts.ts';
import type { PanelTrigger } from '../panel-triggers.tsx';
import { useHeight } from '../use-height.ts';
import type { LayoutState } from '../use-layout-state.ts';
import { SidePanel } from './side-panel.tsx';
import { Triggers } from './triggers.tsx';
import { useOpeningMotion } from './use-opening-motion.ts';
import { VisualRefreshDrawer } from './visual-refresh-drawer.tsx';
import styles from './visual-refresh-layout.module.css';

/** How high the place of a button is, in pixels. */
const buttonPlace = 44;

interface EndSideProps {
  layout: LayoutState;
  triggers: PanelTrigger[];
  /** Whether the column of buttons is there. */
  hasTriggers: boolean;
  /** A drawer is open, or the split panel beside it. */
  isOpen: boolean;
  /** How high the split panel is that stands below the content. */
  atFoot: number;
}

/** The drawers and the buttons that open them. Where help is the only one, it has looks of its own. */
export function EndSide({ layout, triggers, hasTriggers, isOpen, atFoot }: EndSideProps) {
  const { isMobile, drawers, activeDrawer } = layout;
  const texts = useTexts().pageFrame;
  const side = useRef<HTMLDivElement>(null);
  const height = useHeight(side);
  const hasOpenDrawer = activeDrawer !== undefined;
  const isMoving = useOpeningMotion(hasOpenDrawer, side);
  // The split panel reaches under the buttons until a drawer is open.
  const places = Math.floor((height - (hasOpenDrawer ? 0 : atFoot)) / buttonPlace) - 1;
  const hasColumn = !isMobile && triggers.length > 0;
  const buttons = <Triggers triggers={triggers} places={Math.max(places, 1)} />;

  if (drawers.some(({ id }) => id !== 'tools'))
    return (
      <div ref={side} className={clsx(styles['drawers-container'], isOpen && styles['has-open-drawer'])}>
        {drawers.map((drawer) => (
          <VisualRefreshDrawer key={drawer.id} drawer={drawer} layout={layout} />
        ))}
        {hasColumn && (
          <nav
            aria-label={texts.toolbar}
            inert={!hasTriggers}
            className={clsx(
              styles['drawers-desktop-triggers-container'],
              isOpen && styles['has-open-drawer'],
              hasTriggers && styles['has-multiple-triggers'],
            )}
          >
            <div className={styles['drawers-trigger-content']}>{buttons}</div>
          </nav>
        )}
      </div>
    );

  const [help] = drawers;
  return (
    <div ref={side} className={styles['tools-container']}>
      {help && (
        <SidePanel
          kind="tools"
          id={help.id}
          label={help.label}
          isOpen={hasOpenDrawer}
          isMoving={isMoving}
          onClose={() => layout.onActiveDrawerChange(null)}
          focusControl={layout.drawersFocusControl}
          hasButtonsBeside={triggers.length > 1}
        >
          {help.content}
        </SidePanel>
      )}
      {hasColumn && (
        <nav
          aria-label={texts.toolbar}
          className={clsx(
            styles['show-tools'],
            hasTriggers && styles['has-tools-form'],
            hasTriggers && isOpen && styles['has-tools-form-persistence'],
            isMoving && styles.animating,
          )}
        >
          {buttons}
        </nav>
      )}
    </div>
  );
}
