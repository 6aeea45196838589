import { Component, isValidElement, type ReactNode } from 'react';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { Alert } from '../../display/alert/alert.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import styles from './error-boundary.module.css';

export interface ErrorBoundaryProps {
  /** What has failed. */
  header?: ReactNode;
  /** What the operator can do about it. */
  description?: ReactNode;
  /** Around a part of the page frame, which may have room for a line only: it says the header alone. */
  isFramePart?: boolean;
  /** Another component here, or another `key`, is shown even if the one before has failed. */
  children: ReactNode;
}

/** Takes the place of what cannot be shown, until the operator has it tried again. The page around goes on working. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidUpdate(before: ErrorBoundaryProps, { hasFailed }: { hasFailed: boolean }) {
    if (hasFailed && isAnother(before.children, this.props.children)) this.setState({ hasFailed: false });
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return <Failure {...this.props} onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

const isAnother = (before: ReactNode, now: ReactNode) =>
  isValidElement(before) && isValidElement(now) && (before.type !== now.type || before.key !== now.key);

/** What it says then. */
export function Failure({ header, description, isFramePart, onRetry }: Omit<ErrorBoundaryProps, 'children'> & { onRetry: () => void }) {
  const texts = useTexts().errorBoundary;
  const title = <div className={styles.header}>{header ?? texts.header}</div>;
  const action = (
    <div className={styles.action}>
      <Button variant={isFramePart ? 'inline-link' : 'normal'} onClick={onRetry}>
        {texts.tryAgain}
      </Button>
    </div>
  );
  return isFramePart ? (
    <div ref={passFocusOn} role="alert" className={styles['app-layout-part-fallback']}>
      {title} {action}
    </div>
  ) : (
    <div className={styles['error-boundary']}>
      <Alert type="error" role="alert" header={title} action={action}>
        <div className={styles.description}>{description ?? texts.description}</div>
      </Alert>
    </div>
  );
}
