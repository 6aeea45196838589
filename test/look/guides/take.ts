import { openWorld } from '../world.ts';
import { recordFilms } from './films.ts';
import { takePictures } from './pictures.ts';

const readme = { devices: 'devices', device: 'Harbour 3/overview', services: 'Harbour 3/services/start' };

const whole = await openWorld();
await whole.devices['Pier 9']?.close();
for (const [name, place] of Object.entries(readme)) {
  await whole.show(place);
  await whole.takePicture({ path: `docs/readme/${name}.png` });
}
await whole.close();

const narrow = await openWorld({ width: 700, height: 900, scale: 2 });
await takePictures(narrow, 'docs/files/pictures');
await narrow.close();

await recordFilms('docs/files/films');
process.exit();
