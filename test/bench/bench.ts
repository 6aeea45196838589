/*
 * Measures speed, then memory, and prints the speed ratios last, as JSON.
 */
import { measureMemory } from './memory.ts';
import { measureSpeed } from './speed.ts';

const speed = await measureSpeed();
await measureMemory();
console.log(JSON.stringify(speed));
