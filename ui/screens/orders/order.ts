import type { JobAnswer } from '../../../bridge/contract.ts';

export type Order = NonNullable<JobAnswer<'ListJobs'>['JobListEntries']>[number];
export type OrderDescription = NonNullable<JobAnswer<'DescribeJob'>['JobMetadata']>;

/** An order is called by what was said of it, else by its id. */
export const nameOf = ({ Description, JobId = '' }: Order) => Description?.trim() || JobId;
