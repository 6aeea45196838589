import { Button, type ButtonProps } from '../../ui-kit/forms/button/button.tsx';
import { ButtonDropdown, type ButtonDropdownProps } from '../../ui-kit/forms/button-dropdown/button-dropdown.tsx';
import { useText } from '../messages/text.tsx';
import { useProblemText } from '../parts/problem.tsx';
import { useDevice } from './device.tsx';

/** Why the device of this page can be told nothing now, if that is so. `evenLocked`: for the few things that a locked device does too. */
export function useDisabledReason({ evenLocked = false } = {}) {
  const text = useText();
  const problemText = useProblemText();
  const { name: device, isReachable, status } = useDevice();
  const { problem, lockState } = status;
  // What has too much to answer takes a call all the same, a moment later.
  const isBusy = problem?.kind === 'busy';
  if (problem && !isBusy) return problemText(problem, device).title;
  return isReachable || evenLocked || (isBusy && lockState === 'UNLOCKED') ? undefined : text('Device.isLocked', { device });
}

/** A button for what needs the device. While the device does not answer it is disabled, and says why. */
export function DeviceButton({ disabledReason, ...rest }: ButtonProps) {
  return <Button {...rest} disabledReason={useDisabledReason() ?? disabledReason} />;
}

/** The menu behind the dots at the end of a row. */
export function RowMenu({ name, items }: { name: string; items: ButtonDropdownProps['items'] }) {
  const text = useText();
  return (
    <ButtonDropdown
      variant="icon"
      icon="ellipsis"
      aria-label={text('Common.actionsFor', { name })}
      disabledReason={useDisabledReason()}
      items={items}
    />
  );
}
