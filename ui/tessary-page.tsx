/*
 * Brings the operator's preferences and the system's colour scheme together, and hands the
 * resulting look, locale and texts to the kit and the application inside it.
 */
import { useMemo, useSyncExternalStore } from 'react';
import { Kit } from '../ui-kit/kit.tsx';
import { Application } from './application.tsx';
import { kitTexts } from './messages/intl-formatter-holder.ts';
import { FormatterContext, formatters } from './messages/text.tsx';
import { usePreferences } from './preferences.ts';
import './page.css';

const dark = matchMedia('(prefers-color-scheme: dark)');
/**
 * Stands outside the component because React subscribes anew whenever it is given another
 * function.
 */
const onDark = (onChange: () => void) => {
  dark.addEventListener('change', onChange);
  return () => dark.removeEventListener('change', onChange);
};

/** The application in the look and the language that the operator wants. */
export function TessaryPage() {
  const { colours, isCompact, locale } = usePreferences();
  const systemIsDark = useSyncExternalStore(onDark, () => dark.matches);
  const formatter = useMemo(() => {
    // The locale has to change before the formatter is fetched. Doing both while rendering gives
    // the application the new formatter in the same pass.
    formatters.changeLocale(locale);
    document.documentElement.lang = locale;
    return formatters.getIntlFormatter();
  }, [locale]);
  return (
    <Kit
      visualRefresh
      dark={colours === 'dark' || (colours === 'system' && systemIsDark)}
      compact={isCompact}
      locale={locale}
      texts={kitTexts(locale)}
    >
      <FormatterContext value={formatter}>
        <Application />
      </FormatterContext>
    </Kit>
  );
}
