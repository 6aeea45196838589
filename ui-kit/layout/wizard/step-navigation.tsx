/*
 * Renders the numbered steps of a wizard, of which only those before the current one are buttons.
 * The way back is a plain `onChange`; the way forward is left to the form of the step, which may
 * ask it first.
 */
import { clsx } from 'clsx';
import { useTexts } from '../../texts.ts';
import styles from './wizard.module.css';
import type { WizardProps } from './wizard-props.ts';

interface StepNavigationProps extends Pick<WizardProps, 'steps' | 'current' | 'onChange'> {
  isCollapsed: boolean;
}

export function StepNavigation({ steps, current, onChange, isCollapsed }: StepNavigationProps) {
  const texts = useTexts().wizard;
  return (
    <nav aria-label={texts.steps} className={clsx(styles.navigation, isCollapsed && styles['collapsed-steps-navigation'])}>
      <ol className={styles.list}>
        {steps.map(({ title, optional }, index) => {
          const number = texts.step(index + 1);
          const label = (
            <>
              <span className={styles.circle} />
              <span className={styles.title}>{title}</span>
            </>
          );
          // With `current` at 2 of four steps, 0 and 1 are `enabled`, 2 is `active` and 3 is
          // `disabled`. Going back to 0 disables 1 and 2 again, although the operator has been
          // there.
          const state = index === current ? 'active' : index < current ? 'enabled' : 'disabled';
          return (
            <li key={title} className={clsx(styles.entry, styles[state])} aria-current={index === current ? 'step' : undefined}>
              <span className={styles.number}>{optional ? texts.optional(number) : number}</span>
              {state === 'enabled' ? (
                <button type="button" className={styles.link} onClick={() => onChange(index)}>
                  {label}
                </button>
              ) : (
                <span className={styles.link}>{label}</span>
              )}
            </li>
          );
        })}
      </ol>
    </nav>
  );
}
