import type { Root } from 'postcss';

const selectorOf: Record<string, string> = { default: '&', hover: '&:hover', active: '&:active', disabled: '&.disabled' };

/** `@state hover { color: ... }` is how a component looks under the pointer, unless its caller set `--style-color-hover`. */
export function writeStates(root: Root) {
  root.walkAtRules('state', (state) => {
    const selector = selectorOf[state.params];
    if (!selector) throw state.error(`No state is called "${state.params}".`, { word: state.params });
    state.walkDecls(/^(background|border-color|box-shadow|color)$/, (declaration) => {
      declaration.value = `var(--style-${declaration.prop}-${state.params}, ${declaration.value})`;
    });
    state.replaceWith({ selector, nodes: state.nodes ?? [], source: state.source });
  });
}
