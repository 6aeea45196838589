import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { isAboutToPress } from './steady.ts';

/**
 * Stands around what comes and goes by itself, so that nothing moves away from under the pointer: while the operator is about to press something,
 * what has come lies over what follows, and what has gone leaves its room empty.
 */
export function ComesAndGoes({ className, children }: { className?: string; children: ReactNode }) {
  const content = useRef<HTMLDivElement>(null);
  const isHeld = isAboutToPress.use();
  const [room, setRoom] = useState<number>();
  useLayoutEffect(() => setRoom(isHeld ? content.current?.offsetHeight : undefined), [isHeld]);
  return (
    <div className="room" style={{ blockSize: room }}>
      <div ref={content} className={className}>
        {children}
      </div>
    </div>
  );
}
