import type { Ace } from 'ace-builds';
import { clsx } from 'clsx';
import type { KeyboardEvent } from 'react';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import styles from './code-editor.module.css';

interface Props {
  annotations: readonly Ace.Annotation[];
  /** Names the list, like "2 errors". */
  label: string;
  highlighted?: Ace.Annotation;
  onSelect: (annotation: Ace.Annotation) => void;
  onClose: () => void;
}

/** Lists what is wrong with the text. A row leads to its place there. */
export function AnnotationPane({ annotations, label, highlighted, onSelect, onClose }: Props) {
  const texts = useTexts();
  // The same message comes anew whenever the text was checked.
  const marked = annotations.findIndex(({ row, text }) => row === highlighted?.row && text === highlighted.text);

  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Escape') return;
    event.preventDefault();
    onClose();
  };
  const onRowKeyDown = (event: KeyboardEvent<HTMLElement>, annotation: Ace.Annotation) => {
    const { previousElementSibling, nextElementSibling } = event.currentTarget;
    const neighbour = { ArrowUp: previousElementSibling, ArrowDown: nextElementSibling }[event.key];
    if (event.key === 'Enter') onSelect(annotation);
    else if (neighbour) (neighbour as HTMLElement).focus();
    else return;
    event.preventDefault();
  };
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the keys come from the rows and the button in it.
    <div className={styles.pane} onKeyDown={onKeyDown}>
      <div className={styles.pane__list}>
        {/* biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: its rows take the focus. */}
        <table role="grid" aria-label={label} className={styles.pane__table}>
          <tbody>
            {annotations.map((annotation, index) => (
              <tr
                // biome-ignore lint/suspicious/noArrayIndexKey: nothing else tells two messages of a line apart.
                key={index}
                tabIndex={index === Math.max(marked, 0) ? 0 : -1}
                onClick={() => onSelect(annotation)}
                onKeyDown={(event) => onRowKeyDown(event, annotation)}
                className={clsx(styles.pane__item, index === marked && styles['pane__item--highlighted'])}
              >
                <td className={clsx(styles.pane__cell, styles.pane__location)}>
                  {texts.codeEditor.place(annotation.row + 1, (annotation.column ?? 0) + 1)}
                </td>
                <td className={clsx(styles.pane__cell, styles.pane__description)}>{annotation.text}</td>
              </tr>
            ))}
          </tbody>
        </table>
      </div>
      <div className={styles['pane__close-container']}>
        <Button variant="icon" icon="close" aria-label={texts.close} onClick={onClose} />
      </div>
    </div>
  );
}
