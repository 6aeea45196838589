import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useCallback, useState } from 'react';
import { ReadOut } from '../../behaviour/read-out.tsx';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { Multiselect } from '../../forms/multiselect/multiselect.tsx';
import { useTexts } from '../../texts.ts';
import { StatusLabel } from '../status-label/status-label.tsx';
import styles from './chart-frame.module.css';
import { Legend, type LegendEntry } from './legend.tsx';
import colors from './series-colors.module.css';

/** What all charts take. */
export interface ChartProps extends Omit<ComponentProps<'div'>, 'children'> {
  'aria-label': string;
  /** Stands in place of the chart until there is something to show, like "Loading traffic". */
  loading?: string | false;
  /** Stands in place of the chart when there is nothing to show. */
  empty?: ReactNode;
  /** Lets the operator choose what the chart shows. */
  filter?: boolean;
  hideLegend?: boolean;
  /** Fills the height of its place. */
  fitHeight?: boolean;
}

export interface Choice {
  isShown: (title: string) => boolean;
  /** Whether another series stands out. */
  isDimmed: (title: string) => boolean;
}

interface ChartFrameProps extends Omit<ChartProps, 'aria-label'> {
  /** How high the plot will be, in pixels, if the class of the content does not say it. */
  height?: number;
  contentClassName?: string;
  /** What the chart can show. */
  entries: readonly LegendEntry[];
  /** Draws what is chosen. */
  children: (choice: Choice) => ReactNode;
}

/** Stands around a chart: above it what it shows can be chosen, below it the legend tells which is which. */
export function ChartFrame({
  entries,
  loading,
  empty,
  filter = false,
  hideLegend = false,
  fitHeight = false,
  height,
  contentClassName,
  className,
  children,
  ...rest
}: ChartFrameProps) {
  const texts = useTexts().chart;
  const [hidden, setHidden] = useState<readonly string[]>([]);
  const [highlighted, setHighlighted] = useState<string>();

  const isShown = useCallback((title: string) => !hidden.includes(title), [hidden]);
  const shown = entries.filter(({ title }) => isShown(title));
  // What stands out may be gone meanwhile.
  const standsOut = shown.find(({ title }) => title === highlighted)?.title;
  const isDimmed = useCallback((title: string) => standsOut !== undefined && title !== standsOut, [standsOut]);
  const isEmpty = entries.length === 0;
  const hasChart = !loading && shown.length > 0;

  const message = loading ? (
    <StatusLabel type="loading">{loading}</StatusLabel>
  ) : (
    <ReadOut className={styles.empty}>{isEmpty ? (empty ?? texts.empty) : texts.nothingChosen}</ReadOut>
  );
  return (
    <div {...rest} className={clsx(styles.wrapper, colors.colors, fitHeight && styles['wrapper--fit-height'], className)}>
      <div className={clsx(fitHeight && styles['inner-wrapper--fit-height'])}>
        {filter && !isEmpty && !loading && (
          <div className={styles['has-default-filter']}>
            <FieldWrapper label={texts.filter}>
              <Multiselect
                inlineTokens
                options={entries.map(({ title }) => ({ value: title }))}
                value={shown.map(({ title }) => title)}
                onChange={(chosen) => setHidden(entries.map(({ title }) => title).filter((title) => !chosen.includes(title)))}
              />
            </FieldWrapper>
          </div>
        )}
        <div
          className={clsx(
            styles.content,
            fitHeight && styles['content--fit-height'],
            filter && (isEmpty || loading) && styles['content--reserve-filter'],
            !hideLegend && !hasChart && styles['content--reserve-legend'],
            contentClassName,
          )}
          style={{ minBlockSize: hasChart || fitHeight ? undefined : height }}
        >
          {hasChart ? children({ isShown, isDimmed }) : message}
        </div>
        {!hideLegend && hasChart && <Legend entries={shown} highlighted={standsOut} onHighlight={setHighlighted} />}
      </div>
    </div>
  );
}
