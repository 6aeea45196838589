import { clsx } from 'clsx';
import {
  type ComponentProps,
  type MouseEvent,
  type PointerEvent,
  type ReactNode,
  type RefObject,
  useId,
  useLayoutEffect,
  useRef,
} from 'react';
import { FocusScope } from 'react-aria';
import { Layer } from '../../behaviour/layer.tsx';
import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';
import { propertyName } from '../../tokens/properties.ts';
import styles from './modal.module.css';

export interface ModalProps extends ComponentProps<'div'> {
  /** The title, which is also its name. */
  header: ReactNode;
  /** The buttons that end it, "Cancel" first. */
  footer?: ReactNode;
  size?: 'small' | 'medium' | 'large' | 'x-large' | 'xx-large' | 'max';
  /** How wide it may be, in place of a size. */
  customWidth?: string;
  /** How high it is. What is too long for it scrolls between header and footer. */
  customHeight?: string;
  position?: 'top' | 'center';
  /** Lets the content reach the edges. */
  noPaddings?: boolean;
  /** Called when the operator wants it gone: by Escape, by its dismiss button, or by a press beside it, which may have been a slip. */
  onClose: (by?: 'overlay') => void;
}

/**
 * A dialog over the whole page, there while it is open. The first control of its content has the focus, else that of its footer; afterwards what
 * had it before. With the role `alertdialog` its content is read out at once.
 */
export function Modal({
  header,
  footer,
  size = 'medium',
  customWidth,
  customHeight,
  position = 'center',
  noPaddings,
  onClose,
  className,
  style,
  children,
  ...rest
}: ModalProps) {
  const texts = useTexts();
  const opener = useRef(document.activeElement as HTMLElement | null);
  const id = useId();
  const content = useRef<HTMLDivElement>(null);
  const overlayProps = useOverlayPress(() => onClose('overlay'));
  useScrollingByKeys(content, Boolean(customHeight));
  return (
    <Layer opener={opener} onClose={() => onClose()} modal>
      <div {...overlayProps} className={clsx(styles.root, className)} style={style}>
        <div className={clsx(styles['focus-lock'], styles[`position-${position}`])}>
          <div
            role="dialog"
            aria-modal
            aria-labelledby={rest['aria-label'] ? undefined : `${id}-header`}
            aria-describedby={rest.role === 'alertdialog' ? `${id}-content` : undefined}
            tabIndex={-1}
            {...rest}
            className={clsx(styles.dialog, customWidth ? styles['custom-width'] : styles[size], customHeight && styles['custom-height'])}
            style={{ [propertyName('modal-custom-width')]: customWidth, [propertyName('modal-custom-height')]: customHeight }}
          >
            <div className={clsx(styles.container, customHeight && styles['custom-height-container'])}>
              <div className={styles.header}>
                <h2 id={`${id}-header`} className={styles.title}>
                  {header}
                </h2>
                <Button variant="modal-dismiss" icon="close" aria-label={texts.close} onClick={() => onClose()} />
              </div>
              <FocusScope autoFocus>
                <div
                  ref={content}
                  id={`${id}-content`}
                  className={clsx(styles.content, noPaddings && styles['no-paddings'], customHeight && styles['custom-height-content'])}
                >
                  {children}
                </div>
                {footer && (
                  <div className={styles.footer}>
                    <div className={styles.actions}>{footer}</div>
                  </div>
                )}
              </FocusScope>
            </div>
          </div>
        </div>
      </div>
    </Layer>
  );
}

/** A text that is selected from the dialog outwards ends on the overlay, too, but is no press on it. */
function useOverlayPress(onPress: () => void) {
  const pressed = useRef<EventTarget>(null);
  return {
    onPointerDown: ({ target }: PointerEvent) => {
      pressed.current = target;
    },
    onClick: ({ target, currentTarget, detail }: MouseEvent) => {
      // The second press of a double click was meant for the button that opened the dialog.
      const isFirst = detail < 2;
      if (isFirst && target === currentTarget && pressed.current === currentTarget) onPress();
    },
  };
}

/** What scrolls can be reached by keyboard: where it holds no control, it takes the focus itself. */
function useScrollingByKeys(ref: RefObject<HTMLElement | null>, isScrolling: boolean) {
  useLayoutEffect(() => {
    const hasControl = ref.current?.querySelector('a[href], button, input, select, textarea, [tabindex="0"]');
    if (isScrolling && !hasControl) ref.current?.setAttribute('tabindex', '0');
    else ref.current?.removeAttribute('tabindex');
  });
}
