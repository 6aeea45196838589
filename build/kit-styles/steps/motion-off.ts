import { type ChildNode, type Root, Rule } from 'postcss';
import { isKeyframe } from './class-names.ts';

/**
 * After each rule that moves something stand two that make it still: for a person who asked the system for less motion, and for a page
 * that moves nothing. A stylesheet that says `@keeps-moving` goes without.
 */
export function writeMotionOff(root: Root) {
  const exceptions = root.nodes.filter((node) => node.type === 'atrule' && node.name === 'keeps-moving');
  for (const exception of exceptions) exception.remove();
  if (exceptions.length) return;

  const moving = new Set<Rule>();
  root.walkDecls(/^(animation|transition)/, ({ parent, value }) => {
    if (parent instanceof Rule && !isKeyframe(parent.parent) && value !== 'none') moving.add(parent);
  });
  for (const rule of moving) {
    const still = (selectors: string[]) => `${selectors.join(', ')} { animation: none; transition: none; }`;
    // The rule may name another mode of the page, whose class stands on the same element as these.
    const stopped = rule.selectors.map((selector) =>
      selector.replace(/(?=::|$)/, ':is(.brennui-motion-disabled *, .brennui-mode-entering *)'),
    );
    outermost(rule).after(`
      @media (prefers-reduced-motion: reduce) { ${still(rule.selectors)} }
      ${still(stopped)}`);
  }
}

const outermost = (node: ChildNode): ChildNode => (node.parent?.type === 'root' ? node : outermost(node.parent as ChildNode));
