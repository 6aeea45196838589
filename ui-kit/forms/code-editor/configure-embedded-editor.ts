import type { Ace } from 'ace-builds';

export type EditorPackage = typeof import('ace-builds');
/** Which messages the pane lists. */
export type PaneState = 'error' | 'warning' | 'hidden';

/** What the package has no open way for. The names hold for the version that `package.json` pins. */
interface Inside {
  $updateHighlightActiveLine: () => void;
  session: { $highlightLineMarker?: Ace.Range | null; _signal: (event: 'changeBackMarker') => void };
}

/** Sets up a new editor, once. The callbacks hear what the frame around it shows. */
export function configureEmbeddedEditor(
  ace: EditorPackage,
  editor: Ace.Editor,
  setAnnotations: (annotations: Ace.Annotation[]) => void,
  setCursorPosition: (position: Ace.Point) => void,
  setHighlightedAnnotation: (annotation?: Ace.Annotation) => void,
  setPaneState: (state: PaneState) => void,
) {
  const { session, commands } = editor;

  ace.config.loadModule('ace/ext/language_tools', () =>
    editor.setOptions({ displayIndentGuides: false, enableSnippets: true, enableBasicAutocompletion: true }),
  );
  editor.setAutoScrollEditorIntoView(true);

  if (!bringsKeyboardAccess(ace))
    commands.addCommand({ name: 'exitCodeEditor', bindKey: 'Esc', exec: () => void editor.container.focus() });
  // Tab is typed there, so who only passes by must not get in.
  const setTabStop = (isStop: boolean) => editor.textInput.getElement().setAttribute('tabindex', isStop ? '0' : '-1');
  editor.on('focus', () => setTabStop(true));
  editor.on('blur', () => setTabStop(false));
  setTabStop(false);
  commands.removeCommand('showSettingsMenu');

  editor.on('guttermousedown' as 'mousedown', (event) => event.stop());
  editor.setHighlightActiveLine(false);
  (editor as unknown as Inside).$updateHighlightActiveLine = () => markActiveLine(ace, editor);
  editor.setHighlightActiveLine(true);
  editor.on('showGutterTooltip', (tooltip) => tooltip.hide(undefined));

  const goTo = ({ row, column }: Partial<Ace.Point>) => {
    if (typeof row === 'number') editor.gotoLine(row + 1, column ?? 0, false);
  };
  const selectAnnotation = (row: number) => {
    const inRow = session.getAnnotations().filter((annotation) => annotation.row === row && annotation.type !== 'info');
    const error = inRow.find(({ type }) => type === 'error');
    const selected = error ?? inRow[0];
    setHighlightedAnnotation(selected);
    setPaneState(error ? 'error' : selected ? 'warning' : 'hidden');
    goTo(selected ?? { row });
  };

  session.selection.on('changeCursor', () => setCursorPosition(editor.getCursorPosition()));
  session.on('changeAnnotation', () => {
    const all = session.getAnnotations();
    const kept = all.filter(({ type }) => type !== 'info');
    // This comes back here, with nothing more to drop.
    if (kept.length < all.length) session.setAnnotations(kept);
    setAnnotations(kept);
  });
  editor.on('gutterclick', (event) => selectAnnotation(event.getDocumentPosition().row));
  editor.on('gutterkeydown', (event) => {
    if (event.isInAnnotationLane() && [' ', 'space', 'return', 'enter'].includes(event.getKey())) selectAnnotation(event.getRow());
  });
  session.on('change', () => {
    if (!session.getValue()) session.clearAnnotations();
  });
}

/** Newer packages have an option that lets the keyboard in and out, also of the gutter. */
const bringsKeyboardAccess = ({ Editor }: EditorPackage) =>
  'enableKeyboardAccessibility' in (Editor.prototype as unknown as { $options: object }).$options;

/** Marks the line with the cursor over its whole width, also where it wraps. */
function markActiveLine({ Range }: EditorPackage, editor: Ace.Editor) {
  const { session } = editor;
  const inside = (editor as unknown as Inside).session;
  const marker = inside.$highlightLineMarker;
  const row = hasActiveLine(editor) ? editor.getCursorPosition().row : undefined;

  if (row === undefined) {
    if (marker) session.removeMarker(marker.id as number);
    inside.$highlightLineMarker = null;
  } else if (!marker) {
    const range = new Range(row, 0, row, Number.POSITIVE_INFINITY);
    range.id = session.addMarker(range, 'ace_active-line', 'fullLine');
    inside.$highlightLineMarker = range;
  } else {
    marker.start.row = row;
    marker.end.row = row;
    marker.start.column = 0;
    inside._signal('changeBackMarker');
  }
}

function hasActiveLine(editor: Ace.Editor) {
  if (!editor.getHighlightActiveLine()) return false;
  if (editor.getSelectionStyle() === 'line' && editor.selection.isMultiLine()) return false;
  const isInput = editor.getOption('maxLines') && editor.session.getLength() === 1 && !((editor.getOption('minLines') ?? 0) > 1);
  return !isInput;
}
