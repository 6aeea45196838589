import { AnswerError, InputError } from './errors.ts';

/** A value that does not fit its shape. Its path is put together on the way up, so that values that fit cost nothing. */
export class Misfit extends Error {
  private path = '';

  constructor(private readonly problem: string) {
    super();
  }

  /** `step` is a member's name or, as in `[0]`, a place in a list. */
  within(step: string): this {
    this.path = this.path === '' || this.path.startsWith('[') ? step + this.path : `${step}.${this.path}`;
    return this;
  }

  override toString(): string {
    return `${this.path || 'the whole'} ${this.problem}`;
  }
}

/** An error from within a secret value: its place may hold a part of the secret. */
export const withoutPlace = (error: unknown): unknown => (error instanceof Misfit ? new Misfit('does not fit its description.') : error);

/** Names the place of an error that is on its way up. */
export const within = (step: string, error: unknown): unknown => (error instanceof Misfit ? error.within(step) : error);

export const wrongType = (type: string) => new Misfit(`is not of type ${type}.`);

/** Reads a part of an answer: what does not fit there is the peer's fault. */
export const readingAnswer = <T>(read: () => T): T => telling(read, (problem) => new AnswerError(`Answer: ${problem}`));

/** Takes an input apart: what does not fit there is the caller's fault. */
export const takingInput = <T>(take: () => T): T => telling(take, (problem) => new InputError(`Input: ${problem}`));

function telling<T>(work: () => T, errorOf: (problem: string) => Error): T {
  try {
    return work();
  } catch (error) {
    if (error instanceof Misfit) throw errorOf(String(error));
    throw error;
  }
}
