/** A setting may be given as a value, or as an operation that is asked for it whenever it is needed. */
export type Setting<Value> = Value | (() => Promise<Value>);

export const asOperation = <Value>(setting: Setting<Value>): (() => Promise<Value>) =>
  setting instanceof Function ? (setting as () => Promise<Value>) : async () => setting;
