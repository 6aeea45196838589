/*
 * Wraps a title and content in a complete HTML document.
 */
import type { ReactNode } from 'react';

interface DocumentProps {
  title: string;
  children: ReactNode;
}

/** A page to read, in a window of its own. */
export function Document({ title, children }: DocumentProps) {
  // Both links are relative, so `document.css` and `colours.js` must lie beside the written page.
  // The script blocks in the head, so its class is set before the body is shown.
  return (
    <html lang="en">
      <head>
        <meta charSet="utf-8" />
        <meta name="viewport" content="width=device-width" />
        <meta name="google" content="notranslate" />
        <title>{title}</title>
        <link rel="stylesheet" href="./document.css" />
        <script src="./colours.js" />
      </head>
      <body>
        <main>
          <h1>{title}</h1>
          {children}
        </main>
      </body>
    </html>
  );
}
