/*
 * Picks one of three page frames by name and passes all props on to it. On the way, each part that
 * a caller supplies gets an error boundary of its own, so a failure stays inside that part. Parts
 * that are not given stay empty instead of becoming a boundary around nothing, so a frame can
 * still tell that they are missing.
 */
import type { ReactNode } from 'react';
import { ErrorBoundary } from '../error-boundary/error-boundary.tsx';
import type { AppLayoutProps, Drawer } from './app-layout-props.ts';
import { ClassicLayout } from './classic/classic-layout.tsx';
import { ToolbarLayout } from './toolbar/toolbar-layout.tsx';
import { VisualRefreshLayout } from './visual-refresh/visual-refresh-layout.tsx';

/** The frame of a page: navigation, the path to the page, notifications, panels, and the content between them. */
export function AppLayout({ frame = 'toolbar', ...props }: AppLayoutProps) {
  const Frame = frames[frame];
  const { aiDrawer } = props;
  return (
    <Frame
      {...props}
      navigation={guard(props.navigation)}
      breadcrumbs={guard(props.breadcrumbs)}
      notifications={guard(props.notifications)}
      contentHeader={guard(props.contentHeader)}
      splitPanel={guard(props.splitPanel)}
      tools={guard(props.tools)}
      drawers={props.drawers?.map(guardDrawer)}
      globalDrawers={props.globalDrawers?.map(guardDrawer)}
      bottomDrawers={props.bottomDrawers?.map(guardDrawer)}
      aiDrawer={aiDrawer && guardDrawer(aiDrawer)}
    >
      <ErrorBoundary>{props.children}</ErrorBoundary>
    </Frame>
  );
}

const frames = { toolbar: ToolbarLayout, 'visual-refresh': VisualRefreshLayout, classic: ClassicLayout };

/** A part that fails takes no other with it. */
const guard = (part: ReactNode) => part && <ErrorBoundary isFramePart>{part}</ErrorBoundary>;
/**
 * Copies the drawer and wraps only its content; its id, label and trigger reach the frame
 * unchanged.
 */
const guardDrawer = <Kind extends Drawer>(drawer: Kind) => ({ ...drawer, content: guard(drawer.content) });
