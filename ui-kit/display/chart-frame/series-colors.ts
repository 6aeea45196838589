import { propertyName } from '../../tokens/properties.ts';

/** For series that mean more than their place among the others. */
export type SeriesColor = 'negative' | 'positive' | 'info' | 'neutral';

const palette = ['chart-color-1', 'chart-color-2', 'chart-color-3', 'chart-color-4', 'chart-color-5', 'chart-color-6'] as const;

/** A colour as it stands in what has the class `colors`. Without a name it is the one for a place among series. */
export const colorOf = (name: SeriesColor | undefined, place = 0) =>
  `var(${propertyName(name ? `chart-color-${name}` : (palette[place % palette.length] ?? palette[0]))})`;
