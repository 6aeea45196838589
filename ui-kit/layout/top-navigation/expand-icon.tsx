import { clsx } from 'clsx';
import { Icon } from '../../display/icon/icon.tsx';
import styles from './top-navigation.module.css';

/** Points down, and up while what it belongs to is open. */
export const ExpandIcon = ({ isOpen }: { isOpen: boolean }) => (
  <Icon name="caret-down-filled" height="line" className={clsx(styles.icon, isOpen && styles['icon-open'])} />
);
