/*
 * Checks in four looks of the page that text and marks stand out from the grounds they are put on.
 * For each look it merges the values of the matching blocks, follows references down to a colour,
 * and works out the contrast of each listed pair. Pairs that fall short are gathered with their
 * ratios, and the test passes when none are left. Values that only a context such as a flash sets
 * are not looked at.
 */
import { expect, test } from 'vitest';
import { blocks, dark, refresh } from './blocks.ts';

// What components put on which grounds. All names begin with "color-", those of the grounds with "color-background-".
const texts = {
  'text-body-default': ['layout-main', 'container-content', 'layout-panel-content', 'item-selected', 'popover'],
  'text-heading-default': ['layout-main', 'container-content'],
  'text-body-secondary': ['layout-main', 'container-content', 'layout-panel-content'],
  'text-label': ['container-content'],
  'text-form-secondary': ['layout-main', 'container-content', 'item-selected'],
  'text-column-header': ['table-header'],
  'text-input-placeholder': ['input-default'],
  'text-link-default': ['layout-main', 'container-content', 'item-selected', 'status-error'],
  'text-link-hover': ['container-content'],
  'text-accent': ['layout-main', 'container-content'],
  'text-status-error': ['layout-main', 'container-content', 'item-selected'],
  'text-status-warning': ['layout-main', 'container-content', 'item-selected'],
  'text-status-success': ['layout-main', 'container-content', 'item-selected'],
  'text-status-info': ['layout-main', 'container-content', 'item-selected'],
  'text-status-inactive': ['layout-main', 'container-content', 'item-selected'],
  'text-button-normal-default': ['button-normal-default'],
  'text-button-normal-hover': ['button-normal-hover', 'button-link-hover'],
  'text-button-normal-active': ['button-normal-active', 'button-link-active'],
  'text-button-primary-default': ['button-primary-default'],
  'text-button-primary-hover': ['button-primary-hover'],
  'text-button-primary-active': ['button-primary-active'],
  'text-toggle-button-normal-pressed': ['toggle-button-normal-pressed'],
  'text-segment-default': ['segment-default'],
  'text-segment-active': ['segment-active'],
  'text-dropdown-item-default': ['dropdown-item-default', 'dropdown-item-hover', 'dropdown-item-selected'],
  'text-dropdown-item-secondary': ['dropdown-item-default', 'dropdown-item-hover'],
  'text-notification-default': ['notification-red', 'notification-green', 'notification-blue', 'notification-grey'],
  'text-notification-yellow': ['notification-yellow'],
  'text-notification-severity-critical': ['notification-severity-critical'],
  'text-notification-severity-high': ['notification-severity-high'],
  'text-notification-severity-medium': ['notification-severity-medium'],
  'text-notification-severity-low': ['notification-severity-low'],
  'text-notification-severity-neutral': ['notification-severity-neutral'],
};
/**
 * Shapes that are seen rather than read, held to a lower ratio than text. A name may stand in both
 * lists: 'text-status-error' needs 4.5 on the page but 3 on its own status ground.
 */
const marks = {
  'border-input-default': ['layout-main', 'container-content', 'input-default'],
  'border-control-default': ['container-content', 'item-selected', 'dropdown-item-hover'],
  'border-button-normal-default': ['layout-main', 'container-content', 'status-error', 'status-warning'],
  'border-item-focused': ['layout-main', 'container-content', 'item-selected'],
  'border-tabs-underline': ['layout-main', 'container-content'],
  'foreground-control-default': ['control-checked', 'toggle-default'],
  'background-control-checked': ['layout-main', 'container-content', 'item-selected'],
  'background-toggle-default': ['container-content'],
  'background-slider-track-default': ['container-content'],
  'background-progress-bar-value-default': ['container-content', 'progress-bar-default'],
  'background-badge-icon': ['layout-panel-content'],
  'text-interactive-default': ['layout-main', 'container-content'],
  'text-icon-subtle': ['input-default'],
  'text-breadcrumb-icon': ['layout-panel-content'],
  'text-status-error': ['status-error'],
  'text-status-warning': ['status-warning'],
  'text-status-success': ['status-success'],
  'text-status-info': ['status-info'],
  'border-status-error': ['status-error', 'container-content'],
  'border-status-warning': ['status-warning', 'container-content'],
  'border-status-success': ['status-success', 'container-content'],
  'border-status-info': ['status-info', 'container-content'],
};

// Each row names the selectors that hold on the body. `dark + refresh` has to spell the same
// string as `on(dark, refresh)` in the blocks; the other way round it would match no block, and
// the look would be tested without those values.
test.each([
  ['the classic look', ['body']],
  ['the classic look in dark', ['body', dark]],
  ['the visual refresh', ['body', refresh]],
  ['the visual refresh in dark', ['body', dark, refresh, dark + refresh]],
])('text and marks can be told from their grounds in %s', (_mode, selectors) => {
  // Later blocks overwrite earlier ones, in the order of `blocks` and not of `selectors`. For
  // these selectors that agrees with the cascade, since their weight never falls along the list:
  // body, one class, two classes.
  const values: Record<string, string> = Object.assign(
    {},
    ...blocks.filter(({ selector }) => selectors.includes(selector)).map((block) => block.values),
  );
  const colour = (token: string): string => {
    const value = values[token] ?? '';
    // References are looked up in the merged values, so a classic reference ends at the dark
    // colour if dark mode changes its target. A circle of references would never end.
    return value in values ? colour(value) : value;
  };
  // The test is written as not `>=` so that NaN counts as too faint: a colour that `luminance`
  // cannot read, such as 'transparent', is reported instead of slipping through.
  const faint = (pairs: Record<string, string[]>, least: number) =>
    Object.entries(pairs).flatMap(([mark, grounds]) =>
      grounds
        .map((ground) => ({ mark, ground, ratio: contrast(colour(`color-${mark}`), colour(`color-background-${ground}`)) }))
        .filter(({ ratio }) => !(ratio >= least)),
    );
  // One comparison with an empty list shows all the faint pairs of a look at once.
  expect([...faint(texts, 4.5), ...faint(marks, 3)]).toEqual([]);
});

function contrast(...colours: [string, string]) {
  // Sorting the lighter one first makes the order of the arguments irrelevant and the ratio at
  // least 1. The zeros only satisfy the compiler, as there are always two.
  const [light = 0, dim = 0] = colours.map(luminance).sort((a, b) => b - a);
  // White on black gives 1.05 / 0.05 = 21, the highest ratio; the added 0.05 also keeps black from
  // dividing by zero.
  return (light + 0.05) / (dim + 0.05);
}

function luminance(colour: string) {
  // Reads six hex digits after the '#': '#fa6f00' gives 'fa', '6f' and '00', that is 250, 111 and
  // 0. The short form '#fff' leaves nothing for blue and ends as NaN.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => {
    const part = Number.parseInt(colour.slice(start, start + 2), 16) / 255;
    // Undoes the sRGB curve, which is a straight line near black: 10 / 255 = 0.039 is divided, 11
    // / 255 = 0.043 takes the power.
    return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
  });
  // The weights add up to 1, so white has luminance 1; '#fa6f00' comes to about 0.32.
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}
