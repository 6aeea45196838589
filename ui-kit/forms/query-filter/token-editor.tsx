/*
 * Edits one or more tokens as rows of property, operator and value, and has them applied or
 * dismissed together. The caller owns the tokens: each edit sends a new array through
 * onChangeTokens, and no draft is kept here. With groups, tokens can also be added, removed,
 * captured from elsewhere in the query or released to it. TokenFields keeps a row consistent by
 * resetting the operator or the value when they no longer fit. The form can be sent only when all
 * tokens are complete.
 */
import { clsx } from 'clsx';
import { useRef } from 'react';
import { analyticsMetadata } from '../../behaviour/analytics.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { Button } from '../button/button.tsx';
import { ButtonDropdown } from '../button-dropdown/button-dropdown.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Select } from '../select/select.tsx';
import type { InternalFreeText, InternalOption, InternalProperty, InternalToken } from './build-filter-model.ts';
import { groupFilteringOptions } from './group-filtering-options.ts';
import type { I18nStrings } from './i18n-strings.ts';
import { operatorAnalyticsName } from './operator-analytics-name.ts';
import { operatorI18nText } from './operator-i18n-text.ts';
import { hasEditor, operatorsOf } from './parse-typed-text.ts';
import type { CustomGroupText, LoadingProps } from './query.ts';
import styles from './token-editor.module.css';
import { ValueField } from './value-field.tsx';

/**
 * What TokenEditor passes on unchanged to the fields of each row. It is the same for all tokens.
 */
export interface TokenEditorSettings extends LoadingProps {
  filteringProperties: readonly InternalProperty[];
  filteringOptions: readonly InternalOption[];
  i18nStrings: I18nStrings;
  customGroupsText: readonly CustomGroupText[];
  freeTextFiltering: InternalFreeText;
}

interface TokenEditorProps extends TokenEditorSettings {
  /**
   * Without it there are neither row menus nor an add button, so the number of tokens stays as it
   * is.
   */
  supportsGroups: boolean;
  tokens: readonly InternalToken[];
  /**
   * Gets the complete next list. The array passed in as `tokens` is never changed in place.
   */
  onChangeTokens: (tokens: readonly InternalToken[]) => void;
  /** Tokens from elsewhere in the query that can join these. */
  tokensToCapture: readonly InternalToken[];
  /**
   * Called just before the token is appended through onChangeTokens, so the caller has to cope
   * with both calls in one event.
   */
  onCapture: (token: InternalToken) => void;
  /**
   * Called just before the token is taken out of the list, and still with its standaloneIndex, if
   * it has one.
   */
  onRelease: (token: InternalToken) => void;
  onDismiss: () => void;
  onSubmit: () => void;
}

export function TokenEditor({
  supportsGroups,
  tokens,
  onChangeTokens,
  tokensToCapture,
  onCapture,
  onRelease,
  onDismiss,
  onSubmit,
  ...settings
}: TokenEditorProps) {
  const { i18nStrings, freeTextFiltering } = settings;
  // A token whose key is unknown does not count as lacking a property, so it does not block the
  // form when free text is disabled.
  const lacksProperty = freeTextFiltering.disabled && tokens.some(({ property, unknownKey }) => !property && !unknownKey);
  const editor = useRef<HTMLFormElement>(null);
  // In a narrow editor the row of headers is dropped, and each field shows its own label instead.
  const isNarrow = useWidthClass(editor) === 'default';
  const narrow = isNarrow && styles['token-editor-narrow'];
  const addButton = useRef<HTMLButtonElement>(null);

  // Takes a row out and first saves the focus if the menu in use is about to vanish. Of three
  // tokens, removing the first leaves a menu in its place, while removing the third does not. Of
  // two, the single one left has no menu at all.
  const take = (index: number) => {
    // The menu that was just used stays, and now belongs to the next token, if there is one and it still needs a menu.
    if (index === tokens.length - 1 || tokens.length === 2) addButton.current?.focus();
    onChangeTokens(tokens.toSpliced(index, 1));
  };
  const actionsFor = (token: InternalToken, index: number) => {
    // What came from elsewhere in the query is still there, and only goes back.
    const isOwn = token.standaloneIndex === undefined;
    const remove = { label: i18nStrings.removeToken, onClick: () => take(index) };
    const release = {
      label: i18nStrings.releaseToken,
      disabledReason: isOwn && !isComplete(token) && i18nStrings.incompleteToken,
      onClick() {
        onRelease(token);
        take(index);
      },
    };
    // A captured token cannot be removed here, only released.
    return isOwn ? [remove, release] : [release];
  };

  // Appends a token with a null value. The form therefore cannot be applied until that value is
  // given or the token is taken out again.
  const add = { ref: addButton, children: i18nStrings.addToken, onClick: () => onChangeTokens([...tokens, newToken(settings)]) };
  // One menu item for each token that can be captured, named by its formatted text.
  const captures = tokensToCapture.map((token) => ({
    label: i18nStrings.formatToken(token).formattedText,
    onClick: () => {
      // The menu that was just used goes with the last token in it.
      if (tokensToCapture.length === 1) addButton.current?.focus();
      onCapture(token);
      onChangeTokens([...tokens, token]);
    },
  }));
  const headers = [i18nStrings.property, i18nStrings.operator, i18nStrings.value];
  return (
    <form
      ref={editor}
      onSubmit={(event) => {
        // Keeps the browser from sending the form itself, which would load a page.
        event.preventDefault();
        // The filter may stand in a form of its own.
        event.stopPropagation();
        onSubmit();
      }}
      className={clsx(styles['token-editor'], supportsGroups && styles['token-editor-wide'])}
    >
      <div className={clsx(styles['token-editor-grid'], narrow)}>
        {!isNarrow &&
          [...headers, ''].map((header) => (
            <div key={header} aria-hidden="true" className={styles['token-editor-grid-header']}>
              {header}
            </div>
          ))}
        {tokens.map((token, index) => (
          // biome-ignore lint/a11y/useSemanticElements: the cells of a fieldset could not join the grid.
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a token has no name but its place, and the focus stays there when it goes.
            key={index}
            role="group"
            aria-label={i18nStrings.formatToken(token).formattedText}
            className={clsx(styles['token-editor-grid-group'], narrow, supportsGroups && styles['token-editor-supports-groups'])}
          >
            <TokenFields
              {...settings}
              token={token}
              onChange={(changed) => onChangeTokens(tokens.with(index, changed))}
              isNarrow={isNarrow}
            />
            {supportsGroups && tokens.length > 1 && (
              <div className={clsx(styles['token-editor-grid-cell'], narrow)}>
                <ButtonDropdown
                  variant="icon"
                  icon="ellipsis"
                  aria-label={i18nStrings.tokenActions(i18nStrings.formatToken(token).formattedText)}
                  items={actionsFor(token, index)}
                />
              </div>
            )}
          </div>
        ))}
      </div>
      {supportsGroups && (
        <div className={styles['token-editor-add-token']}>
          <ButtonDropdown mainAction={add} items={captures} />
        </div>
      )}
      <div className={styles['token-editor-actions']}>
        <Button variant="link" className={styles['token-editor-cancel']} onClick={onDismiss}>
          {i18nStrings.cancel}
        </Button>
        <Button
          type="submit"
          disabledReason={(lacksProperty && i18nStrings.needsProperty) || (!tokens.every(isComplete) && i18nStrings.incompleteToken)}
        >
          {i18nStrings.apply}
        </Button>
      </div>
    </form>
  );
}

interface TokenFieldsProps extends TokenEditorSettings {
  token: InternalToken;
  onChange: (token: InternalToken) => void;
  isNarrow: boolean;
}

function TokenFields({ token, onChange, isNarrow, ...settings }: TokenFieldsProps) {
  const { i18nStrings, filteringProperties, customGroupsText, freeTextFiltering, asyncProps, asyncProperties } = settings;
  const { property, operator } = token;
  const cell = clsx(styles['token-editor-grid-cell'], isNarrow && styles['token-editor-narrow']);

  const properties = groupFilteringOptions(filteringProperties, customGroupsText, i18nStrings, ({ propertyKey, propertyLabel }) => ({
    value: propertyKey,
    label: propertyLabel,
  }));
  const anyProperty = { value: '', label: i18nStrings.allProperties };
  // Changes the property and brings the rest of the token in line with it. The old value is always
  // dropped, as it belonged to the old property.
  const chooseProperty = (key: string) => {
    // The key of "all properties" is the empty string. It finds no property, so the token becomes
    // free text with the operators of freeTextFiltering.
    const chosen = filteringProperties.find(({ propertyKey }) => propertyKey === key) ?? null;
    const { defaultOperator } = chosen ?? freeTextFiltering;
    // The operator stays if the new choice knows it. If Name offers `=` and `:` and Free storage
    // offers `=` and `>`, with `>` as default, then `=` survives the change from Name, but `:`
    // becomes `>`.
    const keepsOperator = (chosen ? operatorsOf(chosen) : freeTextFiltering.operators).includes(operator);
    // The spread keeps standaloneIndex, so a captured token remains one after the change. An
    // unknown key is cleared, because the operator has now made a choice of property.
    onChange({ ...token, property: chosen, unknownKey: undefined, operator: keepsOperator ? operator : defaultOperator, value: null });
  };
  const chooseOperator = (chosen: string) => {
    // A list of values is no text, nor is what a form of its own gives.
    const keepsValue = !property || (!hasEditor(property, operator) && !hasEditor(property, chosen));
    onChange({ ...token, operator: chosen, value: keepsValue ? token.value : null });
  };
  return (
    <>
      <div className={cell}>
        <FieldWrapper label={i18nStrings.property} hideLabel={!isNarrow} className={styles['token-editor-field-property']}>
          <Select
            options={freeTextFiltering.disabled ? properties : [anyProperty, ...properties]}
            footer={asyncProperties && asyncProps?.footer}
            value={property?.propertyKey ?? ''}
            onChange={chooseProperty}
          />
        </FieldWrapper>
      </div>
      <div className={cell}>
        <FieldWrapper label={i18nStrings.operator} hideLabel={!isNarrow} className={styles['token-editor-field-operator']}>
          <Select
            {...analyticsMetadata({ operator: operatorAnalyticsName(operator) })}
            fitContent
            options={(property ? operatorsOf(property) : freeTextFiltering.operators).map((value) => ({
              value,
              description: operatorI18nText(value, i18nStrings),
            }))}
            value={operator}
            onChange={chooseOperator}
          />
        </FieldWrapper>
      </div>
      <div className={cell}>
        <FieldWrapper label={i18nStrings.value} hideLabel={!isNarrow} className={styles['token-editor-field-value']}>
          <ValueField {...settings} token={token} onChange={(value) => onChange({ ...token, value })} />
        </FieldWrapper>
      </div>
    </>
  );
}

/**
 * Starts with the first property, or as free text if there is none. The operator is the default of
 * whichever was taken.
 */
export const newToken = ({ filteringProperties: [property], freeTextFiltering }: TokenEditorSettings): InternalToken => ({
  property: property ?? null,
  operator: (property ?? freeTextFiltering).defaultOperator,
  value: null,
});

/**
 * Null, an empty text and an empty list count as missing. Values like 0 and false are complete,
 * which a plain test for truth would get wrong.
 */
export const isComplete = ({ value }: Pick<InternalToken, 'value'>) =>
  value !== null && value !== '' && !(Array.isArray(value) && value.length === 0);
