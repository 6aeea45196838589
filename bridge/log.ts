/** Writes one event to the application's log. Details hold no secret; an `error` among them is written with its causes. */
export type Log = (event: string, details?: { readonly error?: unknown; readonly [name: string]: unknown }) => void;
