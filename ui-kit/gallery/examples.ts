import type { ComponentType } from 'react';

const read = (modules: Record<string, ComponentType>) =>
  new Map(Object.entries(modules).map(([file, Example]) => [file.replace(/^.*\/|\.\w+\.tsx$/g, ''), Example] as const));

/** What each component's `name.example.tsx` shows, by the component's name. */
export const examples = read(import.meta.glob<ComponentType>('../**/*.example.tsx', { eager: true, import: 'default' }));

/** What fills the window by itself, from `name.page.tsx`. */
export const pages = read(import.meta.glob<ComponentType>('../**/*.page.tsx', { eager: true, import: 'default' }));
