/*
 * Rewrites the shorthand in a stylesheet's declarations into plain CSS, changing the PostCSS tree
 * in place. `writeValues` hands the names it meets to lookups in the kit's token, layer and
 * property tables, and an unknown name stops the work with an error at its declaration.
 */
import type { Declaration, Root } from 'postcss';
import { layers } from '../../../ui-kit/tokens/layers.ts';
import { properties, propertyName } from '../../../ui-kit/tokens/properties.ts';
import { palette, type TokenName, tokens } from '../../../ui-kit/tokens/tokens.ts';
import { tokenProperty } from '../names.ts';

/**
 * Writes out `token(...)`, `layer(...)`, the components' custom properties, and `look(hover, value)`: what the component's caller wants for
 * that state, else the value.
 */
export function writeValues(root: Root) {
  root.walkDecls((declaration) => {
    if (declaration.prop.startsWith('--')) declaration.prop = fullName(declaration.prop.slice(2), declaration);
    // The order matters: `look(` turns into `var(--style-...` before the `var` step, which so
    // checks that name too. `token` comes last, so the `var(...)` it writes is not looked up as a
    // component's property. In `color`, `look(hover, red)` becomes `var(--style-color-hover,
    // red)`, and then `fullName` replaces the name.
    declaration.value = declaration.value
      // The formatter breaks long lines after a bracket.
      .replace(/\(\s+/g, '(')
      .replace(/\blook\(([\w-]+)/g, `var(--style-${declaration.prop}-$1`)
      .replace(/var\(--([\w-]+)/g, (_, name: string) => `var(${fullName(name, declaration)}`)
      .replace(/\blayer\(([\w-]+)\)/g, (_, name: string) => layer(name, declaration))
      .replace(/\btoken\(([^)]*)\)/g, (_, name: string) => readToken(name, declaration));
  });
}

function fullName(name: string, declaration: Declaration) {
  const property = properties.find((known) => known === name);
  if (!property) throw declaration.error(`ui-kit/tokens/properties.ts has no "${name}".`, { word: name });
  return propertyName(property);
}

function layer(name: string, declaration: Declaration) {
  // `Object.hasOwn` keeps inherited names such as `toString` from passing as layers.
  if (!Object.hasOwn(layers, name)) throw declaration.error(`ui-kit/tokens/layers.ts has no "${name}".`, { word: name });
  return String(layers[name as keyof typeof layers]);
}

/** A page without the token sheet shows the classic look in light. */
function readToken(name: string, declaration: Declaration) {
  if (!Object.hasOwn(tokens, name)) throw declaration.error(`No token is called "${name}".`, { word: name });
  if (Object.hasOwn(palette, name))
    throw declaration.error(`"${name}" belongs to the palette: components read tokens that say what for.`, { word: name });
  return `var(${tokenProperty(name)}, ${classicValue(name as TokenName)})`;
}

function classicValue(name: TokenName): string {
  const value: string = tokens[name].classic;
  // Follows a classic value that names another token until a plain value is left, so these
  // references must not form a circle.
  return Object.hasOwn(tokens, value) ? classicValue(value as TokenName) : value;
}
