/*
 * Builds the last step of the wizard, which says that the device is ready and offers ways to go
 * on. Everything is worked out from the wizard's device and status at each render, and the buttons
 * are plain links to other places.
 */
import { List } from '../../../ui-kit/display/list/list.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { Box } from '../../../ui-kit/layout/box/box.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import type { WizardStep } from '../../../ui-kit/layout/wizard/wizard-props.ts';
import { storageOf } from '../../device/condition.ts';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { places } from '../../place.ts';
import { OtherModel } from './other-model.tsx';
import styles from './setup-wizard.module.css';
import type { Setup } from './use-setup.ts';

/** Says that the device is ready, and what it could do first. */
export function useDoneStep(wizard: Setup): WizardStep {
  const text = useText();
  const { bytes } = useFormats();
  // Without a device both fall back to empty strings, so that the links and texts can still be
  // built.
  const { id = '', name = '' } = wizard.device ?? {};
  // Undefined means that no storage is told. A full device has 0 and still gets the sentence with
  // its free bytes, which is why the check below is not for a falsy value.
  const free = storageOf(wizard.status)?.Available;
  // Each id is also part of three message ids: 'network' needs SetupWizard.network,
  // SetupWizard.network.text and SetupWizard.network.act.
  const ways = [
    { id: 'fileShare', href: places.startFileShare(id) },
    { id: 'instance', href: places.launchInstance(id) },
    { id: 'network', href: places.device(id, 'network') },
  ] as const;
  // Inside the list `name` is the title of a way and hides the name of the device; the id of a way
  // is renamed so that it does not do the same.
  return {
    title: text('SetupWizard.done'),
    heading: text('SetupWizard.isReady', { device: name }),
    description: (
      <>
        <OtherModel wizard={wizard} />{' '}
        {free === undefined ? text('SetupWizard.whatFirst') : text('SetupWizard.freeWhatFirst', { free: bytes(free) })}
      </>
    ),
    content: (
      <Container disableContentPaddings>
        <List items={ways.map((way) => ({ ...way, name: text(`SetupWizard.${way.id}`) }))} noItemPaddings>
          {({ id: way, href, name }) => (
            <div className={styles.way}>
              <div>
                <b>{name}</b>
                <Box as="div" color="text-body-secondary">
                  {text(`SetupWizard.${way}.text`)}
                </Box>
              </div>
              <Button href={href} variant={way === 'fileShare' ? 'primary' : 'normal'}>
                {text(`SetupWizard.${way}.act`)}
              </Button>
            </div>
          )}
        </List>
      </Container>
    ),
    actions: (
      <>
        <Button variant="link" href={places.devices}>
          {text('Device.allDevices')}
        </Button>
        <Button href={places.device(id)}>{text('SetupWizard.open', { device: name })}</Button>
      </>
    ),
  };
}
