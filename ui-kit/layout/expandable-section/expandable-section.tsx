/*
 * Renders a heading with a button that shows or hides the content below it. One state, held here
 * or by the owner, drives the caret, the ARIA attributes and the classes of both parts. The
 * variant decides how the heading is built and whether trigger and content go into a `Container`
 * or simply follow each other. The children are rendered in either state, and that is why what
 * they hold outlasts closing.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useId, useState } from 'react';
import { useControlledState } from 'react-stately/useControlledState';
import { Icon } from '../../display/icon/icon.tsx';
import { Container } from '../container/container.tsx';
import { Header, type HeaderProps } from '../header/header.tsx';
import styles from './expandable-section.module.css';

/**
 * Props not named here, `ref` among them, go to the button, while `className` and `style` go to
 * the element around the whole section. The button's own `onChange` is taken out because the one
 * below gets a boolean, not an event.
 */
export interface ExpandableSectionProps extends Omit<ComponentProps<'button'>, 'onChange'> {
  /** In `navigation` only the caret opens the section, so that the header can be a link. */
  variant?: 'default' | 'inline' | 'footer' | 'navigation' | 'container' | 'compact';
  header: ReactNode;
  /**
   * Without it the heading is an `h3`. A `container` passes it on to `Header` as it is, and
   * `navigation` makes no heading and ignores it.
   */
  headingLevel?: HeaderProps['level'];
  /** Buttons beside the heading, in all variants but `navigation`. */
  headerActions?: ReactNode;
  /** How many there are of what the heading names. This and the next two are for a `container`. */
  headerCounter?: ReactNode;
  headerInfo?: ReactNode;
  headerDescription?: ReactNode;
  /**
   * Once given, the owner holds the state: a click only calls `onChange`, and the section follows
   * when this prop changes. Left out, the section starts from `defaultExpanded` and keeps its own
   * state.
   */
  expanded?: boolean;
  defaultExpanded?: boolean;
  onChange?: (expanded: boolean) => void;
}

/** Shows its content when the operator opens it. The content keeps its state while it is closed. */
export function ExpandableSection({
  variant = 'default',
  header,
  headingLevel,
  headerActions,
  headerCounter,
  headerInfo,
  headerDescription,
  expanded,
  defaultExpanded = false,
  onChange,
  onClick,
  className,
  style,
  children,
  ...rest
}: ExpandableSectionProps) {
  // Keeps the ids of header and content unique on a page with several sections, so that the ARIA
  // references meet the right elements.
  const id = useId();
  const [isExpanded, setExpanded] = useControlledState(expanded, defaultExpanded, onChange);
  // What is open from the start has not been opened: it does not fade in.
  const [wasClosed, setWasClosed] = useState(!isExpanded);
  // Setting state while rendering makes React render again at once, before the children. The
  // condition is false by then, so this does not loop. A section open from the start begins with
  // `false`, gets `true` when first closed, and fades in at the next opening.
  if (!isExpanded && !wasClosed) setWasClosed(true);

  const isContainer = variant === 'container';
  const Heading = headingLevel ?? 'h3';
  // The order matters: a caller may replace `type`, but the ARIA state and the click handler come
  // after `rest` and cannot be overwritten by it.
  const control: ComponentProps<'button'> = {
    type: 'button',
    ...rest,
    'aria-expanded': isExpanded,
    'aria-controls': `${id}content`,
    // The caller's handler runs first and can keep the section as it is by calling
    // `preventDefault`.
    onClick(event) {
      onClick?.(event);
      if (!event.defaultPrevented) setExpanded(!isExpanded);
    },
  };
  const caret = (
    <Icon
      name="caret-down-filled"
      size={isContainer ? 'medium' : 'normal'}
      height="line"
      className={clsx(styles.icon, isExpanded && styles.expanded)}
    />
  );
  // The heading is the button's content here, so a click on its text opens the section too.
  // `navigation` does not use this button.
  const button = (
    <button
      {...control}
      className={clsx(styles['expand-button'], styles['click-target'], styles[isContainer ? 'header-container-button' : 'header-button'])}
    >
      <span className={clsx(styles['icon-container'], isContainer && styles['icon-container-container'])}>{caret}</span>
      <span className={styles['header-text']}>{header}</span>
    </button>
  );

  const writeHeading = () => {
    // The header may be a link, and a link must not stand inside a button. So the two are
    // siblings, and the button, which has no text, is named by the header's id.
    if (variant === 'navigation')
      return (
        <>
          <button
            aria-labelledby={`${id}header`}
            {...control}
            className={clsx(styles['expand-button'], styles['click-target'], styles['icon-container'])}
          >
            {caret}
          </button>
          <div id={`${id}header`} className={styles['header-text']}>
            {header}
          </div>
        </>
      );
    if (isContainer)
      return (
        <div className={styles['header-container']}>
          <Header level={headingLevel} counter={headerCounter} info={headerInfo} description={headerDescription} actions={headerActions}>
            {button}
          </Header>
        </div>
      );
    // The actions stand beside the heading, not in it, so their labels do not become part of its
    // text.
    return (
      <div className={styles['header-actions-wrapper']}>
        <Heading className={styles['header-wrapper']}>{button}</Heading>
        {headerActions}
      </div>
    );
  };

  const trigger = (
    <div
      className={clsx(
        styles.wrapper,
        styles[`wrapper-${variant}`],
        variant === 'navigation' && styles['header-navigation'],
        isExpanded && [styles['wrapper-expanded'], styles['trigger-expanded']],
        isContainer && !isExpanded && !headerActions && styles['wrapper-not-expanded-without-actions'],
      )}
    >
      {writeHeading()}
    </div>
  );
  // Stays mounted while closed, and `aria-controls` always has its target. `content-enter` needs
  // both an open section and an earlier closed state.
  const content = (
    <div
      id={`${id}content`}
      className={clsx(
        styles.content,
        variant !== 'navigation' && variant !== 'container' && styles[`content-${variant}`],
        isExpanded && styles['content-expanded'],
        isExpanded && wasClosed && styles['content-enter'],
      )}
    >
      {children}
    </div>
  );
  // `hidden` reaches the button through `rest` and is repeated here, as otherwise the content
  // would stay when the button goes. A closed container also drops its content paddings, which
  // would leave an empty strip under the header.
  return (
    <div className={clsx(styles.root, className)} style={style} hidden={rest.hidden}>
      {isContainer ? (
        <Container header={trigger} disableHeaderPaddings disableContentPaddings={!isExpanded} hasHiddenContent={!isExpanded}>
          {content}
        </Container>
      ) : (
        <>
          {trigger}
          {content}
        </>
      )}
    </div>
  );
}
