/*
 * Describes the current state of a table as one plain object and offers it to the analytics
 * context on request. The hook registers a getter through addTable, and the getter reads a ref
 * that is refreshed after each render, so it answers with the latest state without being
 * registered again. configurationOf does the mapping without any hooks, so it can be tested
 * without rendering.
 */
import { useContext, useEffect, useRef } from 'react';
import { type Analytics, AnalyticsContext } from '../../behaviour/analytics.ts';

/** What others know of the collection of which a table shows a part. */
export interface Records {
  count?: { totalCount?: number | null };
  /**
   * Null and undefined both mean that a value isn't known, while a count of 0 is known.
   */
  filtering?: { filtered?: boolean | null; filteredBy?: readonly string[] | null; filterCount?: number | null };
  pagination?: { currentPageIndex?: number | null; totalPageCount?: number | null; openEnd?: boolean };
  preferences?: { visibleColumns?: readonly string[] | null; pageSize?: number | null };
}

export interface TableState {
  variant: string;
  analyticsMetadata?: { flowType?: string; resourceType?: string };
  sortingColumn?: { sortingField?: string };
  sortingDescending?: boolean;
  selectedItems?: ReadonlySet<unknown>;
  records?: Records;
}

/** Lets whoever measures how the page is used ask how a table is shown. */
export function useComponentConfiguration(state: TableState) {
  const analytics = useContext(AnalyticsContext);
  const now = useRef({ state, analytics });
  // Has no dependencies, so it runs after each render. It stands before the effect that registers,
  // so that a new addTable which asks at once gets the state of this render.
  useEffect(() => {
    now.current = { state, analytics };
  });
  const { addTable } = analytics;
  useEffect(() => {
    const getComponentConfiguration = () => configurationOf(now.current.state, now.current.analytics);
    // What addTable returns becomes the cleanup of the effect. Without addTable nothing is
    // registered.
    return addTable?.(getComponentConfiguration);
  }, [addTable]);
}

/**
 * With an open end the number of pages is null, even if totalPageCount is given. Without a sorting
 * column the order stays undefined, whatever sortingDescending says.
 */
export function configurationOf(
  { variant, analyticsMetadata, sortingColumn, sortingDescending, selectedItems, records = {} }: TableState,
  { instanceIdentifier, uxTaskName, patternIdentifier }: Analytics,
) {
  const { count, filtering, pagination, preferences } = records;
  return {
    variant,
    flowType: analyticsMetadata?.flowType,
    resourceType: analyticsMetadata?.resourceType,
    instanceIdentifier,
    taskName: instanceIdentifier ?? uxTaskName,
    uxTaskName,
    patternIdentifier,
    sortedBy: {
      columnId: sortingColumn?.sortingField,
      sortingOrder: sortingColumn && (sortingDescending ? 'desc' : 'asc'),
    },
    filtered: filtering?.filtered ?? null,
    filteredBy: filtering?.filteredBy ?? [],
    filteredCount: filtering?.filterCount ?? null,
    totalNumberOfResources: count?.totalCount ?? null,
    tablePreferences: {
      visibleColumns: preferences?.visibleColumns ?? [],
      resourcesPerPage: preferences?.pageSize ?? null,
    },
    pagination: {
      currentPageIndex: pagination?.currentPageIndex ?? 0,
      totalNumberOfPages: pagination?.openEnd ? null : (pagination?.totalPageCount ?? null),
      openEnd: Boolean(pagination?.openEnd),
    },
    resourcesSelected: Boolean(selectedItems?.size),
  };
}
