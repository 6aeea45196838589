/*
 * Builds the list of token values that hold under each CSS selector. A block takes its values from
 * a column of the token table, from small sets that several contexts share, or from both. The
 * selector helpers join the mode classes of the body with the classes of contexts. All of it is
 * put together once, when the module loads, so the shared sets and the selector helpers have to be
 * declared above `blocks`, while function declarations may also stand below it.
 */
import { modeClasses } from './modes.ts';
import { type TokenName, tokens } from './tokens.ts';

type Column = 'classic' | 'refresh' | 'dark' | 'refreshDark' | 'compact';
/**
 * A value is plain CSS, such as '0ms', or the name of another token, such as
 * 'color-text-button-normal-default'. Only the keys are checked against the token names; to the
 * compiler a reference on the right is just a string, misspelt or not.
 */
type Values = Partial<Record<TokenName, string>>;

interface Block {
  /**
   * May be a list joined by commas. The contrast test finds blocks by comparing the whole string,
   * so the order in which classes are joined matters there.
   */
  selector: string;
  values: Values;
  /** Dark mode does not reach paper. */
  screenOnly?: true;
}

/**
 * Each mode is a single class. That outweighs the element name `body` of the first block, so on
 * the body itself a mode's values win over the classic ones.
 */
export const refresh = `.${modeClasses.visualRefresh}`;
export const dark = `.${modeClasses.dark}`;
export const compact = `.${modeClasses.compact}`;
export const motionOff = `.${modeClasses.motionOff}`;
/**
 * Its values come from the dark columns even when the dark mode is off.
 */
const topNavigation = '.brennui-context-top-navigation';
/**
 * Has values of its own only together with the visual refresh, and so has the toolbar below.
 */
const contentHeader = '.brennui-context-content-header';
const toolbar = '.brennui-context-app-layout-toolbar';
/**
 * Takes the compact column even when the page as a whole is not compact.
 */
const compactTable = '.brennui-context-compact-table';
const flash = '.brennui-context-flashbar';
/**
 * Weighs as much as `flash` but comes later in the list. On an element with both classes it
 * replaces what both set, and what it leaves unsaid, such as the ground of inline code, stays as
 * `flash` has it.
 */
const warningFlash = '.brennui-context-flashbar-warning';
const alert = '.brennui-context-alert';

/** A context somewhere within the modes; `on` is a context that carries their classes itself. */
const inside = (modes: string, context: string) => `${modes} ${context}`;
/**
 * Only the missing space tells it from `inside`, so the context has to begin with a dot: '.a' and
 * '.b' give '.a.b', one element with both classes. It also joins two modes that stand on the body
 * together.
 */
const on = (modes: string, context: string) => `${modes}${context}`;
/**
 * '.a' and '.b' give '.a .b, .a.b'; both halves weigh two classes. Neither argument may itself be
 * a list with commas, as the other would then be joined to just one of its members.
 */
const insideOrOn = (modes: string, context: string) => `${inside(modes, context)}, ${on(modes, context)}`;

/** The values that a column of the table holds; a token without one takes that of the next column named. */
function column(...names: Column[]): Values {
  // The order of the names is the order of preference: for 'refreshDark', 'dark' a token {
  // classic: 'a', dark: 'b' } gives 'b'.
  const pick = (token: Partial<Record<Column, string>>) => names.map((name) => token[name]).find(Boolean);
  // A token without a value in the named columns is left out, so that it keeps what a weaker block
  // or an ancestor gives it: { classic: 'a' } adds nothing to column('dark') and stays 'a' from
  // the body. The pair is wrapped twice because `flatMap` takes one layer off.
  return Object.fromEntries(Object.entries(tokens).flatMap(([name, token]) => (pick(token) ? [[name, pick(token)]] : [])));
}

/** Buttons that lie on a colour let it shine through. */
const veiledButtons = (hover: string, active: string): Values => ({
  'color-background-button-normal-default': 'transparent',
  'color-background-button-normal-hover': hover,
  'color-background-button-normal-active': active,
});
/**
 * A stronger veil than `lightButtons`. The refresh blocks say both sets again: on an element that
 * carries the refresh class as well as the context's, the refresh column weighs the same as the
 * plain context block, comes later, and would win for each token that both set.
 */
const flashButtons = veiledButtons('rgba(0, 7, 22, 0.15)', 'rgba(0, 7, 22, 0.2)');
/**
 * For warnings, and in the visual refresh for alerts too.
 */
const lightButtons = veiledButtons('rgba(0, 7, 22, 0.05)', 'rgba(0, 7, 22, 0.1)');

/**
 * Keeps the text of a primary button the same at rest, under the pointer and while pressed.
 */
const buttonText = (value: string): Values => ({
  'color-text-button-primary-default': value,
  'color-text-button-primary-hover': value,
  'color-text-button-primary-active': value,
});
/**
 * Shared by flash, warning and alert in dark mode. Its selectors weigh two classes and so beat the
 * plain context blocks with one: the 'color-white' that `flash` gives to the text of primary
 * buttons becomes 'color-neutral-950' here.
 */
const darkButtons: Values = {
  'color-background-button-primary-default': 'color-primary-300',
  'color-background-button-primary-hover': 'color-primary-400',
  'color-background-button-primary-active': 'color-primary-300',
  'color-border-calendar-grid': 'color-border-divider-default',
  'color-border-tabs-shadow': 'color-grey-transparent',
  ...buttonText('color-neutral-950'),
};

/** Text, lines and focus ring of what lies on a coloured strip. */
const strip = (rest: string, touched = rest): Values => ({
  'color-text-button-normal-default': rest,
  'color-text-button-normal-hover': touched,
  'color-text-button-normal-active': touched,
  'color-text-link-button-normal-default': 'color-text-button-normal-default',
  'color-text-link-button-normal-hover': 'color-text-button-normal-hover',
  'color-text-link-button-normal-active': 'color-text-button-normal-active',
  'color-background-button-link-hover': 'color-background-button-normal-hover',
  'color-background-button-link-active': 'color-background-button-normal-active',
  'color-text-link-default': touched,
  'color-text-link-hover': touched,
  'color-border-button-normal-default': rest,
  'color-border-button-normal-hover': rest,
  'color-border-button-normal-active': rest,
  'color-border-item-focused': rest,
  'color-background-progress-bar-value-default': rest,
});

/**
 * For flashes inside a body that is both dark and refreshed. Three classes are needed to win: a
 * pressed primary button gets 'color-primary-300' from `darkButtons`, then 'color-primary-1000'
 * from the later refresh block of equal weight, and at last 'color-primary-400' from here.
 */
const darkFlash: Values = {
  'color-background-button-primary-active': 'color-primary-400',
  'color-border-calendar-grid-selected-focus-ring': 'color-neutral-850',
  'color-border-input-focused': 'color-primary-400',
  'color-text-calendar-month': 'color-neutral-450',
  'color-text-group-label': 'color-neutral-350',
};
/**
 * Turns the dark veils of `lightButtons`, which the refresh block puts on alerts, into white ones
 * that show on a dark ground. Where one element carries all three classes, its block adds the
 * primary button text again, since the column for dark and refresh together reaches that element
 * too and comes after `darkButtons`.
 */
const darkAlert: Values = {
  'color-background-button-normal-hover': 'rgba(255, 255, 255, 0.1)',
  'color-background-button-normal-active': 'rgba(255, 255, 255, 0.15)',
  'color-background-button-primary-active': 'color-primary-400',
  'color-border-item-focused': 'color-neutral-100',
  'color-text-button-normal-default': 'color-neutral-300',
  'color-text-button-normal-hover': 'color-white',
};

/** The token sheet. Where two blocks reach one element, the one that names more classes wins, then the later one. */
export const blocks: Block[] = [
  { selector: 'body', values: column('classic') },
  { selector: dark, screenOnly: true, values: column('dark') },
  { selector: compact, values: column('compact') },
  {
    selector: motionOff,
    values: {
      'motion-duration-fast': '0ms',
      'motion-duration-moderate': '0ms',
      'motion-duration-slow': '0ms',
      'motion-duration-extra-slow': '0ms',
      'motion-duration-avatar-gen-ai-gradient': '0ms',
      'motion-duration-avatar-loading-dots': '0ms',
      // These refer to the ones above; without being said again they would keep what they were on the body.
      ...references('motion-duration-'),
    },
  },

  { selector: topNavigation, values: column('dark') },
  { selector: compactTable, values: column('compact') },
  {
    selector: flash,
    values: {
      ...flashButtons,
      ...strip('color-white'),
      ...buttonText('color-white'),
      'color-background-button-primary-default': 'color-primary-600',
      'color-background-button-primary-hover': 'color-primary-700',
      'color-background-button-primary-active': 'color-primary-1000',
      'color-background-home-header': 'color-black',
      'color-background-inline-code': 'rgba(0, 0, 0, 0.2)',
      'color-background-progress-bar-default': 'rgba(255, 255, 255, 0.3)',
    },
  },
  {
    selector: warningFlash,
    values: {
      ...lightButtons,
      ...strip('color-neutral-900', 'color-neutral-950'),
      'color-background-button-primary-active': '#fa6f00',
      'color-background-progress-bar-default': 'rgba(0, 0, 0, 0.2)',
    },
  },
  { selector: alert, values: { 'color-background-button-primary-active': '#fa6f00' } },

  { selector: insideOrOn(dark, flash), screenOnly: true, values: darkButtons },
  {
    selector: insideOrOn(dark, warningFlash),
    screenOnly: true,
    values: {
      ...darkButtons,
      'color-background-inline-code': 'rgba(0, 0, 0, 0.1)',
      'color-text-button-normal-default': 'color-neutral-650',
      'color-text-button-normal-hover': 'color-neutral-950',
    },
  },
  { selector: insideOrOn(dark, alert), screenOnly: true, values: darkButtons },

  { selector: refresh, values: column('refresh') },
  { selector: on(dark, refresh), screenOnly: true, values: column('refreshDark', 'dark') },
  {
    selector: on(compact, refresh),
    values: {
      'space-button-icon-only-horizontal': 'space-xxs',
      'space-dark-header-overlap-distance': '32px',
      'space-table-header-focus-outline-gutter': '-1px',
    },
  },
  {
    selector: on(motionOff, refresh),
    values: {
      'motion-duration-refresh-only-fast': '0ms',
      'motion-duration-refresh-only-medium': '0ms',
      'motion-duration-refresh-only-slow': '0ms',
      'motion-duration-responsive': 'motion-duration-refresh-only-fast',
      'motion-duration-expressive': 'motion-duration-refresh-only-medium',
      'motion-duration-complex': 'motion-duration-refresh-only-slow',
    },
  },

  { selector: insideOrOn(refresh, topNavigation), values: column('refreshDark', 'dark') },
  { selector: insideOrOn(refresh, contentHeader), values: column('refreshDark', 'dark') },
  { selector: insideOrOn(refresh, toolbar), values: { 'color-background-layout-main': 'color-neutral-50' } },
  {
    selector: inside(refresh, compactTable),
    values: {
      'space-alert-vertical': 'space-flashbar-vertical',
      'space-button-modal-dismiss-vertical': 'space-scaled-xxxs',
      'space-card-vertical': 'space-scaled-m',
      'space-container-content-top': 'space-xxs',
      'space-container-header-top': 'space-s',
      'space-container-header-bottom': 'space-scaled-xs',
      'space-expandable-section-icon-offset-top': 'space-scaled-2x-xxs',
      'space-key-value-gap': '0px',
      'space-layout-content-bottom': 'space-scaled-2x-xxxl',
      'space-modal-content-bottom': 'space-scaled-2x-m',
      'space-panel-side-left': '28px',
      'space-panel-side-right': 'space-scaled-xl',
      'space-tabs-content-top': 'space-scaled-s',
      'space-table-embedded-header-top': '0px',
      'space-table-header-tools-bottom': '0px',
    },
  },
  {
    selector: insideOrOn(refresh, flash),
    values: { ...flashButtons, 'color-background-button-primary-active': 'color-primary-1000' },
  },
  {
    selector: insideOrOn(refresh, warningFlash),
    values: { ...lightButtons, 'color-background-button-primary-active': 'color-primary-1000' },
  },
  { selector: insideOrOn(refresh, alert), values: { ...lightButtons, 'color-background-button-primary-active': 'color-primary-1000' } },
  {
    selector: insideOrOn(refresh, inside(contentHeader, alert)),
    values: {
      ...column('refreshDark'),
      ...veiledButtons('rgba(255, 255, 255, 0.1)', 'rgba(255, 255, 255, 0.15)'),
      'color-background-badge-icon': 'color-error-400',
      'color-background-button-link-hover': 'color-neutral-800',
      'color-background-button-link-active': 'color-neutral-700',
      'color-background-button-normal-disabled': 'color-neutral-850',
      'color-background-toggle-button-normal-pressed': '#172e35',
      'color-background-input-default': 'color-neutral-900',
    },
  },

  {
    selector: insideOrOn(on(dark, refresh), topNavigation),
    screenOnly: true,
    values: { 'color-text-body-secondary': 'color-neutral-300' },
  },
  {
    selector: insideOrOn(on(dark, refresh), toolbar),
    screenOnly: true,
    values: { 'color-background-layout-main': 'color-neutral-900' },
  },
  {
    selector: inside(on(dark, refresh), flash),
    screenOnly: true,
    values: { ...darkFlash, 'color-text-segment-default': 'color-neutral-300' },
  },
  {
    selector: on(on(dark, refresh), flash),
    screenOnly: true,
    values: { ...flashButtons, 'color-background-button-primary-active': 'color-primary-400' },
  },
  { selector: inside(on(dark, refresh), warningFlash), screenOnly: true, values: darkFlash },
  {
    selector: on(on(dark, refresh), warningFlash),
    screenOnly: true,
    values: {
      ...lightButtons,
      'color-background-button-primary-active': 'color-primary-400',
      'color-background-inline-code': 'rgba(0, 0, 0, 0.1)',
      'color-background-progress-bar-value-default': 'color-neutral-900',
    },
  },
  { selector: inside(on(dark, refresh), alert), screenOnly: true, values: darkAlert },
  { selector: on(on(dark, refresh), alert), screenOnly: true, values: { ...darkAlert, ...buttonText('color-neutral-950') } },
];

/** The tokens of a family that refer to others, with their references. */
function references(family: string): Values {
  // Keeps an entry of the classic column if its name begins with `family` and its value is itself
  // the name of a token; a plain duration such as '0ms' is dropped. References that stand only in
  // another column are not found, so the block for motion off in the refresh writes its own out by
  // hand.
  return Object.fromEntries(
    Object.entries(column('classic')).filter(([name, value]) => name.startsWith(family) && Object.hasOwn(tokens, value)),
  );
}
