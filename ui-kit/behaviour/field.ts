import { clsx } from 'clsx';
import { createContext, useContext, useId } from 'react';

export type Status = 'invalid' | 'warning';

/** What a form field tells the control in it. */
interface Field {
  controlId?: string;
  labelId?: string;
  /** The ids of its texts, in the order in which they are read. */
  textIds?: string;
  status?: Status;
}

/** An empty one, around controls that are not the field's own, keeps its label and status from them. */
export const FieldContext = createContext<Field>({});

interface Control {
  id?: string;
  status?: Status;
  'aria-label'?: string;
  'aria-labelledby'?: string;
  'aria-describedby'?: string;
}

/** Joins what a control is given itself with what the form field around it says. The control's element takes the `attributes`. */
export function useField(control: Control) {
  const field = useContext(FieldContext);
  const ownId = useId();
  const status = control.status ?? field.status;
  const attributes = {
    id: field.controlId ?? control.id ?? ownId,
    'aria-labelledby': control['aria-labelledby'] ?? (control['aria-label'] ? undefined : field.labelId),
    'aria-describedby': clsx(control['aria-describedby'], field.textIds) || undefined,
    'aria-invalid': status === 'invalid' || undefined,
  };
  return { status, attributes };
}
