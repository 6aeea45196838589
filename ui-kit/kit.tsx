import { type ReactNode, useLayoutEffect } from 'react';
import { I18nProvider, useFocusVisible } from 'react-aria';
import { english, type Texts, TextsContext } from './texts.ts';
import { type Modes, setModes } from './tokens/modes.ts';
import './tokens/forced-colors.css';
import './tokens/token-sheet.css';

interface KitProps extends Modes {
  /** Arrow keys follow its direction. Without it that is the language of the page, not that of the browser. */
  locale?: string;
  /** What the kit itself says, in that language. */
  texts?: Texts;
  children: ReactNode;
}

/** Stands once around everything that a page makes of the kit: gives it its look, and shows where the focus is while the keyboard is used. */
export function Kit({
  visualRefresh,
  dark,
  compact,
  motionOff,
  locale = document.documentElement.lang || 'en',
  texts = english,
  children,
}: KitProps) {
  useLayoutEffect(() => setModes({ visualRefresh, dark, compact, motionOff }), [visualRefresh, dark, compact, motionOff]);

  const { isFocusVisible } = useFocusVisible();
  useLayoutEffect(() => {
    if (isFocusVisible) document.body.dataset.brennuiFocusVisible = 'true';
    else delete document.body.dataset.brennuiFocusVisible;
  }, [isFocusVisible]);

  return (
    <I18nProvider locale={locale}>
      <TextsContext value={texts}>{children}</TextsContext>
    </I18nProvider>
  );
}
