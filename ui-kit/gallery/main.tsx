/*
 * Mounts the gallery in the page's root element and hands it the query string of the address.
 */
import { createRoot } from 'react-dom/client';
import { Gallery } from './gallery.tsx';

createRoot(document.getElementById('root') as HTMLElement).render(<Gallery address={location.search} />);
