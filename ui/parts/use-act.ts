import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { useText } from '../messages/text.tsx';
import { readPage } from '../place.ts';
import { createStore } from '../store.ts';
import { FieldProblem } from './problem.tsx';
import { showAtOnce } from './steady.ts';
import { useStateOf } from './use-state-of.ts';
import { useTellProblem } from './use-tell-problem.ts';

/** Something that the operator has begun. It goes on when its page is left. */
interface Act {
  /** Tells which form, button or row it belongs to. What takes its time on a device has the id of that in it. */
  readonly id: string;
  /** What is done, as the button says it: "Start file share". */
  readonly what: string;
  /** It is there as long as the device has not been told. */
  readonly cancel?: (() => void) | undefined;
  /** The device does the rest by itself. */
  readonly isTold?: boolean;
}

const underWay = createStore<readonly Act[]>([]);

export const isUnderWay = (id: string) => underWay.get().some((act) => act.id === id);
export const useIsUnderWay = (id: string) => underWay.use().some((act) => act.id === id);

/** Nothing more is heard of what a device was doing that has left the list. */
export const forgetActs = (device: string) => underWay.set(underWay.get().filter(({ id }) => !id.includes(device)));

const isLostByClosing = ({ isTold }: Act) => !isTold;
/** What would have to begin again if Tessary were closed now. */
export const unfinished = {
  get: () => underWay.get().filter(isLostByClosing),
  use: () => underWay.use().filter(isLostByClosing),
};

export interface Steps {
  /** Waits for what must come first, like an address. Until then the operator can cancel, and nothing after it is done. */
  beforehand: <Result>(first: Promise<Result>) => Promise<Result>;
  /** Waits for what the device does by itself once it has been told. */
  afterwards: <Result>(rest: Promise<Result>) => Promise<Result>;
}

class Cancelled extends Error {}

const replace = (act: Act, ...next: Act[]) => underWay.set([...underWay.get().filter((other) => other !== act), ...next]);

/** Does something, and has it known to be under way until it has ended. */
export async function perform<Result>(id: string, what: string, run: (steps: Steps) => Promise<Result>): Promise<Result> {
  let act: Act = { id, what };
  const change = (changed: Partial<Act>) => {
    const before = act;
    act = { ...act, ...changed };
    replace(before, act);
  };
  change({});
  try {
    return await run({
      beforehand(first) {
        const cancelled = new Promise<never>((_, reject) => change({ cancel: () => reject(new Cancelled()) }));
        return Promise.race([first, cancelled]).finally(() => change({ cancel: undefined }));
      },
      afterwards(rest) {
        change({ isTold: true });
        return rest;
      },
    });
  } finally {
    replace(act);
  }
}

interface ShownForm {
  /** Tells it from others that do the same. */
  readonly self: object;
  readonly sayWhy: (failure: ReactNode) => void;
  readonly onClose: (() => void) | undefined;
}

/** The forms that are shown, by what they do. Whoever closes one and opens it again has another one, which tells how it ended. */
const forms = new Map<string, ShownForm>();

interface ActOptions {
  /** For what is shown as under way elsewhere too. */
  id?: string | undefined;
  /** Without an id it tells the form from the others of its page. It is `what` by itself. */
  title?: string;
  what: string;
  device?: string | undefined;
  /** The answer false: it was not done, and a field says why. */
  run: (steps: Steps) => Promise<unknown>;
  /** Says in the form why it failed. */
  problem: (error: unknown) => ReactNode;
  /** Says it in the news, when the form has gone; by itself in general words. */
  tell?: (error: unknown) => void;
  /** Closes the form. */
  onClose?: () => void;
}

/** How a form or a dialog does what it is for. It closes when that is done; when it fails it stays, and `failure` says why. */
export function useAct({ id: givenId, what, title = what, device, run, problem, tell, onClose }: ActOptions) {
  const text = useText();
  const tellProblem = useTellProblem();
  // Names may change while it is open, and so may the address.
  const [ownId] = useState(() => `${title} ${readPage()}`);
  const id = givenId ?? ownId;
  const act = underWay.use().find((each) => each.id === id);
  const [failure, setFailure] = useStateOf<ReactNode>(id, undefined);
  const self = useRef(undefined);
  useLayoutEffect(() => {
    forms.set(id, { self, sayWhy: (why) => setFailure(() => why), onClose });
    return () => void forms.delete(id);
  });

  /** Tells whether it was done. */
  const begin = async (): Promise<boolean> => {
    setFailure(() => undefined);
    try {
      const isDone = (await perform(id, what, run).finally(() => forms.has(id) && showAtOnce())) !== false;
      if (isDone) forms.get(id)?.onClose?.();
      return isDone;
    } catch (error) {
      if (error instanceof Cancelled) return false;
      const form = forms.get(id);
      const isInField = error instanceof FieldProblem;
      // A form that was opened since has another field, which says nothing.
      if (form && (!isInField || form.self === self)) form.sayWhy(isInField ? undefined : problem(error));
      else if (tell) tell(error);
      else tellProblem({ error, device, failed: text('Common.notDone', { what }), uncertain: text('Common.notCertain', { what }) });
      return false;
    }
  };
  const close = () => {
    act?.cancel?.();
    onClose?.();
  };
  return {
    begin,
    close,
    isBusy: act !== undefined,
    /** "Cancel", or "Close" once that would not end it any more. */
    closeLabel: text(act && !act.cancel ? 'Button.close' : 'Button.cancel'),
    failure,
  };
}
