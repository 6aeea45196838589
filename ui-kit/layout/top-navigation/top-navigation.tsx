/*
 * Lays out the identity, the search and the utilities in a row, and moves utilities from the end
 * into an overflow menu when they do not fit. To know what fits, it renders a second, inert copy
 * with all utilities and the More button, and measures that copy against the real row. The
 * resulting count splits the list in two: the front stays in the bar, the rest goes to the menu.
 * All links pass through `withFollow` first, so the host hears of them from either place.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, type RefObject, useLayoutEffect, useRef, useState } from 'react';
import { useObjectRef } from 'react-aria';
import { passFocusOn } from '../../behaviour/focus-beside.ts';
import { useTexts } from '../../texts.ts';
import { useWidthClass } from '../../tokens/use-width.ts';
import { OverflowMenu } from './overflow-menu.tsx';
import styles from './top-navigation.module.css';
import { type OnFollow, type Utility, withFollow } from './utilities.ts';
import { UtilityControl } from './utility-control.tsx';
import { UtilityMenuTrigger, type UtilityMenuTriggerProps } from './utility-menu-trigger.tsx';

interface Identity {
  href: string;
  title?: string;
  /** With an empty `alt` where the title says it all. */
  logo?: { src: string; alt: string };
}

export interface TopNavigationProps extends ComponentProps<'header'> {
  /** Leads to the start page. */
  identity: Identity;
  /** A search field. */
  search?: ReactNode;
  /** From the last one on they move into a menu when there is no room. */
  utilities?: readonly Utility[];
  /** Called when a link is followed in this window. Who leads there by other means calls `event.preventDefault()`. */
  onFollow?: OnFollow;
}

/**
 * Keyed by the width class of the bar itself, so a narrow bar in a wide window gets the narrow
 * form.
 */
const forms = { xs: 'wide', xxs: 'medium', default: 'narrow' } as const;

/** The bar across the top of the application. */
export function TopNavigation({ identity, search, utilities = [], onFollow, className, ref, ...rest }: TopNavigationProps) {
  // The bar needs the element for its own measuring, even when the caller passes no ref.
  const bar = useObjectRef(ref);
  const row = useRef<HTMLDivElement>(null);
  const copy = useRef<HTMLDivElement>(null);
  const form = forms[useWidthClass(bar)];
  const isNarrow = form === 'narrow';
  const offset = form === 'wide' ? 'xxl' : 'l';

  const all = utilities.map((utility) => withFollow(utility, onFollow));
  // Infinite until the first measurement. `slice` then keeps every utility in the bar and leaves
  // none for the menu.
  const count = useFittingCount(row, copy);
  const moved = all.slice(count);

  const title = <IdentityLink {...withFollow(identity, onFollow)} isNarrow={isNarrow} />;
  // The copy calls this without a field: the box takes up the same room, but the search is not
  // mounted twice.
  const renderSearch = (field?: ReactNode) =>
    search && (
      <div className={styles.inputs}>
        <div className={clsx(styles.search, isNarrow && styles['search-expanded'])}>{field}</div>
      </div>
    );
  // Only the very last utility gets the offset. When some have moved, that one is not in the bar,
  // and the More button carries the offset at the end instead. The comparison is by identity, so
  // `shown` has to hold records from `all`.
  const renderUtilities = (shown: Utility[], isCopy: boolean) =>
    shown.map((utility) => (
      <UtilityControl key={utility.text} utility={utility} isCopy={isCopy} offset={utility === all.at(-1) ? offset : undefined} />
    ));
  return (
    <header
      {...rest}
      ref={bar}
      className={clsx('brennui-context-top-navigation', styles['top-navigation'], form !== 'wide' && styles[form], className)}
    >
      <div ref={row} className={styles['padding-box']}>
        {title}
        {renderSearch(search)}
        {all.length > 0 && (
          <div className={styles.utilities}>
            {renderUtilities(all.slice(0, count), false)}
            {moved.length > 0 && <Overflow utilities={moved} offset={offset} />}
          </div>
        )}
      </div>
      {/* Tells how wide everything is when it has room. */}
      <div ref={copy} inert className={clsx(styles.virtual, styles.hidden)}>
        {title}
        {renderSearch()}
        <div className={styles.utilities}>{renderUtilities(all, true)}</div>
        <div className={styles.utilities}>
          <div className={overflowWrapper}>
            <UtilityMenuTrigger icon="ellipsis" offset={offset} />
          </div>
        </div>
      </div>
    </header>
  );
}

interface IdentityLinkProps extends Identity {
  onClick?: ComponentProps<'a'>['onClick'];
  isNarrow: boolean;
}

const IdentityLink = ({ href, title, logo, onClick, isNarrow }: IdentityLinkProps) => (
  <div className={clsx(styles.identity, !logo && styles['no-logo'])}>
    <a href={href} onClick={onClick} className={styles['identity-link']}>
      {logo && <img src={logo.src} alt={logo.alt} className={clsx(styles.logo, isNarrow && styles.narrow)} />}
      {title && <span className={styles.title}>{title}</span>}
    </a>
  </div>
);

/**
 * Shared by the real More button and the one in the copy, so that the measured width is the width
 * it will have.
 */
const overflowWrapper = clsx(styles['utility-wrapper'], styles['utility-type-menu-dropdown']);

/** Opens the menu of what has no room. */
function Overflow({ utilities, offset }: { utilities: Utility[]; offset: UtilityMenuTriggerProps['offset'] }) {
  const texts = useTexts();
  const trigger = useRef<HTMLButtonElement>(null);
  // Lives as long as something is moved. When the bar grows and all utilities fit, this component
  // goes, and an open dialog goes with it.
  const [isOpen, setOpen] = useState(false);
  return (
    <div ref={passFocusOn} className={overflowWrapper}>
      <UtilityMenuTrigger
        ref={trigger}
        icon="ellipsis"
        offset={offset}
        aria-label={texts.more}
        aria-haspopup="dialog"
        aria-expanded={isOpen}
        onClick={() => setOpen(true)}
      />
      {isOpen && <OverflowMenu utilities={utilities} opener={trigger} onClose={() => setOpen(false)} />}
    </div>
  );
}

/** Gives how many utilities have room in the row. */
function useFittingCount(row: RefObject<HTMLElement | null>, copy: RefObject<HTMLElement | null>) {
  const [count, setCount] = useState(Number.POSITIVE_INFINITY);
  // After every render: anything in the bar may have changed.
  useLayoutEffect(() => {
    // The count comes from the copy and not from the row, because the row no longer holds what has
    // been moved out.
    const [shown, natural] = [row.current, copy.current];
    if (!shown || !natural) return;
    const measure = () => setCount(countFitting(shown, natural));
    // Runs before the browser paints, so a bar that is too full is corrected before it can be
    // seen. Setting the same count again changes nothing, which ends the round of render and
    // measurement.
    measure();
    // Pictures and fonts come in later.
    const observer = new ResizeObserver(measure);
    // The row is watched for a change of room, the parts of the copy for a change in what they
    // need.
    for (const element of [shown, ...natural.children]) observer.observe(element);
    return () => observer.disconnect();
  });
  return count;
}

function countFitting(row: HTMLElement, copy: HTMLElement) {
  // Read from the back, because the search is optional: the More button is last and the utilities
  // come before it, whatever stands in front.
  const [overflow, utilities, ...others] = [...copy.children].reverse() as [Element, Element, ...Element[]];
  let room = widthOf(row) - Number.parseFloat(getComputedStyle(row).paddingInlineStart);
  for (const element of others) room -= widthOf(element);
  // When everything fits, no room is kept for the More button, as it will not be shown.
  if (widthOf(utilities) <= room) return utilities.childElementCount;

  room -= widthOf(overflow);
  // The index of the first utility without room is also the number of those before it. With 250
  // left and utilities of 100 each, the room goes to 150, 50 and -50, so the index is 2 and two
  // stay.
  return [...utilities.children].findIndex((utility) => {
    room -= widthOf(utility);
    return room < 0;
  });
}

/**
 * The computed size keeps fractions of a pixel, which `offsetWidth` would round away.
 */
const widthOf = (element: Element) => Number.parseFloat(getComputedStyle(element).inlineSize);
