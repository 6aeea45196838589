import { useEffect, useState } from 'react';
import { useFormats } from '../messages/formats.ts';

/** The time now, as long as it matters: once a second for what lies less than a minute back, else once a minute. */
export function useNow(since: Date) {
  const [now, setNow] = useState(() => new Date());
  const isRecent = Math.abs(now.getTime() - since.getTime()) < 60_000;
  useEffect(() => {
    const timer = setInterval(() => setNow(new Date()), isRecent ? 1000 : 60_000);
    return () => clearInterval(timer);
  }, [isRecent]);
  // What has just happened may be newer than the last tick.
  return since > now ? new Date() : now;
}

/** When something was, as short as it can be said; the full time is in its title. */
export function Moment({ at }: { at: Date }) {
  const { moment, full } = useFormats();
  return (
    <time dateTime={at.toISOString()} title={full(at)}>
      {moment(at, useNow(at))}
    </time>
  );
}

/** The day on which something was or will be. */
export function Day({ at }: { at: Date }) {
  const { date, full } = useFormats();
  return (
    <time dateTime={at.toISOString()} title={full(at)}>
      {date(at)}
    </time>
  );
}
