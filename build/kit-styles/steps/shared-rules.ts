import { type AtRule, type ChildNode, list, parse, type Root } from 'postcss';
import { tokens } from '../../../ui-kit/tokens/tokens.ts';

const ringColour = 'token(color-border-item-focused)';
const ringRadius = 'token(border-radius-control-default-focus-ring)';
const underKeyboardFocus = 'body[data-brennui-focus-visible="true"] &:focus';
// Where the system enforces its own colours it drops shadows, and draws this outline.
const outlineForHighContrast = 'outline: 2px dotted transparent;';

/** What stylesheets say in a word: `@name` or `@name value, value` in a rule stands for the declarations and rules given here. */
const sharedRules: Record<string, (...values: string[]) => string> = {
  type: (step) => `
    font-size: token(font-size-${step});
    line-height: token(line-height-${step});
    ${`letter-spacing-${step}` in tokens ? `letter-spacing: token(letter-spacing-${step});` : ''}`,

  smoothing: () => '-webkit-font-smoothing: token(font-smoothing-webkit); -moz-osx-font-smoothing: token(font-smoothing-moz-osx);',

  /** The title of a panel. */
  'panel-title': () => `
    @smoothing;
    font-size: token(font-panel-header-size);
    font-weight: token(font-weight-heading-l);
    line-height: token(font-panel-header-line-height);
    letter-spacing: token(letter-spacing-heading-m);`,

  /** The place of the button that closes a panel: over the end of the panel's header, also while the panel scrolls. It takes no room. */
  'panel-close': (top) => `
    position: sticky;
    z-index: 2;
    inset-block-start: ${top};
    inline-size: max-content;
    block-size: 0;
    margin-inline: auto token(space-m);`,

  /** For what stays in view at the top: the page need not scroll to bring anything in it into view. */
  'stays-in-view': () => '& :is(a, button, input, [tabindex]) { scroll-margin-block-start: -100vh; }',

  /** Where a light bar meets the dark place of the assistant, two squares draw the bar's rounded corner: a dark one, and on it a light one. */
  'corner-on-dark': (side, offset, corner) => `
    &::before, &::after {
      content: "";
      position: absolute;
      inset-block-start: 0;
      inset-inline-${side}: ${offset};
      inline-size: 5px;
      block-size: 5px;
      background: #161d26;
    }
    &::after {
      border-${corner}-radius: token(space-xxs);
      background: token(color-background-layout-panel-content);
    }`,

  /** Nothing that surrounds a component changes its text. */
  reset: () => `
    border-collapse: separate;
    border-spacing: 0;
    box-sizing: border-box;
    caption-side: top;
    cursor: auto;
    direction: inherit;
    empty-cells: show;
    font-style: normal;
    font-variant: normal;
    font-stretch: normal;
    hyphens: none;
    letter-spacing: normal;
    word-spacing: normal;
    list-style: disc outside none;
    tab-size: 8;
    text-align: start;
    text-indent: 0;
    text-shadow: none;
    text-transform: none;
    visibility: visible;
    white-space: normal;
    @text-reset;`,

  'text-reset': () => `
    @type body-m;
    color: token(color-text-body-default);
    font-weight: 400;
    font-family: token(font-family-base);
    -webkit-font-smoothing: auto;
    -moz-osx-font-smoothing: auto;`,

  /** The colours of a text that leads somewhere, and how they change. Whether it is underlined, each says itself. */
  'link-text': () => `
    letter-spacing: normal;
    text-decoration-thickness: 1px;
    text-underline-offset: 0.25em;
    transition: token(motion-duration-refresh-only-medium);
    transition-property: color, text-decoration;
    color: look(default, token(color-text-link-default));
    &:hover { color: look(hover, token(color-text-link-hover)); }
    &:active { color: look(active, token(color-text-link-hover)); }`,

  /** The looks of a control that text is typed into. The classes for some of its states begin with the name given. */
  'text-control': (name) => `
    border: token(border-width-field) solid;
    border-radius: token(border-radius-input);
    padding-block: token(space-scaled-xxs);
    padding-inline: token(space-field-horizontal);
    inline-size: 100%;
    cursor: text;
    background: look(default, token(color-background-input-default));
    border-color: look(default, token(color-border-input-default));
    color: look(default, token(color-text-body-default));
    box-shadow: look(default, none);
    &::placeholder {
      color: var(--style-placeholder-color, token(color-text-input-placeholder));
      font-size: var(--style-placeholder-font-size, inherit);
      font-style: var(--style-placeholder-font-style, italic);
      font-weight: var(--style-placeholder-font-weight, inherit);
      opacity: 1;
      user-select: none;
    }
    &:hover {
      background: look(hover, look(default, token(color-background-input-default)));
      border-color: look(hover, look(default, token(color-border-input-default)));
      color: look(hover, look(default, token(color-text-body-default)));
      box-shadow: look(hover, look(default, none));
    }
    &.${name}-readonly {
      background: look(readonly, look(default, token(color-background-input-default)));
      border-color: look(readonly, look(default, token(color-border-input-disabled)));
      color: look(readonly, look(default, token(color-text-body-default)));
      box-shadow: look(readonly, none);
    }
    &:focus {
      ${outlineForHighContrast}
      background: look(focus, token(color-background-input-default));
      border-color: look(focus, token(color-border-input-focused));
      color: look(focus, token(color-text-body-default));
      box-shadow: look(focus, 0 0 0 token(border-control-focus-ring-shadow-spread) ${ringColour});
    }
    &:disabled {
      cursor: default;
      background: look(disabled, token(color-background-input-disabled));
      border-color: look(disabled, token(color-border-input-disabled));
      color: look(disabled, token(color-text-input-disabled));
      box-shadow: look(disabled, none);
    }
    &:disabled::placeholder { color: var(--style-placeholder-color, token(color-text-input-placeholder-disabled)); }
    &:invalid { box-shadow: none; }
    ${['invalid', 'warning']
      .map(
        (status) => `&.${name}-${status} {
      border-color: look(default, token(color-text-status-${status === 'invalid' ? 'error' : status}));
      border-inline-start-width: token(border-invalid-width);
      padding-inline-start: calc(token(space-field-horizontal) - (token(border-invalid-width) - token(border-width-field)));
      color: look(default, token(color-text-status-${status === 'invalid' ? 'error' : status}));
      &:focus { box-shadow: look(focus, 0 0 0 token(border-control-invalid-focus-ring-shadow-spread) ${ringColour}); }
    }`,
      )
      .join('\n')}`,

  /** A date in the grid of a calendar. What it draws after its content covers the lines around it. */
  'date-cell': () => `
    @ring token(space-calendar-grid-focus-outline-gutter), token(border-radius-calendar-day-focus-ring);
    position: relative;
    border: 0 solid token(color-border-calendar-grid);
    border-block-end-width: 1px;
    border-inline-end-width: 1px;
    padding-block: token(space-xxs);
    padding-inline: 0;
    color: token(color-text-dropdown-item-disabled);
    cursor: default;
    &::before { z-index: 2; }
    &::after {
      content: "";
      position: absolute;
      z-index: 1;
    }`,

  /** What the days of a column are called. */
  'weekday-cell': () => `
    @type body-s;
    padding-block: token(space-s) token(space-xxs);
    padding-inline: 0;
    color: token(color-text-calendar-month);`,

  /** The frame of a container: a line along its top before the content, and a shadow after it. Both keep to the element's corners. */
  frame: () => `
    border-radius: token(border-radius-container);
    &::before, &::after {
      content: "";
      position: absolute;
      box-sizing: border-box;
      inset-block-start: 0;
      inset-inline-start: 0;
      block-size: 100%;
      inline-size: 100%;
      border-radius: inherit;
      pointer-events: none;
    }
    &::before {
      z-index: 1;
      border: token(border-container-top-width) solid transparent;
      border-block-start-color: token(color-border-container-top);
    }
    &::after { box-shadow: token(shadow-container); }`,

  /** For assistive technology only. */
  'hidden-text': () => `
    position: absolute !important;
    inset-block-start: -9999px !important;
    inset-inline-start: -9999px !important;`,

  /** A line around the element, as far outside it as the gutter says: one value, or one for the block and one for the inline direction. */
  ring: (gutter, ...values) => `
    &:focus { outline: none; }
    ${underKeyboardFocus} { @ring-outline ${[gutter, ...values].join(', ')}; }`,

  'ring-outline': (gutter, radius = ringRadius, shadow = `0 0 0 2px ${ringColour}`) => {
    const [block = '', inline = block] = list.space(gutter ?? '');
    return `
      position: relative;
      ${outlineForHighContrast}
      outline-offset: calc(${inline} - 1px);
      &::before {
        content: " ";
        display: block;
        position: absolute;
        inset-block-start: calc(-1 * ${block});
        inset-inline-start: calc(-1 * ${inline});
        block-size: calc(100% + 2 * ${block});
        inline-size: calc(100% + 2 * ${inline});
        border-radius: ${radius};
        box-shadow: ${shadow};
        pointer-events: none;
      }`;
  },

  /** The same ring, which callers can restyle. */
  'styled-ring': (gutter, radius = ringRadius) => `
    --style-focus-ring-box-shadow: 0 0 0 var(--style-focus-ring-border-width, 2px) var(--style-focus-ring-border-color, ${ringColour});
    @ring ${gutter}, var(--style-focus-ring-border-radius, ${radius}), var(--style-focus-ring-box-shadow);`,

  'link-ring': (...values) => `
    &:focus { outline: none; }
    ${underKeyboardFocus} { @link-outline ${values.join(', ')}; }`,

  'link-outline': (
    colour = ringColour,
    radius = ringRadius,
    shadow = `0 0 0 token(border-link-focus-ring-shadow-spread) ${ringColour}`,
  ) => `
    outline: token(border-link-focus-ring-outline);
    outline-offset: 2px;
    outline-color: ${colour};
    border-radius: ${radius};
    box-shadow: ${shadow};`,

  /** The same ring, which callers can restyle. */
  'styled-link-ring': () => {
    const colour = `var(--style-focus-ring-border-color, ${ringColour})`;
    return `
      --style-focus-ring-box-shadow: 0 0 0 var(--style-focus-ring-border-width, token(border-link-focus-ring-shadow-spread)) ${colour};
      @link-ring ${colour}, var(--style-focus-ring-border-radius, ${ringRadius}), var(--style-focus-ring-box-shadow);`;
  },

  'control-ring': (radius) => `
    &:focus { outline: none; }
    ${underKeyboardFocus} {
      ${outlineForHighContrast}
      border-radius: ${radius};
      box-shadow: 0 0 0 token(border-control-focus-ring-shadow-spread) ${ringColour};
    }`,

  'container-ring': (radius) => `
    &:focus { outline: none; }
    ${underKeyboardFocus} {
      ${outlineForHighContrast}
      outline-offset: 2px;
      border-radius: ${radius};
      box-shadow: 0 0 0 2px ${ringColour};
    }`,
};

export function writeSharedRules(root: Root) {
  root.walkAtRules((atRule) => {
    const write = Object.hasOwn(sharedRules, atRule.name) && sharedRules[atRule.name];
    if (!write) return;
    const values = list.comma(atRule.params).filter(Boolean);
    if (values.length < write.length) throw atRule.error(`"@${atRule.name}" needs a value.`);
    const written = parse(write(...values));
    writeSharedRules(written);
    const { nodes } = written;
    for (const node of nodes) standAt(atRule, node);
    // What a rule says itself wins over the reset, wherever in the rule this stands.
    if (atRule.name === 'reset') atRule.parent?.prepend(nodes);
    else atRule.before(nodes);
    atRule.remove();
  });
}

/** An error in what was written here names the line that asked for it. */
function standAt(atRule: AtRule, node: ChildNode) {
  node.source = atRule.source;
  if ('nodes' in node) for (const child of node.nodes ?? []) standAt(atRule, child);
}
