import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useLayoutEffect, useRef } from 'react';
import { useObjectRef } from 'react-aria';
import { useTexts } from '../../texts.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { Button } from '../button/button.tsx';
import { FieldWrapper, type FieldWrapperProps } from '../field-wrapper/field-wrapper.tsx';
import styles from './row-editor.module.css';

export interface RowEditorProps<Item> extends Omit<ComponentProps<'div'>, 'children'> {
  items: readonly Item[];
  /** What each row has: for an item, the field with its control. */
  fields: readonly ((item: Item, index: number) => FieldWrapperProps)[];
  /** What an item is called after "Remove", like "route 2". */
  nameOf: (item: Item, index: number) => string;
  onRemove: (index: number) => void;
  onAdd: () => void;
  /** What the button for a new row says, like "Add route". */
  addLabel: string;
  /** Why there can be no more rows. */
  addDisabledReason?: string | false;
  /** Another way to get rows, like a button that reads them from a file. */
  besideAdd?: ReactNode;
  /** Said when there are no rows. */
  empty: ReactNode;
  additionalInfo?: ReactNode;
}

/** A list of items whose fields are filled in row by row. */
export function RowEditor<Item>({
  items,
  fields,
  nameOf,
  onRemove,
  onAdd,
  addLabel,
  addDisabledReason,
  besideAdd,
  empty,
  additionalInfo,
  className,
  style,
  ref,
  ...rest
}: RowEditorProps<Item>) {
  const texts = useTexts();
  const root = useObjectRef(ref);
  const isNarrow = useWidthClass(root) === 'default';
  const focusNext = useFocusAfterChange(root, items.length);

  const remove = (index: number) => {
    focusNext(`[data-remove="${Math.min(index, items.length - 2)}"]`);
    announce(texts.removed(nameOf(items[index] as Item, index)), 'polite');
    onRemove(index);
  };
  const add = () => {
    focusNext(`[data-row="${items.length}"] :is(input, textarea, button)`);
    announce(texts.addedRow, 'polite');
    onAdd();
  };

  return (
    <div
      {...rest}
      ref={root}
      className={clsx(styles.root, className)}
      style={{ gridTemplateColumns: isNarrow ? '1fr' : `repeat(${fields.length}, 1fr) auto`, ...style }}
    >
      {items.length === 0 && <div className={clsx(styles.empty, styles['empty-appear'])}>{empty}</div>}
      {items.map((item, index) => {
        // The labels of the first row stand over the columns.
        const hasLabels = isNarrow || index === 0;
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place: what stands in its fields comes from the item.
          <fieldset key={index} data-row={index} aria-label={nameOf(item, index)} className={styles.row}>
            {fields.map((field, column) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the columns are always the same.
              <FieldWrapper key={column} hideLabel={!hasLabels} {...field(item, index)} className={styles.field} />
            ))}
            <div
              className={clsx(
                styles['remove-button-container'],
                isNarrow ? styles['remove-button-own-row'] : hasLabels && styles['remove-button-field-padding'],
              )}
            >
              <Button data-remove={index} icon="remove" aria-label={texts.remove(nameOf(item, index))} onClick={() => remove(index)} />
            </div>
            {index < items.length - 1 && <div className={styles.divider} />}
          </fieldset>
        );
      })}
      <div className={styles['add-row']}>
        <div className={styles['add-buttons']}>
          <Button data-add icon="add-plus" onClick={add} disabledReason={addDisabledReason}>
            {addLabel}
          </Button>
          {besideAdd}
        </div>
        {additionalInfo && <div className={styles['additional-info']}>{additionalInfo}</div>}
      </div>
    </div>
  );
}

/** Once the number of rows has changed, the focus goes where `focusNext` said, or to the button that adds rows. */
function useFocusAfterChange(root: { readonly current: HTMLElement | null }, count: number) {
  const next = useRef<string>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a change of the rows moves the focus.
  useLayoutEffect(() => {
    if (next.current === null) return;
    const wanted = root.current?.querySelector<HTMLElement>(next.current) ?? root.current?.querySelector<HTMLElement>('[data-add]');
    next.current = null;
    wanted?.focus();
  }, [count]);
  return (selector: string) => {
    next.current = selector;
  };
}
