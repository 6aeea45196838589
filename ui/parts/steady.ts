import { useLayoutEffect, useRef } from 'react';
import { createStore } from '../store.ts';

/** Milliseconds after which a pointer that rests on nothing was on its way to nothing. */
const rest = 1000;

/** Milliseconds after a press or a key in which the page changes because of it. */
const effect = 1000;

/** Milliseconds without a movement after which the operator is elsewhere. */
const absence = 30_000;

/** Nothing moves the navigation away. */
const pressable = ':is(a, button, input, textarea, label, [role="tab"], [role="option"], [role^="menuitem"]):not(nav *)';

const isAboutToPress = createStore(false);

/** A finger is nowhere until it presses. */
let isMouse = false;
let isFreeUntil = 0;
let timer: ReturnType<typeof setTimeout>;

function turnTo(state: boolean) {
  if (isAboutToPress.get() !== state) isAboutToPress.set(state);
}

function follow(event: MouseEvent) {
  isMouse = !(event instanceof PointerEvent) || event.pointerType !== 'touch';
  const pause = isFreeUntil - performance.now();
  if (pause <= 0) turnTo(isMouse);
  clearTimeout(timer);
  timer = setTimeout(settle, Math.max(pause, rest));
}

/** Is called when the pointer has come to rest. */
function settle() {
  const isOnSomething = isMouse && document.querySelector(`${pressable}:hover`) !== null;
  turnTo(isOnSomething);
  if (isOnSomething) timer = setTimeout(() => turnTo(false), absence - rest);
}

function showEffect() {
  isFreeUntil = performance.now() + effect;
  clearTimeout(timer);
  // What was pressed gets the press first.
  setTimeout(() => turnTo(false));
  timer = setTimeout(settle, effect);
}

for (const movement of ['pointermove', 'wheel'] as const) document.addEventListener(movement, follow, { capture: true, passive: true });
document.addEventListener('pointerleave', follow);
for (const act of ['click', 'keydown'] as const) document.addEventListener(act, showEffect, { capture: true });

/**
 * Gives a value that changes by itself. While the operator is about to press something it stays as it was, so that nothing moves away from under
 * the pointer. `undefined` stands for what is not known yet, and does not stay.
 */
export function useSteady<Value>(value: Value): Value {
  const before = useRef(value);
  const isHeld = isAboutToPress.use() && value !== undefined && before.current !== undefined;
  useLayoutEffect(() => {
    if (!isHeld) before.current = value;
  });
  return isHeld ? before.current : value;
}
