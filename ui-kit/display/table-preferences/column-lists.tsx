/*
 * Two ways to edit the columns of a table: one shows them in groups with toggles, the other in a
 * list that can also be sorted. Neither keeps state: the columns come in as props, and each change
 * goes out through onChange as a complete new array, which the caller has to pass back in for it
 * to show. Both leave the switching to VisibleToggle.
 */
import { useId } from 'react';
import { SortableList } from '../../forms/sortable-list/sortable-list.tsx';
import { Toggle } from '../../forms/toggle/toggle.tsx';
import { useTexts } from '../../texts.ts';
import type { ColumnOption } from './arrange-columns.ts';
import styles from './table-preferences.module.css';

interface ArrangedColumn extends ColumnOption {
  visible: boolean;
}

interface ColumnListProps {
  columns: readonly ArrangedColumn[];
  /**
   * Gets all columns, not just the changed one, in the order they now have.
   */
  onChange: (columns: ArrangedColumn[]) => void;
}

/** Shows and hides columns, which stand in groups. */
export function GroupedColumns({ columns, onChange }: ColumnListProps) {
  const texts = useTexts().tablePreferences;
  // A Set keeps the order of insertion, so groups stand in the order of their first columns.
  // Columns without a group share the entry undefined, which gets no visible label and is named
  // after the general title.
  const groups = new Set(columns.map(({ group }) => group));
  return (
    <div>
      <h3 className={styles['visible-content-title']}>{texts.columns}</h3>
      {[...groups].map((group) => (
        // biome-ignore lint/a11y/useSemanticElements: a fieldset has borders and a minimal width of its own.
        <div key={group ?? ''} role="group" aria-label={group ?? texts.columns}>
          {group && <div className={styles['visible-content-group-label']}>{group}</div>}
          {columns
            .filter((column) => column.group === group)
            .map((column) => (
              <div key={column.id} className={styles['visible-content-option']}>
                <VisibleToggle column={column} {...{ columns, onChange }} labelClass={styles['visible-content-option-label']} />
              </div>
            ))}
        </div>
      ))}
    </div>
  );
}

/** Shows and hides columns, and puts them in order. */
export function OrderedColumns({ columns, onChange }: ColumnListProps) {
  const texts = useTexts().tablePreferences;
  const id = useId();
  // Each item carries its column, so a new order of items turns straight back into columns that
  // keep their visibility. A column that is always visible can still be moved; just its toggle is
  // disabled.
  return (
    <div>
      <h3 id={`${id}-title`} className={styles['content-display-title']}>
        {texts.columns}
      </h3>
      <p id={`${id}-description`} className={styles['content-display-description']}>
        {texts.columnsDescription}
      </p>
      <SortableList
        aria-labelledby={`${id}-title`}
        aria-describedby={`${id}-description`}
        items={columns.map((column) => ({ id: column.id, name: column.header, column }))}
        onReorder={(items) => onChange(items.map(({ column }) => column))}
        className={styles['content-display-option-list']}
      >
        {({ column }, handle) => (
          <div className={styles['content-display-option-content']}>
            {handle}
            <VisibleToggle column={column} {...{ columns, onChange }} labelClass={styles['content-display-option-label']} />
          </div>
        )}
      </SortableList>
    </div>
  );
}

function VisibleToggle({ column, columns, onChange, labelClass }: ColumnListProps & { column: ArrangedColumn; labelClass: string }) {
  const id = useId();
  // Finds the column by reference, so it has to be an element of `columns`, not a copy. The others
  // pass through unchanged, and the order stays.
  const show = (visible: boolean) => onChange(columns.map((other) => (other === column ? { ...column, visible } : other)));
  return (
    <>
      <label htmlFor={id} className={labelClass}>
        {column.header}
      </label>
      <Toggle id={id} checked={column.visible} disabled={column.alwaysVisible} onChange={({ target }) => show(target.checked)} />
    </>
  );
}
