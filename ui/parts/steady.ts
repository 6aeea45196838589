import { useLayoutEffect, useRef } from 'react';
import { createStore } from '../store.ts';

/** Milliseconds after which a pointer that rests on nothing was on its way to nothing. */
const rest = 1000;

/** Milliseconds after a press or a key in which the page changes because of it. */
const effect = 1000;

/** Milliseconds without a movement after which the operator is elsewhere. */
const absence = 30_000;

/** Milliseconds that the page takes to show what the operator did, wherever the pointer goes. */
const paint = 200;

/** Pixels by which a hand slips while it rests. */
const slip = 5;

/** Nothing moves the navigation away, nor the news. */
const pressable = ':is(a, button, input, textarea, label, [role="tab"], [role="option"], [role^="menuitem"]):not(nav *, .news *)';

/** Whether the pointer is on its way, or rests on something that can be pressed. */
export const isAboutToPress = createStore(false);

/** A finger is nowhere until it presses. */
let isMouse = false;
/** Where the last press was, until the pointer goes on from there. */
let press: { readonly x: number; readonly y: number } | undefined;
let isFreeUntil = 0;
let timer: ReturnType<typeof setTimeout>;

function turnTo(state: boolean) {
  if (isAboutToPress.get() !== state) isAboutToPress.set(state);
}

function follow(event: MouseEvent) {
  if (press && event.type === 'pointermove' && Math.hypot(event.clientX - press.x, event.clientY - press.y) <= slip) return;
  press = undefined;
  isMouse = !(event instanceof PointerEvent) || event.pointerType !== 'touch';
  clearTimeout(timer);
  const pause = isFreeUntil - performance.now();
  if (pause > 0) timer = setTimeout(hold, pause);
  else hold();
}

function hold() {
  turnTo(isMouse);
  timer = setTimeout(settle, rest);
}

/** Is called when the pointer has come to rest. */
function settle() {
  // After a press the operator waits for what comes of it, whatever the pointer is on by then.
  const isOnSomething = isMouse && !press && document.querySelector(`${pressable}:hover`) !== null;
  turnTo(isOnSomething);
  if (isOnSomething) timer = setTimeout(() => turnTo(false), absence - rest);
}

/** For what changes because of the operator, on the page that she has before her: nothing waits just now. */
export function showAtOnce() {
  isFreeUntil = performance.now() + paint;
  release();
}

function release() {
  clearTimeout(timer);
  // What was pressed gets the press first.
  setTimeout(() => turnTo(false));
  timer = setTimeout(settle, effect);
}

/** What is pressed in a row changes what that says. Whoever goes on to the next row must find it where it is. */
const isInRow = ({ target }: Event) => (target as Element).closest('tr')?.querySelector('th[scope="row"]') != null;

function onPress(event: MouseEvent) {
  if (isInRow(event)) return;
  press = { x: event.clientX, y: event.clientY };
  showAtOnce();
}

for (const movement of ['pointermove', 'wheel'] as const) document.addEventListener(movement, follow, { capture: true, passive: true });
document.addEventListener('pointerleave', follow);
document.addEventListener('click', onPress, { capture: true });
document.addEventListener('keydown', release, { capture: true });
// A checkbox that is pressed gives input as well.
document.addEventListener('input', (event) => isInRow(event) || release(), { capture: true });

/**
 * Gives a value that changes by itself. While the operator is about to press something it stays as it was, so that nothing moves away from under
 * the pointer. `undefined` stands for what is not known yet, and does not stay. `isKept`: there is another reason for it to stay.
 */
export function useSteady<Value>(value: Value, isKept = false): Value {
  const before = useRef(value);
  const isHeld = (isAboutToPress.use() || isKept) && value !== undefined && before.current !== undefined;
  useLayoutEffect(() => {
    if (!isHeld) before.current = value;
  });
  return isHeld ? before.current : value;
}

/**
 * Gives what a button does, or a switch shows, which colleagues change as well: it goes on doing what it said when the pointer came. `pressedAt`: when
 * the operator has changed it herself.
 */
export function useSteadyAct<Value>(value: Value, pressedAt: number) {
  const before = useSteady(value);
  return Date.now() - pressedAt < absence ? value : before;
}
