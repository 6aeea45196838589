import { useEffect, useEffectEvent, useRef } from 'react';
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Checkbox } from '../../../ui-kit/forms/checkbox/checkbox.tsx';
import { Form } from '../../../ui-kit/forms/form/form.tsx';
import { ColumnLayout } from '../../../ui-kit/layout/column-layout/column-layout.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useDevice } from '../../device/device.tsx';
import { DeviceButton } from '../../device/device-button.tsx';
import { useHasRun } from '../../device/last-addresses.ts';
import { NetworkInterfaceForm, type useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { fileShare, useServiceName, useServices } from '../../device/services.ts';
import { isOn } from '../../device/words.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { Fields } from '../../parts/fields.tsx';
import { reveal } from '../../parts/reveal.ts';
import { StateLabel } from '../../parts/state-label.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { type Steps, useAct } from '../../parts/use-act.ts';
import { useFirst } from '../../parts/use-choice.ts';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { AllowedHosts } from './allowed-hosts.tsx';
import { useIsStarting } from './service-state.tsx';
import { useAllowedHosts } from './use-allowed-hosts.ts';
import { startOf, useStart } from './use-start.ts';
import { useStartDraft } from './use-start-draft.ts';
import { useStartFailure } from './use-start-failure.ts';
import { useTellStart } from './use-tell-start.tsx';

interface StartServiceProps {
  service: string;
  /** Whether the service has described itself since the page was opened. What the list shows already is not waited for. */
  hasDescribed: boolean;
  networkInterface: ReturnType<typeof useNetworkInterfaceForm>;
  /** Is told whether the focus was in the form. */
  onClose: (hadFocus: boolean) => void;
}

/** Starts a service of the device, at an interface that the operator chooses. */
export function StartService({ service, hasDescribed, networkInterface, onClose }: StartServiceProps) {
  const text = useText();
  const { inSentence } = useFormats();
  const device = useDevice();
  const isWide = useIsWide();
  const name = useServiceName()(service);
  // Asked for here: the page that has the form hears a moment too late how a start has ended.
  const known = useServices().data?.find(({ ServiceId }) => ServiceId === service);
  const isStarting = useIsStarting({ ...known, ServiceId: service });
  const failureOf = useStartFailure(networkInterface);
  const draft = useStartDraft(service);
  const hasRun = useHasRun(service);
  const usualAutostart = useFirst(hasRun ? known?.Autostart : undefined) ?? true;
  const { startsWithDevice = usualAutostart } = draft.value;
  const isFileShare = service === fileShare;
  const hosts = useAllowedHosts(service, hasDescribed ? known : undefined);
  const isAsking = isFileShare && hosts.isAsking;
  const form = useRef<HTMLFormElement>(null);
  useEffect(showAtOnce, []);
  useEffect(() => {
    // A page that has just been opened gives the focus to its title first.
    const timer = setTimeout(() => form.current?.querySelector('button')?.focus());
    return () => clearTimeout(timer);
  }, []);

  const { notStarted, tellStarted, tellFailure, tellEnd } = useTellStart(service);
  const wasOff = useRef(false);
  const start = useStart();
  const run = async (steps: Steps) => {
    // She finds the form again when she comes back to the page.
    draft.change({ startsWithDevice });
    const AllowedHosts = hosts.addTyped();
    if (!AllowedHosts) return false;
    const chosen = await networkInterface.provideInterface(steps);
    if (!chosen) return false;
    const input = {
      ServiceId: service,
      VirtualNetworkInterfaceTyxs: [chosen.VirtualNetworkInterfaceTyx ?? ''],
      // An empty list lets everyone in. Without any, those stay allowed that are.
      ServiceConfiguration: isFileShare && (hosts.areTold || AllowedHosts.length > 0) ? { AllowedHosts } : undefined,
      Autostart: startsWithDevice,
    };
    tellEnd(await start(input, steps), chosen.IpAddress);
    // The form closes, whoever is first to notice that the service is on.
    wasOff.current = false;
    return true;
  };
  const act = text('Services.startAct', { service: inSentence(name) });
  const { begin, close, isBusy, closeLabel, failure } = useAct({
    id: startOf(device.id, service),
    what: act,
    run,
    problem: (error) => {
      const { reason, isTaken } = failureOf(error);
      // The address is the first thing in the form that is typed.
      if (isTaken) setTimeout(() => form.current?.querySelector('input')?.focus({ preventScroll: true }));
      return (
        <Alert type="error" role="alert" ref={reveal} header={notStarted}>
          {reason}
        </Alert>
      );
    },
    tell: (error) => tellFailure(failureOf(error).reason),
    onClose: () => onClose(Boolean(form.current?.contains(document.activeElement))),
  });

  const submit = async () => {
    if (!(await begin())) return;
    // Where the page was left, nothing has closed the form. She may have opened that of another service since.
    if (draft.current().service === service) draft.drop();
    networkInterface.resetForm();
  };

  const closeByItself = useEffectEvent(() => {
    // What she has typed goes with the form.
    if (wasOff.current) tellStarted(known?.Endpoints?.[0]?.Host, true);
    close();
  });
  /** Undefined while the device has not said it, and while this form starts the service. */
  const isOnAlready = isBusy || !known?.Status?.State ? undefined : isOn(known);
  useEffect(() => {
    if (isOnAlready) closeByItself();
    else if (isOnAlready === false) wasOff.current = true;
  }, [isOnAlready]);

  return (
    <Container
      header={
        <Header
          info={<StateLabel state={isStarting ? 'ACTIVATING' : known?.Status?.State} />}
          description={isFileShare && text('Services.fileShareText')}
        >
          {name}
        </Header>
      }
    >
      <Form
        ref={form}
        onSubmit={submit}
        actions={
          <>
            <Button variant="link" onClick={close}>
              {closeLabel}
            </Button>
            <DeviceButton variant="primary" type="submit" disabled={!networkInterface.isReady || isAsking} busy={isBusy && act}>
              {act}
            </DeviceButton>
          </>
        }
      >
        <SpacingStack size="l">
          {failure}
          <Fields disabled={isBusy}>
            <ColumnLayout columns={isWide ? 2 : 1}>
              <NetworkInterfaceForm form={networkInterface} />
              <SpacingStack size="l">
                {isFileShare && (
                  <Fields disabled={isAsking}>
                    <AllowedHosts {...hosts.field} />
                  </Fields>
                )}
                {networkInterface.showNFSAlert && (
                  <Alert type="warning" header={text('Services.noPasswords')}>
                    {text(`Services.noPasswords.${hosts.whoMayUse}`)}
                  </Alert>
                )}
                <Checkbox
                  label={text('Services.startWithDevice')}
                  checked={startsWithDevice}
                  onChange={({ target }) => draft.change({ startsWithDevice: target.checked })}
                />
              </SpacingStack>
            </ColumnLayout>
          </Fields>
        </SpacingStack>
      </Form>
    </Container>
  );
}
