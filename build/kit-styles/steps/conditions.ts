import type { Root } from 'postcss';
import { breakpoints } from '../../../ui-kit/tokens/breakpoints.ts';

const underDarkMode = ':global(.brennui-nimbrel-dark-mode) &, :global(.brennui-dark-mode) &';

const underVisualRefresh = ':global(.brennui-visual-refresh) &';

/** `@dark { ... }` holds in dark mode, but not on paper; `@refresh { ... }` in the newer look; `@media (--mobile)` holds in a window of that width. */
export function writeConditions(root: Root) {
  root.walkAtRules('dark', (dark) => {
    const rule = { selector: underDarkMode, nodes: dark.nodes ?? [], source: dark.source };
    dark.replaceWith({ name: 'media', params: 'not print', nodes: [rule], source: dark.source });
  });
  root.walkAtRules('refresh', (refresh) => {
    refresh.replaceWith({ selector: underVisualRefresh, nodes: refresh.nodes ?? [], source: refresh.source });
  });
  root.walkAtRules('media', (media) => {
    media.params = media.params.replace(/\(--([\w-]+)\)/g, (_, name: keyof typeof breakpoints) => {
      if (!Object.hasOwn(breakpoints, name)) throw media.error(`No width of the window is called "${name}".`, { word: name });
      return breakpoints[name];
    });
  });
}
