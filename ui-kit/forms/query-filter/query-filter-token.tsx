/*
 * Renders one entry of the query, a single token or a group, and keeps the draft of its editor
 * apart from the query. The draft has two parts: the tokens now in the entry and those released
 * from it. Opening the editor resets both, capturing and releasing move tokens between them and
 * the query's standalone ones, and only submitting passes the result to `onUpdateToken`. Removing
 * a token or changing an operation from outside the editor goes to the callbacks at once.
 */
import { clsx } from 'clsx';
import { useState } from 'react';
import { analyticsMetadata } from '../../behaviour/analytics.ts';
import type { InternalEntry, InternalFreeText, InternalQuery, InternalToken } from './build-filter-model.ts';
import { tokensOf } from './edit-query.ts';
import { FilteringToken } from './filtering-token.tsx';
import type { FormattedToken } from './i18n-strings.ts';
import { isTokenGroup, type Operation } from './query.ts';
import styles from './query-filter.module.css';
import { TokenEditor, type TokenEditorSettings } from './token-editor.tsx';

export interface QueryFilterTokenProps extends TokenEditorSettings {
  query: InternalQuery;
  /** The place of its entry in the query. */
  tokenIndex: number;
  /** Takes what became of the entry, and the tokens that were taken out of it. */
  onUpdateToken: (entry: InternalEntry, released: readonly InternalToken[]) => void;
  onUpdateOperation: (operation: Operation) => void;
  /**
   * Called when the only token of the entry is dismissed; dismissals from a larger group go
   * through `onUpdateToken`.
   */
  onRemoveToken: () => void;
  hideOperations?: boolean;
  readOnlyOperations?: boolean;
  disabled?: boolean;
  enableTokenGroups?: boolean;
}

/** One entry of the query, and the editor that opens at it. */
export function QueryFilterToken({
  query,
  tokenIndex,
  onUpdateToken,
  onUpdateOperation,
  onRemoveToken,
  hideOperations = false,
  readOnlyOperations = false,
  disabled = false,
  enableTokenGroups = false,
  ...settings
}: QueryFilterTokenProps) {
  const { i18nStrings } = settings;
  const entry = query.tokens[tokenIndex] as InternalEntry;
  // The entry's own tokens carry no `standaloneIndex`; that is how the draft tells them from
  // tokens captured from elsewhere in the query.
  const tokens = tokensOf(entry).map((token) => ({ ...token, standaloneIndex: undefined }));
  // A single token gets the opposite of the query's operation for a future group: in an `and`
  // query, A joined by C becomes "A or C".
  const groupOperation = isTokenGroup(entry) ? entry.operation : query.operation === 'and' ? 'or' : 'and';
  const group = { operation: groupOperation, tokens };

  const [edited, setEdited] = useState<readonly InternalToken[]>(tokens);
  const [released, setReleased] = useState<readonly InternalToken[]>([]);
  const standalone = query.tokens.filter((other) => other !== entry && !isTokenGroup(other)) as InternalToken[];
  const isTaken = ({ standaloneIndex }: InternalToken) => edited.some((token) => token.standaloneIndex === standaloneIndex);

  // One token left becomes a plain entry rather than a group of one, and with none left nothing is
  // reported.
  const update = (left: readonly InternalToken[], given: readonly InternalToken[] = []) => {
    const [only] = left;
    if (only) onUpdateToken(left.length === 1 ? only : { operation: groupOperation, tokens: left }, given);
  };
  return (
    <FilteringToken
      {...analyticsMetadata({ tokenPosition: String(tokenIndex + 1), tokenLabel: `.${styles['token-label']}` })}
      tokens={tokens.map((token) => {
        const formatted = i18nStrings.formatToken(token);
        return {
          content: <TokenLabel {...formatted} isForAllProperties={token.property === null} freeText={settings.freeTextFiltering} />,
          label: formatted.formattedText,
          dismissLabel: i18nStrings.removeTokenButtonAriaLabel(token),
        };
      })}
      i18nStrings={i18nStrings}
      operation={tokenIndex === 0 || hideOperations ? undefined : query.operation}
      readOnlyOperations={readOnlyOperations}
      onChangeOperation={onUpdateOperation}
      groupOperation={groupOperation}
      onChangeGroupOperation={(operation) => onUpdateToken({ operation, tokens }, [])}
      groupLabel={i18nStrings.groupAriaLabel(group)}
      groupEditLabel={i18nStrings.groupEditAriaLabel(group)}
      hasGroups={query.tokens.some(isTokenGroup)}
      disabled={disabled}
      onDismissToken={(index) => (tokens.length === 1 ? onRemoveToken() : update(tokens.toSpliced(index, 1)))}
      editorSize={enableTokenGroups ? 'content' : 'large'}
      onOpenEditor={() => {
        // `tokens` is made anew on each render while the state keeps its first value, so the draft
        // must be taken afresh here, or it would show an old query.
        setEdited(tokens);
        setReleased([]);
      }}
      renderEditor={(close) => (
        <TokenEditor
          {...settings}
          supportsGroups={enableTokenGroups}
          tokens={edited}
          onChangeTokens={setEdited}
          tokensToCapture={[...standalone.filter((token) => !isTaken(token)), ...released]}
          onCapture={(token) => setReleased(released.filter((other) => other !== token))}
          onRelease={(token) => {
            // A captured token is offered again as soon as it leaves `edited`, because its entry
            // is still in the query; adding it here would list it twice.
            if (token.standaloneIndex === undefined) setReleased([...released, token]);
          }}
          onDismiss={close}
          onSubmit={() => {
            update(edited, released);
            close();
          }}
        />
      )}
    />
  );
}

interface TokenLabelProps extends FormattedToken {
  isForAllProperties: boolean;
  freeText: InternalFreeText;
}

/** A text that is looked for everywhere stands alone, as it was typed. */
function TokenLabel({ propertyLabel, operator, value, isForAllProperties, freeText }: TokenLabelProps) {
  // `van` with the default operator is shown bare, with another one as `!: van`.
  const isPlain = isForAllProperties && operator === freeText.defaultOperator;
  return (
    <span aria-hidden="true" className={clsx(styles['token-trigger'], styles['token-label'])}>
      {!isForAllProperties && `${propertyLabel} `}
      {!isPlain && <span className={styles['token-operator']}>{operator} </span>}
      {value}
    </span>
  );
}
