/*
 * Shows a dialog that collects the value for a property and operator already chosen, either
 * through the form the property brings for that operator or through a list of its known values.
 * The value lives in this component until Apply hands it to `onSubmit`; Cancel only calls
 * `onCancel`. Tabbing stays inside while the dialog is there, and where the focus goes afterwards
 * is up to the code that closes it.
 */
import { type RefObject, useId, useState } from 'react';
import { FocusScope } from 'react-aria';
import { Button } from '../button/button.tsx';
import { chooseSeveral } from '../multiselect/choose-several.tsx';
import { Choices } from '../select/picker.tsx';
import type { InternalOption, InternalProperty } from './build-filter-model.ts';
import type { I18nStrings } from './i18n-strings.ts';
import { knownValuesOf } from './known-values.ts';
import { operatorI18nText } from './operator-i18n-text.ts';
import styles from './property-editor.module.css';
import type { LoadingProps } from './query.ts';
import { isComplete } from './token-editor.tsx';

interface PropertyEditorProps extends Pick<LoadingProps, 'asyncProps'> {
  /** The field under which it opens. */
  field: RefObject<HTMLElement | null>;
  property: InternalProperty;
  operator: string;
  /**
   * May hold the options of other properties too: the list picks its own by property key.
   */
  filteringOptions: readonly InternalOption[];
  i18nStrings: I18nStrings;
  onCancel: () => void;
  onSubmit: (value: unknown) => void;
}

/** Asks for the value of a new token where that is more than a text. */
export function PropertyEditor({
  field,
  property,
  operator,
  filteringOptions,
  asyncProps,
  i18nStrings,
  onCancel,
  onSubmit,
}: PropertyEditorProps) {
  const headerId = useId();
  // Starts as null for both kinds; the list reads whatever is no array as nothing chosen, and
  // yields arrays such as `['ntp']`.
  const [value, setValue] = useState<unknown>(null);
  // The form has precedence: the list appears only where the operator has no renderer.
  const form = property.getValueFormRenderer(operator);
  return (
    <FocusScope contain autoFocus>
      <div role="dialog" aria-labelledby={headerId} className={styles['property-editor']}>
        <div id={headerId} className={form ? styles['property-editor-header'] : styles['property-editor-header-enum']}>
          {property.propertyLabel} {operatorI18nText(operator, i18nStrings)}
        </div>
        {form ? (
          <div className={styles['property-editor-form']}>{form({ value, onChange: setValue })}</div>
        ) : (
          <div className={styles['property-editor-enum']}>
            <Choices
              {...chooseSeveral(Array.isArray(value) ? value : [], setValue)}
              trigger={field}
              options={knownValuesOf(property, filteringOptions)}
              filterPlaceholder={property.groupValuesLabel}
              footer={asyncProps?.footer}
            />
          </div>
        )}
        <div className={styles['property-editor-actions']}>
          <Button variant="link" className={styles['property-editor-cancel']} onClick={onCancel}>
            {i18nStrings.cancel}
          </Button>
          <Button disabledReason={!isComplete({ value }) && i18nStrings.incompleteToken} onClick={() => onSubmit(value)}>
            {i18nStrings.apply}
          </Button>
        </div>
      </div>
    </FocusScope>
  );
}
