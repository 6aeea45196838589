import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import type { AddedDevice } from '../../../bridge/contract.ts';
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../../ui-kit/forms/input/input.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Link } from '../../../ui-kit/layout/link/link.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import type { WizardStep } from '../../../ui-kit/layout/wizard/wizard-props.ts';
import { devicesQuery } from '../../device/data.ts';
import { useNewAddress } from '../../device/use-new-address.tsx';
import { useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { ConnectHelp } from './connect-help.tsx';
import { nameOf } from './models.tsx';
import type { Setup } from './use-setup.ts';

/** Puts the device into the list. One that is there already, because the operator has stepped back, can get another name. */
export function useConnectStep(wizard: Setup): WizardStep {
  const { draft, change, isPelliq, device, sent } = wizard;
  const text = useText();
  const queries = useQueryClient();
  const [isHelping, setHelping] = useState(false);
  // Some type while the device is called.
  const latest = useRef(wizard);
  useEffect(() => {
    latest.current = wizard;
  });

  const address = draft.address.trim();
  /** Ends the wait for an address that is called and turns out to be wrong. */
  const endWait = useRef(() => {});
  const changeAddress = (typed: string) => {
    if (typed.trim() !== address) endWait.current();
    wizard.changeAddress(typed);
  };
  const { call, field, question, error } = useNewAddress(draft.address, changeAddress, draft.model);
  const connect = (signal: AbortSignal) =>
    call(async (agreed) => {
      const isNew = device?.address !== address;
      try {
        const listed: AddedDevice = isNew ? await bridge.addDevice({ address, name: draft.name, ...agreed }) : device;
        const { id, before } = listed;
        if (before) {
          const values = { device: before.name, before: before.address, now: listed.address };
          tell({ type: 'info', content: text('SetupWizard.foundAgain', values) });
        }
        // Its unlock material may be on the way to it: the next step shows what came of that, and does not send it again.
        if (!isNew) await Promise.allSettled([sent]);
        if (signal.aborted || latest.current.draft.address.trim() !== address) {
          // The operator has left the step or corrected the address meanwhile, so the device is not wanted any more.
          if (isNew && !before) await bridge.forgetDevice({ id });
          return false;
        }
        // The address was corrected: the device that answered at the other one was not meant.
        if (isNew && device && device.id !== id && !latest.current.stays) await bridge.forgetDevice({ id: device.id });
        const name = latest.current.draft.name.trim() || before?.name || listed.address;
        change({ id, address: listed.address, ...(isNew && { wasListed: before !== undefined }), ...(before && { name }) });
        if (name !== listed.name) await bridge.renameDevice({ id, name });
        return true;
      } finally {
        await queries.invalidateQueries(devicesQuery);
      }
    });

  const heading = text('SetupWizard.connectYour', { model: text(nameOf(draft.model)) });
  return {
    title: text('SetupWizard.connect'),
    heading,
    description: (
      <>
        {text(isPelliq ? 'SetupWizard.cablePelliq' : 'SetupWizard.cableKorrin')}{' '}
        <Link variant="primary" onClick={() => setHelping(true)}>
          {text('SetupWizard.showHow')}
        </Link>
        {isHelping && <ConnectHelp wizard={wizard} title={heading} onClose={() => setHelping(false)} />}
      </>
    ),
    busy: text('SetupWizard.calling', { address }),
    error,
    onNext: (signal) => {
      const corrected = new Promise<boolean>((resolve) => {
        endWait.current = () => resolve(false);
      });
      return Promise.race([connect(signal).catch(() => false), corrected]);
    },
    content: (
      <SpacingStack size="l">
        <Container>
          <ColumnLayout columns={2}>
            {field}
            <FieldWrapper label={text('Device.name')} constraint={text('SetupWizard.nameHint')}>
              <Input value={draft.name} autoComplete="off" onChange={({ target }) => change({ name: target.value })} />
            </FieldWrapper>
          </ColumnLayout>
        </Container>
        {question}
      </SpacingStack>
    ),
  };
}
