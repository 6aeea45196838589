import { clsx } from 'clsx';
import { Fragment } from 'react';
import { useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { labelOf, optionsOf } from '../options-list/options.ts';
import { Picker, type PickerOptions } from '../select/picker.tsx';
import { Token } from '../token/token.tsx';
import { TokenList } from '../token-list/token-list.tsx';
import { chooseSeveral } from './choose-several.tsx';
import styles from './multiselect.module.css';

export interface MultiselectProps extends PickerOptions {
  value: readonly string[];
  onChange: (value: string[]) => void;
  /** Shows what is chosen in the control itself, not under it. */
  inlineTokens?: boolean;
}

/** Lets the operator choose several options. */
export function Multiselect({ value, onChange, options: given, inlineTokens = false, className, style, ref, ...rest }: MultiselectProps) {
  const texts = useTexts();
  const trigger = useObjectRef(ref);
  // The options may still be loading, or no longer have what was chosen. It counts all the same, and can be taken back.
  const known = optionsOf(given).map((option) => option.value);
  const options = [...given, ...value.filter((other) => !known.includes(other)).map((other) => ({ value: other }))];
  const chosen = optionsOf(options).filter((option) => value.includes(option.value));
  const { disabled, readOnly } = rest;
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <Picker
        {...rest}
        options={options}
        ref={trigger}
        {...chooseSeveral(value, onChange)}
        inlineTokens={inlineTokens && chosen.length > 0}
      >
        {inlineTokens && chosen.length > 0 && (
          <span className={styles['inline-token-trigger']}>
            <span className={styles['inline-token-list']}>
              {chosen.map((option) => (
                // The spaces don't show: they keep the words apart when the control's name is read.
                <Fragment key={option.value}>
                  <Token option={{ value: labelOf(option) }} inline disabled={disabled} readOnly={readOnly} />{' '}
                </Fragment>
              ))}
            </span>
            <span className={styles['inline-token-counter']}>({chosen.length})</span>
          </span>
        )}
      </Picker>
      {!inlineTokens && (
        <TokenList aria-label={texts.chosen} focusWhenEmpty={trigger} className={styles.tokens}>
          {chosen.map((option) => (
            <Token
              key={option.value}
              option={option}
              disabled={disabled}
              readOnly={readOnly}
              onRemove={() => onChange(value.filter((other) => other !== option.value))}
            />
          ))}
        </TokenList>
      )}
    </div>
  );
}
