import { AnswerError } from './errors.ts';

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

/** Names the place of an error that is on its way up. */
export const within = (step: string, error: unknown): unknown => (error instanceof Misfit ? error.within(step) : error);

export const wrongType = (type: string) => new Misfit(`is not of type ${type}.`);

/** Reads a part of an answer: what does not fit there is the peer's fault. */
export function readingAnswer<T>(read: () => T): T {
  try {
    return read();
  } catch (error) {
    throw error instanceof Misfit ? new AnswerError(`Answer: ${error}`) : error;
  }
}
