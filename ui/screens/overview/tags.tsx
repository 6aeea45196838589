/*
 * Shows the tags of the device as read-only tokens and opens the dialog that changes them. What
 * `DescribeTags` answers goes first; the tags in the device's description stand in where it has
 * given none.
 */
import { useState } from 'react';
import { Token } from '../../../ui-kit/forms/token/token.tsx';
import { TokenList } from '../../../ui-kit/forms/token-list/token-list.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useText } from '../../messages/text.tsx';
import { tagsOf } from './tag-changes.ts';
import { TagsDialog } from './tags-dialog.tsx';

/** What the operator's company calls the device by. Tags may be private: they are shown here, and go nowhere else. */
export function Tags() {
  const text = useText();
  const { status } = useDevice();
  const { data } = useDeviceData('DescribeTags', {});
  // The dialog is mounted only while this is true, so each opening starts from the tags shown then
  // and drops edits that were not saved.
  const [isEditing, setEditing] = useState(false);
  // Undefined means that the tags are not known, an empty list that there are none. While
  // undefined, there is no link and no dialog, so nobody edits a list that has not been read.
  const tags = tagsOf(data?.Tags ?? status.description?.Tags);
  const edit = (
    <DeviceButton variant="inline-link" onClick={() => setEditing(true)}>
      {text(tags?.length === 0 ? 'Button.add' : 'Button.edit')}
    </DeviceButton>
  );
  return (
    <Container fitHeight header={<Header actions={tags && edit}>{text('Overview.tags')}</Header>}>
      {tags?.length === 0 && <Box color="text-body-secondary">{text('Overview.noTags')}</Box>}
      <TokenList aria-label={text('Overview.tags')}>
        {tags?.map(({ Key, Value }) => (
          <Token key={Key} readOnly option={{ value: Key, label: Value ? `${Key}: ${Value}` : Key }} />
        ))}
      </TokenList>
      {isEditing && tags && <TagsDialog shown={tags} onClose={() => setEditing(false)} />}
    </Container>
  );
}
