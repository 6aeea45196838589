/*
 * Parses a stylesheet into one tree, which the steps then change in place, one after another,
 * until it is plain CSS. Their order matters, since a step works on what earlier ones wrote. A
 * fault in the source throws, so there is no partial result.
 */
import postcss, { parse, type Root } from 'postcss';
import nested from 'postcss-nested';
import { scopeOf } from './names.ts';
import { scopeClasses } from './steps/class-names.ts';
import { writeConditions } from './steps/conditions.ts';
import { each } from './steps/each.ts';
import { checkHabits } from './steps/habits.ts';
import { scopeKeyframes } from './steps/keyframes.ts';
import { writeMotionOff } from './steps/motion-off.ts';
import { writeSharedRules } from './steps/shared-rules.ts';
import { writeValues } from './steps/values.ts';
import { raiseWeight } from './steps/weight.ts';

/** Makes the short stylesheet of a component whole. `sheet` is its path in the kit; `classes` tells the names that its classes get. */
export function compileSheet(source: string, sheet: string, file = sheet) {
  const root = parse(source, { from: file });
  const scope = scopeOf(sheet);

  each(root);
  writeSharedRules(root);
  writeConditions(root);
  // Resolves the & that the two steps before have written.
  postcss([nested]).process(root, { from: file }).sync();

  // This has to come before writeValues: layer(modal) turns into 5000, and a z-index above 4 is
  // refused here.
  checkHabits(root);
  scopeKeyframes(root, scope);
  writeValues(root);
  const classes = scopeClasses(root, scope);
  // Copies finished selectors, so the classes are renamed before, and the copies still get the
  // raised weight after.
  writeMotionOff(root);
  raiseWeight(root);
  checkRules(root);
  return { css: root.toString(), classes };
}

function checkRules(root: Root) {
  root.walkRules((rule) => {
    if (rule.selector.includes('&')) throw rule.error('This stands in a rule, not around one.');
  });
  root.walkAtRules((atRule) => {
    if (!['media', 'container', 'supports', 'keyframes'].includes(atRule.name)) throw atRule.error(`Nothing is called "@${atRule.name}".`);
  });
}
