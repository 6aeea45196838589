import { createContext, type Ref } from 'react';

/** What the page frame tells what stands in its panels. */
interface Frame {
  /** Its panels stand under the toolbar, and need no line under their headers. */
  hasToolbar: boolean;
  /** The window is so narrow that a panel covers the page. */
  isMobile: boolean;
  /** Buttons of the frame lie over a dark header. */
  hasDarkHeader?: boolean;
  /** Beside the button that closes the panel stands one that expands it. Both lie over the panel's header. */
  hasExpandButton?: boolean;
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
  /** Tells when the pointer begins and ends to resize it. */
  onDragChange?: (isDragging: boolean) => void;
  /** Whether the frame itself shows what opens the panel. The closed panel at the side is then not to be seen. */
  hasOwnOpener: boolean;
  /** It lies over the page, and shows where it ends by a shadow and lines. */
  isFloating?: boolean;
  /** Moves the panel when its size changes. */
  motionClass?: string | undefined;
  /** Whether round buttons of the frame stand over the start, and over the end, of a panel at the bottom. */
  hasButtonsAtStart?: boolean;
  hasButtonsAtEnd?: boolean;
  disableContentPaddings: boolean;
  /** Gets the focus when the panel has been closed. What gets it when it opens has the attribute `data-takes-focus`. */
  openButton: Ref<HTMLElement>;
}

export const SplitPanelContext = createContext<SplitPanelFrame | undefined>(undefined);
