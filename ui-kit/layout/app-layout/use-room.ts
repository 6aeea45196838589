import { useState } from 'react';

interface Panels {
  isMobile: boolean;
  open: string[];
  /** The same ones, the last opened last; without those that were open when the window became mobile. */
  inOrder: string[];
}

/**
 * Tells which of the open panels there is room for: older ones make room for newer ones, and come back when it is free again. On mobile, where a
 * panel covers the page, that is one, and none that was open before.
 */
export function useRoom(open: string[], { isMobile, room, sizeOf }: { isMobile: boolean; room: number; sizeOf: (id: string) => number }) {
  const [known, setKnown] = useState<Panels>({ isMobile, open, inOrder: isMobile ? [] : open });
  let panels = known;
  if (known.isMobile !== isMobile || known.open.join() !== open.join()) {
    const stillOpen = known.inOrder.filter((id) => open.includes(id));
    const opened = open.filter((id) => !known.open.includes(id));
    const inOrder = known.isMobile === isMobile ? [...stillOpen, ...opened] : isMobile ? [] : open;
    panels = { isMobile, open, inOrder };
    setKnown(panels);
  }

  const shown = isMobile ? panels.inOrder.slice(-1) : fitting(panels.inOrder, room, sizeOf);
  return {
    isShown: (id?: string | null) => shown.some((other) => other === id),
    /** How large a panel can be beside the others. */
    roomFor: (id: string) => room - shown.filter((other) => other !== id).reduce((sum, other) => sum + sizeOf(other), 0),
    bringBack: (id: string) => setKnown(({ inOrder, ...rest }) => ({ ...rest, inOrder: [...inOrder.filter((other) => other !== id), id] })),
  };
}

/** The last one is there in any case. */
function fitting(inOrder: string[], room: number, sizeOf: (id: string) => number) {
  let left = room;
  return inOrder.toReversed().filter((id, index) => {
    left -= sizeOf(id);
    return index === 0 || left >= 0;
  });
}
