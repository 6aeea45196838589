import type { ReactNode } from 'react';
import { PopoverBox, type PopoverBoxProps } from '../popover/popover-box.tsx';
import styles from './chart-detail-popover.module.css';
import colors from './series-colors.module.css';
import { type Detail, SeriesDetailList } from './series-detail-list.tsx';

interface ChartDetailPopoverProps extends Pick<PopoverBoxProps, 'header' | 'opener' | 'side' | 'onClose'> {
  details: readonly Detail[];
  footer?: ReactNode;
}

/** Says more about a place in a chart. With `onClose` it stays until it is closed, else the pointer goes through it to the chart. */
export function ChartDetailPopover({ details, footer, ...rest }: ChartDetailPopoverProps) {
  return (
    <PopoverBox
      // One that stays is another one: it has the focus.
      key={rest.onClose ? 'stays' : 'passes'}
      variant="chart"
      size="medium"
      {...rest}
      className={colors.colors}
      style={{ pointerEvents: rest.onClose ? 'auto' : 'none' }}
    >
      <SeriesDetailList details={details} />
      {footer && <div className={styles.footer}>{footer}</div>}
    </PopoverBox>
  );
}
