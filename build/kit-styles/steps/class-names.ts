import type { Root } from 'postcss';
import selectors, { type Root as Selectors } from 'postcss-selector-parser';

/** Gives the classes of a stylesheet names that no other stylesheet has, and tells them by the names that the stylesheet uses. */
export function scopeClasses(root: Root, scope: string) {
  const names: Record<string, string> = {};
  const inSheet = (name: string) => {
    names[name] ??= `brennui_${name}_${scope}_${Object.keys(names).length + 1}`;
    return names[name];
  };
  root.walkRules((rule) => {
    if (isKeyframe(rule.parent)) return;
    rule.selector = selectors((list) => rename(list, inSheet)).processSync(rule.selector);
  });
  return names;
}

/** `:global(.name)` keeps its name. */
function rename(list: Selectors, inSheet: (name: string) => string) {
  list.walkClasses((node) => {
    if (node.parent?.parent?.type !== 'pseudo' || node.parent.parent.value !== ':global') node.value = inSheet(node.value);
  });
  list.walkPseudos((node) => {
    if (node.value === ':global') node.replaceWith(...node.nodes);
  });
}

export const isKeyframe = (parent: unknown) => parent instanceof Object && 'name' in parent && parent.name === 'keyframes';
