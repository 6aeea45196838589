import { mergeInto } from '../../device/edited-list.ts';
import { hostsOf, type Service } from '../../device/services.ts';
import { useText } from '../../messages/text.tsx';
import { checkHost } from '../../parts/check-address.ts';
import { useLate } from '../../parts/use-late.ts';
import { useStartDraft } from './use-start-draft.ts';

/** Milliseconds for which the form waits until a slow file share has said who may use it. */
const patience = 10_000;

/** Who may use the file share once it is started: those that it has allowed so far, with what the operator changes. `described`: once it has described itself. */
export function useAllowedHosts(service: string, described: Service | undefined) {
  const text = useText();
  const draft = useStartDraft(service);
  const { hosts: changed, typed = '', errorText } = draft.value;
  const isLate = useLate(true, patience);
  const isAsking = !described && !isLate;
  const isAskingLong = useLate(isAsking, 300);
  const told = described && hostsOf(described);
  const known = told ?? changed?.known ?? [];
  const allowed = changed ? mergeInto(known, changed) : [...known];
  const onChange = (wanted: readonly string[]) => draft.change({ hosts: { known, wanted } });

  /** Gives all allowed hosts, with the one that is typed; nothing when that is no host. */
  const addTyped = () => {
    const host = typed.trim();
    if (!host) return allowed;
    const objection = checkHost(host);
    if (objection) {
      draft.change({ errorText: text(objection.id, objection.values) });
      return undefined;
    }
    const all = [...new Set([...allowed, host])];
    onChange(all);
    draft.change({ typed: '' });
    return all;
  };
  const onType = (now: string) => draft.change({ typed: now, errorText: undefined });
  return {
    isAsking,
    /** Whether the file share has told whom it allows. */
    areTold: told !== undefined,
    whoMayUse: isAskingLong ? 'asked' : isAsking || allowed.length > 0 ? 'hosts' : told ? 'everyone' : 'unknown',
    addTyped,
    field: { allowed, typed, errorText, onType, onChange, onAdd: addTyped },
  } as const;
}
