import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { Device } from '../../../bridge/contract.ts';
import { statusQuery } from '../../device/status.ts';
import { useStateOf } from '../../parts/use-state-of.ts';
import { keep, readKept } from '../../store.ts';
import { key } from './end-of-setup.ts';
import { EdgeDeviceModel } from './models.tsx';

/** What the operator has told the wizard. Unlock material is no part of it: it is kept nowhere. */
interface Draft {
  /** The step that the operator is on the way to. The way to the last one leads through "Unlock" as long as the device is locked. */
  readonly step: number;
  readonly model: EdgeDeviceModel;
  readonly address: string;
  readonly name: string;
  /** Of the device, once it is in the list. */
  readonly id?: string;
  /** It was there before the wizard began. */
  readonly wasListed?: boolean;
}

const emptyDraft: Draft = { step: 0, model: EdgeDeviceModel.Korrin, address: '', name: '' };

export const hasBegun = ({ address, name }: Draft) => Boolean(address || name);

export type Setup = ReturnType<typeof useSetup>;

/** What the wizard knows. What the operator has told it is kept for the next visit, until the device is unlocked. */
export function useSetup(devices: readonly Device[]) {
  const queries = useQueryClient();
  const [draft, setDraft] = useState(() => readDraft(devices, queries));
  const device = devices.find(({ id }) => id === draft.id);
  const { data: status = {} } = useQuery({ ...statusQuery(device?.id ?? ''), enabled: device !== undefined });
  /** Ends when it is known what came of the unlock material that was sent to the device. Absent where that surely did not take it. */
  const [sent, setSent] = useStateOf<Promise<unknown> | undefined>(draft.id ?? '', undefined);
  const isUnlocked = status.lockState === 'UNLOCKED';
  const isLocked = status.lockState === 'LOCKED';
  /** Whether it was seen unlocked, or on the way there. It may have restarted since. */
  const [wasInUse, setWasInUse] = useStateOf(draft.id ?? '', false);
  if (status.lockState && !isLocked && !wasInUse) setWasInUse(() => true);
  /** Whether the device is in use, or kept for later: then its address was no mistake. */
  const stays = draft.wasListed || wasInUse || !isLocked || sent !== undefined;
  const isOver = isUnlocked || !hasBegun(draft);
  useEffect(() => {
    if (isOver) localStorage.removeItem(key);
    else keep(key, draft);
  }, [draft, isOver]);
  return {
    draft,
    change: (changed: Partial<Draft>) => setDraft((current) => ({ ...current, ...changed })),
    /** Another address corrects a mistake, or is that of the next device: then the wizard begins anew. */
    changeAddress: (address: string) =>
      setDraft((current) => {
        if (!device || !stays || address.trim() === device.address) return { ...current, address };
        const name = current.name.trim() === device.name ? '' : current.name;
        return { ...emptyDraft, step: current.step, model: current.model, address, name };
      }),
    /** The way back shows the device as it is called and reached now: that may have changed since it was added. */
    goTo: (step: number) =>
      setDraft((current) => {
        if (!device || current.step < 2 || step > 1) return { ...current, step };
        const { name, address } = device;
        return { ...current, step, address, name: name === address ? '' : name };
      }),
    restart: () => setDraft(emptyDraft),
    isPelliq: draft.model === EdgeDeviceModel.Pelliq,
    device,
    status,
    stays,
    sent,
    noteSent: (now?: Promise<unknown>) => setSent(() => now),
    /** The step that is shown. */
    step: draft.step === 3 && !isUnlocked ? 2 : draft.step,
  };
}

/** What was left in the middle, unless the device was forgotten since then, or unlocked from the list. */
function readDraft(devices: readonly Device[], queries: QueryClient): Draft {
  const draft: Draft = { ...emptyDraft, ...readKept(key) };
  if (!draft.id) return draft;
  const status = queries.getQueryData(statusQuery(draft.id).queryKey);
  const isListed = devices.some(({ id }) => id === draft.id);
  return isListed && status?.lockState !== 'UNLOCKED' ? { ...draft, wasListed: true } : emptyDraft;
}
