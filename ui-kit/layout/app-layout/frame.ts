import { createContext, type Ref } from 'react';

/** What the page frame tells what stands in its panels. */
interface Frame {
  /** Its panels stand under the toolbar, and need no line under their headers. */
  hasToolbar: boolean;
  /** The window is so narrow that a panel covers the page. */
  isMobile: boolean;
}

export const FrameContext = createContext<Frame>({ hasToolbar: false, isMobile: false });

/** What the page frame keeps for the split panel in it. */
export interface SplitPanelFrame {
  /** The id of the panel, which the buttons that open it refer to. */
  id: string;
  position: 'bottom' | 'side';
  /** Missing where there is room for one position only. */
  onPositionChange?: (position: 'bottom' | 'side') => void;
  isOpen: boolean;
  onToggle: (isOpen: boolean) => void;
  /** In pixels, along the side on which it can be resized. */
  size: number;
  minSize: number;
  maxSize: number;
  onResize: (size: number) => void;
  /** Whether the frame itself shows what opens the panel. The closed panel at the side is then not to be seen. */
  hasOwnOpener: boolean;
  disableContentPaddings: boolean;
  /** Get the focus when the panel has been closed, and opened. */
  openButton: Ref<HTMLElement>;
  closeButton: Ref<HTMLElement>;
}

export const SplitPanelContext = createContext<SplitPanelFrame | undefined>(undefined);
