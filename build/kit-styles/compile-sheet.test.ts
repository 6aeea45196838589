/*
 * Feeds short stylesheets to compileSheet and looks at what comes back: the CSS, the class names
 * or the error. The first table compares whole results, which the helper has rid of their hashes
 * so that a row can be typed by hand. The tests after it look at order, at generated names that
 * must agree with one another, and at the names handed to scripts. The last table plants a fault
 * in a small rule and expects an error that points at it. A source runs through all the steps
 * together, so a row also shows what later steps add, such as the raised weight.
 */
import { expect, test } from 'vitest';
import { compileSheet } from './compile-sheet.ts';

/** The written stylesheet on one line, with names that can be read: without hashes, and `!` for the raised weight. */
function written(source: string) {
  // Classes lose the scope and number that scopeClasses adds, so brennui_a_, two hashes of five
  // characters and _1 become a. A custom property loses a last part of six characters, which is
  // the length tokenProperty gives its hash. That goes by length alone: a property without a hash
  // that ends in a six-letter word would lose the word.
  return compileSheet(source, 'forms/x/x.module.css')
    .css.replace(/brennui_([\w-]+?)_\w{5}_\w{5}_\d+/g, '$1')
    .replace(/(--[\w-]+)-\w{6}\b/g, '$1')
    .replaceAll(':not(#\\9)', '!')
    .replace(/\s+/g, ' ')
    .replaceAll('; }', ' }')
    .trim();
}

// A row holds its title, the source, and the whole result after written, so a rule too many fails
// it as well as one too few. In the row with two loops the inner one is written out first: .A-C
// becomes .A-s and .A-m, with A and B left alone because that loop does not know them. The outer
// loop then copies both for x 1px and for y 2px, which gives four rules in that order.
test.each([
  [
    'a token falls back to its classic value, through references',
    '.a { color: token(color-background-input-default) }',
    '.a! { color: var(--color-background-input-default, #ffffff) }',
  ],
  ['a token may stand in a sum', '.a { margin: calc(-1 * token(space-none)) }', '.a! { margin: calc(-1 * var(--space-none, 0px)) }'],
  [
    'a property of a component gets its full name',
    '.a { color: var(--style-color-hover, red) }',
    '.a! { color: var(--brennui-style-color-hover, red) }',
  ],
  [
    'also where the formatter has broken the line',
    '.a { color: var(\n--style-color-hover, look(\nhover, red)) }',
    '.a! { color: var(--brennui-style-color-hover, var(--brennui-style-color-hover, red)) }',
  ],
  [
    'the look that the caller wants goes first, that for the state before that at rest',
    '.a:hover { color: look(hover, look(default, red)) }',
    '.a:hover! { color: var(--brennui-style-color-hover, var(--brennui-style-color-default, red)) }',
  ],
  [
    'the weight is raised once in each selector, before a pseudo-element',
    '.a .b:hover::before, .c::after { inset: auto }',
    '.a .b:hover!::before, .c!::after { inset: auto }',
  ],
  ['a class of the page keeps its name', '.a > :global(.filled) { fill: red }', '.a > .filled! { fill: red }'],
  ['the newer look', '.a { @refresh { color: red } }', '.brennui-visual-refresh .a! { color: red }'],
  [
    'dark mode is not printed',
    '.a { @dark { color: red } }',
    '@media not print { .brennui-nimbrel-dark-mode .a!,.brennui-dark-mode .a! { color: red } }',
  ],
  [
    'no width lies between mobile and desktop',
    '@media (--mobile) { .a { inset: auto } }',
    '@media (not (min-width: 689px)) { .a! { inset: auto } }',
  ],
  [
    'loops stand in loops',
    '@each A B in x 1px, y 2px { @each C in s, m { .A-C { gap: B } } }',
    '.x-s! { gap: 1px } .x-m! { gap: 1px } .y-s! { gap: 2px } .y-m! { gap: 2px }',
  ],
  ['a layer has a number', '.a { z-index: layer(modal) }', '.a! { z-index: 5000 }'],
  [
    'what moves can be stopped, also when it moves only in a narrow window',
    '@media (--mobile) { .a { transition-duration: 5ms } }',
    '@media (not (min-width: 689px)) { .a! { transition-duration: 5ms } } @media (prefers-reduced-motion: reduce) { .a! { animation: none; transition: none } } .a:is(.brennui-motion-disabled *, .brennui-mode-entering *)! { animation: none; transition: none }',
  ],
  [
    'also what stands before an element, and moves only in the newer look',
    '.a::before { @refresh { transition: all 5ms } }',
    '.brennui-visual-refresh .a!::before { transition: all 5ms } @media (prefers-reduced-motion: reduce) { .brennui-visual-refresh .a!::before { animation: none; transition: none } } .brennui-visual-refresh .a:is(.brennui-motion-disabled *, .brennui-mode-entering *)!::before { animation: none; transition: none }',
  ],
  ['but not what has to keep moving', '@keeps-moving; .a { transition: all 5ms }', '.a! { transition: all 5ms }'],
])('%s', (_what, source, css) => expect(written(source)).toBe(css));

test('what a rule says itself wins over the reset, wherever the reset stands', () => {
  // The reset stands last here on purpose. Its declarations have the same weight as the rule's
  // own, so the later one wins, and writeSharedRules has to put them at the front of the rule.
  const css = written('.a { cursor: pointer; @reset; }');
  expect(css.indexOf('cursor: auto')).toBeLessThan(css.indexOf('cursor: pointer'));
});

test('motions belong to their stylesheet, and shared ones are copied into it', () => {
  const { css } = compileSheet('.a { animation: own 5ms, brennui-motion-fade-in 5ms ease-out } @keyframes own { to { opacity: 0 } }', 'x');
  const [, own, shared] = /animation: (\S+) 5ms, (\S+) 5ms ease-out/.exec(css) ?? [];
  expect(css).toContain(`@keyframes ${own} { to`);
  expect(css).toContain(`@keyframes ${shared} { from { opacity: 0.2`);
});

test('a script gets every class that a stylesheet names, as written, also one without declarations', () => {
  // The keys stand in the order in which the classes are first met, which is also how they are
  // numbered: root is 1 and hidden is 4.
  const { classes } = compileSheet('.root.is-open > .actionBar {} .hidden {}', 'x');
  expect(Object.keys(classes)).toEqual(['root', 'is-open', 'actionBar', 'hidden']);
});

test.each([
  ['an unknown token', 'color: token(color-nope)', 'No token is called "color-nope"'],
  ['a palette token', 'color: token(color-white)', 'belongs to the palette'],
  ['an unknown property', 'color: var(--nope)', 'properties.ts has no "nope"'],
  ['an unknown motion', 'animation: nope 5ms', 'No motion is called "nope"'],
  ['an unknown shared rule', '@nope', 'Nothing is called "@nope"'],
  ['a look for an unknown state', 'color: look(nope, red)', 'properties.ts has no "style-color-nope"'],
  ['an unknown layer', 'z-index: layer(nope)', 'layers.ts has no "nope"'],
  ['a layer without a name', 'z-index: 5000', 'Name the layer'],
  ['a physical direction', 'margin-left: 1px', 'right-to-left'],
  ['a physical size', 'max-width: 1px', 'right-to-left'],
  ['a physical side among four', 'padding: 0 1px 0 2px', 'left and right'],
  ['a corner by its side', 'border-radius: 0 4px 4px 0', 'left and right'],
  ['a sum that browsers drop', '@ring 0', 'Write 0px'],
  ['a shared rule without its value', '@control-ring', 'needs a value'],
  ['another unit', 'gap: calc(1px + 2rem)', 'not in rem'],
])('%s fails the build, with file and line', (_what, fault, message) => {
  // The fault stands on the second line, hence the 2; the column may be any. The message becomes
  // part of a pattern in which just its first dot is escaped, so brackets or a second dot in a new
  // row would act as pattern signs.
  expect(() => compileSheet(`.a {\n  ${fault}\n}`, 'x', '/kit/x.module.css')).toThrow(
    expect.objectContaining({
      message: expect.stringMatching(new RegExp(`^/kit/x\\.module\\.css:2:\\d+: .*${message.replace('.', '\\.')}`)),
    }),
  );
});
