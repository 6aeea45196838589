import { clsx } from 'clsx';
import { type CSSProperties, useCallback, useEffect, useId, useState } from 'react';
import { FieldContext, type Status, useField } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import styles from './code-editor.module.css';

export interface CodeEditorProps {
  value: string;
  onChange: (value: string) => void;
  /** A value of `editorLanguages`. */
  language: string;
  readOnly?: boolean;
  /** In pixels, until the operator pulls it to another. */
  height?: number;
  /** Puts the cursor into the text when the editor appears. */
  autoFocus?: boolean;
  status?: Status;
  id?: string;
  'aria-label'?: string;
  'aria-labelledby'?: string;
  'aria-describedby'?: string;
  className?: string;
  style?: CSSProperties;
}

/** For a text in a programming language. What it needs is loaded when it is first shown. */
export function CodeEditor({
  value,
  onChange,
  language,
  readOnly = false,
  height = 480,
  autoFocus = false,
  className,
  style,
  ...rest
}: CodeEditorProps) {
  const texts = useTexts();
  const frameId = useId();
  const { attributes } = useField(rest);
  const labelId = attributes['aria-labelledby'];
  const [Editor, setEditor] = useState<typeof import('./loaded-editor.tsx').LoadedEditor>();
  const [hasFailed, setFailed] = useState(false);
  const [takesFocus, setTakesFocus] = useState(autoFocus);

  const load = useCallback(() => {
    setFailed(false);
    import('./loaded-editor.tsx').then(
      ({ LoadedEditor }) => setEditor(() => LoadedEditor),
      (reason) => {
        reportError(reason);
        setFailed(true);
      },
    );
  }, []);
  useEffect(load, [load]);

  return (
    <FieldContext value={{}}>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset has a frame and a size of its own. */}
      <div
        role="group"
        id={frameId}
        aria-label={rest['aria-label']}
        aria-labelledby={labelId}
        className={clsx(styles['code-editor'], className)}
        style={style}
      >
        {Editor && (
          <Editor
            {...{ value, onChange, language, readOnly, height }}
            autoFocus={takesFocus}
            attributes={{ ...attributes, 'aria-labelledby': labelId ?? frameId }}
          />
        )}
        {!Editor && !hasFailed && (
          <div aria-busy="true" className={styles['loading-screen']} style={{ blockSize: height }}>
            {texts.codeEditor.loading}
          </div>
        )}
        {hasFailed && (
          <div role="alert" className={styles['error-screen']} style={{ blockSize: height }}>
            {texts.codeEditor.notLoaded}
            <Button
              variant="inline-link"
              onClick={() => {
                // The button goes, and the focus with it.
                setTakesFocus(true);
                load();
              }}
            >
              {texts.errorBoundary.tryAgain}
            </Button>
          </div>
        )}
      </div>
    </FieldContext>
  );
}
