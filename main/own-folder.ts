import { chmodSync, mkdirSync, statSync } from 'node:fs';

const sticky = 0o1000;

/** Makes a folder that no other user of this computer can look into. One that is there already is closed to them. */
export function ownFolder(folder: string) {
  mkdirSync(folder, { recursive: true, mode: 0o700 });
  // Closing one like /tmp would take it from everybody.
  if (statSync(folder).mode & sticky) throw new Error(`${folder} is a folder for all users. Let TESSARY_DATA name another one.`);
  chmodSync(folder, 0o700);
}
