import { useComputeData } from '../../device/data.ts';

/** The machine images on the current device. */
export function useImages() {
  const query = useComputeData('DescribeImages', {});
  const images = query.data?.Images;
  const imageName = (id = '') => images?.find(({ ImageId }) => ImageId === id)?.Name || id;
  return { ...query, images, imageName };
}
