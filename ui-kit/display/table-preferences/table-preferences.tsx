/*
 * Shows a button and, while it is open, a dialog that edits a draft of the page size and the
 * columns. The draft is taken from value when the dialog mounts, changed by the radio group and
 * the column list, and handed to onChange by save alone. Because closing unmounts the dialog,
 * leaving it in another way drops the draft, and the next opening starts from the current value.
 * The owner has to store what onChange gives and pass it back as value.
 */
import { type ComponentProps, useRef, useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { RadioGroup } from '../../forms/radio-group/radio-group.tsx';
import { ColumnLayout } from '../../layout/column-layout/column-layout.tsx';
import { useTexts } from '../../texts.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { Modal } from '../modal/modal.tsx';
import { arrangeColumns, type ColumnOption, type Preferences } from './arrange-columns.ts';
import { GroupedColumns, OrderedColumns } from './column-lists.tsx';
import styles from './table-preferences.module.css';

interface Choices {
  value: Preferences;
  onChange: (value: Preferences) => void;
  /** Those of the table. */
  columns: readonly ColumnOption[];
  /** How many rows a page can have. */
  pageSizes?: readonly number[];
  /** Lets the operator put the columns in order, too. Then they stand in one list, without groups. */
  sortable?: boolean;
}

/**
 * Other attributes of a button pass through to the trigger. onClick is left out because it opens
 * the dialog.
 */
export interface TablePreferencesProps extends Choices, Omit<ComponentProps<'button'>, keyof Choices | 'onClick' | 'children'> {}

/** A button that opens a dialog, in which the operator chooses how a table is shown. */
export function TablePreferences({ value, onChange, columns, pageSizes, sortable, ...rest }: TablePreferencesProps) {
  const texts = useTexts().tablePreferences;
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button variant="icon" icon="settings" aria-label={texts.title} aria-haspopup="dialog" {...rest} onClick={() => setOpen(true)} />
      {isOpen && <Dialog {...{ value, onChange, columns, pageSizes, sortable }} onClose={() => setOpen(false)} />}
    </>
  );
}

function Dialog({ value, onChange, columns, pageSizes, sortable, onClose }: Choices & { onClose: () => void }) {
  const texts = useTexts().tablePreferences;
  const [pageSize, setPageSize] = useState(value.pageSize);
  // Runs once for each opening. Columns or a value that change while the dialog is open don't
  // reach the draft.
  const [arranged, setArranged] = useState(() => arrangeColumns(columns, value));
  const layout = useRef<HTMLDivElement>(null);
  // The width class 'default' counts as narrow: the gutters go, and the column list gets a class
  // of its own if page sizes stand before it.
  const isNarrow = useWidthClass(layout) === 'default';

  const save = () => {
    // Keeps the order of the draft but only id and visible, so headers and groups don't get into
    // the preferences. Without pageSizes, the page size of value goes back unchanged.
    onChange({ pageSize, columns: arranged.map(({ id, visible }) => ({ id, visible })) });
    onClose();
  };
  const footer = (
    <>
      <Button variant="link" onClick={onClose}>
        {texts.cancel}
      </Button>
      <Button variant="primary" onClick={save}>
        {texts.save}
      </Button>
    </>
  );
  // Both lists take the same props and report the whole new arrangement, so nothing else here
  // depends on sortable.
  const ColumnList = sortable ? OrderedColumns : GroupedColumns;
  return (
    <Modal header={texts.title} footer={footer} onClose={onClose}>
      <ColumnLayout ref={layout} columns={pageSizes ? 2 : 1} noGutters={isNarrow}>
        {pageSizes && (
          <FieldWrapper label={texts.pageSize}>
            <RadioGroup
              options={pageSizes.map((size) => ({ value: String(size), label: texts.rows(size) }))}
              value={String(pageSize)}
              onChange={(size) => setPageSize(Number(size))}
            />
          </FieldWrapper>
        )}
        <div className={pageSizes && isNarrow ? styles['second-column-small'] : undefined}>
          <ColumnList columns={arranged} onChange={setArranged} />
        </div>
      </ColumnLayout>
    </Modal>
  );
}
