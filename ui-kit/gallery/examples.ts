import type { ComponentType } from 'react';

const modules = import.meta.glob<ComponentType>('../**/*.example.tsx', { eager: true, import: 'default' });

/** What each component's `name.example.tsx` shows, by the component's name. */
export const examples = new Map(
  Object.entries(modules).map(([file, Example]) => [file.replace(/^.*\/|\.example\.tsx$/g, ''), Example] as const),
);
