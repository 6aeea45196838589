/** How a lock state is shown: an icon of the kit, a class of the application and a word. */
interface StatusStyle {
  readonly icon: 'status-pending' | 'status-positive' | 'status-negative' | 'status-in-progress';
  readonly className: string;
  readonly text: string;
}

const styles = new Map<string | undefined, StatusStyle>([
  ['UNLOCKING', { icon: 'status-pending', className: 'dependency-status-inactive', text: 'Unlocking' }],
  ['UNLOCKED', { icon: 'status-positive', className: 'dependency-status-success', text: 'Unlocked' }],
  ['LOCKED', { icon: 'status-negative', className: 'dependency-status-error', text: 'Locked' }],
]);
const unknown: StatusStyle = { icon: 'status-in-progress', className: 'dependency-status-inactive', text: 'Unknown' };

export const getStatusStyle = (lockState?: string): StatusStyle => ({ ...(styles.get(lockState) ?? unknown) });
