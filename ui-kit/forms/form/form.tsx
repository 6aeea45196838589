import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, type SubmitEvent, useEffect, useRef, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { Validation } from '../field-wrapper/validation.tsx';
import styles from './form.module.css';

export interface FormProps extends Omit<ComponentProps<'form'>, 'action' | 'onSubmit'> {
  header?: ReactNode;
  /** The buttons that end the form. One of them has the type `submit`, so that Enter sends the form too. */
  actions?: ReactNode;
  secondaryActions?: ReactNode;
  /** Why the form as a whole was not taken. */
  error?: ReactNode;
  /** Called when the operator sends the form. Afterwards the first field that is shown as invalid gets the focus. */
  onSubmit?: (event: SubmitEvent<HTMLFormElement>) => unknown;
}

export function Form({ header, actions, secondaryActions, error, onSubmit, className, children, ref, ...rest }: FormProps) {
  const form = useObjectRef(ref);
  const isSending = useRef(false);
  const [attempts, setAttempts] = useState(0);
  useEffect(() => {
    if (attempts === 0) return;
    const invalid = form.current?.querySelectorAll<HTMLElement>('[aria-invalid="true"]') ?? [];
    [...invalid].find((control) => control.checkVisibility())?.focus();
  }, [attempts, form]);

  const submit = async (event: SubmitEvent<HTMLFormElement>) => {
    event.preventDefault();
    // It may stand in a dialog that another form opened, which is not meant.
    event.stopPropagation();
    // A second press of Enter does not send it twice.
    if (isSending.current) return;
    isSending.current = true;
    try {
      await onSubmit?.(event);
    } finally {
      isSending.current = false;
    }
    setAttempts((count) => count + 1);
  };
  return (
    <form {...rest} ref={form} onSubmit={submit} className={clsx(styles.root, className)}>
      {header && <div className={styles.header}>{header}</div>}
      {children}
      {(error || actions || secondaryActions) && (
        <div className={styles.footer}>
          {error && (
            <div className={styles.error}>
              {/* After each attempt it is news again. */}
              <Validation key={attempts} kind="error">
                {error}
              </Validation>
            </div>
          )}
          <div className={styles['actions-section']}>
            {actions && <div className={styles.actions}>{actions}</div>}
            {secondaryActions && <div className={styles['secondary-actions']}>{secondaryActions}</div>}
          </div>
        </div>
      )}
    </form>
  );
}
