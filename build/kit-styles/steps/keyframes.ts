import { type AtRule, parse, type Root } from 'postcss';

/** Motions that several components have. Each stylesheet that names one gets a copy. */
const sharedMotions = parse(`
  @keyframes brennui-motion-fade-in { from { opacity: 0.2; } to { opacity: 1; } }
  @keyframes brennui-motion-fade-in-0 { from { opacity: 0; } to { opacity: 1; } }
  @keyframes brennui-motion-fade-in-dropdown { from { opacity: 0.4; } to { opacity: 1; } }
  @keyframes brennui-motion-fade-out-0 { from { opacity: 1; } to { opacity: 0; } }
  @keyframes brennui-motion-scale-popup { from { transform: scale(0.95); } to { transform: scale(1); } }
  @keyframes brennui-motion-shake-horizontally {
    0% { transform: translateX(-5px); animation-timing-function: linear; }
    50% { transform: translateX(5px); animation-timing-function: token(motion-easing-refresh-only-a); }
    100% { transform: translateX(0px); }
  }`).nodes as AtRule[];

const keywords =
  /^(?:none|infinite|normal|reverse|alternate|alternate-reverse|forwards|backwards|both|running|paused|linear|ease|ease-in|ease-out|ease-in-out)$/;

/** Gives motions names that belong to their stylesheet, as its classes have them. */
export function scopeKeyframes(root: Root, scope: string) {
  const motions = new Map<string, AtRule>();
  root.walkAtRules('keyframes', (motion) => void motions.set(motion.params, motion));
  const scoped = (name: string) => `brennui_${name}_${scope}_${[...motions.keys()].indexOf(name) + 1}`;

  root.walkDecls(/^animation(-name)?$/, (declaration) => {
    // Skips functions such as token(...), a word right after a bracket, and the unit in 5ms. Other
    // words count as motions unless they are keywords.
    declaration.value = declaration.value.replace(/(?<![\w(-])[a-z][\w-]*(?![\w(-])/gi, (name) => {
      if (keywords.test(name)) return name;
      // The clone keeps the shared motion unchanged for the next stylesheet.
      const motion = motions.get(name) ?? sharedMotions.find(({ params }) => params === name)?.clone();
      if (!motion) throw declaration.error(`No motion is called "${name}".`, { word: name });
      // Must come before scoped, which numbers a motion by its place in the map: a missing one
      // would get 0.
      motions.set(name, motion);
      return scoped(name);
    });
  });

  for (const [name, motion] of motions) {
    // Only a cloned motion has no parent yet, so declared ones stay where they are.
    if (!motion.parent) root.append(motion);
    motion.params = scoped(name);
  }
}
