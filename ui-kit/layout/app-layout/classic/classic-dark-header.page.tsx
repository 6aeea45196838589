/*
 * A page with the sample content in the classic frame, under a dark header.
 */
import { AppLayout } from '../app-layout.tsx';
import { samplePage } from '../sample-page.tsx';

export default () => <AppLayout frame="classic" darkHeader stickyNotifications {...samplePage} />;
