import { createIntl, createIntlCache, type IntlShape } from '@formatjs/intl';
import { german } from './de.ts';
import { english } from './en.ts';

/** Each locale that the page can speak, with its texts by message id. */
const catalogues = { 'en-GB': english, 'de-DE': german };

export type Locale = keyof typeof catalogues;
export const defaultLocale: Locale = 'en-GB';
export const locales = Object.keys(catalogues);

/** Keeps the formatter of the current locale. One that was handed out before a change stays as it was. */
export class IntlFormatterHolder {
  private intlFormatter = this.createIntlForLocale(defaultLocale);

  getIntlFormatter() {
    return this.intlFormatter;
  }

  changeLocale(locale: string) {
    this.intlFormatter = this.createIntlForLocale(locale);
  }

  /** In a locale without texts of its own, dates and numbers are written in its way, and the texts are those of the default locale. */
  createIntlForLocale(locale: string): IntlShape {
    const messages = Object.hasOwn(catalogues, locale) ? catalogues[locale as Locale] : catalogues[defaultLocale];
    // Seen by the shell, which writes it to the log.
    return createIntl({ locale, messages, onError: (error) => reportError(error) }, createIntlCache());
  }
}
