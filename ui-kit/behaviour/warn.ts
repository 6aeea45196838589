const said = new Set<string>();

/** Tells developers once that they misuse a component. It goes on as well as it can. */
export function warn(component: string, message: string) {
  const warning = `[${component}] ${message}`;
  if (said.has(warning)) return;
  said.add(warning);
  console.warn(warning);
}
