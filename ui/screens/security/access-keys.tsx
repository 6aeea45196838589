/*
 * Lists the access keys of the device and shows the secret of a key when the operator asks for it.
 * The ids come from a query, the secrets from `useSecrets`, and the two meet by key in each row. A
 * key without an entry in `secrets` is hidden, one whose entry is undefined is on its way, and one
 * with a value is shown. The cell and the button both read that map, so they change together.
 */
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { useDisabledReason } from '../../device/device-button.tsx';
import { useText } from '../../messages/text.tsx';
import { Copyable } from '../../parts/copyable.tsx';
import { List } from '../../parts/list.tsx';
import { Secondary } from '../../parts/secondary.tsx';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { useSecrets } from './use-secrets.ts';

/** The keys with which programs sign their calls to the device. */
export function AccessKeys() {
  const text = useText();
  const { name } = useDevice();
  const disabledReason = useDisabledReason();
  const isWide = useIsWide();
  const query = useDeviceData('ListAccessKeys', {});
  const { secrets, show, hide } = useSecrets();
  const rows = query.data?.AccessKeyIds;
  return (
    <List
      name={text('Security.accessKeys')}
      description={text('Security.accessKeysText')}
      columns={[
        {
          id: 'key',
          header: text('Security.accessKey'),
          width: isWide ? 340 : undefined,
          cell: (key) => (
            <span className="mono">
              <Copyable value={key} what={text('Security.copiedKey')} />
            </span>
          ),
        },
        {
          id: 'secret',
          header: text('Security.secret'),
          // A secret that is still on its way reads as hidden here; that it is coming is seen on
          // the button.
          cell: (key) => {
            const secret = secrets.get(key);
            if (secret === undefined) return <Secondary>{text('Security.hidden')}</Secondary>;
            return (
              <span className="mono" style={{ overflowWrap: 'anywhere' }}>
                <Copyable value={secret} what={text('Security.copiedSecret')} />
              </span>
            );
          },
        },
      ]}
      acts={(key) => {
        // Compared with undefined, as an entry may be there before its value is.
        const isShown = secrets.get(key) !== undefined;
        // The label names the key, because the visible text of the button is the same in each row.
        const label = text(isShown ? 'Security.hideSecret' : 'Security.showSecret', { key });
        // A reason not to use the device blocks showing only: a secret that is in sight can be
        // hidden all the same. For the same cause the button is busy only between the click and
        // the arrival of the secret.
        return (
          <Button
            variant="inline-link"
            aria-label={label}
            disabledReason={!isShown && disabledReason}
            busy={!isShown && secrets.has(key) && label}
            onClick={() => (isShown ? hide(key) : show(key))}
          >
            {text(isShown ? 'Security.hide' : 'Security.show')}
          </Button>
        );
      }}
      keyOf={(key) => key}
      rows={rows}
      query={query}
      device={name}
      empty={text('Security.noAccessKeys')}
      footer={
        <Box as="span" variant="small" color="text-body-secondary">
          {text('Security.secretsText')}
        </Box>
      }
    />
  );
}
