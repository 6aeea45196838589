/*
 * Shows the orders as a list beside the details of one of them. The order asked for is shown, or
 * else the first row of the table, so that the details are not empty while there are orders. Rows
 * come sorted and paged from useFoundRows, whereas the details look their order up among all
 * orders, so one on another page is found too. The description above the list tells the account's
 * profile and how many devices are in use.
 */
import { Pagination } from '../../../ui-kit/display/pagination/pagination.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { Text, useText } from '../../messages/text.tsx';
import { NotKnown } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Day } from '../../parts/moment.tsx';
import { Status, sentenceCase } from '../../parts/state-label.tsx';
import { useSteady } from '../../parts/steady.ts';
import { useFoundRows } from '../../parts/use-found-rows.ts';
import { places } from '../../place.ts';
import { useAccount, useJobData } from '../../vendor/data.ts';
import { useChosen } from '../../vendor/use-chosen.ts';
import { VendorPage } from '../../vendor/vendor-page.tsx';
import { nameOf, type Order } from './order.ts';
import { OrderDetails } from './order-details.tsx';
import { useOrderState } from './states.ts';

/** Orders of devices, and their returns. */
export function Orders() {
  const text = useText();
  const query = useJobData('ListJobs', {});
  const orders = query.data?.JobListEntries;
  // Newest first, by the single column of byAge. Until the query has data an empty list is passed
  // in, and the List below is given undefined rows so that it can tell waiting from having no
  // orders.
  const { table, pagination } = useFoundRows(orders ?? [], { of: 'orders', columns: byAge, sort: { column: 'created', descending: true } });
  const asked = useChosen();
  // The first row after sorting and paging, thus the newest order only while the first page is
  // shown.
  const newest = useSteady(table.rows[0]?.JobId);
  // Undefined when nothing was asked for and there is no row. The details are left out then, and
  // the selection holds an empty string.
  const chosen = asked ?? newest;
  return (
    <VendorPage
      title={text('Navigation.orders')}
      counter={orders?.length}
      description={<About />}
      noAccount="Orders.noAccount"
      query={query}
    >
      <div className="two-one">
        <List
          name={text('Navigation.orders')}
          header={null}
          columns={[
            { id: 'order', header: text('Orders.order'), cell: (order) => <OrderLink order={order} isChosen={order.JobId === chosen} /> },
            { id: 'state', header: text('Common.state'), cell: (order) => <OrderState of={order.JobState} /> },
            { id: 'model', header: text('Orders.model'), from: 640, cell: ({ KorrinType = '' }) => sentenceCase(KorrinType) },
            {
              id: 'created',
              header: text('Orders.created'),
              from: 560,
              // A missing date shows as not known instead of being formatted.
              cell: ({ CreationDate }) => (CreationDate ? <Day at={CreationDate} /> : <NotKnown />),
            },
          ]}
          keyOf={({ JobId }) => JobId ?? ''}
          rows={orders && table.rows}
          all={orders}
          selected={new Set([chosen ?? ''])}
          query={query}
          pagination={pagination.pageCount > 1 && <Pagination {...pagination} />}
          empty={text('Orders.none')}
        />
        {chosen && (
          <OrderDetails key={chosen} id={chosen} listed={orders?.find(({ JobId }) => JobId === chosen)} isChosen={Boolean(asked)} />
        )}
      </div>
    </VendorPage>
  );
}

/**
 * Dates are compared as milliseconds. An order without a date gives undefined, not 0, which would
 * stand for 1970.
 */
const byAge = [{ id: 'created', header: '', value: ({ CreationDate }: Order) => CreationDate?.getTime() }];

function About() {
  const text = useText();
  const { data: account } = useAccount();
  // The empty object stands in until the usage has arrived, so that both numbers can be tested for
  // undefined below.
  const { KorrinsInUse: used, KorrinLimit: limit } = useJobData('GetKorrinUsage', {}).data ?? {};
  // Without a profile there is nothing to say. The hooks above must still run before this return,
  // since React needs them in the same order on each render.
  if (!account?.profile) return null;
  return (
    <>
      <Text id="Orders.about" values={{ profile: account.profile }} />{' '}
      {used !== undefined && limit !== undefined && text('Orders.usage', { used, limit })}
    </>
  );
}

/**
 * The id follows the name only where the two differ. An order called by its id would otherwise
 * show it twice.
 */
function OrderLink({ order, isChosen }: { order: Order; isChosen: boolean }) {
  const { JobId = '' } = order;
  const name = nameOf(order);
  return (
    <div className="beside">
      <Link href={places.order(JobId)} aria-current={isChosen}>
        {name}
      </Link>
      {name !== JobId && (
        <Box as="span" color="text-body-secondary" padding="n">
          {JobId}
        </Box>
      )}
    </div>
  );
}

/**
 * A state without a type, such as one the map does not hold, is written as plain words without a
 * status mark.
 */
function OrderState({ of: state }: { of: string | undefined }) {
  const { type, title } = useOrderState()(state);
  return type ? <Status type={type}>{title}</Status> : title;
}
