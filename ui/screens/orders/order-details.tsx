/*
 * Shows one order: its progress as steps, the device it concerns and how much data has been
 * transferred. What the list already told is drawn first, and the answer of DescribeJob is laid
 * over it when it comes. Progress turns the order's state into a position on the way and derives
 * each step from that number, while Transfer words the amounts by whether any bytes have moved.
 */
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { type Step, StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../../messages/formats.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { Copyable, NotKnown } from '../../parts/copyable.tsx';
import { Day } from '../../parts/moment.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useJobData } from '../../vendor/data.ts';
import { Details } from '../../vendor/details.tsx';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { nameOf, type Order, type OrderDescription } from './order.ts';
import { placeOf, type Stage, useOrderState } from './states.ts';

interface OrderDetailsProps {
  id: string;
  /** What the list tells of the order, which is there at once. */
  listed: Order | undefined;
  /** Whether the operator has asked for this order. */
  isChosen: boolean;
}

/** How far an order is on its way, and what it is about. */
export function OrderDetails({ id, listed, isChosen }: OrderDetailsProps) {
  const text = useText();
  const { data, error } = useJobData('DescribeJob', { JobId: id });
  // Later sources win: the id alone is enough for a name, the list adds what it knows, and the
  // description overrides both. The order of the spreads matters, since the detailed answer must
  // replace the listed state.
  const order: OrderDescription = { JobId: id, ...listed, ...data?.JobMetadata };
  const { KorrinType = '', KorrinId, DataTransferProgress } = order;
  // The problem is told only while there is no data, so a later failed refresh leaves the details
  // standing without it.
  return (
    <Details title={nameOf(order)} isChosen={isChosen}>
      <SpacingStack size="l">
        {!data && error && <VendorProblem error={error} title={text('Orders.noDetails', { order: nameOf(order) })} />}
        {order.JobState && <Progress of={order} />}
        {(KorrinId || DataTransferProgress) && (
          <KeyValuePairs>
            {KorrinId && (
              <Pair label={text('Orders.device')}>
                {sentenceCase(KorrinType)}, <Copyable value={KorrinId} what={text('Orders.copiedDevice')} />
              </Pair>
            )}
            {DataTransferProgress && <Transfer of={DataTransferProgress} />}
          </KeyValuePairs>
        )}
      </SpacingStack>
    </Details>
  );
}

/** The vendor tells when an order was created, and of the rest only how far it is. */
function Progress({ of: order }: { of: OrderDescription }) {
  const text = useText();
  const { type, title } = useOrderState()(order.JobState);
  // The cast only satisfies the parameter type. A cancelled order or a state that is not on the
  // way gives -1 here, which is handled where the steps are put together.
  const place = placeOf(order.JobState as Stage);
  const { OutboundShipment, InboundShipment } = order.ShippingDetails ?? {};

  // A step runs from begin up to, but not including, end. With InTransitToCustomer the place is 2,
  // so the step from New (0) to WithCustomer (3) is pending and carries the state's own title,
  // while the one from InTransitToBrenn (4) has not started. At WithCustomer the first is a
  // success, and the second still waits.
  const step = (begin: Stage, end: Stage, name: MessageId, shipment?: Shipment): Step => {
    if (place < placeOf(begin)) return { status: 'not-started', title: text(name) };
    const details = shipment?.TrackingNumber && <Tracking number={shipment.TrackingNumber} />;
    return place < placeOf(end) ? { status: 'pending', title, details } : { status: 'success', title: text(name), details };
  };
  // Off the way no step can be placed, so the state stands as a single step, pending if it has no
  // type of its own. The transfer step appears only for orders that report a transfer.
  const rest: Step[] =
    place < 0
      ? [{ status: type ?? 'pending', title }]
      : [
          step('New', 'WithCustomer', 'Orders.sentToYou', OutboundShipment),
          step('InTransitToBrenn', 'InProgress', 'Orders.sentToBrenn', InboundShipment),
          ...(order.DataTransferProgress ? [step('InProgress', 'Complete', 'Orders.dataInStorage')] : []),
        ];
  const created = order.CreationDate && <Day at={order.CreationDate} />;
  return (
    <StepProgress
      aria-label={text('Orders.progress')}
      steps={[{ status: 'success', title: text('Orders.created'), details: created }, ...rest]}
    />
  );
}

/**
 * Taken from the inbound shipment, and used for the outbound one as well.
 */
type Shipment = NonNullable<OrderDescription['ShippingDetails']>['InboundShipment'];

function Tracking({ number }: { number: string }) {
  const text = useText();
  return (
    <>
      {text('Orders.tracking')} <Copyable value={number} what={text('Orders.copiedTracking')} />
    </>
  );
}

function Transfer({ of }: { of: NonNullable<OrderDescription['DataTransferProgress']> }) {
  const text = useText();
  const { bytes, share } = useFormats();
  const { BytesTransferred = 0, TotalBytes, ObjectsTransferred = 0, TotalObjects } = of;
  // Decides both the label and the wording: before the first byte the totals are told as work to
  // come, after it the share that is done.
  const hasBegun = BytesTransferred > 0;
  const label = text(hasBegun ? 'Orders.transferred' : 'Orders.toTransfer');
  // Both totals are needed for either wording, so one missing total is enough to show the amount
  // as not known.
  if (TotalBytes === undefined || TotalObjects === undefined)
    return (
      <Pair label={label}>
        <NotKnown />
      </Pair>
    );
  return (
    <Pair label={label}>
      {hasBegun
        ? text('Orders.someFiles', { size: share(BytesTransferred, TotalBytes, 'Byte'), count: ObjectsTransferred, total: TotalObjects })
        : text('Orders.files', { size: bytes(TotalBytes), count: TotalObjects })}
    </Pair>
  );
}
