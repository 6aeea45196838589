import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, type ReactNode, useId } from 'react';
import { type Status, useField } from '../../behaviour/field.ts';
import { type Look, lookStyle } from '../../tokens/properties.ts';
import styles from './choice-frame.module.css';

/** What a checkbox, a radio and a toggle take. */
export interface ChoiceProps extends Omit<ComponentProps<'input'>, 'type' | 'defaultChecked' | 'children'> {
  checked: boolean;
  /** Without one it has the name of the form field that it stands in, or needs an `aria-label`. */
  label?: ReactNode;
  description?: ReactNode;
  status?: Status;
  /** Whether a `label` around it takes the presses already. */
  inLabel?: boolean;
  /** Shows the ring of the focus wherever the focus is. */
  showOutline?: boolean;
  look?: Pick<Look, `focus-ring-border-${'color' | 'radius' | 'width'}`>;
}

interface ChoiceFrameProps extends ChoiceProps {
  type: 'checkbox' | 'radio';
  /** Gives the drawing its size, and its place on the first line of the label. */
  controlClass: string;
  drawing: ReactNode;
}

/** Lays the browser's own input, unseen, over a drawing, and the texts beside it. A press on any of it reaches the input. */
export function ChoiceFrame({
  type,
  controlClass,
  drawing,
  label,
  description,
  status,
  inLabel,
  showOutline,
  look,
  className,
  style,
  ...rest
}: ChoiceFrameProps) {
  const id = useId();
  const labelId = label && !rest['aria-label'] ? `${id}-label` : undefined;
  const field = useField({
    ...rest,
    status,
    'aria-labelledby': rest['aria-labelledby'] ?? labelId,
    'aria-describedby': clsx(description && `${id}-description`, rest['aria-describedby']),
  });
  const { disabled, readOnly } = rest;
  const hasTexts = Boolean(label || description);
  const Row = hasTexts && !inLabel ? 'label' : 'span';
  return (
    <span className={clsx(styles.wrapper, className)} style={{ ...lookStyle(look), ...style }} hidden={rest.hidden}>
      <Row className={styles['label-wrapper']}>
        <span className={clsx(styles.control, controlClass)}>
          {drawing}
          <input
            {...rest}
            {...field.attributes}
            {...(readOnly && { onClickCapture: refuse, 'aria-readonly': type === 'checkbox' || undefined })}
            type={type}
            className={styles['native-input']}
          />
          <span className={clsx(styles.outline, showOutline && styles['show-outline'])} />
        </span>
        <span className={clsx(styles.content, !hasTexts && styles['empty-content'])}>
          {label && (
            <span id={`${id}-label`} className={clsx(styles.label, disabled && styles['label-disabled'])}>
              {label}
            </span>
          )}
          {description && (
            <span
              id={`${id}-description`}
              className={clsx(
                styles.description,
                type === 'checkbox' && styles['description-bottom-padding'],
                disabled && styles['description-disabled'],
              )}
            >
              {description}
            </span>
          )}
        </span>
      </Row>
    </span>
  );
}

/** Browsers change these inputs whether they are read-only or not, also by keyboard, which ends in a click too. */
function refuse(event: MouseEvent) {
  event.preventDefault();
  event.stopPropagation();
}
