/*
 * Checks the gallery's accessibility in four modes, without opening what its controls can open.
 */
import { testAccessibility } from './test-accessibility.tsx';

testAccessibility(['compact', 'classic', 'classic&dark', 'rtl']);
