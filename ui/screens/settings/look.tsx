/*
 * Offers the colours, the density and the language, and writes each choice straight into the
 * preferences. There is no local state and nothing to save: the controls show what usePreferences
 * gives, and setPreferences gets just the one field that was changed.
 */
import { FieldWrapper } from '../../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { SegmentedControl } from '../../../ui-kit/forms/segmented-control/segmented-control.tsx';
import { Select } from '../../../ui-kit/forms/select/select.tsx';
import { Container } from '../../../ui-kit/layout/container/container.tsx';
import { Header } from '../../../ui-kit/layout/header/header.tsx';
import { SpacingStack } from '../../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { locales } from '../../messages/intl-formatter-holder.ts';
import { useText } from '../../messages/text.tsx';
import { type Preferences, setPreferences, usePreferences } from '../../preferences.ts';
import styles from './settings.module.css';

/** How the page looks and speaks. Each choice counts at once. */
export function Look() {
  const text = useText();
  // The density is kept as a boolean but chosen by word, so it is turned both ways below: true
  // shows 'compact', and choosing 'comfortable' stores false.
  const { colours, isCompact, locale } = usePreferences();
  // The cast of the colours holds only while each segment value is one that Preferences knows; the
  // compiler does not object to a wrong one. Languages are named without their region: 'pt-BR' is
  // cut to 'pt' and called 'português', so two locales of one language would look the same.
  return (
    <Container header={<Header>{text('Settings.look')}</Header>}>
      <SpacingStack size="l">
        <FieldWrapper label={text('Settings.colours')}>
          <SegmentedControl
            segments={[
              { value: 'system', label: text('Settings.asTheSystem') },
              { value: 'light', label: text('Settings.light') },
              { value: 'dark', label: text('Settings.dark') },
            ]}
            value={colours}
            onChange={(value) => setPreferences({ colours: value as Preferences['colours'] })}
          />
        </FieldWrapper>
        <FieldWrapper label={text('Settings.density')} constraint={text('Settings.densityHint')}>
          <SegmentedControl
            segments={[
              { value: 'comfortable', label: text('Settings.comfortable') },
              { value: 'compact', label: text('Settings.compact') },
            ]}
            value={isCompact ? 'compact' : 'comfortable'}
            onChange={(value) => setPreferences({ isCompact: value === 'compact' })}
          />
        </FieldWrapper>
        <FieldWrapper label={text('Settings.language')} className={styles.short}>
          <Select
            options={locales.map((value) => ({ value, label: nameOf(value) }))}
            value={locale}
            onChange={(value) => setPreferences({ locale: value })}
          />
        </FieldWrapper>
      </SpacingStack>
    </Container>
  );
}

/** A language is called as its speakers call it. */
const nameOf = (locale: string) => new Intl.DisplayNames(locale, { type: 'language' }).of(new Intl.Locale(locale).language) ?? locale;
