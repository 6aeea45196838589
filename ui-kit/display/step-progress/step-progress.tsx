/*
 * Draws a process as an ordered list, in which each step shows its status, title and details.
 * StepProgress makes the list and marks what runs; the inside of a step comes from the caller's
 * function if there is one, else from StepContent. Both use the same list of running statuses, so
 * the mark for assistive technology and the look agree.
 */
import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import { useTexts } from '../../texts.ts';
import { StatusLabel, type StatusLabelProps } from '../status-label/status-label.tsx';
import styles from './step-progress.module.css';

export interface Step {
  status: StatusLabelProps['type'];
  /** Tells apart steps that have the same title. */
  id?: string;
  /**
   * Serves as the React key where there is no id.
   */
  title: string;
  details?: ReactNode;
}

/**
 * Generic, so that the caller's function gets its own step type, with any further fields.
 */
export interface StepProgressProps<Shown extends Step> extends Omit<ComponentProps<'ol'>, 'children'> {
  steps: readonly Shown[];
  horizontal?: boolean;
  /** Shows a step in a way of its own. */
  children?: (step: Shown) => ReactNode;
}

/**
 * If several steps have one of these, each is marked as the current step.
 */
const running: Step['status'][] = ['loading', 'in-progress', 'pending'];

/** The steps of a process, and how far it has come. */
export function StepProgress<Shown extends Step>({ steps, horizontal, className, style, children, ...rest }: StepProgressProps<Shown>) {
  // `hidden` goes to the outer element as well as to the list, or the box around a hidden list
  // would remain.
  return (
    <div className={clsx(styles.root, horizontal && styles.horizontal, className)} style={style} hidden={rest.hidden}>
      <ol {...rest} className={clsx(styles.list, children && styles.custom)}>
        {steps.map((step) => (
          <li
            key={step.id ?? step.title}
            aria-current={running.includes(step.status) ? 'step' : undefined}
            className={children ? styles.details : styles.container}
          >
            {children ? children(step) : <StepContent {...step} horizontal={horizontal} />}
          </li>
        ))}
      </ol>
    </div>
  );
}

function StepContent({ status, title, details, horizontal }: Step & { horizontal?: boolean }) {
  const texts = useTexts();
  const isRunning = running.includes(status);
  // Connector and heading swap places: horizontally the connector stands beside the icon,
  // vertically the heading does.
  const connector = <div className={styles.connector} />;
  const heading = (
    <div className={clsx(horizontal && styles['horizontal-header'], isRunning && styles.running, status === 'not-started' && styles.ahead)}>
      {title}
    </div>
  );
  return (
    <>
      <div className={styles.header}>
        <StatusLabel type={status} iconLabel={texts.stepStatus[status]} color={isRunning ? 'blue' : undefined} />
        {horizontal ? connector : heading}
      </div>
      {horizontal ? heading : connector}
      {details && <div className={styles.details}>{details}</div>}
    </>
  );
}
