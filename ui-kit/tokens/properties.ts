import type { CSSProperties } from 'react';

const styles = [
  'background-default',
  'background-hover',
  'background-active',
  'background-disabled',
  'border-color-default',
  'border-color-hover',
  'border-color-active',
  'border-color-disabled',
  'box-shadow-default',
  'box-shadow-hover',
  'box-shadow-active',
  'box-shadow-disabled',
  'color-default',
  'color-hover',
  'color-active',
  'color-disabled',
  'focus-ring-border-color',
  'focus-ring-border-radius',
  'focus-ring-border-width',
  'focus-ring-box-shadow',
] as const;

/** The custom properties through which components' scripts and stylesheets hand each other values. */
export const properties = [
  ...styles.map((style) => `style-${style}` as const),
  'spinner-rotator-from',
  'spinner-rotator-to',
  'spinner-line-left-from',
  'spinner-line-left-to',
  'spinner-line-right-from',
  'spinner-line-right-to',
] as const;

type Property = (typeof properties)[number];

/** The name that a property has in the page. */
export const propertyName = (property: Property) => `--brennui-${property}-n6lfw8` as const;

/** Another look for one component: what replaces its colours, shadows and focus ring in each state. */
export type Look = Partial<Record<Exclude<(typeof styles)[number], 'focus-ring-box-shadow'>, string>>;

export const lookStyle = (look: Look = {}) =>
  Object.fromEntries(Object.entries(look).map(([style, value]) => [propertyName(`style-${style as keyof Look}`), value])) as CSSProperties;
