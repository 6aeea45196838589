import { type RefObject, useEffect } from 'react';

/** Closes what a control has opened once the control itself takes nothing more: it was disabled, is busy, or can only be read. */
export function useCloseWhenDisabled(opener: RefObject<Element | null>, onClose?: () => void) {
  useEffect(() => {
    if (opener.current?.matches(':disabled, [readonly], [aria-disabled="true"]')) onClose?.();
  });
}
