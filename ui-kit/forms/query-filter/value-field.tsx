import { useEffect, useEffectEvent, useState } from 'react';
import { Multiselect } from '../multiselect/multiselect.tsx';
import { SuggestionInput } from '../suggestion-input/suggestion-input.tsx';
import type { InternalOption, InternalToken } from './build-filter-model.ts';
import { knownValuesOf, labelOfValue, valueOfText } from './known-values.ts';
import { hasEditor } from './parse-typed-text.ts';
import type { LoadingProps } from './query.ts';
import styles from './token-editor.module.css';

interface ValueFieldProps extends Pick<LoadingProps, 'asyncProps' | 'onLoadItems'> {
  token: InternalToken;
  onChange: (value: unknown) => void;
  filteringOptions: readonly InternalOption[];
}

/** The control in which the operator gives the value of a token: what it is like, its property and its operator say. */
export function ValueField({ token, onChange, filteringOptions, asyncProps, onLoadItems }: ValueFieldProps) {
  const { property, operator, value } = token;
  const [typed, setTyped] = useState({ text: '', value: null as unknown });
  // What was typed stays as it is while it means the value. It is not always the label of the value.
  const text = typed.value === value ? typed.text : labelOfValue(property, filteringOptions)(value);

  // Only a text is looked for. Without a property, the properties are wanted, which have nothing to do with the value.
  const filteringText = property && !hasEditor(property, operator) ? text : '';
  const load = useEffectEvent(() => onLoadItems?.({ filteringProperty: property?.externalProperty, filteringText }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other values are wanted for another property or text.
  useEffect(() => load(), [property?.propertyKey, filteringText]);

  const form = property?.getValueFormRenderer(operator);
  if (form) return form({ value, onChange });

  const options = knownValuesOf(property, filteringOptions);
  if (property?.getTokenType(operator) === 'enum') {
    return (
      <div className={styles['token-editor-multiselect-wrapper']}>
        <div className={styles['token-editor-multiselect-wrapper-inner']}>
          <Multiselect
            inlineTokens
            options={options}
            footer={asyncProps?.footer}
            value={Array.isArray(value) ? value : []}
            onChange={onChange}
          />
        </div>
      </div>
    );
  }
  return (
    <SuggestionInput
      options={options}
      footer={asyncProps?.footer}
      value={text}
      onChange={(text) => {
        const value = valueOfText(text, property, filteringOptions);
        setTyped({ text, value });
        onChange(value);
      }}
    />
  );
}
