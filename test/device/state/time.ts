/** Times as the device tells them: in seconds since 1970. */
export const now = () => Date.now() / 1000;
export const daysAgo = (days: number) => Math.round(now() - days * 86_400);

interface Change {
  readonly at: number;
  readonly make: (at: number) => void;
}

/** What will change by itself. Nobody sees a change before looking, so it is made when somebody looks. */
export function createTimeline() {
  let changes: Change[] = [];
  return {
    /** Plans a change, some milliseconds from now or from another time. */
    after(milliseconds: number, make: Change['make'], from = Date.now()) {
      changes = [...changes, { at: from + milliseconds, make }].sort((one, other) => one.at - other.at);
    },
    /** Makes the changes whose time has come. */
    settle() {
      for (let [next] = changes; next && next.at <= Date.now(); [next] = changes) {
        changes = changes.slice(1);
        next.make(next.at);
      }
    },
  };
}

/** Gives a member a value for some milliseconds and then another one, unless somebody else changes it in between. */
export function pass<Holder, Name extends keyof Holder>(
  { after }: ReturnType<typeof createTimeline>,
  milliseconds: number,
  holder: Holder,
  name: Name,
  [meanwhile, afterwards]: [Holder[Name], Holder[Name]],
) {
  holder[name] = meanwhile;
  after(milliseconds, () => {
    if (holder[name] === meanwhile) holder[name] = afterwards;
  });
}
