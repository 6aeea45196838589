import { clsx } from 'clsx';
import type { ComponentProps, KeyboardEvent, MouseEvent, ReactNode } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { FieldContext, type Status, useField } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { lookStyle } from '../../tokens/properties.ts';
import { Button } from '../button/button.tsx';
import type { InputProps } from '../input/input.tsx';
import styles from './prompt-input.module.css';

export interface PromptInputProps extends ComponentProps<'textarea'> {
  /** Called with the text when the operator sends it. The text stays until its owner changes it. */
  onSend: (text: string) => void;
  /** Stands under the text, like the files that go with it. */
  secondaryContent?: ReactNode;
  /** Buttons for what else can be done with the text. */
  secondaryActions?: ReactNode;
  status?: Status;
  look?: InputProps['look'];
}

/** A text that is sent by Enter or its button. It grows with what is typed; Shift and Enter break the line. */
export function PromptInput({
  onSend,
  secondaryContent,
  secondaryActions,
  status,
  look,
  className,
  style,
  ref,
  ...rest
}: PromptInputProps) {
  const texts = useTexts();
  const text = useObjectRef(ref);
  const field = useField({ status, ...rest });
  const { disabled = false, readOnly = false } = rest;

  const send = () => {
    const typed = text.current?.value ?? '';
    if (typed.trim()) onSend(typed);
    text.current?.focus();
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // While letters are put together into a character, Enter ends that.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing || readOnly) return;
    event.preventDefault();
    if (!event.repeat) send();
  };
  const press = {
    // All but its controls looks like a place to type.
    onMouseDown(event: MouseEvent) {
      if ((event.target as Element).closest('a, button, input, select, textarea, [tabindex]')) return;
      event.preventDefault();
      text.current?.focus();
    },
  };

  const primaryAction = (
    <div className={styles['primary-action']}>
      <Button
        variant="icon"
        icon="send"
        aria-label={texts.send}
        disabled={disabled || readOnly}
        onClick={send}
        className={styles['action-button']}
      />
    </div>
  );
  return (
    <FieldContext value={{}}>
      <div
        {...press}
        className={clsx(
          styles.root,
          readOnly && styles['textarea-readonly'],
          disabled && styles.disabled,
          field.status && styles[`textarea-${field.status}`],
          className,
        )}
        style={{ ...lookStyle(look, 'prompt-input-'), ...style }}
        hidden={rest.hidden}
      >
        <div className={styles['textarea-wrapper']}>
          <textarea {...mergeProps(rest, { onKeyDown })} {...field.attributes} ref={text} className={styles.textarea} />
          {!secondaryActions && primaryAction}
        </div>
        {secondaryContent && <div className={styles['secondary-content']}>{secondaryContent}</div>}
        {secondaryActions && (
          <div className={styles['action-stripe']}>
            <div className={styles['secondary-actions']}>{secondaryActions}</div>
            <div className={styles.buffer} />
            {primaryAction}
          </div>
        )}
      </div>
    </FieldContext>
  );
}
