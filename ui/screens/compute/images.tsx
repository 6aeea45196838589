import type { ComputeAnswer } from '../../../bridge/contract.ts';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { useDevice } from '../../device/device.tsx';
import { instanceName, useInstances } from '../../device/instances.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { StateLabel, Status } from '../../parts/state-label.tsx';
import { useImages } from './use-images.ts';

type Image = NonNullable<ComputeAnswer<'DescribeImages'>['Images']>[number];

/** The bytes of the disks that an instance of it starts with. */
export const sizeOf = ({ BlockDeviceMappings: disks = [] }: Image) =>
  disks.reduce((sum, { Ordevo }) => sum + (Ordevo?.VolumeSize ?? 0), 0) * 1e9;

/** What instances can be made of. */
export function Images() {
  const text = useText();
  const { bytes } = useFormats();
  const { name } = useDevice();
  const { images, ...query } = useImages();
  const { instances = [] } = useInstances();
  const usersOf = (id: string | undefined) => instances.filter(({ ImageId }) => ImageId === id).map(instanceName);
  return (
    <List
      name={text('Compute.images')}
      header={<Header counter={images?.length}>{text('Compute.images')}</Header>}
      columns={[
        { id: 'image', header: text('Compute.image'), cell: ({ Name, ImageId }) => Name || ImageId },
        { id: 'size', header: text('Compute.size'), cell: (image) => (sizeOf(image) ? bytes(sizeOf(image)) : '–') },
        { id: 'state', header: text('Compute.state'), cell: ({ State }) => <ImageState state={State} /> },
        { id: 'users', header: text('Compute.usedBy'), cell: ({ ImageId }) => usersOf(ImageId).join(', ') || text('Compute.nothing') },
      ]}
      keyOf={({ ImageId }) => ImageId ?? ''}
      rows={images}
      query={query}
      device={name}
      empty={<Empty title={text('Compute.noImages')}>{text('Compute.noImagesText')}</Empty>}
    />
  );
}

/** Images use some words of other things' states in another sense. */
function ImageState({ state }: { state: string | undefined }) {
  const text = useText();
  if (state === 'available') return <Status type="success">{text('Compute.imageReady')}</Status>;
  if (state === 'pending') return <Status type="pending">{text('Compute.imagePending')}</Status>;
  return <StateLabel state={state} />;
}
