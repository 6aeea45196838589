import { type ReactNode, useState } from 'react';
import { Flashbar, type FlashMessage } from '../ui-kit/display/flashbar/flashbar.tsx';
import { Button } from '../ui-kit/forms/button/button.tsx';
import { useText } from './messages/text.tsx';
import { createStore } from './store.ts';

export interface News extends Pick<FlashMessage, 'type' | 'header' | 'content'> {
  /** A later message with the same id takes the place of the earlier one. */
  id?: string;
  action?: ReactNode;
}

const messages = createStore<readonly FlashMessage[]>([]);
const allBut = (id: string) => messages.get().filter((message) => message.id !== id);

export const dismiss = (id: string) => messages.set(allBut(id));

/**
 * Shows a notification on top of whatever page is open: how something ended that the operator started. It stays until it is dismissed, or until
 * another says the same.
 */
export function tell({ id = crypto.randomUUID(), ...news }: News) {
  const others = allBut(id).filter((other) => !saysTheSame(other, news));
  messages.set([{ id, ...news, onDismiss: () => dismiss(id) }, ...others]);
}

const saysTheSame = (one: News, other: News) => (['type', 'header', 'content'] as const).every((part) => one[part] === other[part]);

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
  return <Flashbar items={messages.use()} />;
}
