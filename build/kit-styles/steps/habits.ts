/*
 * Tests the declarations of a stylesheet one by one and throws at the first that breaks a habit of
 * the kit. The error carries the place of the declaration.
 */
import { type Declaration, list, type Root } from 'postcss';

/**
 * Matches margin-left, max-width and border-left-color, but not inline-size, border-width or
 * custom properties.
 */
const physical = /^(?!--)(?:(?:min-|max-)?(?:width|height)|(?:.+-)?(?:top|right|bottom|left)(?:-.+)?)$/;
const fourSided = /^(?:(?:scroll-)?(?:margin|padding)|inset|border-(?:width|style|color))$/;
/**
 * Finds calc(0 - 1px), but not calc(0px - 1px).
 */
const bareZero = /(?:calc\(| [-+*] )0(?![\w.%])|(?<![\w.%])0 [-+*] /;
const units = ['px', 'em', 'vw', 'vh', 'cqi', 'fr', 'deg', 'ms'];

/** Refuses what would stay where it is in right-to-left text, sums that browsers drop, units that nobody else uses, and layers without a name. */
export function checkHabits(root: Root) {
  root.walkDecls((declaration) => {
    const fault = faultIn(declaration);
    if (fault) throw declaration.error(fault);
  });
}

function faultIn({ prop, value }: Declaration) {
  if (physical.test(prop)) return `"${prop}" does not turn round in right-to-left text: name the inline or the block direction.`;
  if (/^(?:text-align|float|clear)$/.test(prop) && /^(?:left|right)$/.test(value)) return `Say start or end in place of ${value}.`;
  if (fourSided.test(prop) && list.space(value).length === 4)
    return `Four values name left and right: write ${prop}-block and ${prop}-inline.`;
  if (prop === 'border-radius' && list.space(value).length > 1)
    return 'Several values name left and right: write border-start-start-radius and so on.';
  if (bareZero.test(value)) return 'Write 0px: a sum with a bare 0 does not count.';
  // Small numbers up to 4 pass, and so does layer(modal), because Number makes NaN of it.
  if (prop === 'z-index' && Number(value) > 4) return 'Name the layer: z-index: layer(...).';
  // What stands before a number keeps colours such as #161d26 and names such as space-2xs from
  // being read as measures.
  const unit = [...value.matchAll(/(?<![\w#%-])-?[\d.]+([a-z]+)/g)].map((match) => match[1] ?? '').find((found) => !units.includes(found));
  return unit && `The kit measures in ${units.join(', ')} and %, not in ${unit}.`;
}
