/** What stands on the body in each mode. */
export const modeClasses = {
  visualRefresh: 'brennui-visual-refresh',
  dark: 'brennui-nimbrel-dark-mode',
  compact: 'brennui-nimbrel-compact-mode',
  motionOff: 'brennui-motion-disabled',
};

export type Modes = Partial<Record<keyof typeof modeClasses, boolean>>;

let painted = 0;

/** Changes the look of the page at once: nothing moves from the old look to the new one. */
export function setModes(modes: Modes) {
  const { classList } = document.body;
  classList.add('brennui-mode-entering');
  for (const [mode, name] of Object.entries(modeClasses)) classList.toggle(name, Boolean(modes[mode as keyof Modes]));
  cancelAnimationFrame(painted);
  // The first frame paints the new look; in the second it is there.
  painted = requestAnimationFrame(() => {
    painted = requestAnimationFrame(() => {
      classList.remove('brennui-mode-entering');
      endAnimations();
    });
  });
}

/** What was stopped meanwhile would begin anew: dialogs would open, and news shake, a second time. */
function endAnimations() {
  for (const animation of document.getAnimations()) {
    if (animation.effect?.getComputedTiming().endTime !== Infinity) animation.finish();
  }
}
