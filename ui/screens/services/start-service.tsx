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
import { useDraft } from '../../device/draft.ts';
import { type EditedList, mergeInto } from '../../device/edited-list.ts';
import { useLastAddresses } from '../../device/last-addresses.ts';
import { NetworkInterfaceForm, type useNetworkInterfaceForm } from '../../device/network-interface-form.tsx';
import { fileShare, hostsOf, useServiceName, useServices } from '../../device/services.ts';
import { isOn, stateOfService } from '../../device/words.ts';
import { useFormats } from '../../messages/formats.ts';
import { Text, useText } from '../../messages/text.tsx';
import { tell } from '../../news.tsx';
import { checkHost } from '../../parts/check-address.ts';
import { Fields } from '../../parts/fields.tsx';
import { PageProblem } from '../../parts/problem.tsx';
import { StateLabel, sentenceCase } from '../../parts/state-label.tsx';
import { showAtOnce } from '../../parts/steady.ts';
import { type Steps, useAct } from '../../parts/use-act.ts';
import { useFirst } from '../../parts/use-choice.ts';
import { useIsWide } from '../../parts/use-is-wide.ts';
import { useLate } from '../../parts/use-late.ts';
import { places } from '../../place.ts';
import { AllowedHosts } from './allowed-hosts.tsx';
import { CopyAddress } from './copy-address.tsx';
import { useIsStarting } from './service-state.tsx';
import { startOf, useStart } from './use-start.ts';
import { useStartFailure } from './use-start-failure.ts';

/** Milliseconds for which the form waits until a slow file share has said who may use it. */
const patience = 10_000;

interface StartDraft {
  /** The one whose form is open. */
  service?: string | undefined;
  /** Without a change they are those that the service had last. */
  hosts?: EditedList | undefined;
  /** What stands in the field for hosts and is not allowed yet. */
  typed?: string;
  /** Why that can't be allowed. */
  errorText?: string | undefined;
  /** Without a change it is as it was for a service that has run before; a new one does. */
  startsWithDevice?: boolean;
}

export const useStartDraft = () => useDraft<StartDraft>('start of a service', {});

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
  const known = useServices().data?.find(({ ServiceId }) => ServiceId === service);
  const isStarting = useIsStarting({ ...known, ServiceId: service });
  const failureOf = useStartFailure(networkInterface);
  const draft = useStartDraft();
  const hasRun = useLastAddresses()(service).length > 0;
  const usualAutostart = useFirst(hasRun ? known?.Autostart : undefined) ?? true;
  const { hosts: changedHosts, typed = '', errorText, startsWithDevice = usualAutostart } = draft.value;
  const form = useRef<HTMLFormElement>(null);
  useEffect(showAtOnce, []);
  useEffect(() => {
    // A page that has just been opened gives the focus to its title first.
    const timer = setTimeout(() => form.current?.querySelector('button')?.focus());
    return () => clearTimeout(timer);
  }, []);

  const isFileShare = service === fileShare;
  const isLate = useLate(true, patience);
  const isAsking = isFileShare && !hasDescribed && !isLate;
  const knownHosts = known && hasDescribed ? hostsOf(known) : undefined;
  const lastHosts = knownHosts ?? changedHosts?.known ?? [];
  const hosts = changedHosts ? mergeInto(lastHosts, changedHosts) : [...lastHosts];
  const setHosts = (wanted: readonly string[]) => draft.change({ service, hosts: { known: lastHosts, wanted } });
  /** Gives all allowed hosts, with the one that is typed; nothing when that is no host. */
  const addHost = () => {
    const host = typed.trim();
    if (!host) return hosts;
    const objection = checkHost(host);
    if (objection) {
      draft.change({ errorText: text(objection.id, objection.values) });
      return undefined;
    }
    const allowed = [...new Set([...hosts, host])];
    setHosts(allowed);
    draft.change({ typed: '' });
    return allowed;
  };

  const isAskingLong = useLate(isAsking, 300);
  const whoMayUse = isAskingLong ? 'asked' : isAsking || hosts.length > 0 ? 'hosts' : knownHosts ? 'everyone' : 'unknown';

  const notStarted = text('Services.notStarted', { service: name });
  /** What was told of this start before is no longer so. */
  const news = { id: startOf(device.id, service), device: device.name, place: places.device(device.id, 'services') };
  const tellStarted = (address: string | undefined, wasOnAlready: boolean) =>
    tell({
      ...news,
      type: wasOnAlready ? 'info' : 'success',
      content: <Text id={wasOnAlready ? 'Services.startedMeanwhile' : 'Services.started'} values={{ service: name, address }} />,
      action: address && <CopyAddress address={address} />,
    });
  const wasOff = useRef(false);
  const start = useStart();
  const run = async (steps: Steps) => {
    // She finds the form again when she comes back to the page.
    draft.change({ service });
    const AllowedHosts = addHost();
    if (!AllowedHosts) return false;
    const chosen = await steps.beforehand(networkInterface.provideInterface());
    if (!chosen) return false;
    const input = {
      ServiceId: service,
      VirtualNetworkInterfaceTyxs: [chosen.VirtualNetworkInterfaceTyx ?? ''],
      // An empty list lets everyone in. Without any, those stay allowed that are.
      ServiceConfiguration: isFileShare && (knownHosts || AllowedHosts.length > 0) ? { AllowedHosts } : undefined,
      Autostart: startsWithDevice,
    };
    const started = await start(input, steps);
    const { Status: { State = '', Details: details = sentenceCase(State) } = {}, Endpoints = [], wasOnAlready = false } = started ?? {};
    const state = stateOfService(started);
    const isUnclear = started && (!state || state === 'unclear');
    if (started && state !== 'running' && !isUnclear) throw new PageProblem({ kind: 'failed', message: details, code: State });
    // The form closes, whoever is first to notice that the service is on.
    wasOff.current = false;
    // A colleague may have started it elsewhere.
    const endpoint = Endpoints.find(({ Host }) => Host === chosen.IpAddress) ?? Endpoints[0];
    const said = text(details ? 'Services.says' : 'Services.accepted', { device: device.name, details });
    if (isUnclear) tell({ ...news, device: undefined, type: 'info', header: name, content: said });
    else if (started) tellStarted(endpoint?.Host ?? chosen.IpAddress ?? '–', wasOnAlready);
    else tell({ ...news, type: 'warning', header: notStarted, content: text('Services.noEnd') });
    return true;
  };
  const act = text('Services.startAct', { service: inSentence(name) });
  const { begin, close, isBusy, closeLabel, failure } = useAct({
    id: news.id,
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
    tell: (error) => tell({ ...news, type: 'error', header: notStarted, content: failureOf(error).reason }),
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
  const state = isBusy ? undefined : known?.Status?.State;
  const isOnAlready = !isBusy && isOn(known);
  useEffect(() => {
    if (isOnAlready) closeByItself();
    else if (state) wasOff.current = true;
  }, [isOnAlready, state]);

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
                    <AllowedHosts
                      allowed={hosts}
                      typed={typed}
                      errorText={errorText}
                      onType={(now) => draft.change({ service, typed: now, errorText: undefined })}
                      onChange={setHosts}
                      onAdd={addHost}
                    />
                  </Fields>
                )}
                {networkInterface.showNFSAlert && (
                  <Alert type="warning" header={text('Services.noPasswords')}>
                    {text(`Services.noPasswords.${whoMayUse}`)}
                  </Alert>
                )}
                <Checkbox
                  label={text('Services.startWithDevice')}
                  checked={startsWithDevice}
                  onChange={({ target }) => draft.change({ service, startsWithDevice: target.checked })}
                />
              </SpacingStack>
            </ColumnLayout>
          </Fields>
        </SpacingStack>
      </Form>
    </Container>
  );
}

const reveal = (alert: HTMLElement | null) => alert?.scrollIntoView({ block: 'nearest' });
