import { useText } from '../../messages/text.tsx';
import { EdgeDeviceModel, nameOf } from './models.tsx';
import type { Setup } from './use-setup.ts';

/** Says quietly that the device is of another model than the chosen one. */
export function OtherModel({ wizard: { draft, status } }: { wizard: Setup }) {
  const text = useText();
  const model = Object.values(EdgeDeviceModel).find((known) => known === status.description?.DeviceType);
  return model && model !== draft.model ? text('SetupWizard.otherModel', { model: text(nameOf(model)) }) : null;
}
