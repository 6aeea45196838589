import { type ComponentProps, type FocusEvent, type ReactNode, useId } from 'react';
import { mergeProps } from 'react-aria';
import { type Status, useField } from '../../behaviour/field.ts';

export interface RadioOption {
  value: string;
  /** Without it that is the value. */
  label?: ReactNode;
  description?: ReactNode;
  disabled?: boolean;
}

export interface RadioGroupOptions extends Omit<ComponentProps<'div'>, 'onChange' | 'children'> {
  value?: string;
  onChange: (value: string) => void;
  /** Under this name a form sends the value. */
  name?: string;
  disabled?: boolean;
  readOnly?: boolean;
  status?: Status;
}

/** Makes radios one choice. Gives what the element around them takes, and what each of them takes. */
export function useRadioGroup({ value, onChange, name, disabled, readOnly, status, ...rest }: RadioGroupOptions) {
  const ownName = useId();
  const field = useField({ status, ...rest });
  const groupProps = {
    ...mergeProps(rest, { onFocus: passFocusOn }),
    ...field.attributes,
    role: 'radiogroup',
    tabIndex: -1,
    'aria-disabled': disabled || undefined,
    'aria-readonly': readOnly || undefined,
  };
  const radioProps = (option: RadioOption) => ({
    label: option.label ?? option.value,
    description: option.description,
    name: name ?? ownName,
    value: option.value,
    checked: option.value === value,
    disabled: disabled || option.disabled,
    readOnly,
    onChange: () => onChange(option.value),
  });
  return { groupProps, radioProps };
}

/**
 * Whoever puts the focus on a field, like a form on its first invalid one, knows the group only. A press on a text does so too, but must not
 * scroll to another radio: the text would be gone from under the pointer.
 */
function passFocusOn({ target, currentTarget }: FocusEvent<HTMLElement>) {
  if (target !== currentTarget || currentTarget.matches(':active')) return;
  const radio =
    currentTarget.querySelector<HTMLElement>('input:checked:enabled') ?? currentTarget.querySelector<HTMLElement>('input:enabled');
  radio?.focus();
}
