import type { ComputeAnswer } from '../../bridge/contract.ts';
import { useComputeData } from './data.ts';

type Reservation = NonNullable<ComputeAnswer<'DescribeInstances'>['Reservations']>[number];
export type Instance = NonNullable<Reservation['Instances']>[number];

/** An instance is called by its tag "Name", else by its id. */
export const instanceName = ({ Tags = [], InstanceId = '' }: Instance) =>
  Tags.find(({ Key }) => Key === 'Name')?.Value?.trim() || InstanceId;

export const instancesOf = ({ Reservations = [] }: ComputeAnswer<'DescribeInstances'>) =>
  Reservations.flatMap(({ Instances = [] }) => Instances);

/** All instances of the current device. Those that were terminated are still told for a while, but nothing can be done with them. */
export function useInstances() {
  const query = useComputeData('DescribeInstances', {});
  const instances = query.data && instancesOf(query.data).filter(({ State }) => State?.Name !== 'terminated');
  const nameOf = (id: string | undefined) => {
    const instance = instances?.find(({ InstanceId }) => InstanceId === id);
    return instance ? instanceName(instance) : id;
  };
  return { ...query, instances, nameOf };
}
