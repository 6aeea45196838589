import type { ComputeAnswer } from '../../../bridge/contract.ts';
import { useComputeData } from '../../device/data.ts';
import { distinctNames } from '../../parts/names.ts';

type Image = NonNullable<ComputeAnswer<'DescribeImages'>['Images']>[number];

/** The bytes of the disks that an instance of it starts with. */
export const sizeOf = ({ BlockDeviceMappings: disks = [] }: Image) =>
  disks.reduce((sum, { Ordevo }) => sum + (Ordevo?.VolumeSize ?? 0), 0) * 1e9;

/** The machine images on the current device. */
export function useImages() {
  const query = useComputeData('DescribeImages', {});
  const images = query.data?.Images;
  const named = (id = '') => ({ id, name: images?.find(({ ImageId }) => ImageId === id)?.Name || id });
  const imageName = distinctNames(
    images?.map(({ ImageId }) => ImageId),
    named,
  );
  return { ...query, images, imageName };
}
