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

/** Told of the first value in an answer that is not what its document says. Without one, such an answer is an error. */
export type OnMisfit = ((problem: string) => void) | undefined;

/**
 * Reads a part of an answer: what does not fit there is the peer's fault. Where somebody wants to know of it, the part is read once
 * more, leniently: each value that does not fit is passed on as it came.
 */
export const readingAnswer = <T>(read: (isLenient: boolean) => T, onMisfit: OnMisfit): T =>
  telling(
    () => {
      try {
        return read(false);
      } catch (error) {
        if (!onMisfit || !(error instanceof Misfit)) throw error;
        const value = read(true);
        onMisfit(String(error));
        return value;
      }
    },
    (problem) => new AnswerError(`Answer: ${problem}`),
  );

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
