import { clsx } from 'clsx';
import { type ReactNode, useId } from 'react';
import { useObjectRef } from 'react-aria';
import { FieldContext } from '../../behaviour/field.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { RadioControl } from '../radio-group/radio-control.tsx';
import { type RadioGroupOptions, type RadioOption, useRadioGroup } from '../radio-group/use-radio-group.ts';
import styles from './tiles.module.css';

export interface Tile extends RadioOption {
  image?: ReactNode;
  /** What else is to be known before the choice, under the image. */
  metadata?: ReactNode;
}

export interface TilesProps extends RadioGroupOptions {
  options: readonly Tile[];
  /** How many tiles stand in a row where there is room for them. */
  columns: 1 | 2 | 3 | 4;
}

const mostInRow = { default: 1, xxs: 2, xs: 4 };

/** A choice among a few that differ by more than a word. A press anywhere on a tile chooses it. */
export function Tiles({ options, columns, className, ref, ...rest }: TilesProps) {
  const id = useId();
  const root = useObjectRef(ref);
  const inRow = Math.min(columns, mostInRow[useWidthClass(root)]);
  const { groupProps, radioProps } = useRadioGroup(rest);
  return (
    <div {...groupProps} ref={root} className={clsx(styles.root, className)}>
      <FieldContext value={{}}>
        <div className={styles.columns} style={{ gridTemplateColumns: `repeat(${inRow}, minmax(0, 1fr))` }}>
          {options.map((option, index) => {
            const { value, image, metadata } = option;
            const radio = radioProps(option);
            const metadataId = metadata ? `${id}-${index}` : undefined;
            return (
              // biome-ignore lint/a11y/noLabelWithoutControl: the radio stands in it.
              <label
                key={value}
                className={clsx(
                  styles['tile-container'],
                  radio.checked && styles.selected,
                  radio.disabled && styles.disabled,
                  radio.readOnly && styles.readonly,
                  metadata && styles['has-metadata'],
                )}
              >
                <RadioControl
                  {...radio}
                  inLabel
                  aria-describedby={metadataId}
                  className={clsx(styles.control, !image && styles['no-image'])}
                />
                {image && <span className={clsx(styles.image, radio.disabled && styles.disabled)}>{image}</span>}
                {metadata && (
                  <span id={metadataId} className={styles.metadata}>
                    {metadata}
                  </span>
                )}
              </label>
            );
          })}
        </div>
      </FieldContext>
    </div>
  );
}
