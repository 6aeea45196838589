import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { ExpandableSection } from '../expandable-section/expandable-section.tsx';
import { StepForm } from './step-form.tsx';
import { StepNavigation } from './step-navigation.tsx';
import styles from './wizard.module.css';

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

/** Leads through a long form step by step. The way back is always free, the way on leads through each step's `onNext`. */
export function Wizard({ steps, current, onChange, onCancel, className, ref, ...rest }: WizardProps) {
  const root = useObjectRef(ref);
  const heading = useRef<HTMLHeadingElement>(null);
  const isNarrow = useWidthClass(root) !== 'xs';
  const texts = useTexts().wizard;
  const step = steps[current] as WizardStep;

  const page = `${current} ${step.heading}`;
  const lastPage = useRef(page);
  useLayoutEffect(() => {
    // The button that led here went with the step before.
    if (page !== lastPage.current && document.activeElement === document.body) heading.current?.focus();
    lastPage.current = page;
  }, [page]);

  const position = texts.stepOf(current + 1, steps.length);
  const navigation = <StepNavigation steps={steps} current={current} onChange={onChange} isCollapsed={isNarrow} />;
  return (
    <div {...rest} ref={root} className={clsx(styles.wizard, isNarrow && styles['small-container'], className)}>
      {isNarrow ? (
        <ExpandableSection key={current} headingLevel="h2" header={step.optional ? texts.optional(position) : position}>
          {navigation}
        </ExpandableSection>
      ) : (
        navigation
      )}
      <StepForm
        key={`step ${current}`}
        step={step}
        headingRef={heading}
        steps={steps}
        current={current}
        onChange={onChange}
        onCancel={onCancel}
      />
    </div>
  );
}
