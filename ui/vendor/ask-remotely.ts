import type { RemoteAnswer, RemoteInput, RemoteOperation } from '../../bridge/contract.ts';

interface Question {
  /** The id of the task or the device that it is about. */
  readonly subject: string;
  readonly isOfTask: boolean;
  readonly start: () => void;
}

/** The bridge keeps the pace. The fewer questions it has, the sooner it gets to one that has just come into sight. */
const mostAtOnce = 4;
let running = 0;
const waiting = new Set<Question>();
let wasOfTask = false;

/** The devices that were asked about. */
const asked = new Set<string>();

/** What shows the answers about a task or a device. */
const places = new Map<Element, string>();

/** A `ref` for what shows the answers about a task or a device. As long as it is in the window, they are asked for first. */
export const shows = (subject: string) => (element: Element | null) => {
  if (!element) return;
  places.set(element, subject);
  return () => void places.delete(element);
};

/**
 * Questions about tasks and about devices take turns, so that many of one kind never keep the others from being asked. Only a device in sight that was
 * never asked about comes before all: whoever opens the page looks at the devices first.
 */
function findNext() {
  const questions = [...waiting];
  const turn = questions.filter(({ isOfTask }) => isOfTask !== wasOfTask);
  const candidates = turn.length > 0 ? turn : questions;
  const isInSight = (element: Element) => {
    const { top, bottom } = element.getBoundingClientRect();
    return bottom >= 0 && top <= innerHeight;
  };
  const inSight = new Set([...places].flatMap(([element, subject]) => (isInSight(element) ? subject : [])));
  const isNew = ({ subject, isOfTask }: Question) => !isOfTask && !asked.has(subject) && inSight.has(subject);
  return questions.find(isNew) ?? candidates.find(({ subject }) => inSight.has(subject)) ?? candidates[0];
}

/** Asks the vendor's service for remote devices when it is the question's turn. One that nobody needs any more is not asked. */
export async function askRemotely<Name extends RemoteOperation>(
  operation: Name,
  input: RemoteInput<Name>,
  signal?: AbortSignal,
): Promise<RemoteAnswer<Name>> {
  const { taskId, managedDeviceId }: { taskId?: string; managedDeviceId?: string } = input;
  const subject = taskId ?? managedDeviceId;
  // All else on the page hangs on the lists.
  if (!subject) return bridge.callRemoteDevices({ operation, input });
  if (running === mostAtOnce) {
    await new Promise<void>((start, reject) => {
      const question = { subject, isOfTask: taskId !== undefined, start };
      waiting.add(question);
      signal?.addEventListener('abort', () => {
        waiting.delete(question);
        reject(signal.reason);
      });
    });
  } else running++;
  if (!taskId) asked.add(subject);
  try {
    return await bridge.callRemoteDevices({ operation, input });
  } finally {
    const next = findNext();
    if (next) {
      waiting.delete(next);
      wasOfTask = next.isOfTask;
      next.start();
    } else running--;
  }
}
