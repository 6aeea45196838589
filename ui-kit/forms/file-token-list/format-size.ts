/**
 * Picks the unit by powers of 1000 and leaves number and unit to the locale.
 */
const units = ['byte', 'kilobyte', 'megabyte', 'gigabyte', 'terabyte'];

/** How large a file is, like "4.3 MB". */
export function formatSize(bytes: number, locale: string) {
  // For 4,300,000 bytes this is floor(6.63 / 3) = 2, megabytes. An empty file counts as 1 here,
  // since the logarithm of 0 is not finite.
  const step = Math.min(Math.floor(Math.log10(Math.max(bytes, 1)) / 3), units.length - 1);
  return new Intl.NumberFormat(locale, {
    style: 'unit',
    unit: units[step],
    unitDisplay: step ? 'short' : 'long',
    maximumFractionDigits: 1,
  }).format(bytes / 1000 ** step);
}
