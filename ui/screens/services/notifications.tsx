/*
 * Shows a dialog in which the operator edits the mail settings of one service. What the device
 * answers and what the operator has changed are kept apart, and are laid over each other for
 * display and again when saving. Saving checks the recipients, asks the device once more, and puts
 * the changes on top of that fresh answer, because the call replaces the whole configuration.
 * Recipients are merged as a list by themselves, so that additions from elsewhere survive. The
 * certificate comes from a file, whose text is handed up like any other changed field.
 */
import { type ChangeEvent, type ComponentProps, useEffect, useRef, useState } from 'react';
import type { DeviceAnswer } from '../../../bridge/contract.ts';
import { Checkbox } from '../../../ui-kit/forms/checkbox/checkbox.tsx';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { FileInput } from '../../../ui-kit/forms/file-input/file-input.tsx';
import { FileTokenList } from '../../../ui-kit/forms/file-token-list/file-token-list.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { RowEditor } from '../../../ui-kit/forms/row-editor/row-editor.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDeviceAct, useDeviceData } from '../../device/data.ts';
import { useDevice } from '../../device/device.tsx';
import { type EditedList, mergeAfterTries } from '../../device/edited-list.ts';
import { useServiceName } from '../../device/services.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Dialog } from '../../parts/dialog.tsx';
import { Fields } from '../../parts/fields.tsx';
import { ProblemAlert } from '../../parts/problem.tsx';

/**
 * Recipients are left out because they are edited as a list with a state of its own. The two
 * secrets are added so that they can be held among the typed fields.
 */
interface Configuration extends Omit<DeviceAnswer<'GetNotificationConfiguration'>, 'Recipients'> {
  Password?: string;
  CaCertificate?: string;
}

/** A row that was left empty is no mistake. */
const isNoEmailAddress = (typed: string) => !/^(\S+@\S+)?$/.test(typed.trim());

/** Whom a service tells of what happens to it, and through which mail server. */
export function Notifications({ service, onClose }: { service: string; onClose: () => void }) {
  const text = useText();
  const { inSentence } = useFormats();
  const { name: device } = useDevice();
  const serviceName = useServiceName()(service);
  const query = useDeviceData('GetNotificationConfiguration', { ServiceId: service });
  const put = useDeviceAct('PutNotificationConfiguration');
  // Holds only the fields that were changed. An untouched field is absent and follows the device,
  // while one that was emptied is '' and still wins over the device's value.
  const [typed, setTyped] = useState<Configuration>({});
  // Undefined until the first change to a row. Up to then the rows follow the answer of the
  // device.
  const [changedRecipients, setRecipients] = useState<EditedList>();
  // Made once and kept as long as the dialog is mounted, so that a second try to save goes through
  // the same function as the first.
  const [merge] = useState(() => mergeAfterTries<string>());
  const [hasTried, setTried] = useState(false);
  const firstField = useRef<HTMLInputElement>(null);
  const isKnown = query.data !== undefined;
  // As long as no field takes the focus the dialog itself has it: a key that comes too early does nothing.
  useEffect(() => {
    const dialog = firstField.current?.closest<HTMLElement>('[role="dialog"]');
    // The first field gets the focus only while the dialog itself still has it. Who has moved on
    // to a button in the meantime is not pulled back.
    if (!isKnown) dialog?.focus();
    else if (document.activeElement === dialog) firstField.current?.focus();
  }, [isKnown]);
  // Builds on the state before it and not on the rendered one: the certificate arrives after its
  // file was read, and must not undo what was typed during that time.
  const change = (changed: Configuration) => setTyped((before) => ({ ...before, ...changed }));
  const fields: Configuration = { ...query.data, ...typed };
  const { Recipients: shown = [] } = query.data ?? {};
  // `known` is the list as it stood at the first change, and it stays so through later changes and
  // answers. Comparing it with `wanted` tells what the operator has added or removed.
  const { known, wanted: recipients } = changedRecipients ?? { known: shown, wanted: shown };
  const changeRecipients = (wanted: readonly string[]) => setRecipients({ known, wanted });
  // The name serves both to read the value and as the key of the change. The '' keeps the input
  // controlled while the device has not answered or does not give the field.
  const fieldOf = (name: 'BrokerEndPoint' | 'Sender' | 'Username' | 'Password', props?: ComponentProps<'input'>) => (
    <Input {...props} autoComplete="off" value={fields[name] ?? ''} onChange={({ target }) => change({ [name]: target.value })} />
  );

  // The order matters: the recipients are checked before anything is asked, and the fresh answer
  // is there before anything is put. If asking again fails, `throwOnError` ends the save there,
  // and the device keeps its settings.
  const save = async () => {
    // From the first try on, a wrong recipient is marked at its field, and the mark goes as soon
    // as the text is right.
    setTried(true);
    if (recipients.some(isNoEmailAddress)) return false;
    // The device takes all of it at once. Nothing that a colleague has changed meanwhile is lost.
    const { data } = await query.refetch({ throwOnError: true });
    // The answer spells it `BrokerEndPoint` and the call `BrokerEndpoint`, so it is taken out here
    // and does not travel along in `rest`. What stays in `rest`, such as a chosen certificate, is
    // sent back as it is.
    const { BrokerEndPoint, Enabled = false, Type = 'EMAIL', Recipients = [], Sender, Username, Password, ...rest } = { ...data, ...typed };
    // Empty rows pass the check above and are dropped here: ' pier9@harbour ' and '' become just
    // 'pier9@harbour'.
    const wanted = recipients.map((recipient) => recipient.trim()).filter(Boolean);
    // A password that is empty is sent as undefined, not as an empty text. The recipients are
    // merged into the fresh list, not into the one on the screen.
    return put.mutateAsync({
      ...rest,
      ServiceId: service,
      BrokerEndpoint: BrokerEndPoint?.trim(),
      Sender: Sender?.trim(),
      Username: Username?.trim(),
      Enabled,
      Type,
      Recipients: merge(Recipients, { known, wanted }),
      Password: Password || undefined,
    });
  };
  return (
    <Dialog
      size="large"
      title={text('Services.notificationsOf', { service: inSentence(serviceName) })}
      device={device}
      canSubmit={isKnown}
      onSubmit={save}
      onClose={onClose}
    >
      {!query.data && query.error && <ProblemAlert error={query.error} device={device} />}
      <Fields disabled={!isKnown}>
        <SpacingStack size="l">
          <Checkbox
            ref={firstField}
            label={text('Services.notify')}
            checked={fields.Enabled ?? false}
            onChange={({ target }) => change({ Enabled: target.checked })}
          />
          <ColumnLayout columns={2}>
            <FieldWrapper label={text('Services.mailServer')}>{fieldOf('BrokerEndPoint')}</FieldWrapper>
            <FieldWrapper label={text('Services.sender')}>{fieldOf('Sender')}</FieldWrapper>
            <FieldWrapper label={text('Services.userName')}>{fieldOf('Username')}</FieldWrapper>
            <FieldWrapper label={text('Services.password')} constraint={text('Services.secretHint')}>
              {fieldOf('Password', { type: 'password' })}
            </FieldWrapper>
          </ColumnLayout>
          <CertificateField onChange={(CaCertificate) => change({ CaCertificate })} />
          <RowEditor
            items={recipients}
            fields={[
              (recipient, index) => ({
                label: text('Services.recipient'),
                error: hasTried && isNoEmailAddress(recipient) && text('Services.noEmailAddress', { value: recipient.trim() }),
                children: (
                  <Input
                    value={recipient}
                    inputMode="email"
                    autoComplete="off"
                    onChange={({ target }) => changeRecipients(recipients.map((each, at) => (at === index ? target.value : each)))}
                  />
                ),
              }),
            ]}
            nameOf={(recipient) => recipient || text('Services.newRecipient')}
            onAdd={() => changeRecipients([...recipients, ''])}
            onRemove={(index) => changeRecipients(recipients.filter((_, at) => at !== index))}
            addLabel={text('Services.addRecipient')}
            empty={text(query.data ? 'Services.noRecipients' : 'Common.notKnownYet')}
          />
        </SpacingStack>
      </Fields>
    </Dialog>
  );
}

/** Takes the certificate by which the device knows the mail server. */
function CertificateField({ onChange }: { onChange: (certificate: string | undefined) => void }) {
  const text = useText();
  const [file, setFile] = useState<File>();
  const [unusable, setUnusable] = useState<string>();
  const read = async ({ target }: ChangeEvent<HTMLInputElement>) => {
    const [chosen] = target.files ?? [];
    // Without a chosen file the earlier choice stays.
    if (!chosen) return;
    const certificate = await chosen.text();
    // Looks for the marker that PEM files carry. A certificate in binary form does not have it and
    // is turned down.
    const isCertificate = certificate.includes('BEGIN CERTIFICATE');
    // The three change together, so that the file on the screen is the one whose text will be
    // sent. An unusable file also takes away the certificate that was chosen before.
    setUnusable(isCertificate ? undefined : chosen.name);
    setFile(isCertificate ? chosen : undefined);
    onChange(isCertificate ? certificate : undefined);
  };
  // No error has to be cleared here: a file is shown only if it was usable, and then `unusable` is
  // undefined.
  const remove = () => {
    setFile(undefined);
    onChange(undefined);
  };
  return (
    <FieldWrapper
      label={text('Services.certificate')}
      constraint={text('Services.secretHint')}
      error={unusable && text('Services.noCertificate', { file: unusable })}
    >
      <SpacingStack size="xs">
        <FileInput onChange={read}>{text('Services.chooseFile')}</FileInput>
        {file && <FileTokenList files={[{ file }]} onRemove={remove} />}
      </SpacingStack>
    </FieldWrapper>
  );
}
