import { type ReactNode, useRef } from 'react';
import { Alert } from '../../ui-kit/display/alert/alert.tsx';
import { Popover } from '../../ui-kit/display/popover/popover.tsx';
import type { Column } from '../../ui-kit/display/table/column.ts';
import { Table, type TableProps } from '../../ui-kit/display/table/table.tsx';
import { Header } from '../../ui-kit/layout/header/header.tsx';
import { useFormats } from '../messages/formats.ts';
import { useText } from '../messages/text.tsx';
import { Empty } from './empty.tsx';
import { askedAgain, ProblemAlert, problemOf, useProblemText } from './problem.tsx';
import { useSteady } from './steady.ts';
import { type ListColumn, useFittingColumns } from './use-fitting-columns.ts';
import { useLate } from './use-late.ts';
import { useSteadyRows } from './use-steady-rows.ts';

interface ListProps<Row> extends Omit<TableProps<Row>, 'columns' | 'rows' | 'loading' | 'aria-label'> {
  /** Names the table, and what is loading: "Instances". */
  name: string;
  columns: readonly ListColumn<Row>[];
  /** The rows, once they are known. */
  rows: readonly Row[] | undefined;
  /** All rows, where `rows` are those of one page. */
  all?: readonly Row[] | undefined;
  /** Where the rows come from. */
  query: {
    readonly isLoading: boolean;
    readonly error: unknown;
    readonly dataUpdatedAt?: number | undefined;
    /** How many times in a row they were not told. */
    readonly errorUpdateCount?: number | undefined;
  };
  /** What the device is called that gives them. */
  device?: string | undefined;
  /** What can be done with a row. It stands at the row's end. */
  acts?: (row: Row) => ReactNode;
  actsWidth?: number;
  /** Stand in the header, which has the list's name and says how many rows there are; unless the list has another, or none: `null`. */
  actions?: ReactNode;
  description?: ReactNode;
}

/** A table whose rows come from a device or a service: it says that they load, why they don't come, and from when they are if no newer ones come. */
export function List<Row>({
  name,
  columns,
  rows: known,
  all = known,
  query,
  device,
  acts,
  actsWidth,
  actions,
  description,
  header,
  empty,
  keyOf,
  groups,
  groupOf,
  childrenOf,
  ...table
}: ListProps<Row>) {
  const text = useText();
  const { inSentence, since } = useFormats();
  const problemText = useProblemText();
  const frame = useRef<HTMLDivElement>(null);
  const { fitting, isCrowded } = useFittingColumns(frame, columns);
  const isLate = useLate(query.isLoading, 300);
  // A single answer that was lost is no news. Nor is what was lost before a device fell silent: it is asked at once when it is back.
  const isOld = useLate(known !== undefined && (query.errorUpdateCount ?? 0) > 1, 1000);
  const old = useSteady(isOld && { since: new Date(query.dataUpdatedAt ?? 0), problem: problemOf(query.error) });
  const { rows = [], arrangement, isGone, newCount } = useSteadyRows(known, { keyOf, groups, groupOf, childrenOf });
  const failure = !known && query.error ? <ProblemAlert error={query.error} device={device} advice={askedAgain} /> : undefined;
  const actsColumn: Column<Row> = {
    id: 'acts',
    header: text('Common.actions'),
    hideHeader: true,
    width: actsWidth,
    cell: (row) => <div className="row-acts">{acts?.(row)}</div>,
  };
  const nothing = typeof empty === 'string' ? <Empty title={empty} /> : empty;
  // Those on other pages count as well.
  const count = known && all && all.length - known.length + rows.length;
  const counter = newCount > 0 ? text('Common.someNew', { count, new: newCount }) : count;
  return (
    <div ref={frame} className={isCrowded ? 'crowded' : undefined}>
      {old && (
        <Alert type="warning" className="out-of-date">
          {text('Common.outOfDate', { time: since(old.since) })}{' '}
          <Popover inline content={problemText(old.problem, device).reason}>
            {text('Common.details')}
          </Popover>
        </Alert>
      )}
      <Table
        {...table}
        {...arrangement}
        isGone={(row) => isGone(row) && !all?.some((other) => keyOf(other) === keyOf(row))}
        aria-label={name}
        header={
          header === undefined ? (
            <Header counter={counter} actions={actions} description={description}>
              {name}
            </Header>
          ) : (
            header
          )
        }
        columns={[...fitting, ...(acts ? [actsColumn] : [])]}
        rows={rows}
        loading={isLate && text('Common.loading', { things: inSentence(name) })}
        empty={failure ?? (known ? nothing : !query.isLoading && <Empty title={text('Common.notKnownYet')} />)}
      />
    </div>
  );
}
