import { clsx } from 'clsx';
import { type ComponentProps, type RefObject, useEffect, useRef, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { Layer } from '../../behaviour/layer.tsx';
import { usePlacement } from '../../behaviour/use-placement.ts';
import { breakpoints } from '../../tokens/breakpoints.ts';
import { propertyName } from '../../tokens/properties.ts';
import styles from './dropdown.module.css';
import { positionDropdown } from './position-dropdown.ts';

export interface DropdownProps extends ComponentProps<'div'> {
  /** The control at whose edge it stands. */
  opener: RefObject<HTMLElement | null>;
  /** Where it stands, if its opener is only a part of the control. */
  anchor?: RefObject<HTMLElement | null>;
  onClose: () => void;
  /** Whether it may be wider than its opener. */
  fitContent?: boolean;
}

/** A panel at a control, there while it is open. What in it is too long scrolls by itself: it has to be able to shrink. */
export function Dropdown({ opener, anchor = opener, onClose, fitContent = false, className, ref, children, ...rest }: DropdownProps) {
  const panel = useObjectRef(ref);
  const content = useRef<HTMLDivElement>(null);
  const dropsUp = usePlace(panel, content, anchor, fitContent);
  const isEntering = useFirstFrame();
  return (
    <Layer opener={opener} onClose={onClose}>
      <div
        {...rest}
        ref={panel}
        data-animating={isEntering}
        className={clsx(styles.dropdown, dropsUp && styles['dropdown-drop-up'], className)}
      >
        <div className={styles['dropdown-content-wrapper']}>
          <div ref={content} className={styles['dropdown-content']}>
            {children}
          </div>
        </div>
      </div>
    </Layer>
  );
}

function useFirstFrame() {
  const [isFirst, setFirst] = useState(true);
  useEffect(() => {
    const frame = requestAnimationFrame(() => setFirst(false));
    return () => cancelAnimationFrame(frame);
  }, []);
  return isFirst;
}

/** Keeps the panel at its opener, on the side that has room. Gives whether that is above. */
function usePlace(
  panel: RefObject<HTMLElement | null>,
  content: RefObject<HTMLElement | null>,
  opener: RefObject<HTMLElement | null>,
  fitContent: boolean,
) {
  const [dropsUp, setDropsUp] = useState(false);
  usePlacement(panel, opener, () => {
    if (panel.current && content.current && opener.current)
      setDropsUp(place(panel.current, content.current, opener.current, fitContent).dropBlockStart);
  });
  return dropsUp;
}

/** How far it stays away from the edges of the window. */
const margin = 8;

function place(panel: HTMLElement, content: HTMLElement, opener: HTMLElement, fitContent: boolean) {
  const { clientWidth, clientHeight } = document.documentElement;
  const { top, bottom, left, right, width } = opener.getBoundingClientRect();
  const isRightToLeft = getComputedStyle(opener).direction === 'rtl';
  const triggerRect = {
    insetBlockStart: top,
    insetBlockEnd: bottom,
    insetInlineStart: isRightToLeft ? clientWidth - right : left,
    insetInlineEnd: isRightToLeft ? clientWidth - left : right,
  };

  const widest = Math.max(clientWidth - triggerRect.insetInlineStart, triggerRect.insetInlineEnd) - margin;
  panel.style.setProperty(propertyName('dropdown-default-min-width'), `${width}px`);
  panel.style.setProperty(propertyName('dropdown-default-max-width'), `${fitContent ? Math.max(width, widest) : width}px`);
  Object.assign(panel.style, { insetBlockStart: '', insetBlockEnd: '' });

  const below = clientHeight - bottom - margin;
  const above = top - margin;
  // What does not fit below stands where there is more room. Never without a limit, which would put what is scrolled in it back to its start.
  content.style.maxBlockSize = `${Math.max(above, below)}px`;
  const position = {
    dropBlockStart: panel.offsetHeight > below && above > below,
    dropInlineStart: triggerRect.insetInlineStart + panel.offsetWidth > clientWidth && triggerRect.insetInlineEnd >= panel.offsetWidth,
  };
  // Above its opener, the field in which the operator types would move with each option that goes.
  content.style.minBlockSize = position.dropBlockStart ? `${Math.min(content.offsetHeight, above)}px` : '';
  positionDropdown({ position, dropdownElement: panel, triggerRect, isMobile: matchMedia(breakpoints.mobile).matches });
  return position;
}
