import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, type RefObject, useId, useState } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import styles from './popover.module.css';
import { PopoverBox, type PopoverBoxProps } from './popover-box.tsx';

interface Trigger {
  ref: RefObject<HTMLButtonElement | null>;
  id: string;
  'aria-haspopup': 'dialog';
  'aria-expanded': boolean;
  onClick: () => void;
}

export interface PopoverProps
  extends Omit<ComponentProps<'button'>, 'content' | 'children'>,
    Pick<PopoverBoxProps, 'header' | 'dismissLabel' | 'side' | 'size' | 'fixedWidth'> {
  /** What it shows. */
  content: ReactNode;
  /** The text that opens it. A function makes a control of its own of what it is given: `{(trigger) => <Button {...trigger}>Details</Button>}`. */
  children: ReactNode | ((trigger: Trigger) => ReactNode);
  /** Whether the text stands within other text. */
  inline?: boolean;
  /** Cuts the text where there is no room for it. */
  ellipsis?: boolean;
  noWrap?: boolean;
}

/** A text, or another control, that opens a small box with more about it. */
export function Popover({
  content,
  header,
  dismissLabel,
  side,
  size,
  fixedWidth,
  inline,
  ellipsis,
  noWrap,
  className,
  style,
  children,
  ref,
  ...rest
}: PopoverProps) {
  const opener = useObjectRef(ref);
  const ownId = useId();
  const [isOpen, setOpen] = useState(false);
  const id = rest.id ?? ownId;
  const trigger: Trigger = {
    ref: opener,
    id,
    'aria-haspopup': 'dialog',
    'aria-expanded': isOpen,
    onClick: () => setOpen(!isOpen),
  };
  return (
    <>
      {typeof children === 'function' ? (
        children(trigger)
      ) : (
        <span className={clsx(styles.root, noWrap && styles['no-wrap'], className)} style={style} hidden={rest.hidden}>
          <button
            type="button"
            {...mergeProps(rest, trigger)}
            className={clsx(
              styles.trigger,
              styles[inline ? 'trigger-type-text-inline' : 'trigger-type-text'],
              ellipsis && styles['overflow-ellipsis'],
            )}
          >
            {children}
          </button>
        </span>
      )}
      {isOpen && (
        <PopoverBox
          opener={opener}
          onClose={() => setOpen(false)}
          aria-describedby={`${id}-content`}
          {...(header ? { header } : { 'aria-labelledby': id })}
          {...{ dismissLabel, side, size, fixedWidth }}
        >
          <div id={`${id}-content`}>{content}</div>
        </PopoverBox>
      )}
    </>
  );
}
