import { expect } from 'vitest';
import type { State } from '../device/state.ts';
import { addDevice, lookAgain, press } from './operator.ts';
import { story } from './story.ts';

interface Case {
  /** The buttons and tabs that lead to the form, which the operator leaves as it is. */
  way: string[];
  act: string;
  /** What stands in the form. */
  shown: (state: State) => string | undefined;
  /** Something that a colleague has made comes first from now on. An entry of the list behind the form uses it, and so tells when it is known. */
  come: (state: State) => void;
  told: (state: State) => string | undefined;
}

const cases: [string, Case][] = [
  [
    'the image of an instance',
    {
      way: ['Launch instance'],
      act: 'Launch instance',
      shown: ({ images }) => images[0]?.ImageId,
      come: ({ images, instances }) => {
        images.unshift({ ...images[0], ImageId: 'image-new', Name: 'nightly' } as (typeof images)[0]);
        Object.assign(instances[0] ?? {}, { ImageId: 'image-new' });
      },
      told: ({ instances }) => instances[3]?.ImageId,
    },
  ],
  [
    'the instance that gets a card',
    {
      way: ['Hardware', 'Attach Orlen Graphics Tensor 40'],
      act: 'Attach Orlen Graphics Tensor 40',
      shown: ({ instances }) => instances[0]?.InstanceId,
      come: ({ instances, pciDevices }) => {
        const Tags = [{ Key: 'Name', Value: 'nightly' }];
        instances.unshift({ ...instances[0], InstanceId: 'instance-new', Tags } as (typeof instances)[0]);
        Object.assign(pciDevices[1] ?? {}, { InstanceId: 'instance-new' });
      },
      told: ({ pciDevices }) => pciDevices[0]?.InstanceId,
    },
  ],
  [
    'the template of an automatic launch',
    {
      way: ['Automatic launch', 'Create'],
      act: 'Create automatic launch',
      shown: ({ launchTemplates }) => launchTemplates[0]?.LaunchTemplateId,
      come: ({ launchTemplates, autoStarts }) => {
        const template = { LaunchTemplateId: 'template-new', LaunchTemplateName: 'nightly' };
        launchTemplates.unshift({ ...launchTemplates[0], ...template } as (typeof launchTemplates)[0]);
        Object.assign(autoStarts[1] ?? {}, { LaunchTemplateId: 'template-new' });
      },
      told: ({ autoStarts }) => autoStarts[2]?.LaunchTemplateId,
    },
  ],
];

story.for(cases)('%s is the one that stood in the form, though a colleague changes the device', async ([, each], { device, page }) => {
  const { way, act, shown, come, told } = each;
  await page.setViewportSize({ width: 1366, height: 730 });
  await addDevice(page, device, 'Harbour 3');
  await press(page, 'Open Harbour 3');
  await press(page, 'Compute');
  for (const name of way)
    await page
      .getByRole('tab', { name })
      .or(page.getByRole('button', { name, exact: true }))
      .click();
  await page.getByRole('button', { name: 'Cancel' }).waitFor();
  const button = page.getByRole('button', { name: act, exact: true }).last();
  // It waits until the form knows what there is to choose.
  await button.click({ trial: true });
  await button.hover();

  const expected = shown(device.state);
  come(device.state);
  await lookAgain(page);
  await page.getByText('nightly').first().waitFor();
  await page.mouse.down();
  await page.mouse.up();
  await expect.poll(() => told(device.state), { timeout: 10_000 }).toBe(expected);
});
