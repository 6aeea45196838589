import { createIntl, createIntlCache, type IntlShape } from '@formatjs/intl';
import { english as englishKit, type Texts } from '../../ui-kit/texts.ts';
import { germanKit } from './de/kit.ts';
import { german } from './de.ts';
import { english } from './en.ts';

/** Each locale that the page can speak: its texts by message id, and the words that the component kit says by itself. */
const catalogues = {
  'en-GB': { page: english, kit: englishKit },
  'de-DE': { page: german, kit: germanKit },
};

export type Locale = keyof typeof catalogues;
export const defaultLocale: Locale = 'en-GB';
export const locales = Object.keys(catalogues);

/** A locale without texts of its own gets those of the default locale. */
const catalogueOf = (locale: string) => catalogues[Object.hasOwn(catalogues, locale) ? (locale as Locale) : defaultLocale];
export const kitTexts = (locale: string): Texts => catalogueOf(locale).kit;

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
    // Seen by the shell, which writes it to the log.
    return createIntl({ locale, messages: catalogueOf(locale).page, onError: (error) => reportError(error) }, createIntlCache());
  }
}
