/** A file that the operator chose. The page has it as a `File`. Only the window makes one: a path that the page names is none. */
export class ChosenFile {
  constructor(readonly path: string) {}
}
