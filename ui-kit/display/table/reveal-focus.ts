import type { FocusEvent } from 'react';
import { propertyName } from '../../tokens/properties.ts';

/** Scrolls the cell to which the keyboard has brought the focus out from under the header and the columns that stay in view. */
export function revealFocus({ target, currentTarget: table }: FocusEvent<HTMLTableElement>, copyOfHeader: HTMLElement | null) {
  const cell = target.closest('tbody td, tbody th');
  if (!cell || !target.matches(':focus-visible')) return;
  const header = copyOfHeader?.offsetParent;
  const height = header instanceof HTMLElement ? header.offsetHeight + Number.parseFloat(getComputedStyle(header).insetBlockStart) : 0;
  table.style.setProperty(propertyName('table-header-height'), `${height}px`);
  cell.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}
