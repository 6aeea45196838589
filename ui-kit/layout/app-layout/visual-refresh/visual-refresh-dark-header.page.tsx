/*
 * Shows the sample page in the visual-refresh frame with a dark header.
 */
import { AppLayout } from '../app-layout.tsx';
import { samplePage } from '../sample-page.tsx';

export default () => <AppLayout frame="visual-refresh" darkHeader stickyNotifications {...samplePage} />;
