/*
 * Renders a page with one entry to unfold for each package, in the order given.
 */
import type { Package } from '../build/packages.ts';
import { Document } from './document.tsx';

interface AttributionsProps {
  title: string;
  packages: readonly Package[];
  /** What else is to be said of them. */
  children: string;
}

export function Attributions({ title, packages, children }: AttributionsProps) {
  // The key joins name and version, since one package can be listed in two versions and its name
  // alone would then repeat.
  return (
    <Document title={title}>
      <p>{children} Open an entry to read its licence.</p>
      {packages.map(({ name, version, license, licenseText }) => (
        <details key={name + version}>
          <summary>
            <b>{name}</b> {version}, {license}
          </summary>
          <pre>{licenseText}</pre>
        </details>
      ))}
    </Document>
  );
}
