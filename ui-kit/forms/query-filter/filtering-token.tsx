/*
 * Renders one entry of a filter query: a single token, or a framed list when there are several.
 * The tokens and operations come from the owner and changes go back through callbacks; the one
 * state held here is whether the editor is open. The same button opens the editor in both forms,
 * as the text of a single token or as an edit icon beside a group. The editor's content is
 * supplied by the owner and rendered inside a popover.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useRef, useState } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { PopoverBox } from '../../display/popover/popover-box.tsx';
import { Select } from '../select/select.tsx';
import { useFocusAfterRemoval } from '../token-list/use-focus-after-removal.ts';
import styles from './filtering-token.module.css';
import type { I18nStrings } from './i18n-strings.ts';
import type { Operation } from './query.ts';

interface ShownToken {
  content: ReactNode;
  /** Read out in the place of its content, whose signs say little. */
  label: string;
  dismissLabel: string;
}

interface FilteringTokenProps extends ComponentProps<'div'> {
  /** Several are shown as a group. */
  tokens: readonly ShownToken[];
  /**
   * Called with the place among the tokens of this entry, not in the query; it is 0 for a single
   * token.
   */
  onDismissToken: (index: number) => void;
  /** How it is joined to what stands before it. Without it that is not shown. */
  operation?: Operation;
  /**
   * Changes how this entry is joined to those before it, whereas onChangeGroupOperation is about
   * the tokens inside the group.
   */
  onChangeOperation: (operation: Operation) => void;
  readOnlyOperations: boolean;
  groupOperation: Operation;
  onChangeGroupOperation: (operation: Operation) => void;
  groupLabel: string;
  groupEditLabel: string;
  /** Whether groups stand beside it. */
  hasGroups: boolean;
  disabled: boolean;
  editorSize: 'content' | 'large';
  /**
   * Called when the button opens the editor, not when it closes it.
   */
  onOpenEditor: () => void;
  /**
   * Runs while the popover is open. The function it gets closes the popover, so the content can
   * end the editing itself.
   */
  renderEditor: (close: () => void) => ReactNode;
  i18nStrings: I18nStrings;
}

/** Shows a token, or several in a group. */
export function FilteringToken({
  tokens,
  onDismissToken,
  operation,
  onChangeOperation,
  readOnlyOperations,
  groupOperation,
  onChangeGroupOperation,
  groupLabel,
  groupEditLabel,
  hasGroups,
  disabled,
  editorSize,
  onOpenEditor,
  renderEditor,
  i18nStrings,
  ...rest
}: FilteringTokenProps) {
  const list = useRef<HTMLUListElement>(null);
  const focusProps = useFocusAfterRemoval(list);
  // A group with one token left is shown as a single token. When the second of two goes, the list
  // disappears, but the button keeps its position among the children, so React reuses its element
  // and the opener ref stays valid.
  const isGroup = tokens.length > 1;
  const opener = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // The root picker stands before the whole token and the nested one between tokens of a group.
  // Every nested picker shows the same groupOperation, so changing one changes the word between
  // all tokens of the group.
  const renderPicker = (value: Operation, onChange: (operation: Operation) => void, place: 'root' | 'nested') => (
    <div className={styles.operation}>
      <Select
        inFilteringToken={place}
        aria-label={i18nStrings.tokenOperatorAriaLabel}
        options={[
          { value: 'and', label: i18nStrings.operationAndText },
          { value: 'or', label: i18nStrings.operationOrText },
        ]}
        value={value}
        onChange={(chosen) => onChange(chosen as Operation)}
        readOnly={readOnlyOperations}
        disabled={disabled}
      />
    </div>
  );
  // The second span carries the wording for screen readers beside the visible content. The token
  // may be undefined, since tokens[0] does not exist in an empty list.
  const renderText = (token?: ShownToken) => (
    <>
      {token?.content}
      <span className={styles['read-out']}>{token?.label}</span>
    </>
  );
  // The index chooses the label and is also what the owner gets back, so both refer to the same
  // token. The explicit type keeps the button from submitting a form around it.
  const renderDismiss = (index: number, className?: string) => (
    <button
      type="button"
      aria-label={tokens[index]?.dismissLabel}
      disabled={disabled}
      onClick={() => onDismissToken(index)}
      className={className}
    >
      <Icon name="close" height="line" />
    </button>
  );
  // The root picker is left out when no operation is given, and the token then also goes without
  // the show-operation style.
  return (
    <div {...rest} className={clsx(styles.root, hasGroups && styles['has-groups'])}>
      {operation && renderPicker(operation, onChangeOperation, 'root')}
      <div
        {...(isGroup && { role: 'group', 'aria-label': groupLabel })}
        aria-disabled={disabled || undefined}
        className={clsx(
          styles.token,
          operation && styles['show-operation'],
          isGroup && styles.grouped,
          disabled && styles['token-disabled'],
        )}
      >
        {isGroup && (
          <ul {...focusProps} ref={list} className={clsx(styles.list, styles['token-content-grouped'])}>
            {tokens.map((token, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a token has no name but its place, and the focus stays there when it goes.
              <li key={index}>
                <div className={styles['inner-root']}>
                  {index > 0 && renderPicker(groupOperation, onChangeGroupOperation, 'nested')}
                  <div className={clsx(styles['inner-token'], index > 0 && styles['show-operation'], disabled && styles['token-disabled'])}>
                    <span className={styles['inner-token-content']}>{renderText(token)}</span>
                    {renderDismiss(index, styles['inner-dismiss-button'])}
                  </div>
                </div>
              </li>
            ))}
          </ul>
        )}
        <button
          type="button"
          ref={opener}
          aria-label={isGroup ? groupEditLabel : undefined}
          aria-haspopup="dialog"
          aria-expanded={isOpen}
          disabled={disabled}
          onClick={() => {
            // isOpen still has the value from before the click, so this runs on the way to open.
            // Calling the owner first lets it set up its draft in the same update, before
            // renderEditor is called for the open popover.
            if (!isOpen) onOpenEditor();
            setOpen(!isOpen);
          }}
          className={isGroup ? styles['edit-button'] : styles['token-content']}
        >
          {isGroup ? <Icon name="edit" height="line" /> : renderText(tokens[0])}
        </button>
        {!isGroup && renderDismiss(0, styles['dismiss-button'])}
      </div>
      {isOpen && (
        <PopoverBox
          opener={opener}
          onClose={close}
          header={i18nStrings.editTokenHeader}
          dismissLabel={i18nStrings.dismissAriaLabel}
          side="bottom"
          size={editorSize}
          fixedWidth={editorSize === 'large'}
        >
          {renderEditor(close)}
        </PopoverBox>
      )}
    </div>
  );
}
