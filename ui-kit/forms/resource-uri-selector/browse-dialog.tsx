import { type ReactNode, useId, useState } from 'react';
import { useDateFormatter } from 'react-aria';
import { Modal } from '../../display/modal/modal.tsx';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import { RadioControl } from '../radio-group/radio-control.tsx';
import styles from './resource-uri-selector.module.css';

export interface BrowseDialogProps {
  /** Its title, like "Choose an image". */
  header: string;
  columns: readonly string[];
  /** Each with a cell for every column; the first tells its name. */
  resources: readonly { uri: string; cells: readonly [string, ...ReactNode[]] }[];
  lastUpdated?: Date;
  chosen: string;
  onChoose: (uri: string) => void;
  onClose: () => void;
}

/** Shows the resources that there are, for one to be chosen. */
export function BrowseDialog({ header, columns, resources, lastUpdated, chosen: chosenBefore, onChoose, onClose }: BrowseDialogProps) {
  const { resourceUri: texts } = useTexts();
  const name = useId();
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
      <table className={styles.table}>
        <thead>
          <tr>
            <td />
            {columns.map((column) => (
              <th key={column} scope="col">
                {column}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>
          {resources.map(({ uri, cells }) => (
            <tr key={uri} onClick={() => setChosen(uri)}>
              <td>
                <RadioControl name={name} aria-label={cells[0]} checked={uri === chosen} onChange={() => setChosen(uri)} />
              </td>
              {cells.map((cell, index) => (
                <td key={columns[index]}>{cell}</td>
              ))}
            </tr>
          ))}
        </tbody>
      </table>
    </Modal>
  );
}
