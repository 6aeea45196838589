import { type ComponentProps, type ComponentType, type ReactNode, useState } from 'react';
import { type MessageId, useText } from '../messages/text.tsx';
import type { Dialog } from '../parts/dialog.tsx';
import { List } from '../parts/list.tsx';
import type { Question } from '../parts/question.tsx';
import { useIsUnderWay } from '../parts/use-act.ts';
import { useDevice } from './device.tsx';
import { DeviceButton, RowMenu } from './device-button.tsx';

/** A form passes all but `changed` on to its `Dialog`. */
export interface EditProps<Row> extends Pick<ComponentProps<typeof Dialog>, 'id' | 'title' | 'act' | 'device' | 'onClose'> {
  /** The row that is changed. Without any, the form creates one. */
  changed?: Row;
}

interface EditableListProps<Row> extends Omit<ComponentProps<typeof List<Row>>, 'actions' | 'acts' | 'device'> {
  /** The texts for a new row: the title of its form, and what creates it, like "Create virtual interface". */
  create: { readonly title: MessageId; readonly act: MessageId };
  /** Names the change of a row: "Change 10.20.4.60". */
  changeOf: (row: Row) => string;
  /** What the menu of a row calls it. */
  nameOf: (row: Row) => string;
  form: ComponentType<EditProps<Row>>;
  /** Asks before a row is deleted. */
  question: (dialog: Pick<ComponentProps<typeof Question>, 'device' | 'onClose'>, deleted: Row) => ReactNode;
}

/** What the current device has of something, with "Create", "Change" and "Delete". */
export function EditableList<Row>({ create, changeOf, nameOf, form: Form, question, ...list }: EditableListProps<Row>) {
  const text = useText();
  const { id, name: device } = useDevice();
  const [open, setOpen] = useState<{ readonly act: 'create' } | { readonly act: 'change' | 'delete'; readonly row: Row }>();
  const shared = { device, onClose: () => setOpen(undefined) };
  // The language may change meanwhile.
  const creation = `${create.act} on ${id}`;
  const createAct = text(create.act);
  const isCreating = useIsUnderWay(creation);
  return (
    <>
      <List
        {...list}
        device={device}
        actions={
          <DeviceButton icon="add-plus" aria-label={createAct} busy={isCreating && createAct} onClick={() => setOpen({ act: 'create' })}>
            {text('Button.create')}
          </DeviceButton>
        }
        acts={(row) => (
          <>
            <DeviceButton variant="inline-link" aria-label={changeOf(row)} onClick={() => setOpen({ act: 'change', row })}>
              {text('Button.change')}
            </DeviceButton>
            <RowMenu name={nameOf(row)} items={[{ label: text('Button.delete'), onClick: () => setOpen({ act: 'delete', row }) }]} />
          </>
        )}
      />
      {open?.act === 'create' && <Form {...shared} title={text(create.title)} act={createAct} id={creation} />}
      {open?.act === 'change' && <Form {...shared} title={changeOf(open.row)} changed={open.row} />}
      {open?.act === 'delete' && question(shared, open.row)}
    </>
  );
}
