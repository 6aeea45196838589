/** What is done in the films of the guides. */
import type { Page } from 'playwright-core';
import { films } from '../../../docs/films.ts';
import type { Device } from '../../device/types.ts';
import { button } from '../../end-to-end/operator.ts';
import { openWorld, type World } from '../world.ts';
import { type Hand, openFilm } from './film.ts';

type Name = keyof typeof films;
type Act = () => Promise<void>;

/** Each makes the world ready, and gives what is done at each step. */
const scripts: { [Film in Name]: (world: World, hand: Hand) => Promise<Record<keyof (typeof films)[Film]['steps'], Act>> } = {
  async 'first-file-share'({ page, devices, ids, calls, show }, hand) {
    const harbour = lockForAWhile(devices['Harbour 3'] as Device);
    await calls.forgetDevice({ id: ids['Harbour 3'] as string });
    await show('devices');
    const press = (name: string) => hand.click(button(page, name));
    return {
      async model() {
        await press('Add device');
        await hand.click(page.getByRole('radio', { name: 'Korrin' }));
        await press('Next');
      },
      async address() {
        await hand.type(page.getByLabel('Address', { exact: true }), '10.20.4.65');
        await hand.type(page.getByLabel('Name', { exact: true }), 'Harbour 3');
        await press('Next');
      },
      async trust() {
        await hand.click(page.getByRole('checkbox', { name: /^I trust this certificate/ }));
        await press('Next');
      },
      async material() {
        await chooseMaterial(page, hand, harbour);
        await press('Unlock');
      },
      async unlocking() {
        await hand.wait(1);
        harbour.faults = {};
        await page.getByRole('heading', { name: 'Harbour 3 is ready' }).waitFor();
      },
      async hosts() {
        await press('Start file share');
        await hand.type(page.getByLabel('Allowed hosts'), '10.20.4.0/24');
        await page.keyboard.press('Enter');
        await hand.wait(0.5);
      },
      start: () => press('Start file share'),
      async share() {
        await press('Copy address');
        await hand.wait(1.5);
      },
    };
  },

  async 'power-cut'({ page, devices, show }, hand) {
    const harbour = lockForAWhile(devices['Harbour 3'] as Device);
    await show('devices');
    return {
      find: () => hand.click(page.getByRole('row', { name: 'Harbour 3' }).getByRole('button', { name: 'Unlock' })),
      material: () => chooseMaterial(page, hand, harbour),
      unlock: () => hand.click(button(page.getByRole('dialog'), 'Unlock')),
      async leave() {
        await hand.click(button(page, 'Ferry Alma'));
        await hand.wait(2);
        harbour.faults = {};
      },
      async news() {
        await page.getByText('Harbour 3 is unlocked').last().waitFor();
        await hand.wait(3);
      },
    };
  },

  async 'launch-instance'({ page, show }, hand) {
    await show('devices');
    const press = (name: string) => hand.click(button(page, name).last());
    return {
      async open() {
        await press('Harbour 3');
        await hand.click(page.getByRole('button', { name: 'navigation' }));
        await press('Compute');
      },
      async form() {
        await press('Launch instance');
        await hand.type(page.getByLabel('Name', { exact: true }), 'tide-model-2');
      },
      async size() {
        await hand.click(page.getByLabel('Image', { exact: true }));
        await hand.click(page.getByRole('option').first());
        await hand.click(page.getByLabel('Size'));
        await hand.click(page.getByRole('option').nth(1));
      },
      launch: () => press('Launch instance'),
      async run() {
        await page.getByRole('row', { name: 'tide-model-2' }).getByText('Running').waitFor();
        await hand.wait(3);
      },
    };
  },
};

async function chooseMaterial(page: Page, hand: Hand, { unlockMaterial: { ManifestSecret, AuthenticationChallenge } }: Device) {
  const files = page.locator('input[type=file]');
  await hand.choose(page.getByText('Choose file'), files.first(), 'order-62f1.manifest', ManifestSecret);
  await hand.choose(page.getByText('Read from a file'), files.last(), 'challenge.json', JSON.stringify(AuthenticationChallenge));
}

/** Otherwise it would unlock in an instant. */
function lockForAWhile(device: Device) {
  device.state.lockState = 'LOCKED';
  device.faults = { all: 'stuck' };
  return device;
}

export async function recordFilms(folder: string) {
  for (const name of Object.keys(films) as Name[]) {
    // In a window of this width the navigation closes when something in it is chosen.
    const world = await openWorld({ width: 680, height: 600, scale: 2 });
    const { hand, step, end } = await openFilm(world.page);
    const acts: Record<string, Act> = await scripts[name](world, hand);
    for (const [id, text] of Object.entries(films[name].steps)) await step(text, acts[id] as Act);
    const seconds = end(`${folder}/${name}.webm`);
    console.log(`${name}: ${seconds.toFixed()} s`);
    await world.close();
  }
}
