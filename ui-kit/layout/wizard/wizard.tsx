/*
 * Renders the navigation and the form of one step, while the caller owns `current` and hears of
 * moves through `onChange`. The measured width decides whether the navigation lies folded in a
 * section. The form is keyed by the step, so each step mounts a fresh one, and an effect then
 * moves lost focus to the new heading.
 */
import { clsx } from 'clsx';
import { useLayoutEffect, useRef } from 'react';
import { useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { ExpandableSection } from '../expandable-section/expandable-section.tsx';
import { StepForm } from './step-form.tsx';
import { StepNavigation } from './step-navigation.tsx';
import styles from './wizard.module.css';
import type { WizardProps, WizardStep } from './wizard-props.ts';

/** Leads through a long form step by step. The way back is always free, the way on leads through each step's `onNext`. */
export function Wizard({ steps, current, onChange, onCancel, className, ref, ...rest }: WizardProps) {
  const root = useObjectRef(ref);
  const heading = useRef<HTMLHeadingElement>(null);
  // True below 689px, and also before the first measurement, which counts as width 0.
  const isNarrow = useWidthClass(root) !== 'xs';
  const texts = useTexts().wizard;
  // `current` has to be an index into a list that is not empty; otherwise `step` is undefined and
  // reading its heading throws.
  const step = steps[current] as WizardStep;

  const page = `${current} ${step.heading}`;
  // Starts as the present page, so that mounting takes no focus.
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
