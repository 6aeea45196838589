// Shows the component kit in the browser, and takes over what changes in its sources.
import react from '@vitejs/plugin-react';
import { createServer } from 'vite';
import { kitStyles } from './kit-styles/vite-plugin.ts';

const server = await createServer({
  configFile: false,
  root: 'ui-kit',
  plugins: [kitStyles(), react()],
  server: { open: '/gallery/' },
});
await server.listen();
console.log(`The gallery is at ${server.resolvedUrls?.local[0]}gallery/`);
