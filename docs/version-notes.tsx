/*
 * Renders the version notes as fixed content, handed with its title to Document: the number of a
 * version as a heading, and under it a list of what one can do or see in it. It takes no props and
 * reads nothing.
 */
import { Document } from './document.tsx';

export function VersionNotes() {
  return (
    <Document title="Version notes">
      <h2>1.15.7</h2>
      <ul>
        <li>A device has pages for its services, network, instances, updates, keys and certificates, alerts, and logs.</li>
        <li>Clusters are unlocked as one, and take new members.</li>
        <li>Devices that are registered with Brenn can be unlocked and restarted from anywhere, and you can follow your orders.</li>
        <li>Devices can be renamed, followed to another address, and forgotten.</li>
        <li>Tessary speaks German, and comes in dark colours and in a denser look.</li>
        <li>The guides have pictures and films, and open where you need them.</li>
      </ul>
    </Document>
  );
}
