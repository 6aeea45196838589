import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { useSteady } from './steady.ts';

/**
 * Stands around what comes and goes by itself, so that nothing moves away from under the pointer: while the operator is about to press something,
 * what has come lies over what follows, and what has gone leaves its room empty.
 */
export function ComesAndGoes({ className, children }: { className?: string; children: ReactNode }) {
  const content = useRef<HTMLDivElement>(null);
  const [height, setHeight] = useState<number>();
  const room = useSteady(height);
  useLayoutEffect(() => {
    const element = content.current as HTMLElement;
    // In the same frame: what follows must not be seen under it.
    const observer = new ResizeObserver(() => flushSync(() => setHeight(element.offsetHeight)));
    observer.observe(element);
    return () => observer.disconnect();
  }, []);
  return (
    <div className="room" style={{ blockSize: room }}>
      <div ref={content} className={className}>
        {children}
      </div>
    </div>
  );
}
