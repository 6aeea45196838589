import { type ReactNode, useLayoutEffect, useRef } from 'react';

/** Milliseconds after which a pointer that rests is on its way to nothing. */
const rest = 1000;

/** Milliseconds after a press in which what comes and goes does so because of it. */
const effect = 1000;

const pressable = 'a, button, input, textarea, label, [role="tab"]';

/**
 * Stands around what comes and goes by itself, so that nothing moves away from under the pointer: as long as that is on something that can be
 * pressed, or on its way, what has come lies over what follows, and what has gone leaves its room empty.
 */
export function ComesAndGoes({ className, children }: { className?: string; children: ReactNode }) {
  const room = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const [outer, inner] = [room.current, content.current] as [HTMLElement, HTMLElement];
    const main = outer.closest('main, [role="main"]');
    const isSettled = () => outer.offsetHeight === inner.offsetHeight;
    const settle = () => {
      outer.style.blockSize = `${inner.offsetHeight}px`;
    };

    const pointed = () => [...document.querySelectorAll(':hover')].at(-1);
    /** Menus and dialogs stand beside the page, and move with it. */
    const isInLayer = () => pointed()?.closest('body > *') !== outer.closest('body > *');
    const isInUse = () => pointed() !== undefined && (isInLayer() || main?.contains(pointed() as Element));

    let timer: ReturnType<typeof setTimeout>;
    const follow = () => {
      clearTimeout(timer);
      if (isSettled()) return;
      if (!isInUse()) return settle();
      timer = setTimeout(() => {
        if (!isInLayer() && !pointed()?.closest(pressable)) settle();
      }, rest);
    };
    let pressedAt = Number.NEGATIVE_INFINITY;
    const onResize = () => {
      if (performance.now() - pressedAt < effect && !isInLayer()) settle();
      else follow();
    };
    const onPress = () => {
      pressedAt = performance.now();
    };
    settle();
    const observer = new ResizeObserver(onResize);
    observer.observe(inner);
    const end = new AbortController();
    const { signal } = end;
    document.addEventListener('pointermove', follow, { signal });
    document.addEventListener('pointerleave', follow, { signal });
    document.addEventListener('click', onPress, { signal, capture: true });
    // An operator who types wants to see the field, and is not about to press anything.
    document.addEventListener('keydown', settle, { signal });
    return () => {
      clearTimeout(timer);
      observer.disconnect();
      end.abort();
    };
  }, []);
  return (
    <div ref={room} className="room">
      <div ref={content} className={className}>
        {children}
      </div>
    </div>
  );
}
