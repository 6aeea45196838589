/*
 * Checks what the popover lists for a place and how far a caller's own content may replace it. The
 * first test mixes bars, lines and thresholds at and beside x = 1; the second runs one bar series
 * through a table of caller content, expected detail and expected warning.
 */
import { createElement } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { getPopoverDetails, type SeriesContent } from './get-popover-details.ts';
import type { InternalSeries, Series } from './series.ts';

const color = 'teal';
const asInternal = (series: Series): InternalSeries => ({ series, color });
/**
 * Two data share x = 1. Only the first, 0, may be told, which also shows that 0 is not taken for
 * missing.
 */
const files = asInternal({
  type: 'bar',
  title: 'Files',
  data: [
    { x: 1, y: 0 },
    { x: 1, y: 8 },
  ],
});
const link = createElement('a');

afterEach(() => vi.restoreAllMocks());

test('each series that has something at the place is listed once, also with a value of 0', () => {
  const all = [
    files,
    asInternal({ type: 'line', title: 'Elsewhere', data: [{ x: 2, y: 1 }] }),
    asInternal({ type: 'line', title: 'Load', data: [{ x: 1, y: 5 }], valueFormatter: (y, x) => `${y} at ${x}` }),
    asInternal({ type: 'threshold', title: 'Here', x: 1 }),
    asInternal({ type: 'threshold', title: 'There', x: 2 }),
    asInternal({ type: 'threshold', title: 'Limit', y: 90, valueFormatter: (y) => `${y}%` }),
  ];
  const { position, details } = getPopoverDetails({ position: 1, series: all });
  expect(position).toBe('1');
  expect(details.map(({ key, value, markerType }) => [key, value, markerType])).toEqual([
    ['Files', 0, 'rectangle'],
    ['Load', '5 at 1', 'line'],
    ['Here', '', 'dashed'],
    ['Limit', '90%', 'dashed'],
  ]);
  expect(getPopoverDetails({ position: 1, series: all, xTickFormatter: (x) => `Day ${x}` }).position).toBe('Day 1');
});

const subItems = [{ key: 'Photos', value: 3 }];
// Each row holds the caller's content, a part of the detail that must come out, and a part of the
// warning. A row without the third item must give no warning at all.
test.each<[SeriesContent, object, string?]>([
  [
    { key: '', value: '' },
    { key: 'Files', value: 0, expandableId: undefined },
  ],
  [
    { key: 'Mine', value: 0 },
    { key: 'Mine', value: 0 },
  ],
  [{ subItems }, { key: 'Files', subItems, expandableId: undefined }],
  [
    { key: 'Mine', subItems, expandable: true },
    { key: 'Mine', subItems, expandableId: 'Files' },
  ],
  [{ key: 'Mine', subItems: [], expandable: true }, { key: 'Mine', expandableId: undefined }, 'This property will be ignored.'],
  [{ key: link, subItems, expandable: true }, { key: 'Files', expandableId: 'Files' }, 'can cause accessiblity issues.'],
  [{ key: link, value: link }, { key: link, value: link }, 'use links for key and value at the same time.'],
])('what the caller shows of a series: %o', (content, detail, warning) => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { details } = getPopoverDetails({ position: 1, series: [files], detailPopoverSeriesContent: () => content });
  // The array has one item, so a second entry for the other datum would fail here. What
  // objectContaining does not name is left open.
  expect(details).toEqual([expect.objectContaining(detail)]);
  expect(warn.mock.calls).toEqual(warning ? [[expect.stringContaining(warning)]] : []);
});
