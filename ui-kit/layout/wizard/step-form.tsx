import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { Form } from '../../forms/form/form.tsx';
import { useTexts } from '../../texts.ts';
import { Header } from '../header/header.tsx';
import { SpacingStack } from '../spacing-stack/spacing-stack.tsx';
import styles from './wizard.module.css';
import type { WizardProps, WizardStep } from './wizard-props.ts';

interface StepFormProps extends Pick<WizardProps, 'steps' | 'current' | 'onChange' | 'onCancel'> {
  step: WizardStep;
  headingRef: RefObject<HTMLHeadingElement | null>;
}

/** One step. Each has a form of its own, so that nothing of one reaches into the next. */
export function StepForm({ step, headingRef, steps, current, onChange, onCancel }: StepFormProps) {
  const { wizard: texts, stepStatus } = useTexts();
  const last = steps.length - 1;
  const { goOn, goingTo } = useWayOn(step, (to) => to <= last && onChange(to));
  const between = steps.slice(current + 1, last);
  const canSkip = between.length > 0 && between.every(({ optional }) => optional);
  const busy = step.busy ?? stepStatus.loading;
  const isBusy = goingTo !== undefined || step.isBusy;

  const actions = step.actions ?? (
    <>
      {onCancel && (
        <Button variant="link" onClick={() => onCancel()}>
          {step.cancel ?? texts.cancel}
        </Button>
      )}
      {current > 0 && <Button onClick={() => onChange(current - 1)}>{texts.previous}</Button>}
      {canSkip && (
        <Button onClick={() => goOn(last)} busy={goingTo === last && busy} disabled={isBusy}>
          {texts.skipTo(steps[last]?.title ?? '')}
        </Button>
      )}
      <Button type="submit" variant="primary" busy={(goingTo === current + 1 || step.isBusy) && busy} disabled={isBusy}>
        {step.next ?? (current === last ? texts.finish : texts.next)}
      </Button>
    </>
  );
  return (
    <div className={styles.form}>
      <div className={styles['form-header']}>
        <div className={styles['form-header-content']}>
          <Header variant="h1" description={step.description} ref={headingRef}>
            {step.heading}
          </Header>
        </div>
      </div>
      <Form
        error={step.error}
        actions={
          <SpacingStack direction="horizontal" size="xs" className={styles['action-buttons']}>
            {actions}
          </SpacingStack>
        }
        secondaryActions={step.secondaryActions}
        onSubmit={() => goOn(current + 1)}
      >
        {step.content}
      </Form>
    </div>
  );
}

/** Asks the step before it is left for a later one. `goingTo` is that one as long as the step has not answered. */
function useWayOn({ onNext }: WizardStep, onChange: (step: number) => unknown) {
  const [goingTo, setGoingTo] = useState<number>();
  const [taken, setTaken] = useState<{ to: number }>();
  const attempt = useRef<AbortController>(null);
  useEffect(() => () => attempt.current?.abort(), []);

  // The `onChange` of this moment also knows what was typed, and what came, while the step was asked.
  const change = useEffectEvent(onChange);
  useLayoutEffect(() => {
    if (taken) change(taken.to);
  }, [taken]);

  const goOn = async (to: number) => {
    if (goingTo !== undefined) return;
    attempt.current = new AbortController();
    const { signal } = attempt.current;
    try {
      const answer = onNext?.(signal);
      if (answer instanceof Promise) setGoingTo(to);
      if ((await answer) ?? true) setTaken({ to });
    } catch (error) {
      // A call that was given up is no failure.
      if (!signal.aborted) throw error;
    } finally {
      setGoingTo(undefined);
    }
  };
  return { goOn, goingTo };
}
