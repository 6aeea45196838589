/*
 * Runs the shared accessibility check without a mode and in `dark`.
 */
import { testAccessibility } from './test-accessibility.tsx';

testAccessibility(['', 'dark'], { opens: true });
