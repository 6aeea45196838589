import { useEffect, useState } from 'react';
import { Table, type TableProps } from '../../ui-kit/display/table/table.tsx';
import { useFormats } from '../messages/formats.ts';
import { useText } from '../messages/text.tsx';
import { Empty } from './empty.tsx';
import { ProblemAlert } from './problem.tsx';

interface ListProps<Row> extends Omit<TableProps<Row>, 'rows' | 'loading' | 'aria-label'> {
  /** Names the table, and what is loading: "Instances". */
  name: string;
  /** The rows, once they are known. */
  rows: readonly Row[] | undefined;
  /** Where the rows come from. */
  query: { readonly isLoading: boolean; readonly error: unknown };
  /** What the device is called that gives them. */
  device?: string | undefined;
}

/** A table whose rows come from a device or a service: it says that they load, and why they don't come. */
export function List<Row>({ name, rows, query, device, empty, ...table }: ListProps<Row>) {
  const text = useText();
  const { inSentence } = useFormats();
  const isLate = useLate(query.isLoading);
  const failure = !rows && query.error ? <ProblemAlert error={query.error} device={device} /> : undefined;
  const nothing = typeof empty === 'string' ? <Empty title={empty} /> : empty;
  return (
    <Table
      {...table}
      aria-label={name}
      rows={rows ?? []}
      loading={isLate && text('Common.loading', { things: inSentence(name) })}
      empty={failure ?? (rows && nothing)}
    />
  );
}

/** Whether something has lasted so long that the operator should be told. */
function useLate(isSo: boolean) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    if (!isSo) return setLate(false);
    const timer = setTimeout(() => setLate(true), 300);
    return () => clearTimeout(timer);
  }, [isSo]);
  return isLate && isSo;
}
