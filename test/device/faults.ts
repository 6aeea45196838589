/**
 * Gives each fault a name and a description of its effect. The keys also make up the type `Fault`,
 * so a new entry type-checks at once, but it has no effect until some code asks for it.
 */
export const faults = {
  slow: 'answers late',
  cut: 'ends the connection in the middle of an answer',
  'out-of-reach': 'loses the connection before it has read the call, and is out of reach for as long as it takes to restart',
  'half-json': 'answers with half a JSON text',
  'wrong-length': 'announces a longer answer than it sends, then ends the connection',
  'unknown-error': 'answers with an error that nobody knows',
  'out-of-order': 'lets a proxy before it answer that nothing works now',
  empty: 'answers with nothing at all',
  'sign-in-page': 'lets a proxy before it answer with the page on which one signs in',
  stuck: 'never gets from "UNLOCKING" to "UNLOCKED"',
  'broken-update': 'fails to install any update',
};

export type Fault = keyof typeof faults;
