import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Short files that take a minute and more, since they look at every component or page. Begun last, they would run alone at the end. */
const longest = [
  'gallery/colours.browser.test.tsx',
  'gallery/modes.browser.test.tsx',
  'ui-kit/kit.browser.test.tsx',
  'presses/presses.test.ts',
];

export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const isLong = ({ moduleId }: TestSpecification) => longest.some((name) => moduleId.endsWith(name));
    const sorted = await super.sort(files);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
