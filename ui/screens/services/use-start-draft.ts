import { useDraft } from '../../device/draft.ts';
import type { EditedList } from '../../device/edited-list.ts';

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

/** `service`: the one whose form it is, if that is open. Any change keeps it open for who comes back to the page. */
export function useStartDraft(service?: string) {
  const draft = useDraft<StartDraft>('start of a service', {});
  return { ...draft, change: (changed: Partial<StartDraft>) => draft.change({ ...(service && { service }), ...changed }) };
}
