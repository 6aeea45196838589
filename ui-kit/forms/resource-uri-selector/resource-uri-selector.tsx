/*
 * Lets the operator type a URI, select a version, or pick the resource in a dialog. The value
 * belongs to the owner, and all three ways report through `onChange`. A new URI is reported
 * without a version, while a new version keeps the URI. The only state kept here is whether the
 * dialog is open.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useState } from 'react';
import { useField } from '../../behaviour/field.ts';
import { useTexts } from '../../texts.ts';
import { Button } from '../button/button.tsx';
import { FieldWrapper } from '../field-wrapper/field-wrapper.tsx';
import { Input } from '../input/input.tsx';
import type { OptionEntry } from '../options-list/options.ts';
import { Select } from '../select/select.tsx';
import { BrowseDialog, type BrowseDialogProps } from './browse-dialog.tsx';
import styles from './resource-uri-selector.module.css';

export interface ResourceUri {
  uri: string;
  /**
   * Absent until one is selected, and again after each change of the URI.
   */
  version?: string;
}

export interface ResourceUriSelectorProps extends Omit<ComponentProps<'div'>, 'onChange'> {
  value: ResourceUri;
  /** Another resource comes without a version. */
  onChange: (value: ResourceUri) => void;
  /** The versions that the resource has. */
  versions: readonly OptionEntry[];
  disabled?: boolean;
  readOnly?: boolean;
  /** What the dialog shows in which the operator looks for the resource. */
  browse: Omit<BrowseDialogProps, 'chosen' | 'onChoose' | 'onClose'>;
}

/** Names a resource by its URI and version. Errors and constraints belong to the form field around it, a `group`. */
export function ResourceUriSelector({
  value,
  onChange,
  versions,
  browse,
  disabled,
  readOnly,
  className,
  ...rest
}: ResourceUriSelectorProps) {
  const { resourceUri: texts } = useTexts();
  // Read here, outside the inner form fields, so it is the status of the field around the whole
  // selector. It is handed to the URI's input; the version's select gets none.
  const { status } = useField({});
  const [isBrowsing, setBrowsing] = useState(false);
  const close = () => setBrowsing(false);
  // Closes the dialog when the selector becomes disabled or read-only while it is open, so that
  // nothing more can be chosen. It also stays closed once the selector can be used again. React
  // allows setting state during rendering if a condition ends it: in the next pass `isBrowsing` is
  // false.
  if (isBrowsing && (disabled || readOnly)) close();
  return (
    <div {...rest} className={clsx(styles.layout, className)}>
      <FieldWrapper label={texts.uri} className={styles['layout-uri']}>
        <Input
          status={status}
          disabled={disabled}
          readOnly={readOnly}
          value={value.uri}
          onChange={({ target }) => onChange({ uri: target.value })}
        />
      </FieldWrapper>
      <div className={styles['layout-divider']} />
      <FieldWrapper label={texts.version} className={styles['layout-version']}>
        <Select
          disabled={disabled}
          readOnly={readOnly}
          options={versions}
          value={value.version}
          onChange={(version) => onChange({ ...value, version })}
        />
      </FieldWrapper>
      <Button aria-haspopup="dialog" disabled={disabled || readOnly} onClick={() => setBrowsing(true)}>
        {texts.browse}
      </Button>
      {isBrowsing && (
        <BrowseDialog
          {...browse}
          chosen={value.uri}
          onClose={close}
          onChoose={(uri) => {
            // Choosing the same resource again must not lose its version. With `image:gate-camera`
            // at version 3, choosing it once more reports nothing and 3 stays; choosing
            // `image:web-cache` reports the URI alone.
            if (uri !== value.uri) onChange({ uri });
            close();
          }}
        />
      )}
    </div>
  );
}
