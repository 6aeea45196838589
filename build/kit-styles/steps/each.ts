import { type AtRule, type ChildNode, list, type Root } from 'postcss';

/** `@each SIZE in s, m { .gap-SIZE { ... } }` writes its rules once for each value; `NAME WIDTH in a 1px, b 2px` takes several at a time. */
export function each(root: Root) {
  const loops: AtRule[] = [];
  root.walkAtRules('each', (loop) => void loops.unshift(loop));
  // The innermost come first.
  for (const loop of loops) {
    const [names, values] = loop.params.split(/\sin\s/);
    if (!names || !values) throw loop.error('Write: @each NAME in value, value');
    const variables = names.split(/\s+/);
    for (const value of list.comma(values)) {
      const parts = list.space(value);
      if (parts.length !== variables.length) throw loop.error(`"${value}" does not fit ${names}.`, { word: value });
      const fill = (text: string) => text.replace(/(?<![A-Za-z])[A-Z]+(?![A-Za-z])/g, (name) => parts[variables.indexOf(name)] ?? name);
      for (const node of loop.nodes ?? []) loop.before(filled(node.clone(), fill));
    }
    loop.remove();
  }
}

function filled(node: ChildNode, fill: (text: string) => string) {
  if (node.type === 'decl') Object.assign(node, { prop: fill(node.prop), value: fill(node.value) });
  if (node.type === 'rule') node.selector = fill(node.selector);
  if (node.type === 'atrule') node.params = fill(node.params);
  if ('nodes' in node) for (const child of node.nodes ?? []) filled(child, fill);
  return node;
}
