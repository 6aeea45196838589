/*
 * Checks the object that configurationOf builds from the state of a table and its analytics
 * context, once with almost nothing given and once with sorting, filters, pages and a selection.
 */
import { expect, test } from 'vitest';
import { configurationOf } from './component-configuration.ts';

test('a table of which nothing is known says so', () => {
  // toStrictEqual also tells a missing key from one that is undefined, so leaving out flowType,
  // for example, would fail here.
  expect(configurationOf({ variant: 'container' }, { uxTaskName: 'Devices' })).toStrictEqual({
    variant: 'container',
    flowType: undefined,
    resourceType: undefined,
    instanceIdentifier: undefined,
    taskName: 'Devices',
    uxTaskName: 'Devices',
    patternIdentifier: undefined,
    sortedBy: { columnId: undefined, sortingOrder: undefined },
    filtered: null,
    filteredBy: [],
    filteredCount: null,
    totalNumberOfResources: null,
    tablePreferences: { visibleColumns: [], resourcesPerPage: null },
    pagination: { currentPageIndex: 0, totalNumberOfPages: null, openEnd: false },
    resourcesSelected: false,
  });
});

test('a table tells how it is sorted, filtered, paged and selected', () => {
  const configuration = configurationOf(
    {
      variant: 'container',
      sortingColumn: { sortingField: 'name' },
      sortingDescending: true,
      selectedItems: new Set(['harbour-3']),
      records: {
        count: { totalCount: 40 },
        filtering: { filtered: true, filteredBy: ['name'], filterCount: 0 },
        pagination: { currentPageIndex: 2, totalPageCount: 7, openEnd: true },
      },
    },
    { instanceIdentifier: 'devices', uxTaskName: 'Devices' },
  );
  // A filterCount of 0 stays 0 and doesn't turn into null, the 7 pages become null because the end
  // is open, and instanceIdentifier comes before uxTaskName as the taskName.
  expect(configuration).toMatchObject({
    taskName: 'devices',
    sortedBy: { columnId: 'name', sortingOrder: 'desc' },
    filteredCount: 0,
    pagination: { currentPageIndex: 2, totalNumberOfPages: null, openEnd: true },
    resourcesSelected: true,
  });
});
