import { type ReactNode, useLayoutEffect } from 'react';
import { I18nProvider, useFocusVisible } from 'react-aria';
import { type Modes, setModes } from './tokens/modes.ts';
import './tokens/token-sheet.css';

/** Stands once around everything that a page makes of the kit: gives it its look, and shows where the focus is while the keyboard is used. */
export function Kit({ visualRefresh, dark, compact, motionOff, children }: Modes & { children: ReactNode }) {
  useLayoutEffect(() => setModes({ visualRefresh, dark, compact, motionOff }), [visualRefresh, dark, compact, motionOff]);

  const { isFocusVisible } = useFocusVisible();
  useLayoutEffect(() => {
    if (isFocusVisible) document.body.dataset.brennuiFocusVisible = 'true';
    else delete document.body.dataset.brennuiFocusVisible;
  }, [isFocusVisible]);

  // Arrow keys follow the language of the page. Left alone they would follow that of the browser.
  return <I18nProvider locale={document.documentElement.lang || 'en'}>{children}</I18nProvider>;
}
