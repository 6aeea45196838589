import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { AddDevice } from './add-device.tsx';
import { Alert } from './alert.tsx';
import { DeviceRow } from './device-row.tsx';

/** The operator's devices with their lock states. */
export function Devices() {
  const { data } = useQuery({ queryKey: ['devices'], queryFn: () => bridge.listDevices(), throwOnError: true });
  const [isAdding, setIsAdding] = useState(false);
  const { devices = [], damagedList } = data ?? {};
  const addButton = (
    <button type="button" className="button primary" onClick={() => setIsAdding(true)}>
      Add device
    </button>
  );

  return (
    <main>
      <header>
        <h1>
          Devices <span className="counter">{devices.length > 0 && devices.length}</span>
        </h1>
        {devices.length > 0 && addButton}
      </header>
      {damagedList && (
        <Alert kind="warning" title="Your list of devices was damaged">
          Tessary has started a new one. Add your devices again; what was left of the old list is in {damagedList}.
        </Alert>
      )}
      {data && devices.length === 0 && (
        <section className="container empty">
          <h2>Add your first device</h2>
          <p>Take it out of its case and have its unlock material at hand: the manifest secret and the authentication challenge.</p>
          {addButton}
        </section>
      )}
      {devices.length > 0 && (
        <section className="container">
          <table>
            <thead>
              <tr>
                <th>Name</th>
                <th>State</th>
                <th>Address</th>
                <th aria-label="Acts" />
              </tr>
            </thead>
            <tbody>
              {devices.map((device) => (
                <DeviceRow key={device.id} device={device} />
              ))}
            </tbody>
          </table>
        </section>
      )}
      {isAdding && <AddDevice onClose={() => setIsAdding(false)} />}
    </main>
  );
}
