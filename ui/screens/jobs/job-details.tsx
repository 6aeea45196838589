/*
 * Shows one job, as a path of steps and a few facts about its device and data. `JobDetails` merges
 * what the list knows with what the vendor describes, and hands the result to `Progress` and
 * `Transfer`. `Progress` compares the place of the job's state in the order of stages with the
 * begin and end of each step.
 */
import { KeyValuePairs, Pair } from '../../../ui-kit/display/key-value-pairs/key-value-pairs.tsx';
import { type Step, StepProgress } from '../../../ui-kit/display/step-progress/step-progress.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useFormats } from '../../messages/formats.ts';
import { type MessageId, useText } from '../../messages/text.tsx';
import { Copyable } from '../../parts/copyable.tsx';
import { Day } from '../../parts/moment.tsx';
import { sentenceCase } from '../../parts/state-label.tsx';
import { useJobData } from '../../vendor/data.ts';
import { Details } from '../../vendor/details.tsx';
import { VendorProblem } from '../../vendor/vendor-problem.tsx';
import { type Job, type JobDescription, nameOf } from './job.ts';
import { placeOf, type Stage, useJobState } from './states.ts';

interface JobDetailsProps {
  id: string;
  /** What the list tells of the job, which is there at once. */
  listed: Job | undefined;
  /** Whether the operator has asked for this job. */
  isChosen: boolean;
}

/** How far a job is on its way, and what it is about. */
export function JobDetails({ id, listed, isChosen }: JobDetailsProps) {
  const text = useText();
  const { data, error } = useJobData('DescribeJob', { JobId: id });
  // Later spreads win, so the described job overrides the listed one. Until the description
  // arrives it adds nothing, and title and progress are drawn from the list alone. The same holds
  // if the request fails; the error is then shown above them.
  const job: JobDescription = { JobId: id, ...listed, ...data?.JobMetadata };
  const { KorrinType = '', KorrinId, DataTransferProgress } = job;
  return (
    <Details title={nameOf(job)} isChosen={isChosen}>
      <SpacingStack size="l">
        {!data && error && <VendorProblem error={error} title={text('Jobs.noDetails', { job: nameOf(job) })} />}
        {job.JobState && <Progress of={job} />}
        {(KorrinId || DataTransferProgress) && (
          <KeyValuePairs>
            {KorrinId && (
              <Pair label={text('Jobs.device')}>
                {sentenceCase(KorrinType)}, <Copyable value={KorrinId} what={text('Jobs.copiedDevice')} />
              </Pair>
            )}
            {DataTransferProgress && <Transfer of={DataTransferProgress} />}
          </KeyValuePairs>
        )}
      </SpacingStack>
    </Details>
  );
}

/** The vendor tells when a job was created, and of the rest only how far it is. */
function Progress({ of: job }: { of: JobDescription }) {
  const text = useText();
  const { type, title } = useJobState()(job.JobState);
  const place = placeOf(job.JobState as Stage);
  const { OutboundShipment, InboundShipment } = job.ShippingDetails ?? {};

  // A step covers the stages from `begin` up to, but not including, `end`. Before that it has not
  // started, after that it is done, and both show the step's own name. In between it shows the
  // title of the job's present state: at `New` the first step is pending, at `WithCustomer` it is
  // a success.
  const step = (begin: Stage, end: Stage, name: MessageId, shipment?: Shipment): Step => {
    if (place < placeOf(begin)) return { status: 'not-started', title: text(name) };
    // A tracking number is shown as soon as the step has begun, and stays when it is done.
    const details = shipment?.TrackingNumber && <Tracking number={shipment.TrackingNumber} />;
    return place < placeOf(end) ? { status: 'pending', title, details } : { status: 'success', title: text(name), details };
  };
  // A state with a place below zero is not on the way, so no step can be called done or open. The
  // job then gets a single step with the title of that state. The step about data is left out for
  // jobs that tell no transfer progress.
  const rest: Step[] =
    place < 0
      ? [{ status: type ?? 'pending', title }]
      : [
          step('New', 'WithCustomer', 'Jobs.sentToYou', OutboundShipment),
          step('InTransitToBrenn', 'InProgress', 'Jobs.sentToBrenn', InboundShipment),
          ...(job.DataTransferProgress ? [step('InProgress', 'Complete', 'Jobs.dataInStorage')] : []),
        ];
  const created = job.CreationDate && <Day at={job.CreationDate} />;
  return (
    <StepProgress
      aria-label={text('Jobs.progress')}
      steps={[{ status: 'success', title: text('Jobs.created'), details: created }, ...rest]}
    />
  );
}

/**
 * Named after the inbound shipment but used for the outbound one too, which compiles as long as
 * the two types fit together.
 */
type Shipment = NonNullable<JobDescription['ShippingDetails']>['InboundShipment'];

function Tracking({ number }: { number: string }) {
  const text = useText();
  return (
    <>
      {text('Jobs.tracking')} <Copyable value={number} what={text('Jobs.copiedTracking')} />
    </>
  );
}

function Transfer({ of }: { of: NonNullable<JobDescription['DataTransferProgress']> }) {
  const text = useText();
  const { bytes, share } = useFormats();
  // Figures that the vendor leaves out count as zero.
  const { BytesTransferred = 0, TotalBytes = 0, ObjectsTransferred = 0, TotalObjects = 0 } = of;
  // Bytes decide, not files. With 0 of 500 bytes the pair tells the 500 still to transfer; with
  // 200 of 500 it tells the share and how many files are through.
  const hasBegun = BytesTransferred > 0;
  return (
    <Pair label={text(hasBegun ? 'Jobs.transferred' : 'Jobs.toTransfer')}>
      {hasBegun
        ? text('Jobs.someFiles', { size: share(BytesTransferred, TotalBytes, 'Byte'), count: ObjectsTransferred, total: TotalObjects })
        : text('Jobs.files', { size: bytes(TotalBytes), count: TotalObjects })}
    </Pair>
  );
}
