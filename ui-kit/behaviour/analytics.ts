import { createContext } from 'react';

/** Tells whoever measures how a page is used what an element stands for. The kit itself measures nothing. */
export const analyticsMetadata = (detail: Record<string, string>) => ({ 'data-brennui-analytics': JSON.stringify({ detail }) });

/** Who measures, and the task that the operator is at in this part of the page. */
export interface Analytics {
  instanceIdentifier?: string | null;
  uxTaskName?: string;
  patternIdentifier?: string;
  /** Gets from each table a function that tells how it is shown at the moment, and gives what forgets it. */
  addTable?: (getComponentConfiguration: () => object) => () => void;
}

export const AnalyticsContext = createContext<Analytics>({});
