/*
 * Turns typed text, chosen suggestions and panel input into tokens of a query that the caller
 * owns. On each render the props become an internal model, and the text is parsed against it to
 * find out whether a property, an operator or a value comes next. That step decides on the
 * suggestions, the panel, the footer and what is fetched. Finished tokens leave through onChange,
 * and the list below the field edits or removes those already in the query. Only the unfinished
 * text and the open state are kept here.
 */
import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type KeyboardEvent, type ReactNode, useEffect, useEffectEvent, useId, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { FieldContext } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import type { InputProps } from '../input/input.tsx';
import { SuggestionInput } from '../suggestion-input/suggestion-input.tsx';
import { TokenList } from '../token-list/token-list.tsx';
import { AddToken } from './add-token.tsx';
import { buildFilterModel, type InternalToken } from './build-filter-model.ts';
import { addToken, removeEntry, replaceEntry } from './edit-query.ts';
import { type I18nStrings, i18nStringsOf } from './i18n-strings.ts';
import { hasEditor, parseTypedText, typedToken } from './parse-typed-text.ts';
import { PropertyEditor } from './property-editor.tsx';
import type { CustomGroupText, FilteringOption, FilteringProperty, FreeTextSettings, LoadingProps, Query } from './query.ts';
import styles from './query-filter.module.css';
import { QueryFilterToken, type QueryFilterTokenProps } from './query-filter-token.tsx';
import { type Suggestion, suggestionsFor } from './suggestions.ts';

/**
 * The input's own value props are left out because the value here is a query and not a text.
 * `type` is left out because the field is fixed to `search`.
 */
export interface QueryFilterProps
  extends Omit<InputProps, 'value' | 'defaultValue' | 'onChange' | 'type' | 'readOnly'>,
    LoadingProps,
    Pick<QueryFilterTokenProps, 'hideOperations' | 'readOnlyOperations' | 'enableTokenGroups'> {
  /**
   * The component keeps no copy of the query, so a change shows only once the caller passes it
   * back in.
   */
  value: Query;
  /**
   * Receives the whole next query, not just the token that changed.
   */
  onChange: (query: Query) => void;
  /** What the operator can look for. */
  filteringProperties: readonly FilteringProperty[];
  /** Values that the properties are known to have. */
  filteringOptions?: readonly FilteringOption[];
  /**
   * Operators for tokens that have no property.
   */
  freeTextFiltering?: FreeTextSettings;
  /** Whether each filter needs a property. */
  disableFreeTextFiltering?: boolean;
  customGroupsText?: readonly CustomGroupText[];
  i18nStrings?: Partial<I18nStrings>;
  /** How many items were found, like "4 devices". */
  countText?: string;
  /** What has to be thought of when filters are typed. */
  constraint?: ReactNode;
  /** Further controls beside the field. */
  children?: ReactNode;
}

/** Lets the operator look for items by their properties. */
export function QueryFilter({
  value: query,
  onChange,
  filteringProperties,
  filteringOptions,
  freeTextFiltering,
  disableFreeTextFiltering,
  customGroupsText = [],
  i18nStrings: givenStrings,
  asyncProps,
  onLoadItems,
  asyncProperties = false,
  hideOperations,
  readOnlyOperations,
  enableTokenGroups = false,
  countText,
  constraint,
  className,
  style,
  children,
  ref,
  ...rest
}: QueryFilterProps) {
  const texts = useTexts();
  const constraintId = useId();
  // Gives an object ref even if the caller passed a callback or nothing. The property editor and
  // the token list need it too, the latter as the place for the focus when no token is left.
  const input = useObjectRef(ref);
  // Holds only what is not yet a token. It is emptied as soon as a token is added.
  const [text, setText] = useState('');
  const [isOpen, setOpen] = useState(false);

  // The model is derived afresh on each render, so it cannot lag behind the query or the options.
  // Rendering and parsing use its internal tokens, while edits start from the caller's own
  // `query`.
  const model = buildFilterModel({
    filteringProperties,
    filteringOptions,
    query,
    freeTextFiltering,
    disableFreeTextFiltering,
    enableTokenGroups,
  });
  const { internalProperties, internalOptions, internalQuery, internalFreeText } = model;
  const i18nStrings = i18nStringsOf(givenStrings, texts, internalOptions);
  // Shared by the property editor, the add button and each token, so that all of them offer the
  // same properties, values and texts.
  const settings = {
    filteringProperties: internalProperties,
    filteringOptions: internalOptions,
    freeTextFiltering: internalFreeText,
    i18nStrings,
    customGroupsText,
    asyncProps,
    onLoadItems,
    asyncProperties,
  };

  const typed = parseTypedText(text, model);
  // Set only once both property and operator are settled. Before that there is no property whose
  // values could be loaded.
  const wanted = typed.step === 'value' ? typed.property : undefined;
  // Values are fetched for a settled property, and properties only if the caller said that they
  // are fetched too. The choice of an operator loads nothing.
  const isFetched = Boolean(wanted) || (typed.step === 'text' && asyncProperties);
  // Free text that cannot become a filter is explained in the footer, but an empty field is not.
  const needsProperty = typed.step === 'text' && Boolean(typed.value) && internalFreeText.disabled;
  // For such an operator a text is not enough, so the property editor takes the place of the plain
  // suggestions.
  const isChosenInPanel = typed.step === 'value' && hasEditor(typed.property, typed.operator);
  // The panel offers all values, whatever was typed before it opened.
  const filteringText = typed.step === 'operator' || isChosenInPanel ? '' : typed.value;
  // As an effect event it sees the latest callback and text without being a dependency. A caller
  // that passes a new onLoadItems on each render therefore does not cause a new load each time.
  const load = useEffectEvent(() => onLoadItems?.({ filteringProperty: wanted?.externalProperty, filteringText }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other items are wanted for another property or text.
  useEffect(() => {
    // Nothing is loaded while the list is closed. Opening it again loads again, even if the text
    // is still the same.
    if (isOpen && isFetched) load();
  }, [isOpen, isFetched, wanted?.propertyKey, filteringText]);

  useEffect(() => {
    // The count is also read out to screen readers, since it changes away from the focus. An
    // unchanged text is not read out again.
    if (countText) announce(countText, 'polite');
  }, [countText]);

  // The one way in for new tokens, be they typed, suggested, or from the panel or the add button.
  // Clearing the text also brings the parser back to its first step.
  const add = (token: InternalToken) => {
    onChange(addToken(query, enableTokenGroups, token));
    setText('');
    setOpen(false);
  };
  // A suggestion with a token finishes the filter. One without it, like `State ` or `State = `,
  // only continues the text, and the list stays open for the next step.
  const choose = ({ token, value }: Suggestion) => (token ? add(token) : setText(value));
  const addTyped = (event: KeyboardEvent<HTMLInputElement>) => {
    // Leaves Enter alone if an earlier handler used it, such as the caller's onKeyDown, which
    // mergeProps runs first, or if it confirms a composed character. With an empty field Enter
    // keeps its usual effect, so a surrounding form can still be sent.
    if (event.key !== 'Enter' || event.defaultPrevented || event.nativeEvent.isComposing || !text) return;
    // A form around the filter would be sent.
    event.preventDefault();
    // Where the text makes no token, it stays in the field to be completed.
    const token = typedToken(text, model);
    if (token) add(token);
  };

  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      <div className={styles['search-field']}>
        <div className={styles['input-wrapper']}>
          <SuggestionInput
            {...mergeProps(rest, { onKeyDown: addTyped })}
            {...suggestionsFor(text, model, i18nStrings, customGroupsText)}
            ref={input}
            type="search"
            aria-describedby={clsx(rest['aria-describedby'], constraint && constraintId) || undefined}
            value={text}
            onChange={setText}
            onChoose={choose}
            isOpen={isOpen}
            onOpenChange={setOpen}
            footer={(isFetched && asyncProps?.footer) || (needsProperty && i18nStrings.needsProperty)}
            panel={
              isChosenInPanel && (
                <PropertyEditor
                  {...settings}
                  field={input}
                  property={typed.property}
                  operator={typed.operator}
                  onCancel={() => setOpen(false)}
                  onSubmit={(value) => add({ property: typed.property, operator: typed.operator, value })}
                />
              )
            }
            className={styles.input}
          />
        </div>
        <div className={styles['add-token']}>
          <AddToken {...settings} disabled={rest.disabled} onAdd={add} />
        </div>
        {countText && <div className={styles.results}>{countText}</div>}
        {children && (
          <FieldContext value={{}}>
            <div className={styles['custom-content-wrapper']}>{children}</div>
          </FieldContext>
        )}
      </div>
      {constraint && (
        <div id={constraintId} className={styles.constraint}>
          {constraint}
        </div>
      )}
      {/* The field's label belongs to the text field alone. */}
      <FieldContext value={{}}>
        <TokenList aria-label={i18nStrings.tokens} focusWhenEmpty={input} className={styles.tokens}>
          {internalQuery.tokens.map((_, index) => (
            <QueryFilterToken
              // biome-ignore lint/suspicious/noArrayIndexKey: an entry has no name but its place, and the focus stays there when it goes.
              key={index}
              {...settings}
              {...{ hideOperations, readOnlyOperations, enableTokenGroups }}
              disabled={rest.disabled}
              query={internalQuery}
              tokenIndex={index}
              onUpdateToken={(changed, released) => onChange(replaceEntry(query, enableTokenGroups, index, changed, released))}
              onUpdateOperation={(operation) => onChange({ ...query, operation })}
              onRemoveToken={() => onChange(removeEntry(query, enableTokenGroups, index))}
            />
          ))}
        </TokenList>
      </FieldContext>
    </div>
  );
}
