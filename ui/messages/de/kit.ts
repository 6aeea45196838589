/*
 * Gives the component kit its English words under the German locale as well.
 */
import { english, type Texts } from '../../../ui-kit/texts.ts';

/**
 * The same object as the English texts, not a copy: a change to those shows here too.
 */
export const germanKit: Texts = english;
