/*
 * Edits the tags of a device and sends only what differs. Rows stay in local state as typed; on
 * saving they are checked, the device's tags are fetched again and merged with the edits, and the
 * result is split into tags to create and to delete.
 */
import { useState } from 'react';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { RowEditor } from '../../../ui-kit/forms/row-editor/row-editor.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { mergeAfterTries } from '../../device/edited-list.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { type Tag, tagChanges, tagsOf, withoutBlanks } from './tag-changes.ts';

export function TagsDialog({ shown, onClose }: { shown: readonly Tag[]; onClose: () => void }) {
  const text = useText();
  const { name } = useDevice();
  const create = useDeviceAct('CreateTags');
  const remove = useDeviceAct('DeleteTags');
  const { data, refetch } = useDeviceData('DescribeTags', {});
  // Stays as it was when the dialog opened, even if `shown` changes later: the merge needs the
  // list from which the edits started.
  const [known] = useState(shown);
  // Made once and kept, so that all tries to save go through the same merge.
  const [merge] = useState(() => mergeAfterTries(({ Key }: Tag) => Key));
  const [tags, setTags] = useState(shown);
  // Errors of the keys stay hidden until the first try to save.
  const [hasTried, setTried] = useState(false);

  const change = (at: number, changed: Partial<Tag>) => setTags(tags.map((tag, index) => (index === at ? { ...tag, ...changed } : tag)));
  const errorOf = ({ Key }: Tag, at: number) => {
    if (!Key.trim()) return text('Overview.noKey');
    // Marks the later of two equal keys. With `site`, `crew` and ` site`, the third row finds its
    // key at 0, which is below 2; the first row finds itself and is fine.
    return tags.findIndex((tag) => tag.Key.trim() === Key.trim()) < at && text('Overview.keyTwice');
  };
  const save = async () => {
    setTried(true);
    if (tags.some(errorOf)) return false;
    // A device may tell its tags only where it describes itself.
    const answer = await refetch({ throwOnError: data !== undefined });
    // An answer without tags falls back to `shown`, but an empty list is kept, as it says that
    // there are none.
    const now = tagsOf(answer.data?.Tags) ?? shown;
    const { created, deleted } = tagChanges(now, merge(now, { known, wanted: withoutBlanks(tags, known) }));
    // First what is new, so that nothing is lost where the second call fails.
    if (created.length > 0) await create.mutateAsync({ Tags: created });
    if (deleted.length > 0) await remove.mutateAsync({ Tags: deleted });
    return true;
  };
  return (
    <Dialog title={text('Overview.changeTags')} device={name} onSubmit={save} onClose={onClose}>
      <RowEditor
        items={tags}
        fields={[
          (tag, index) => ({
            label: text('Overview.key'),
            error: hasTried && errorOf(tag, index),
            children: <Input value={tag.Key} autoComplete="off" onChange={({ target }) => change(index, { Key: target.value })} />,
          }),
          (tag, index) => ({
            label: text('Overview.value'),
            children: <Input value={tag.Value} autoComplete="off" onChange={({ target }) => change(index, { Value: target.value })} />,
          }),
        ]}
        nameOf={({ Key }) => Key || text('Overview.newTag')}
        onAdd={() => setTags([...tags, { Key: '', Value: '' }])}
        onRemove={(index) => setTags(tags.filter((_, at) => at !== index))}
        addLabel={text('Overview.addTag')}
        empty={text('Overview.noTags')}
      />
    </Dialog>
  );
}
