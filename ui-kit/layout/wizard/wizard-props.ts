import type { ComponentProps, ReactNode } from 'react';

export interface WizardStep {
  /** What the list of steps calls it. */
  title: string;
  /** Stands over the form, and has the focus when the step begins. */
  heading: string;
  description?: ReactNode;
  content: ReactNode;
  /** Why the operator could not go on. What is wrong in one field stands at that field. */
  error?: ReactNode;
  /** Where only optional steps lie before the last one, a button skips them. */
  optional?: boolean;
  /**
   * Checks and does what the step is for, and tells whether the operator may go on. Whoever leaves the step does not wait for
   * the answer: it has no effect any more, and the signal tells so.
   */
  onNext?: (signal: AbortSignal) => boolean | Promise<boolean>;
  /** The text of the button that goes on, like "Unlock". */
  next?: string;
  /** What the button is busy with until `onNext` has answered, like "Calling 10.20.4.31". */
  busy?: string;
  /** It is busy from the beginning: the step was left before `onNext` had answered, and is shown again. */
  isBusy?: boolean;
  /** The text of the button that leaves the wizard, like "Unlock later". */
  cancel?: string;
  /** Takes the place of all these buttons. One of the type `submit` goes on. */
  actions?: ReactNode;
  secondaryActions?: ReactNode;
}

export interface WizardProps extends Omit<ComponentProps<'div'>, 'onChange' | 'children'> {
  steps: readonly WizardStep[];
  /** The place of the step that is shown, from 0 on. */
  current: number;
  onChange: (step: number) => void;
  onCancel?: () => void;
}
