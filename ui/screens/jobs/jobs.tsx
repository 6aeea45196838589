/*
 * Shows the jobs of an account as a list, newest first, with the details of one job beside it. One
 * ListJobs query feeds the counter, the rows and the job handed to the details. The job in the
 * details is the one that was chosen, or else one taken from the first row of the sorted table.
 * The account's profile and the usage come from queries of their own.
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
import { type Job, nameOf } from './job.ts';
import { JobDetails } from './job-details.tsx';
import { useJobState } from './states.ts';

/** Orders of devices, and their returns. */
export function Jobs() {
  const text = useText();
  const query = useJobData('ListJobs', {});
  // Stays undefined until there is an answer, and is passed on like that to the counter and the
  // list; an empty array means that the account has no jobs.
  const jobs = query.data?.JobListEntries;
  // The sort names its column by id, so 'created' here must match the id in byAge.
  const { table, pagination } = useFoundRows(jobs ?? [], { of: 'jobs', columns: byAge, sort: { column: 'created', descending: true } });
  const asked = useChosen();
  const newest = useSteady(table.rows[0]?.JobId);
  // With rows A and B and nothing asked for, A is shown; once B is asked for, B is. Without either
  // there is no id, and the details are left out.
  const chosen = asked ?? newest;
  return (
    <VendorPage title={text('Navigation.jobs')} counter={jobs?.length} description={<About />} noAccount="Jobs.noAccount" query={query}>
      <div className="two-one">
        <List
          name={text('Navigation.jobs')}
          header={null}
          columns={[
            { id: 'job', header: text('Jobs.job'), cell: (job) => <JobLink job={job} isChosen={job.JobId === chosen} /> },
            { id: 'state', header: text('Common.state'), cell: (job) => <JobState of={job.JobState} /> },
            { id: 'model', header: text('Jobs.model'), from: 640, cell: ({ KorrinType = '' }) => sentenceCase(KorrinType) },
            {
              id: 'created',
              header: text('Jobs.created'),
              from: 560,
              // A job without a date says so, and does not show a made-up day.
              cell: ({ CreationDate }) => (CreationDate ? <Day at={CreationDate} /> : <NotKnown />),
            },
          ]}
          keyOf={({ JobId }) => JobId ?? ''}
          rows={jobs && table.rows}
          all={jobs}
          selected={new Set([chosen ?? ''])}
          query={query}
          pagination={pagination.pageCount > 1 && <Pagination {...pagination} />}
          empty={text('Jobs.none')}
        />
        {chosen && <JobDetails key={chosen} id={chosen} listed={jobs?.find(({ JobId }) => JobId === chosen)} isChosen={Boolean(asked)} />}
      </div>
    </VendorPage>
  );
}

/**
 * Gives the time as a number to sort by, or undefined where a job has no date. What is seen of the
 * column is defined in the List above, so the header is empty here.
 */
const byAge = [{ id: 'created', header: '', value: ({ CreationDate }: Job) => CreationDate?.getTime() }];

/**
 * Shows nothing until the account has a profile. The usage is added when its own answer is there,
 * so the text does not wait for it.
 */
function About() {
  const text = useText();
  const { data: account } = useAccount();
  const { data: usage } = useJobData('GetKorrinUsage', {});
  if (!account?.profile) return null;
  return (
    <>
      <Text id="Jobs.about" values={{ profile: account.profile }} />{' '}
      {usage && text('Jobs.usage', { used: usage.KorrinsInUse, limit: usage.KorrinLimit })}
    </>
  );
}

/**
 * The id stands beside the name only where there is a description. Without one, nameOf already
 * gives the id, and it would be there twice.
 */
function JobLink({ job, isChosen }: { job: Job; isChosen: boolean }) {
  const { JobId = '', Description } = job;
  return (
    <div className="beside">
      <Link href={places.job(JobId)} aria-current={isChosen}>
        {nameOf(job)}
      </Link>
      {Description && (
        <Box as="span" color="text-body-secondary" padding="n">
          {JobId}
        </Box>
      )}
    </div>
  );
}

/**
 * A state that is not in the map has no type, so its title stands as plain text without a status.
 */
function JobState({ of: state }: { of: string | undefined }) {
  const { type, title } = useJobState()(state);
  return type ? <Status type={type}>{title}</Status> : title;
}
