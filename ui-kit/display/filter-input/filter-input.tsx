import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { useEffect } from 'react';
import { Input, type InputProps } from '../../forms/input/input.tsx';
import { useTexts } from '../../texts.ts';
import styles from './filter-input.module.css';

export interface FilterInputProps extends Omit<InputProps, 'type' | 'value' | 'defaultValue' | 'onChange' | 'endControl'> {
  value: string;
  onChange: (value: string) => void;
  /** How many items the text has found. */
  matches?: number;
}

/** Finds items of a collection by a text. */
export function FilterInput({ value, onChange, matches, className, style, ...rest }: FilterInputProps) {
  const texts = useTexts();
  const results = value && matches !== undefined ? texts.matches(matches) : '';

  // biome-ignore lint/correctness/useExhaustiveDependencies: each key begins the pause anew, also where it changes no result.
  useEffect(() => {
    if (!results) return;
    const pause = setTimeout(() => announce(results, 'polite'), 1000);
    return () => clearTimeout(pause);
  }, [results, value]);

  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <Input {...rest} type="search" value={value} onChange={({ target }) => onChange(target.value)} className={styles.input} />
      {results && <span className={styles.results}>{results}</span>}
    </div>
  );
}
