import { useQueries } from '@tanstack/react-query';
import { type ReactNode, useEffect } from 'react';
import { dismiss } from '../news.tsx';
import { isOpening } from './condition.ts';
import { statusQuery } from './status.ts';

interface UntilUnlockedProps {
  /** The id of the message that this is part of. */
  news: string;
  /** The ids of the devices that it says are locked, or silent. */
  devices: readonly string[];
  children: ReactNode;
}

/** The text of a message that is no longer so, and goes, when its devices are unlocked, or on the way to it. */
export function UntilUnlocked({ news, devices, children }: UntilUnlockedProps) {
  const isOver = useQueries({
    queries: devices.map((id) => ({ ...statusQuery(id), enabled: false, select: isOpening })),
    combine: (results) => results.length > 0 && results.every(({ data }) => data),
  });
  useEffect(() => {
    if (isOver) dismiss(news);
  }, [isOver, news]);
  return children;
}
