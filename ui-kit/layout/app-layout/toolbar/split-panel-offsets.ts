interface Input {
  hasSplitPanel: boolean;
  splitPanelPosition: 'bottom' | 'side';
  splitPanelOpen: boolean;
  splitPanelFullHeight: number;
  splitPanelHeaderHeight: number;
  placement: { insetBlockEnd: number };
}

/** How far what sticks to the foot of the window keeps from it, and the room that a split panel there takes from the end of the content. */
export function getSplitPanelOffsets({
  hasSplitPanel,
  splitPanelPosition,
  splitPanelOpen,
  splitPanelFullHeight,
  splitPanelHeaderHeight,
  placement: { insetBlockEnd },
}: Input): { stickyVerticalBottomOffset: number; mainContentPaddingBlockEnd?: number } {
  if (!hasSplitPanel || splitPanelPosition !== 'bottom') return { stickyVerticalBottomOffset: insetBlockEnd };
  const height = splitPanelOpen ? splitPanelFullHeight : splitPanelHeaderHeight;
  return { stickyVerticalBottomOffset: height + insetBlockEnd, mainContentPaddingBlockEnd: height };
}
