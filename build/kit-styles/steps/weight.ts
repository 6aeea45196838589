import type { Root } from 'postcss';
import selectors from 'postcss-selector-parser';
import { isKeyframe } from './class-names.ts';

/** Every selector of the kit outweighs the classes of a page: `:not(#\9)` holds for each element and counts as an id. */
export function raiseWeight(root: Root) {
  const raise = selectors((list) => {
    for (const selector of list.nodes) {
      const mark = selectors.pseudo({ value: ':not(#\\9)' });
      const pseudoElement = selector.nodes.find((node) => node.type === 'pseudo' && node.value.startsWith('::'));
      if (pseudoElement) selector.insertBefore(pseudoElement, mark);
      else selector.append(mark);
    }
  });
  root.walkRules((rule) => {
    if (!isKeyframe(rule.parent)) rule.selector = raise.processSync(rule.selector);
  });
}
