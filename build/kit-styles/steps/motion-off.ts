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
    const under = (mode: string) => rule.selectors.map((selector) => `.${mode} ${selector}`);
    const still = (selectors: string[]) => `${selectors.join(', ')} { animation: none; transition: none; }`;
    outermost(rule).after(`
      @media (prefers-reduced-motion: reduce) { ${still(rule.selectors)} }
      ${still([...under('brennui-motion-disabled'), ...under('brennui-mode-entering')])}`);
  }
}

const outermost = (node: ChildNode): ChildNode => (node.parent?.type === 'root' ? node : outermost(node.parent as ChildNode));
