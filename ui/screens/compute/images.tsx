/*
 * Lists the images of a device with their size, their state and the instances made of them. Images
 * and instances come from two hooks and are joined here by `ImageId`. `ImageState` words two of
 * the states itself and leaves the others to `StateLabel`.
 */
import { useDevice } from '../../device/device.tsx';
import { useInstances } from '../../device/instances.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Empty } from '../../parts/empty.tsx';
import { List } from '../../parts/list.tsx';
import { StateLabel, Status } from '../../parts/state-label.tsx';
import { UsedBy } from '../../parts/used-by.tsx';
import { sizeOf, useImages } from './use-images.ts';

/** What instances can be made of. */
export function Images() {
  const text = useText();
  const { bytes } = useFormats();
  const { name } = useDevice();
  const { images, imageName, ...query } = useImages();
  const { instances, distinctName } = useInstances();
  // Undefined while the instances are not there, and an empty text when no instance uses the
  // image. Two instances "a" and "b" of the same image give "a, b".
  const usersOf = (id: string | undefined) =>
    instances
      ?.filter(({ ImageId }) => ImageId === id)
      .map(distinctName)
      .join(', ');
  // A size that is missing or zero is shown as a dash, not as a number of bytes.
  return (
    <List
      name={text('Compute.images')}
      columns={[
        { id: 'image', header: text('Compute.image'), cell: ({ ImageId }) => imageName(ImageId) },
        { id: 'size', header: text('Compute.size'), cell: (image) => (sizeOf(image) ? bytes(sizeOf(image)) : '–') },
        { id: 'state', header: text('Common.state'), cell: ({ State }) => <ImageState state={State} /> },
        { id: 'users', header: text('Common.usedBy'), cell: ({ ImageId }) => <UsedBy users={usersOf(ImageId)} /> },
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
  // These two words have to be caught before `StateLabel`, which would give them the sense they
  // have elsewhere. Other states, and a missing one, go on to it.
  if (state === 'available') return <Status type="success">{text('Compute.imageReady')}</Status>;
  if (state === 'pending') return <Status type="pending">{text('Compute.imagePending')}</Status>;
  return <StateLabel state={state} />;
}
