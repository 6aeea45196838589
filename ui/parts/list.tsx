import { type ReactNode, type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Column } from '../../ui-kit/display/table/column.ts';
import { Table, type TableProps } from '../../ui-kit/display/table/table.tsx';
import { Header } from '../../ui-kit/layout/header/header.tsx';
import { useWidth } from '../../ui-kit/tokens/use-width.ts';
import { useFormats } from '../messages/formats.ts';
import { useText } from '../messages/text.tsx';
import { Empty } from './empty.tsx';
import { ProblemAlert } from './problem.tsx';
import { useLate } from './use-late.ts';

interface ListColumn<Row> extends Column<Row> {
  /** In pixels: a list that is narrower does without the column. So does one with too little room for it; what has the highest goes first. */
  from?: number;
}

interface ListProps<Row> extends Omit<TableProps<Row>, 'columns' | 'rows' | 'loading' | 'aria-label'> {
  /** Names the table, and what is loading: "Instances". */
  name: string;
  columns: readonly ListColumn<Row>[];
  /** The rows, once they are known. */
  rows: readonly Row[] | undefined;
  /** Where the rows come from. */
  query: { readonly isLoading: boolean; readonly error: unknown };
  /** What the device is called that gives them. */
  device?: string | undefined;
  /** What can be done with a row. It stands at the row's end. */
  acts?: (row: Row) => ReactNode;
  actsWidth?: number;
  /** Stand in the header, which has the list's name and says how many rows there are; unless the list has another, or none: `null`. */
  actions?: ReactNode;
  description?: ReactNode;
}

/** In steps, so that a window that is resized does not draw the list anew with each pixel. */
const roomIn = (width: number) => Math.floor(width / 20) * 20;

/** A table whose rows come from a device or a service: it says that they load, and why they don't come. */
export function List<Row>({
  name,
  columns,
  rows,
  query,
  device,
  acts,
  actsWidth,
  actions,
  description,
  header = (
    <Header counter={rows?.length} actions={actions} description={description}>
      {name}
    </Header>
  ),
  empty,
  ...table
}: ListProps<Row>) {
  const text = useText();
  const { inSentence } = useFormats();
  const frame = useRef<HTMLDivElement>(null);
  const { fitting, isCrowded } = useFittingColumns(frame, columns);
  const isLate = useLate(query.isLoading, 300);
  const failure = !rows && query.error ? <ProblemAlert error={query.error} device={device} /> : undefined;
  const actsColumn: ListColumn<Row> = {
    id: 'acts',
    header: text('Common.actions'),
    hideHeader: true,
    width: actsWidth,
    cell: (row) => <div className="row-acts">{acts?.(row)}</div>,
  };
  const nothing = typeof empty === 'string' ? <Empty title={empty} /> : empty;
  return (
    <div ref={frame} className={isCrowded ? 'crowded' : undefined}>
      <Table
        {...table}
        aria-label={name}
        header={header}
        columns={[...fitting, ...(acts ? [actsColumn] : [])]}
        rows={rows ?? []}
        loading={isLate && text('Common.loading', { things: inSentence(name) })}
        empty={failure ?? (rows && nothing)}
      />
    </div>
  );
}

/** Leaves out columns until the table need not scroll sideways. It is crowded where those that always stay are too wide. */
function useFittingColumns<Row>(frame: RefObject<HTMLElement | null>, columns: readonly ListColumn<Row>[]) {
  const room = useWidth(frame, roomIn);
  // How wide the list must be for a column, by its id, or for whole words: that depends on what stands in it.
  const [needs, setNeeds] = useState<Readonly<Record<string, number>>>({});
  const fitting = columns.filter(({ id, from = 0 }) => room >= Math.max(from, needs[id] ?? 0));
  const isCrowded = room < (needs.words ?? 0);

  const fitIn = useEffectEvent((list: HTMLElement, { scrollWidth, clientWidth }: HTMLElement) => {
    if (scrollWidth <= clientWidth || isCrowded) return;
    const [next] = fitting.filter(({ from }) => from).sort((one, other) => (other.from ?? 0) - (one.from ?? 0));
    setNeeds({ ...needs, [next?.id ?? 'words']: list.offsetWidth + scrollWidth - clientWidth });
  });
  useEffect(() => {
    const list = frame.current;
    const table = list?.querySelector('table');
    const wrapper = table?.parentElement;
    if (!list || !table || !wrapper) return;
    const observer = new ResizeObserver(() => fitIn(list, wrapper));
    observer.observe(wrapper);
    observer.observe(table);
    return () => observer.disconnect();
  }, [frame]);
  return { fitting, isCrowded };
}
