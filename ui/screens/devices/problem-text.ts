/*
 * Turns what a call of the bridge threw into a title and a text for the operator. `problemOf`
 * takes the problem out of the error, then `problemWithNew` or `problemWith` words it, depending
 * on whether the device is in the list yet. Both build a table with an entry for every kind, so a
 * kind added to `Problem` does not compile until both have a text for it.
 */
import type { Problem } from '../../../bridge/contract.ts';

export interface Message {
  readonly title: string;
  readonly text: string;
}

/** What is the matter when a call of the bridge threw `error`. */
export function problemOf(error: unknown): Problem {
  // The cast checks nothing. An error without a `problem`, such as a plain `Error`, becomes
  // `unexpected`.
  return (error as { problem?: Problem }).problem ?? { kind: 'unexpected' };
}

/** What the device or this computer says of the matter. */
const saidOf = (problem: Problem) => ('message' in problem ? problem.message : '');

/**
 * These texts are the same for new and listed devices. They are built whatever the kind is, so
 * `saidOf` has to cope with problems that carry no message.
 */
const general = (problem: Problem) => ({
  unexpected: { title: 'This did not work', text: 'Tessary has written the reason to its log. Try again.' },
  notSaved: {
    title: 'Your list is not saved',
    text: `Make room on this computer's disk, or check who may write to it. The computer says: ${saidOf(problem)}`,
  },
});

/** Says what is the matter with a device that is not in the list yet: all that is known of it is its address. */
export function problemWithNew(address: string, problem: Problem): Message {
  // All entries are built before one is picked. That is why `alreadyListed` checks the kind again
  // before it reads `problem.name`.
  const messages: { readonly [Kind in Problem['kind']]: Message } = {
    ...general(problem),
    badAddress: { title: `${address} is not an address`, text: 'Type a number like 192.0.2.10, or a host name. A port may follow.' },
    alreadyListed: {
      title: 'This device is in your list already',
      text: problem.kind === 'alreadyListed' ? `It is called ${problem.name}.` : '',
    },
    silent: {
      title: `No device answers at ${address}`,
      text: 'Check that it is switched on and cabled, and that this is the address on its display.',
    },
    unreadable: { title: 'This is no Korrin or Pelliq', text: `Something else answers at ${address}. Check the address.` },
    certificate: {
      title: 'The device answers. Is it yours?',
      text: 'Nobody you know has signed its certificate. Trust it if the device is in front of you on a cable, or if you can compare this fingerprint.',
    },
    refused: { title: 'The device does not tell its state', text: `It says: ${saidOf(problem)}` },
    failed: { title: 'The device has a fault', text: `Try again in a minute. It says: ${saidOf(problem)}` },
  };
  return messages[problem.kind];
}

/** Says what is the matter with a device of the list. `answeredAt`: when it last answered. */
export function problemWith(name: string, problem: Problem, answeredAt?: Date): Message {
  const { unexpected, notSaved } = general(problem);
  // Ends in a space because the next sentence follows directly: "What you see is from 14:05. Check
  // its power…". Without a time it is empty and the text starts with the advice.
  const since = answeredAt ? `What you see is from ${timeOf(answeredAt)}. ` : '';
  // `badAddress` and `alreadyListed` have no wording of their own for a listed device, but the
  // type asks for them, so they fall back on `unexpected`.
  const messages: { readonly [Kind in Problem['kind']]: Message } = {
    unexpected,
    notSaved,
    badAddress: unexpected,
    alreadyListed: unexpected,
    silent: { title: `${name} does not answer`, text: `${since}Check its power and its network cable. Tessary goes on trying.` },
    unreadable: { title: `The answers of ${name} arrive damaged`, text: `${since}Check its network cable. Tessary goes on trying.` },
    certificate: {
      title: `${name} shows another certificate`,
      text: 'If it was renewed, compare the fingerprint and trust it again. If not, someone may stand between you and the device: stop here.',
    },
    refused: { title: `${name} refuses this`, text: `It says: ${saidOf(problem)}` },
    failed: { title: `${name} has a fault`, text: `If this stays, reboot it. It says: ${saidOf(problem)}` },
  };
  return messages[problem.kind];
}

/**
 * The fixed locale gives 24-hour times like "09:05" whatever language the computer uses. The day
 * is not told.
 */
export const timeOf = (date: Date) => date.toLocaleTimeString('en-GB', { hour: '2-digit', minute: '2-digit' });
