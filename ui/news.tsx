import { announce } from '@react-aria/live-announcer';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Flashbar, type FlashMessage } from '../ui-kit/display/flashbar/flashbar.tsx';
import { Button } from '../ui-kit/forms/button/button.tsx';
import { useText } from './messages/text.tsx';
import { createStore } from './store.ts';

/** The first words count: `header` says what happened, `content` what to do. */
export interface News extends Pick<FlashMessage, 'type' | 'header' | 'content'> {
  /** A later message with the same id takes the place of the earlier one. */
  id?: string;
  /** The name of the device or cluster that it is about, where the text does not say it. */
  device?: string | undefined;
  /** The page that shows the result. A success goes when the operator leaves that page. */
  place?: string;
  action?: ReactNode;
}

interface Message extends News {
  readonly id: string;
  /** Its own, also where it takes the place of another: each is read out. */
  readonly number: string;
}

const messages = createStore<readonly Message[]>([]);
const allBut = (id: string) => messages.get().filter((message) => message.id !== id);

export const dismiss = (id: string) => messages.set(allBut(id));

/**
 * Shows a notification on top of whatever page is open: how something ended that the operator started. It stays until it is dismissed, or until
 * another says the same.
 */
export function tell({ id = crypto.randomUUID(), ...news }: News) {
  const others = allBut(id).filter((other) => !saysTheSame(other, news));
  messages.set([{ id, number: crypto.randomUUID(), ...news }, ...others]);
}

const saysTheSame = (one: News, other: News) =>
  (['type', 'device', 'header', 'content'] as const).every((part) => one[part] === other[part]);

/** For what the page at `place` shows anyway: it is told while another page is open. There it is only read out, unless an alert does so. */
export const tellElsewhere = (place: string, news: News) => {
  if (location.hash !== place) tell({ ...news, place });
  else if (news.type !== 'error' && typeof news.content === 'string') announce(news.content, 'polite');
};

/** What was told of a device that has left the list never comes to its end, and what it offers to do leads nowhere. */
export const forgetNews = (device: string) =>
  messages.set(messages.get().filter(({ id, place = '' }) => !id.includes(device) && !place.includes(device)));

/** The operator has seen what has succeeded there. */
export const leavePage = (page: string) => messages.set(messages.get().filter(({ type, place }) => type !== 'success' || place !== page));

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

/** Milliseconds in which two presses are one double click. */
const doubleClick = 400;

/** Hangs over the toolbar of the page that is open. */
export function NewsList() {
  const place = useRef<HTMLDivElement>(null);
  const now = messages.use();
  const [shown, setShown] = useState(now);

  // Under the pointer each message stays where it is, so that nobody dismisses what has just come: that stands behind the others.
  useLayoutEffect(() => {
    const isPointed = () => place.current?.matches(':hover');
    const settle = () => setShown(now);
    const follow = () => {
      if (!isPointed()) settle();
    };
    if (isPointed()) setShown((before) => [...before, ...now.filter((message) => !before.includes(message))]);
    else settle();
    document.addEventListener('mousemove', follow);
    document.addEventListener('mouseleave', settle);
    return () => {
      document.removeEventListener('mousemove', follow);
      document.removeEventListener('mouseleave', settle);
    };
  }, [now]);
  // The second press of a double click must not dismiss the next one, which nobody has read.
  const dismissedAt = useRef(Number.NEGATIVE_INFINITY);
  const dismissOnce = (id: string) => {
    if (performance.now() - dismissedAt.current < doubleClick) return;
    dismissedAt.current = performance.now();
    dismiss(id);
  };
  const dropGone = () => setShown((before) => before.filter((message) => messages.get().includes(message)));

  return (
    <div ref={place} className="news">
      <Flashbar
        stacked
        floating
        // What she dismisses herself goes at once.
        onClick={dropGone}
        items={shown.map((message) => ({
          id: message.number,
          type: message.type,
          content: <Line {...message} />,
          // What has gone by itself stays as a text only.
          ...(now.includes(message) && { action: message.action, onDismiss: () => dismissOnce(message.id) }),
        }))}
      />
    </div>
  );
}

function Line({ device, header, content }: News) {
  return (
    <>
      {device && (
        <>
          <b>{device}</b>:{' '}
        </>
      )}
      {header && <b>{header}</b>}
      {header && content && (String(header).endsWith('?') ? ' ' : '. ')}
      {content}
    </>
  );
}
