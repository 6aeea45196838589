import type { IntlShape } from '@formatjs/intl';
import { createContext, type ReactNode, useContext } from 'react';
import type { english } from './en.ts';
import { IntlFormatterHolder } from './intl-formatter-holder.ts';

export type MessageId = keyof typeof english;
type Values = Record<string, string | number | boolean | Date | undefined>;

export const formatters = new IntlFormatterHolder();
/** The formatter of the language that the page speaks. */
export const FormatterContext = createContext(formatters.getIntlFormatter());

export const useFormatter = () => useContext(FormatterContext);

/** Gives what writes texts in the language of the page: `text('Devices.title')`. */
export function useText() {
  const formatter = useFormatter();
  return (id: MessageId, values?: Values) => format(formatter, id, values);
}

/** A text with parts that stand out: what a message has between `<b>` and `</b>`. */
export function Text({ id, values }: { id: MessageId; values?: Values }) {
  const parts = format(useFormatter(), id, { ...values, b: (inner: ReactNode[]) => <b key={String(inner)}>{inner}</b> });
  return <span>{parts}</span>;
}

const format = ({ formatMessage }: IntlShape, id: MessageId, values?: object) =>
  (formatMessage as (message: { id: string }, values?: object) => string)({ id }, values);
