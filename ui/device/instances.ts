import type { ComputeAnswer } from '../../bridge/contract.ts';
import { distinctNames } from '../parts/names.ts';
import { useComputeData } from './data.ts';
import { stateOfInstance } from './words.ts';

type Reservation = NonNullable<ComputeAnswer<'DescribeInstances'>['Reservations']>[number];
export type Instance = NonNullable<Reservation['Instances']>[number];

/** An instance is called by its tag "Name", else by its id. */
export const instanceName = ({ Tags = [], InstanceId = '' }: Instance) =>
  Tags.find(({ Key }) => Key === 'Name')?.Value?.trim() || InstanceId;

const named = (instance: Instance) => ({
  name: instanceName(instance),
  id: instance.InstanceId ?? '',
  mark: instance.PublicIpAddress,
});

export const instancesOf = ({ Reservations = [] }: ComputeAnswer<'DescribeInstances'>) =>
  Reservations.flatMap(({ Instances = [] }) => Instances);

/** All instances of the current device. Those that were terminated are still told for a while, but nothing can be done with them. */
export function useInstances() {
  const query = useComputeData('DescribeInstances', {});
  const instances = query.data && instancesOf(query.data).filter((instance) => stateOfInstance(instance) !== 'ended');
  /** What an instance is called where another one of the same name could be meant. */
  const distinctName = distinctNames(instances, named);
  const nameOf = (id: string | undefined) => {
    const instance = instances?.find(({ InstanceId }) => InstanceId === id);
    return instance ? distinctName(instance) : id;
  };
  return { ...query, instances, distinctName, nameOf };
}
