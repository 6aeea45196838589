/*
 * Shows the one alert that `worstAlert` picks from the status, with a link to all alerts, or
 * nothing where it picks none.
 */
import { Alert } from '../../../ui-kit/display/alert/alert.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { isCritical, useAlertText, worstAlert } from '../../device/alerts.ts';
import { storageOf } from '../../device/condition.ts';
import { useDevice } from '../../device/device.tsx';
import { useFormats } from '../../messages/formats.ts';
import { useText } from '../../messages/text.tsx';
import { places } from '../../place.ts';

/** What the operator should look at first, if anything is the matter. */
export function WorstAlert() {
  const text = useText();
  const alertText = useAlertText();
  const { bytes } = useFormats();
  const { id, status } = useDevice();
  const worst = worstAlert(status.alerts);
  if (!worst) return null;
  const { name, meaning } = alertText(worst);
  const { Total: total, Available: left } = storageOf(status) ?? {};
  // For storage, the space left says more than the general meaning. It needs a total above zero,
  // while `left` is compared with undefined, as 0 bytes left must still be told.
  const isStorage = worst.Namespace === 'capacity' && worst.Name === 'Storage';
  return (
    <Alert
      type={isCritical(worst) ? 'error' : 'warning'}
      header={name}
      action={<Button href={places.device(id, 'alerts')}>{text('Overview.showAlert')}</Button>}
    >
      {isStorage && total && left !== undefined ? text('Overview.storageLeft', { left: bytes(left), total: bytes(total) }) : meaning}
    </Alert>
  );
}
