import { type ReactNode, useLayoutEffect, useRef } from 'react';

/** An operator who moves nothing for so long is elsewhere, in milliseconds. */
const patience = 30_000;

/** Milliseconds after a press in which what comes and goes does so because of it. */
const effect = 1000;

/**
 * Stands around what comes and goes by itself, so that nothing moves away from under the pointer: as long as that is in the page, what has come
 * lies over what follows, and what has gone leaves its room empty.
 */
export function ComesAndGoes({ className, children }: { className?: string; children: ReactNode }) {
  const room = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const heightOf = ({ current }: typeof room) => current?.offsetHeight ?? 0;
    const settle = () => {
      if (room.current) room.current.style.blockSize = `${heightOf(content)}px`;
    };
    let timer: ReturnType<typeof setTimeout>;
    let pressedAt = Number.NEGATIVE_INFINITY;
    const follow = () => {
      clearTimeout(timer);
      const isInPage = room.current?.closest('main, [role="main"]')?.matches(':hover');
      if (isInPage && performance.now() - pressedAt > effect) timer = setTimeout(settle, patience);
      else settle();
    };
    const onMove = () => {
      // Whoever moves onto what has come may want what lies under it.
      if (room.current?.matches(':hover') && heightOf(content) > heightOf(room)) settle();
      else follow();
    };
    const onPress = () => {
      pressedAt = performance.now();
    };
    settle();
    const observer = new ResizeObserver(follow);
    observer.observe(content.current as HTMLElement);
    const end = new AbortController();
    const { signal } = end;
    document.addEventListener('pointermove', onMove, { signal });
    document.addEventListener('pointerleave', follow, { signal });
    document.addEventListener('click', onPress, { signal, capture: true });
    // Whoever types wants to see the field, and presses nothing.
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
