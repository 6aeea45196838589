/*
 * Shows the embedded editor in a box that can be resized, with a status bar and a pane of messages
 * after it. `useEmbeddedEditor` holds the editor, the cursor, the messages and which pane is open,
 * while the component keeps only the height and the wrapping. The messages are split into errors
 * and warnings, each with a tab that opens the pane for its kind. Choosing a message there moves
 * the cursor to its place in the text. Changes in the counts and in the highlighted message are
 * read out.
 */
import { announce } from '@react-aria/live-announcer';
import type { Ace } from 'ace-builds';
import { clsx } from 'clsx';
import { useEffect, useRef, useState } from 'react';
import { Icon } from '../../display/icon/icon.tsx';
import { useTexts } from '../../texts.ts';
import { ButtonDropdown } from '../button-dropdown/button-dropdown.tsx';
import { ResizableBox } from '../resizable-box/resizable-box.tsx';
import { AnnotationPane } from './annotation-pane.tsx';
import styles from './code-editor.module.css';
import { editorLanguages } from './editor-languages.ts';
import skin from './editor-skin.module.css';
import { type EmbeddedEditorOptions, useEmbeddedEditor } from './use-embedded-editor.ts';

/**
 * `wrap` is left out because the operator switches it in the settings menu, and the owner has no
 * say in it.
 */
interface Props extends Omit<EmbeddedEditorOptions, 'wrap'> {
  height: number;
}

/** The editor with what stands under it: where the cursor is, and what is wrong with the text. */
export function LoadedEditor({ height: firstHeight, ...options }: Props) {
  const texts = useTexts();
  // The given height is only the first one. After that the handle sets it, and a later change of
  // the prop has no effect.
  const [height, setHeight] = useState(firstHeight);
  const [wrap, setWrap] = useState(false);
  const { place, editor, cursor, annotations, highlighted, setHighlighted, pane, setPane, isBusy } = useEmbeddedEditor({
    ...options,
    wrap,
  });

  const errors = annotations.filter(({ type }) => type === 'error');
  // Whatever is not an error counts as a warning, so that a message of another type still shows up
  // somewhere.
  const warnings = annotations.filter(({ type }) => type !== 'error');
  // The keys are also the names of the panes, so `tabs[pane]` finds the open list once `hidden` is
  // ruled out.
  const tabs = {
    error: { ref: useRef<HTMLButtonElement>(null), icon: 'status-negative', list: errors, label: texts.codeEditor.errors(errors.length) },
    warning: {
      ref: useRef<HTMLButtonElement>(null),
      icon: 'status-warning',
      list: warnings,
      label: texts.codeEditor.warnings(warnings.length),
    },
  } as const;
  // Both counts are one text, so a change in either reads out both.
  useNews(`${tabs.error.label}, ${tabs.warning.label}`);
  useNews(highlighted?.text);

  const close = (kind: keyof typeof tabs) => {
    // A tab without messages is disabled when it is closed, and would lose the focus.
    const { list, ref } = tabs[kind];
    (list.length > 0 ? ref : editor).current?.focus();
    setPane('hidden');
  };
  // A press on the active tab closes its pane, and a press on the other one switches the pane to
  // its list.
  const tab = (kind: keyof typeof tabs) => {
    const { ref, icon, list, label } = tabs[kind];
    const isActive = pane === kind;
    // An open tab stays enabled when its last message goes, so that a press on it can still close
    // the pane.
    const isDisabled = list.length === 0 && !isActive;
    return (
      <button
        type="button"
        ref={ref}
        aria-label={label}
        aria-expanded={isActive}
        disabled={isDisabled}
        onClick={() => (isActive ? close(kind) : setPane(kind))}
        className={clsx(
          styles['tab-button'],
          kind === 'warning' && styles['tab-button--warnings'],
          isActive && styles['tab-button--active'],
          isDisabled && styles['tab-button--disabled'],
        )}
      >
        <Icon name={icon} height="line" />
        <span className={styles.text}>{label}</span>
        <span className={styles.count}>{list.length}</span>
      </button>
    );
  };
  const goTo = (annotation: Ace.Annotation) => {
    setHighlighted(annotation);
    editor.current?.gotoLine(annotation.row + 1, annotation.column ?? 0, false);
    editor.current?.focus();
  };

  return (
    <>
      {/* Code runs from left to right everywhere. The handle would cover the line numbers else. */}
      <ResizableBox dir="ltr" height={height} minHeight={80} onHeightChange={setHeight} handleLabel={texts.codeEditor.resize}>
        <div ref={place} className={clsx(styles.editor, skin.skin)} />
      </ResizableBox>
      <div aria-busy={isBusy} className={clsx(styles['status-bar'], pane === 'hidden' && styles['status-bar-with-hidden-pane'])}>
        <div className={styles['status-bar__left']}>
          <span className={styles['status-bar__language-mode']}>
            {editorLanguages.find(({ value }) => value === options.language)?.label ?? options.language}
          </span>
          <span className={styles['status-bar__cursor-position']}>{texts.codeEditor.place(cursor.row + 1, cursor.column + 1)}</span>
          <span className={styles['tab-list']}>
            {tab('error')}
            <span className={styles['tab-button--divider']} />
            {tab('warning')}
          </span>
        </div>
        <div className={styles['status-bar__right']}>
          <ButtonDropdown
            variant="icon"
            icon="settings"
            aria-label={texts.codeEditor.settings}
            items={[{ label: texts.codeEditor.wrap, checked: wrap, onClick: () => setWrap(!wrap) }]}
            className={styles['status-bar__cog-button']}
          />
        </div>
      </div>
      {pane !== 'hidden' && (
        <AnnotationPane
          annotations={tabs[pane].list}
          label={tabs[pane].label}
          highlighted={highlighted}
          onSelect={goTo}
          onClose={() => close(pane)}
        />
      )}
    </>
  );
}

/** Reads out a text when it changes. */
function useNews(text?: string) {
  // Starts with the first text, so that nothing is read out when the component appears.
  const said = useRef(text);
  useEffect(() => {
    if (text && text !== said.current) announce(text, 'polite');
    // Kept even when there is no text, so that a message that goes and comes back is read out
    // again.
    said.current = text;
  }, [text]);
}
