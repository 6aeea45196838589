/*
 * Renders the icons to plain markup once and checks their names, their form and a tally of their
 * shapes, so adding or redrawing an icon usually means new numbers here.
 */
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test } from 'vitest';
import { icons } from './icons.tsx';

const names = Object.keys(icons);
const drawings = Object.values(icons).map((drawing) => renderToStaticMarkup(drawing));

test('there are 135 names in alphabetical order, "file-open" before "file"', () => {
  // A dot sorts behind a hyphen and before all letters.
  const sorted = names.toSorted((a, b) => (`${a}.` < `${b}.` ? -1 : 1));
  expect(names).toEqual(sorted);
  expect(names).toHaveLength(135);
});

test('every drawing is a bare svg element with shapes in it and nothing else', () => {
  for (const drawing of drawings) {
    // The `\2` demands the closing tag of the same shape. Six shapes are the most allowed, as many
    // as the dots of "drag-indicator".
    expect(drawing).toMatch(
      /^<svg xmlns="http:\/\/www.w3.org\/2000\/svg" viewBox="0 0 16 16" focusable="false" aria-hidden="true">(<(path|circle|rect) [^>]*><\/\2>){1,6}<\/svg>$/,
    );
  }
});

test('the drawings are made of the shapes that the icon box knows how to paint', () => {
  const shapes = drawings.flatMap((drawing) => drawing.match(/<(path|circle|rect) [^>]*>/g) ?? []);
  expect(count(shapes.map((shape) => shape.match(/\w+/)?.[0]))).toEqual({ path: 191, circle: 32, rect: 2 });
  // Class strings are compared as written, so the same two classes in another order are tallied
  // apart. Both tallies add up to 225 shapes.
  expect(count(shapes.map((shape) => shape.match(/class="(.*?)"/)?.[1] ?? 'outline'))).toEqual({
    outline: 49,
    'stroke-linejoin-round': 121,
    'filled no-stroke': 37,
    'filled stroke-linejoin-round': 6,
    'stroke-linejoin-round filled': 1,
    filled: 6,
    'stroke-linecap-square': 2,
    'stroke-linecap-round stroke-linejoin-round': 2,
    'stroke-linecap-round': 1,
  });
});

/**
 * Tallies equal values: "path", "rect", "path" gives { path: 2, rect: 1 }.
 */
function count(values: (string | undefined)[]) {
  return Object.fromEntries([...new Set(values)].map((value) => [value, values.filter((other) => other === value).length]));
}
