import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, type ReactNode, useId } from 'react';
import { FieldContext, type Status } from '../../behaviour/field.ts';
import styles from './field-wrapper.module.css';
import { Validation } from './validation.tsx';

export interface FieldWrapperProps extends ComponentProps<'div'> {
  label?: ReactNode;
  /** Leaves the label to assistive technology, where the place of the field tells what it is for. */
  hideLabel?: boolean;
  /** A link after the label that leads to more about the field. */
  info?: ReactNode;
  description?: ReactNode;
  /** What is wrong with the value, and how to mend it. */
  error?: ReactNode;
  /** What to think over about the value. An error is shown in its place. */
  warning?: ReactNode;
  /** What the value has to be like. */
  constraint?: ReactNode;
  /** The id of the control, if it has one of its own. */
  controlId?: string;
  /** Whether it holds several controls, each with an `aria-label`. */
  group?: boolean;
}

/** Gives a control its label and all that is to be said about it. */
export function FieldWrapper({
  label,
  hideLabel = false,
  info,
  description,
  error,
  warning,
  constraint,
  controlId: givenId,
  group = false,
  className,
  children,
  ...rest
}: FieldWrapperProps) {
  const id = useId();
  const controlId = givenId ?? `${id}-control`;
  const validation = error || warning;
  const labelId = label ? `${id}-label` : undefined;
  const textIds = clsx(description && `${id}-description`, validation && `${id}-validation`, constraint && `${id}-constraint`) || undefined;
  const status: Status | undefined = error ? 'invalid' : warning ? 'warning' : undefined;

  const field = group ? { status } : { controlId, labelId, textIds, status };
  const groupProps = group && { role: 'group', 'aria-labelledby': labelId, 'aria-describedby': textIds };
  const press = {
    // A button would be pressed together with its label.
    onClick: (event: MouseEvent<HTMLLabelElement>) => {
      event.preventDefault();
      event.currentTarget.control?.focus();
    },
  };

  return (
    <div {...rest} {...groupProps} className={clsx(styles.root, className)}>
      <div className={styles['label-wrapper']}>
        {label && (
          <label {...press} id={labelId} htmlFor={controlId} className={clsx(styles.label, hideLabel && styles['visually-hidden'])}>
            {label}
          </label>
        )}
        {info && <span className={styles.info}>{info}</span>}
      </div>
      {description && (
        <div id={`${id}-description`} className={styles.description}>
          {description}
        </div>
      )}
      <div className={clsx(styles.controls, hideLabel && !info && styles['label-hidden'])}>
        <FieldContext value={field}>
          <div className={styles.control}>{children}</div>
        </FieldContext>
      </div>
      {(validation || constraint) && (
        <div className={styles.hints}>
          {validation && (
            <Validation key={status} id={`${id}-validation`} kind={error ? 'error' : 'warning'}>
              {validation}
            </Validation>
          )}
          {constraint && (
            <div id={`${id}-constraint`} className={clsx(styles.constraint, validation && styles['constraint-has-validation-text'])}>
              {constraint}
            </div>
          )}
        </div>
      )}
    </div>
  );
}
