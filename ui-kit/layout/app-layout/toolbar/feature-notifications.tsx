/*
 * Lists features in a drawer, each with its name as a heading above its text, and adds a footer
 * only where one is given.
 */
import type { ReactNode } from 'react';
import { List } from '../../../display/list/list.tsx';
import { Box } from '../../box/box.tsx';
import { Drawer } from '../../drawer/drawer.tsx';
import styles from './toolbar-drawer.module.css';

/**
 * The drawn item uses `name` and `text` alone; `id` reaches `List` as part of the item.
 */
interface Feature {
  id: string;
  name: string;
  text: ReactNode;
}

interface FeatureNotificationsProps {
  header: ReactNode;
  features: readonly Feature[];
  /** Where to read on. */
  footer?: ReactNode;
}

/** What a drawer shows to tell of new features. */
export const FeatureNotifications = ({ header, features, footer }: FeatureNotificationsProps) => (
  <Drawer header={header} disableContentPaddings>
    <div className={styles['runtime-feature-notifications-drawer-content']}>
      <List items={features}>
        {({ name, text }) => (
          <>
            <Box variant="h3">{name}</Box>
            {text}
          </>
        )}
      </List>
    </div>
    {footer && <div className={styles['runtime-feature-notifications-footer']}>{footer}</div>}
  </Drawer>
);
