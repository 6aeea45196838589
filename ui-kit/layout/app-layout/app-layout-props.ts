import type { ReactElement, ReactNode, RefObject } from 'react';
import type { IconName } from '../../icons/icons.tsx';

export interface Drawer {
  /** Also that of its element in the page. */
  id: string;
  /** Names the drawer and the button that opens it. */
  label: string;
  /** What its button shows. Without one only the page opens it. */
  trigger?: IconName | ReactElement;
  /** A dot at its button says that there is something new in it. */
  badge?: boolean;
  content: ReactNode;
  /** How wide it is at first; for one at the foot, how high. */
  defaultSize?: number;
  resizable?: boolean;
  /** It can fill the page. */
  expandable?: boolean;
}

export interface AiDrawer extends Drawer {
  /** What the button shows that leads back to the page when the drawer fills it: a text, or a look of its own. */
  back?: string | ReactElement;
}

/** What the parts of a page frame are called, where that is not the kit's word. */
export interface AriaLabels {
  navigation?: string;
  tools?: string;
}

export interface AppLayoutProps {
  /** The toolbar frame has one bar on top, with the path to the page. The others have round buttons or a strip at each side. */
  frame?: 'toolbar' | 'visual-refresh' | 'classic';
  children: ReactNode;
  /** Says how wide the content may be in a wide window: dashboards have steps, tables and cards take it all. */
  contentType?: 'default' | 'dashboard' | 'table' | 'cards';
  maxContentWidth?: number;
  /** Panels at the sides leave at least this to the content. */
  minContentWidth?: number;
  /** The content reaches to the edges of the page. */
  disableContentPaddings?: boolean;
  contentHeader?: ReactNode;
  /** Draws the newer look's header, and what is above it, in the colours of dark mode. The content then stands half on it. Not for the toolbar frame. */
  darkHeader?: boolean;
  breadcrumbs?: ReactNode;
  notifications?: ReactNode;
  /** They stay in view while the content scrolls. */
  stickyNotifications?: boolean;
  ariaLabels?: AriaLabels;
  /** The frame scrolls by itself, not the page. */
  disableBodyScroll?: boolean;
  /** What stays in view above the frame, and below it. */
  pageHeader?: RefObject<HTMLElement | null>;
  pageFooter?: RefObject<HTMLElement | null>;

  navigation?: ReactNode;
  /** Without it the frame itself keeps whether the navigation is open, as for all its panels. */
  navigationOpen?: boolean;
  onNavigationToggle?: (isOpen: boolean) => void;
  navigationWidth?: number;
  /** The page has a button of its own for the navigation. */
  navigationTriggerHide?: boolean;

  /** Help for the page. It is the first drawer, with the id `tools`. */
  tools?: ReactNode;
  /** Of these and the help one is open at a time. */
  drawers?: Drawer[];
  activeDrawerId?: string | null;
  onActiveDrawerChange?: (id: string | null) => void;

  splitPanel?: ReactNode;
  splitPanelOpen?: boolean;
  onSplitPanelToggle?: (isOpen: boolean) => void;
  splitPanelPosition?: 'bottom' | 'side';
  onSplitPanelPositionChange?: (position: 'bottom' | 'side') => void;

  /** Drawers of the toolbar frame, several of which can be open beside each other. */
  globalDrawers?: Drawer[];
  activeGlobalDrawersIds?: string[];
  onActiveGlobalDrawersChange?: (ids: string[]) => void;
  /** Drawers of the toolbar frame that open along its foot. */
  bottomDrawers?: Drawer[];
  activeGlobalBottomDrawerId?: string | null;
  onActiveGlobalBottomDrawerChange?: (id: string | null) => void;
  /** A drawer of the toolbar frame at the very start of the page. */
  aiDrawer?: AiDrawer;
  aiDrawerOpen?: boolean;
  onAiDrawerToggle?: (isOpen: boolean) => void;
}
