import { english, type Texts } from '../../ui-kit/texts.ts';
import { germanKit } from './de/kit.ts';

/** What the component kit says by itself, in the language of the page. */
export const kitTexts = (locale: string): Texts => (locale === 'de-DE' ? germanKit : english);
