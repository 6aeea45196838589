import { type ReactNode, useLayoutEffect, useRef } from 'react';

interface FieldsProps {
  /** While they are sent they can't be changed: what stands there is what is sent. */
  disabled: boolean;
  children: ReactNode;
}

/** The fields of a form. */
export function Fields({ disabled, children }: FieldsProps) {
  const fields = useRef<HTMLFieldSetElement>(null);
  useLayoutEffect(() => {
    const field = document.activeElement as HTMLElement;
    if (!disabled || !fields.current?.contains(field)) return;
    // The button that sends them keeps the focus meanwhile. Without any, keys would go nowhere.
    const controls = [...(fields.current.form?.elements ?? [])] as HTMLButtonElement[];
    const send = controls.find(({ type }) => type === 'submit');
    send?.focus();
    return () => {
      if (document.activeElement === send) field.focus();
    };
  }, [disabled]);
  return (
    <fieldset ref={fields} disabled={disabled} className="fields">
      {children}
    </fieldset>
  );
}
