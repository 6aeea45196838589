import { type ReactNode, useLayoutEffect, useRef } from 'react';

/** An operator who moves nothing for so long is elsewhere, in milliseconds. */
const patience = 30_000;

/** Milliseconds in which a message goes that was dismissed. */
const leaving = 1000;

/**
 * Stands around what comes and goes by itself, so that nothing moves away from under the pointer: as long as that is in the page, what has come
 * lies over what follows, and what has gone leaves its room empty.
 */
export function ComesAndGoes({ className, children }: { className?: string; children: ReactNode }) {
  const room = useRef<HTMLDivElement>(null);
  const content = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const settle = () => {
      if (room.current && content.current) room.current.style.blockSize = `${content.current.offsetHeight}px`;
    };
    let timer: ReturnType<typeof setTimeout>;
    let pressedAt = Number.NEGATIVE_INFINITY;
    const follow = () => {
      clearTimeout(timer);
      const isInPage = room.current?.closest('main, [role="main"]')?.matches(':hover');
      if (isInPage && performance.now() - pressedAt > leaving) timer = setTimeout(settle, patience);
      else settle();
    };
    settle();
    const observer = new ResizeObserver(follow);
    observer.observe(content.current as HTMLElement);
    const end = new AbortController();
    const { signal } = end;
    document.addEventListener('pointermove', follow, { signal });
    document.addEventListener('pointerleave', follow, { signal });
    // Whoever types wants to see the field, and presses nothing.
    document.addEventListener('keydown', settle, { signal });
    // What goes then does not go by itself.
    const notePress = () => {
      pressedAt = performance.now();
    };
    room.current?.addEventListener('click', notePress, { signal });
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
