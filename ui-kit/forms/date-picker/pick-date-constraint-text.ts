/** What a format of a date is called, for some formats or for all. An empty text counts as missing. */
export type DateConstraintTexts = Partial<
  Record<`${'iso' | 'slashed'}${'Month' | 'Date' | 'DateTime'}ConstraintText` | `${'month' | 'date' | 'dateTime'}ConstraintText`, string>
>;

/** Picks the text that tells how to type a date. That of one format is never taken for the other. */
export function pickDateConstraintText(texts: DateConstraintTexts | undefined, isMonth: boolean, isDateOnly: boolean, isIso: boolean) {
  const month = (isIso ? texts?.isoMonthConstraintText : texts?.slashedMonthConstraintText) || texts?.monthConstraintText;
  const date = (isIso ? texts?.isoDateConstraintText : texts?.slashedDateConstraintText) || texts?.dateConstraintText;
  const dateTime = (isIso ? texts?.isoDateTimeConstraintText : texts?.slashedDateTimeConstraintText) || texts?.dateTimeConstraintText;
  return (isMonth && month) || (!isMonth && isDateOnly && date) || dateTime;
}
