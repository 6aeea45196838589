import { blocks, compact, dark, motionOff, refresh } from '../../ui-kit/tokens/blocks.ts';
import { tokens } from '../../ui-kit/tokens/tokens.ts';
import { tokenProperty } from './names.ts';

/** Puts all tokens in the place of `@token-blocks`. */
export function writeTokenSheet(source: string) {
  checkOrder();
  return source.replace('@token-blocks;', blocks.map(writeBlock).join('')).replace(/token\(([\w-]+)\)/g, (_, token) => refer(token));
}

function writeBlock({ selector, values, screenOnly }: (typeof blocks)[number]) {
  const declarations = Object.entries(values).map(([token, value]) => {
    return `  ${tokenProperty(token)}: ${families.has(value.split('-')[0]) ? refer(value) : value};\n`;
  });
  // The body's values weigh less than those of any mode or context.
  const raised = selector === 'body' ? selector : selector.replace(/,|$/g, ':not(#\\9)$&');
  const block = `${raised} {\n${declarations.join('')}}\n`;
  return screenOnly ? `@media not print {\n${block}}\n` : block;
}

/** The first words of all tokens. A value that begins with one refers to a token. */
const families = new Set<string | undefined>(Object.keys(tokens).map((token) => token.split('-')[0]));

function refer(token: string) {
  if (!Object.hasOwn(tokens, token))
    throw new Error(`The token sheet refers to "${token}", but ui-kit/tokens/tokens.ts has no such token.`);
  return `var(${tokenProperty(token)})`;
}

/**
 * The visual refresh comes after dark mode, density and motion off, and weighs as much. What it sets of theirs must be set again where both
 * hold, or it would cancel them.
 */
function checkOrder() {
  const valuesOf = (selector: string) => blocks.find((block) => block.selector === selector)?.values ?? {};
  for (const mode of [dark, compact, motionOff]) {
    const shared = Object.keys(valuesOf(mode)).filter((token) => Object.hasOwn(valuesOf(refresh), token));
    const lost = shared.filter((token) => !Object.hasOwn(valuesOf(mode + refresh), token));
    if (lost.length) throw new Error(`The visual refresh cancels what ${mode} does to ${lost.join(', ')}: set them in the block of both.`);
  }
}
