import { type ReactNode, useState, useSyncExternalStore } from 'react';
import { Flashbar, type FlashMessage } from '../ui-kit/display/flashbar/flashbar.tsx';
import { Button } from '../ui-kit/forms/button/button.tsx';
import { useText } from './messages/text.tsx';

export interface News extends Pick<FlashMessage, 'type' | 'header' | 'content'> {
  /** A later message with the same id takes the place of the earlier one. */
  id?: string;
  action?: ReactNode;
}

let all: readonly FlashMessage[] = [];
const listeners = new Set<() => void>();

function set(next: readonly FlashMessage[]) {
  all = next;
  for (const tell of listeners) tell();
}

export const dismiss = (id: string) => set(all.filter((message) => message.id !== id));

/** Tells the operator how something ended that they started, on top of whatever page is open. It stays until it is dismissed. */
export function tell({ id = crypto.randomUUID(), ...news }: News) {
  set([{ id, ...news, onDismiss: () => dismiss(id) }, ...all.filter((message) => message.id !== id)]);
}

/** For what the page at `place` shows anyway: it is told while another page is open. */
export const tellElsewhere = (place: string, news: News) => {
  if (location.hash !== place) tell(news);
};

/** The `action` of what has failed: opens the dialog in which the operator did it. */
export function TryAgain({ dialog }: { dialog: (onClose: () => void) => ReactNode }) {
  const text = useText();
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <Button onClick={() => setOpen(true)}>{text('Button.tryAgain')}</Button>
      {isOpen && dialog(() => setOpen(false))}
    </>
  );
}

export function NewsList() {
  const items = useSyncExternalStore(subscribe, () => all);
  return <Flashbar items={items} />;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
