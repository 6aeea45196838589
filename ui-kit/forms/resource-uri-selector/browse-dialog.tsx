import { type ReactNode, useState } from 'react';
import { useDateFormatter } from 'react-aria';
import { Modal } from '../../display/modal/modal.tsx';
import { Table } from '../../display/table/table.tsx';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import styles from './resource-uri-selector.module.css';

export interface BrowseDialogProps {
  /** Its title, like "Choose an image". */
  header: string;
  columns: readonly string[];
  /** Each with a cell for every column; the first tells its name. */
  resources: readonly { uri: string; cells: readonly [string, ...ReactNode[]] }[];
  /** Stands in place of the resources until they are there, like "Loading images". */
  loading?: string | false;
  /** Stands there when there are none. */
  empty?: ReactNode;
  lastUpdated?: Date;
  chosen: string;
  onChoose: (uri: string) => void;
  onClose: () => void;
}

/** Shows the resources that there are, for one to be chosen. */
export function BrowseDialog({
  header,
  columns,
  resources,
  loading,
  empty,
  lastUpdated,
  chosen: chosenBefore,
  onChoose,
  onClose,
}: BrowseDialogProps) {
  const { resourceUri: texts } = useTexts();
  const dates = useDateFormatter({ dateStyle: 'medium', timeStyle: 'short' });
  const [chosen, setChosen] = useState(chosenBefore);
  const isKnown = resources.some(({ uri }) => uri === chosen);
  return (
    <Modal
      header={header}
      size="large"
      onClose={onClose}
      footer={
        <>
          <Button variant="link" onClick={onClose}>
            {texts.cancel}
          </Button>
          <Button variant="primary" disabledReason={!isKnown && header} onClick={() => onChoose(chosen)}>
            {texts.choose}
          </Button>
        </>
      }
    >
      {lastUpdated && <div className={styles['last-updated-caption']}>{texts.lastUpdated(dates.format(lastUpdated))}</div>}
      <Table<(typeof resources)[number]>
        variant="embedded"
        aria-label={header}
        columns={columns.map((column, index) => ({ id: column, header: column, cell: ({ cells }) => cells[index] }))}
        rows={resources}
        loading={loading}
        empty={empty}
        keyOf={({ uri }) => uri}
        selection="single"
        selected={new Set([chosen])}
        onSelect={([uri = '']) => setChosen(uri)}
      />
    </Modal>
  );
}
