/*
 * Draws a box as SVG and, when it is checked or partly so, a line in it. The flags only pick class
 * names and points: there is no state here, and assistive technology is told nothing.
 */
import { clsx } from 'clsx';
import styles from './checkbox-glyph.module.css';

export interface CheckboxGlyphProps {
  checked?: boolean;
  /**
   * Wins over `checked` for the line: with both set, the flat stroke is drawn, not the tick.
   */
  indeterminate?: boolean;
  disabled?: boolean;
  readOnly?: boolean;
}

/** The drawing of a checkbox alone. It fills the positioned element that it stands in. */
export function CheckboxGlyph({ checked, indeterminate, disabled, readOnly }: CheckboxGlyphProps) {
  // Gives a nested list, which `clsx` flattens, dropping the false entries.
  const state = (part: 'box' | 'line') => [disabled && styles[`styled-${part}-disabled`], readOnly && styles[`styled-${part}-readonly`]];
  return (
    <svg viewBox="0 0 14 14" aria-hidden="true" className={styles.root}>
      <rect
        x="0.5"
        y="0.5"
        width="13"
        height="13"
        rx="2"
        className={clsx(
          styles['styled-box'],
          checked && styles['styled-box-checked'],
          indeterminate && styles['styled-box-indeterminate'],
          state('box'),
        )}
      />
      {(checked || indeterminate) && (
        <polyline points={indeterminate ? '3.5,7 10.5,7' : '3,7 6,10 11,4'} className={clsx(styles['styled-line'], state('line'))} />
      )}
    </svg>
  );
}
