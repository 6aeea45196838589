import { clsx } from 'clsx';
import { type ComponentProps, createContext, type FocusEvent, type ReactNode, useRef } from 'react';
import styles from './container.module.css';
import { useStuck } from './use-stuck.ts';

export interface ContainerProps extends ComponentProps<'div'> {
  /** `stacked` containers that follow each other share one frame. */
  variant?: 'default' | 'stacked';
  header?: ReactNode;
  /** For a container without a frame: in another component, as wide as the page, or with a frame around the header alone. */
  headerVariant?: 'embedded' | 'full-page' | 'cards';
  /** The header stays in view while the content scrolls by under it. */
  stickyHeader?: boolean;
  footer?: ReactNode;
  /** A picture, a video or an embedded page, above the rest or beside it. */
  media?: ReactNode;
  mediaPosition?: 'top' | 'side';
  /** Makes it as high as what it stands in; the content scrolls in it. */
  fitHeight?: boolean;
  disableHeaderPaddings?: boolean;
  /** Also those of the footer. */
  disableContentPaddings?: boolean;
  /** For content that stays in the page while nothing of it is shown. */
  hasHiddenContent?: boolean;
}

/** Whether the container's header, which this is read in, sticks at the moment. */
export const StuckContext = createContext(false);

/** A frame around what belongs together. */
export function Container({
  variant = 'default',
  header,
  headerVariant,
  stickyHeader = false,
  footer,
  media,
  mediaPosition = 'top',
  fitHeight,
  disableHeaderPaddings,
  disableContentPaddings,
  hasHiddenContent,
  className,
  children,
  ...rest
}: ContainerProps) {
  const headerElement = useRef<HTMLDivElement>(null);
  const isSticky = stickyHeader && Boolean(header);
  const { isStuck, isAtEnd } = useStuck(headerElement, isSticky);
  const edge = isSticky && <div className={styles.edge} />;
  return (
    <div
      {...rest}
      className={clsx(
        styles.root,
        !headerVariant && styles[`variant-${variant}`],
        fitHeight && styles['fit-height'],
        media && styles[`with-${mediaPosition}-media`],
        isSticky && styles['sticky-enabled'],
        isAtEnd && styles['with-stuck-sticky-header-at-bottom'],
        className,
      )}
    >
      {media && <div className={clsx(styles.media, styles[`media-${mediaPosition}`])}>{media}</div>}
      <div className={clsx(styles['content-wrapper'], fitHeight && styles['content-wrapper-fit-height'])}>
        {edge}
        {header && (
          <div
            ref={headerElement}
            className={clsx(
              styles.header,
              headerVariant && styles[`header-variant-${headerVariant}`],
              styles[`header-sticky-${isSticky ? 'enabled' : 'disabled'}`],
              isStuck && styles['header-stuck'],
              media && styles['header-with-media'],
              (hasHiddenContent || !children) && !footer && styles['with-hidden-content'],
              !disableHeaderPaddings && styles['with-paddings'],
            )}
          >
            {edge}
            {isStuck && headerVariant === 'full-page' && <div className={styles['header-cover']} />}
            <StuckContext value={isStuck}>{header}</StuckContext>
          </div>
        )}
        {children && (
          <div className={clsx(styles.content, fitHeight && styles['content-fit-height'])}>
            {/* biome-ignore lint/a11y/noStaticElementInteractions: it only hears of the focus of what is in it. */}
            <div
              onFocus={isSticky ? (event) => revealFocus(event, headerElement.current as HTMLElement) : undefined}
              className={clsx(styles['content-inner'], header && styles['with-header'], !disableContentPaddings && styles['with-paddings'])}
            >
              {children}
            </div>
          </div>
        )}
        {footer && (
          <div className={clsx(styles.footer, styles['with-divider'], !disableContentPaddings && styles['with-paddings'])}>{footer}</div>
        )}
      </div>
    </div>
  );
}

/** Scrolls what the keyboard has brought the focus to out from under the header that stays in view. */
function revealFocus({ target, currentTarget: content }: FocusEvent<HTMLElement>, header: HTMLElement) {
  if (!content.contains(target) || !target.matches(':focus-visible')) return;
  target.style.scrollMarginBlockStart = `${header.offsetHeight}px`;
  target.scrollIntoView({ block: 'nearest', inline: 'nearest' });
  target.style.scrollMarginBlockStart = '';
}
