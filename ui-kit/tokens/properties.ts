/*
 * Holds the list of custom property names and derives from it both the types that check them and
 * the functions that write them as inline styles. Callers give values under the short ends of the
 * names; `propertyStyle` puts the common start back and `propertyName` turns the whole into the
 * name used in the page. `lookStyle` does this for the looks of components. As the types come from
 * the list, a new property has to be added there before it can be set.
 */
import type { CSSProperties } from 'react';

/**
 * Joined with each painted part below, these give 6 × 4 = 24 names, from 'background-default' to
 * 'color-disabled'.
 */
const states = ['default', 'hover', 'active', 'focus', 'readonly', 'disabled'] as const;
const painted = ['background', 'border-color', 'box-shadow', 'color'] as const;

/**
 * The inner `as const` keeps each joined name a literal type. Without it the names would widen to
 * `string`, `Property` with them, and misspelt properties would no longer be caught. The list goes
 * into `properties` twice, once for components in general and once for the prompt input.
 */
const styles = [
  ...painted.flatMap((part) => states.map((state) => `${part}-${state}` as const)),
  'placeholder-color',
  'placeholder-font-size',
  'placeholder-font-style',
  'placeholder-font-weight',
  'focus-ring-border-color',
  'focus-ring-border-radius',
  'focus-ring-border-width',
  'focus-ring-box-shadow',
] as const;

/** The custom properties through which components' scripts and stylesheets hand each other values. */
export const properties = [
  ...styles.map((style) => `style-${style}` as const),
  ...styles.map((style) => `prompt-input-style-${style}` as const),
  'spinner-rotator-from',
  'spinner-rotator-to',
  'spinner-line-left-from',
  'spinner-line-left-to',
  'spinner-line-right-from',
  'spinner-line-right-to',
  'alert-focus-ring-border-color',
  'alert-focus-ring-border-radius',
  'alert-focus-ring-border-width',
  'alert-focus-ring-box-shadow',
  'alert-icon-color',
  'chart-color-1',
  'chart-color-2',
  'chart-color-3',
  'chart-color-4',
  'chart-color-5',
  'chart-color-6',
  'chart-color-negative',
  'chart-color-positive',
  'chart-color-info',
  'chart-color-neutral',
  'dropdown-default-max-width',
  'dropdown-default-min-width',
  'flashbar-stack-depth',
  'flashbar-stack-index',
  'flashbar-sticky-bottom-margin',
  'modal-custom-height',
  'modal-custom-width',
  'progress-bar-background-color',
  'progress-bar-border-radius',
  'progress-bar-height',
  'progress-value-background-color',
  'notification-bar-height',
  'notification-bar-offset',
  'notification-bar-overlap',
  'slider-label-count',
  'slider-max-start',
  'slider-min-end',
  'slider-next-reference-column',
  'slider-range-inline-size',
  'slider-reference-column',
  'slider-tick-count',
  'slider-tooltip-position',
  'stacked-notifications-bottom-margin',
  'stacked-notifications-default-bottom-margin',
  'style-slider-track-background-color',
  'style-slider-range-background-default',
  'style-slider-range-background-active',
  'style-slider-handle-background-default',
  'style-slider-handle-background-hover',
  'style-slider-handle-background-active',
  'style-slider-handle-border-radius',
  'style-tabs-active-indicator-border-radius',
  'style-tabs-active-indicator-color',
  'style-tabs-active-indicator-width',
  'style-tabs-separator-color',
  'style-tabs-separator-width',
  'drag-handle-animation-block-offset',
  'drag-handle-animation-inline-offset',
  'table-columns-width',
  'table-covered-end',
  'table-covered-start',
  'table-row-level',
  'sticky-inset',
  'sticky-inset-end',
  'bottom-drawer-size',
  'breadcrumbs-gap',
  'content-gap-left',
  'content-gap-right',
  'content-height',
  'content-layout-default-horizontal-padding',
  'content-layout-main-gap',
  'content-layout-max-content-width',
  'content-scroll-margin',
  'default-max-content-width',
  'default-min-content-width',
  'drawer-min-size',
  'drawer-size',
  'footer-height',
  'header-gap',
  'header-height',
  'layout-width',
  'main-gap',
  'main-offset-left',
  'main-template-rows',
  'max-content-width',
  'min-content-width',
  'mobile-bar-height',
  'navigation-width',
  'offset-top',
  'overlap-height',
  'split-panel-height',
  'split-panel-max-width',
  'split-panel-min-width',
  'split-panel-reported-header-size',
  'split-panel-reported-size',
  'toggles-left-width',
  'toggles-right-width',
  'tools-animation-starting-opacity',
  'tools-max-width',
  'tools-width',
] as const;

type Property = (typeof properties)[number];

/** The name that a property has in the page. */
export const propertyName = (property: Property) => `--brennui-${property}-n6lfw8` as const;

/**
 * Cuts `Start` off the names that begin with it and drops the others: `After<'modal-custom-'>` is
 * 'height' | 'width'. `Name` is a parameter, though nobody passes it, because a conditional type
 * goes through a union member by member only for a bare type parameter; with `Property` written in
 * its place the union would be tested as a whole and give never.
 */
type After<Start extends string, Name = Property> = Name extends `${Start}${infer Rest}` ? Rest : never;

/** Values for the properties whose names begin with `start`. */
export type PropertyValues<Start extends string> = Partial<Record<After<Start>, string | number>>;

/**
 * With 'modal-custom-' and { width: '600px' } the result has one entry,
 * '--brennui-modal-custom-width-n6lfw8': '600px'. React adds no unit to custom properties, so a
 * bare number stays bare and a length needs its unit in a string. The casts are needed because
 * `Object.entries` knows keys only as strings and `CSSProperties` does not know these names.
 */
export const propertyStyle = <Start extends string>(start: Start, values: PropertyValues<Start>) =>
  Object.fromEntries(Object.entries(values).map(([rest, value]) => [propertyName(`${start}${rest}` as Property), value])) as CSSProperties;

/** Another look for one component: what replaces its colours, shadows and focus ring in each state. */
export type Look = Partial<Record<Exclude<(typeof styles)[number], 'focus-ring-box-shadow'>, string>>;

/** The prompt input has properties of its own, which the controls in it do not take over. */
export const lookStyle = (look: Look = {}, component: '' | 'prompt-input-' = '') => propertyStyle(`${component}style-`, look);
