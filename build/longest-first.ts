import { BaseSequencer, type TestSpecification } from 'vitest/node';

/** Few lines that take minutes: they look at every component. Begun last, as short files are, they would run alone at the end. */
const longest = ['ui-kit/gallery/gallery.browser.test.tsx', 'ui-kit/kit.browser.test.tsx'];

export class LongestFirst extends BaseSequencer {
  override async sort(files: TestSpecification[]) {
    const isLong = ({ moduleId }: TestSpecification) => longest.some((name) => moduleId.endsWith(name));
    const sorted = await super.sort(files);
    return [...sorted.filter(isLong), ...sorted.filter((file) => !isLong(file))];
  }
}
