/** Runs a simulated device until it is ended: `npx tsx test/device/run.ts [folder for the unlock material, else this one]`. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { startDevice } from './device.ts';
import { type Fault, faults } from './faults.ts';

const [folder = '.'] = process.argv.slice(2);

// As slow as it takes to see what happens.
const times = { unlockTime: 6000, startTime: 3000, addressTime: 3000, restartTime: 8000 };
/**
 * The fixed port is tried first, so that the address stays the same from run to run. If it is
 * taken, the device starts without a given port. Any other error ends the program.
 */
const device = await startDevice({ port: 8443, ...times }).catch((error) => {
  if (error.code !== 'EADDRINUSE') throw error;
  return startDevice(times);
});

const { ManifestSecret, AuthenticationChallenge } = device.unlockMaterial;
// With `recursive`, a folder that exists is no error, and missing parents are made too.
mkdirSync(folder, { recursive: true });
// Files of an earlier run are overwritten, so the folder holds the material of the device that
// started last.
writeFileSync(join(folder, 'demo.manifest'), ManifestSecret);
writeFileSync(join(folder, 'demo-challenge.json'), JSON.stringify(AuthenticationChallenge, null, 2));

console.log(`A simulated device answers at ${device.address}
Its certificate: ${device.fingerprint}
Its unlock material: demo.manifest and demo-challenge.json in ${folder}
To give it a fault, type one of these and press Enter, to end it press Enter alone: ${Object.keys(faults).join(', ')}`);

createInterface(process.stdin).on('line', (line) => {
  const name = line.trim();
  // `Object.hasOwn` keeps inherited names such as "toString" from passing as faults.
  const isFault = Object.hasOwn(faults, name);
  // The whole object is replaced, so a new fault ends the one before, and an empty or unknown line
  // ends it without another.
  device.faults = isFault ? { all: name as Fault } : {};
  console.log(isFault ? `The device ${faults[name as Fault]}.` : 'The device has no fault.');
});
