import * as ace from 'ace-builds';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { useField } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { configureEmbeddedEditor, type PaneState } from './configure-embedded-editor.ts';
import { modeOf } from './editor-languages.ts';
import 'ace-builds/css/ace.css';

// Each language, and what checks it, is a file of its own that is loaded when it is needed.
ace.config.set('basePath', '/code-editor');
// Pages may refuse styles and workers that come from no file.
ace.config.set('useStrictCSP', true);
ace.config.set('loadWorkerFromBlob', false);

const { defaultEnglishMessages } = ace.require('ace/lib/default_english_messages');

export interface EmbeddedEditorOptions {
  value: string;
  onChange: (value: string) => void;
  language: string;
  readOnly: boolean;
  wrap: boolean;
  autoFocus: boolean;
  /** For the element that the text is typed into. */
  attributes: ReturnType<typeof useField>['attributes'];
}

/** Keeps an editor in the element that takes `place`, and tells what goes on in it. */
export function useEmbeddedEditor({ value, onChange, language, readOnly, wrap, autoFocus, attributes }: EmbeddedEditorOptions) {
  const texts = useTexts();
  const place = useRef<HTMLDivElement>(null);
  const editor = useRef<ace.Ace.Editor>(null);
  const [cursor, setCursor] = useState({ row: 0, column: 0 });
  const [annotations, setAnnotations] = useState<ace.Ace.Annotation[]>([]);
  const [highlighted, setHighlighted] = useState<ace.Ace.Annotation>();
  const [pane, setPane] = useState<PaneState>('hidden');
  // Until the text was looked at for the first time, no errors mean nothing.
  const [isBusy, setBusy] = useState(true);

  // Whether the text changes because the value did.
  const isFollowing = useRef(false);
  const create = useEffectEvent(() => {
    ace.config.setMessages({ ...defaultEnglishMessages, ...texts.codeEditor.inside });
    const created = ace.edit(place.current, {
      // It brings ways in and out for the keyboard, so it comes before the set-up.
      enableKeyboardAccessibility: true,
      fontSize: 14,
      newLineMode: 'unix',
      showPrintMargin: false,
    });
    // The stylesheet has the colours, for each look and for paper.
    created.setTheme({ cssClass: 'ace-kit' });
    fitIntoDialogs(created);
    configureEmbeddedEditor(ace, created, setAnnotations, setCursor, setHighlighted, setPane);
    if (autoFocus) created.focus();
    return created;
  });
  const tell = useEffectEvent((text: string) => {
    if (!isFollowing.current) onChange(text);
  });
  useLayoutEffect(() => {
    const created = create();
    created.session.on('change', () => tell(created.getValue()));
    created.session.on('changeAnnotation', () => setBusy(false));
    editor.current = created;
    return () => created.destroy();
  }, []);

  useLayoutEffect(() => {
    const text = value.replace(/\r\n?/g, '\n');
    if (editor.current?.getValue() === text) return;
    isFollowing.current = true;
    // Not as `editor.setValue`, which could be undone: the text would be empty then.
    editor.current?.session.setValue(text);
    isFollowing.current = false;
    // Not whenever something else changes: what was just typed may still be on its way to the owner of the value.
  }, [value]);
  useLayoutEffect(() => {
    const session = editor.current?.session;
    session?.setMode(`ace/mode/${modeOf(language)}`, () => setBusy(hasChecker(session)));
  }, [language]);
  useLayoutEffect(() => editor.current?.setOptions({ readOnly, wrap }), [readOnly, wrap]);
  useLayoutEffect(() => {
    const { id, 'aria-labelledby': labelId, ...others } = attributes;
    // Both say by themselves what to do there, and where the cursor is. The name of the field comes before that.
    setAttributes(editor.current?.textInput.getElement(), { ...others, id, 'aria-labelledby': `${labelId} ${id}` });
    setAttributes(editor.current?.renderer.scroller, { id: `${id}-area`, 'aria-labelledby': `${labelId} ${id}-area` });
  });

  return { place, editor, cursor, annotations, highlighted, setHighlighted, pane, setPane, isBusy };
}

/** Some of what the editor opens stands at the end of the page, outside of the dialog around it. */
function fitIntoDialogs(editor: ace.Ace.Editor) {
  // The dialog keeps the focus from the boxes that these open.
  editor.commands.removeCommand('gotoline');
  editor.commands.removeCommand('openCommandPalette');
  // A press on a suggestion is not one beside the dialog, which would close it.
  editor.commands.on('afterExec', ({ command }) => {
    if (command.name !== 'startAutocomplete') return;
    const popup = (editor.completer as ace.Ace.Autocomplete).getPopup();
    popup.container.setAttribute('data-react-aria-top-layer', 'true');
  });
}

/** For some languages there is none. */
const hasChecker = (session: ace.Ace.EditSession) => Boolean((session as unknown as { $worker?: object }).$worker);

function setAttributes(element: HTMLElement | undefined, attributes: Record<string, string | boolean | undefined>) {
  for (const [name, value] of Object.entries(attributes)) {
    if (value === undefined) element?.removeAttribute(name);
    else element?.setAttribute(name, String(value));
  }
}
