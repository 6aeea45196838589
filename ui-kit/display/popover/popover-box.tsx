import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, type RefObject, useId, useLayoutEffect, useRef, useState } from 'react';
import { FocusScope, useObjectRef } from 'react-aria';
import { Layer, placeInWindow } from '../../behaviour/layer.tsx';
import { usePlacement } from '../../behaviour/use-placement.ts';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { arrowDepth, choosePlace, type Position, type Side } from './choose-place.ts';
import styles from './popover.module.css';

export interface PopoverBoxProps extends ComponentProps<'div'> {
  /** What it points at, and where the focus goes back to. */
  opener: RefObject<HTMLElement | SVGElement | null>;
  /**
   * Called when the operator wants it gone: by Escape, by its dismiss button, by a press beside it, or with Tab. It is a dialog then, and has the
   * focus. Without it, it only shows something.
   */
  onClose?: () => void;
  /** Stays open while the operator works in the page beside it: only Escape and its dismiss button close it. */
  stays?: boolean;
  /** The title, which is also its name. Without one a dialog needs an `aria-label`. */
  header?: ReactNode;
  /** What the button that closes it is called. `false` leaves it out. */
  dismissLabel?: string | false;
  /** The side of the opener that it lies on, if there is room. */
  side?: Side;
  /** How wide it may become; `content` sets no limit but the window. */
  size?: 'small' | 'medium' | 'large' | 'content';
  /** As wide as its size, however short its content. */
  fixedWidth?: boolean;
  variant?: 'annotation' | 'chart';
}

/** A small box that points at its opener, there while it is open. */
export function PopoverBox({
  opener,
  onClose,
  stays,
  header,
  dismissLabel,
  side = 'right',
  size = 'medium',
  fixedWidth,
  variant,
  className,
  ref,
  children,
  ...rest
}: PopoverBoxProps) {
  const texts = useTexts();
  const headerId = useId();
  const container = useObjectRef(ref);
  const body = useRef<HTMLDivElement>(null);
  const { position, arrowStart } = usePlace(side, container, body, opener);

  const dismiss = onClose && dismissLabel !== false && (
    <div className={styles.dismiss}>
      <Button variant="icon" icon="close" aria-label={dismissLabel ?? texts.close} onClick={onClose} />
    </div>
  );
  const dialog = { role: 'dialog', 'aria-labelledby': header && !rest['aria-label'] ? headerId : undefined, tabIndex: -1 };
  const isAnnotation = variant === 'annotation';
  return (
    // The page does not lie over what stands in a modal dialog.
    <Layer opener={opener} onClose={onClose} stays={stays} container={opener.current?.closest('[aria-modal="true"]')}>
      <FocusScope autoFocus={Boolean(onClose)}>
        <div {...(onClose && dialog)} {...rest} ref={container} className={clsx(styles.container, className)}>
          {position && <Arrow position={position} start={arrowStart} isInfo={isAnnotation} />}
          <div
            className={clsx(
              styles['container-body'],
              size !== 'content' && styles[`container-body-size-${size}`],
              fixedWidth && styles['fixed-width'],
              isAnnotation && styles['container-body-variant-annotation'],
            )}
          >
            <div
              ref={body}
              className={clsx(
                styles.body,
                variant === 'chart' && styles['body-variant-chart'],
                dismiss && !header && styles['has-dismiss'],
              )}
            >
              {header ? (
                <div className={clsx(styles['header-row'], dismiss && styles['has-dismiss'])}>
                  {dismiss}
                  <div className={styles.header}>
                    <h2 id={headerId}>{header}</h2>
                  </div>
                </div>
              ) : (
                dismiss
              )}
              <div className={styles.content}>
                {/* Its first control has the focus, else the dismiss button, else the popover itself. */}
                <FocusScope autoFocus={Boolean(onClose)}>{children}</FocusScope>
              </div>
            </div>
          </div>
        </div>
      </FocusScope>
    </Layer>
  );
}

function Arrow({ position, start, isInfo }: { position: Position; start?: number; isInfo: boolean }) {
  const edge = position === 'top-responsive' ? 'insetBlockEnd' : 'insetBlockStart';
  return (
    <div
      className={clsx(styles['container-arrow'], position !== 'bottom-responsive' && styles[`container-arrow-position-${position}`])}
      style={start !== undefined ? { [edge]: -arrowDepth, insetInlineStart: start } : undefined}
    >
      <div className={clsx(styles.arrow, styles[`arrow-position-${position}`], isInfo && styles['arrow-variant-info'])}>
        <div className={styles['arrow-outer']} />
        <div className={styles['arrow-inner']} />
      </div>
    </div>
  );
}

/** Keeps the popover at its opener, and in the window. */
function usePlace(
  side: Side,
  popover: RefObject<HTMLElement | null>,
  body: RefObject<HTMLElement | null>,
  opener: RefObject<Element | null>,
) {
  const [position, setPosition] = useState<Position>();
  const [arrowStart, setArrowStart] = useState<number>();

  const update = () => {
    if (!popover.current || !body.current || !opener.current) return;
    const { clientWidth: width, clientHeight: height } = document.documentElement;
    const { top, bottom, left, right } = opener.current.getBoundingClientRect();
    const isRightToLeft = getComputedStyle(opener.current).direction === 'rtl';
    const size = {
      width: popover.current.offsetWidth,
      // As high as it would be if nothing limited it.
      height: popover.current.offsetHeight + body.current.scrollHeight - body.current.clientHeight,
    };
    const openerBox = { top, bottom, start: isRightToLeft ? width - right : left, end: isRightToLeft ? width - left : right };
    const place = choosePlace(side, position, openerBox, size, { width, height });
    body.current.style.maxBlockSize = place.maxHeight ? `${place.maxHeight}px` : '';
    placeInWindow(popover.current, { x: isRightToLeft ? width - place.start - size.width : place.start, y: place.top });
    setPosition(place.position);
    setArrowStart(place.arrowStart);
  };
  usePlacement(popover, opener, update);
  // What it points at may have moved with the page around it.
  useLayoutEffect(update);

  return { position, arrowStart };
}
