import { type RefObject, useLayoutEffect, useRef } from 'react';
import styles from './sticky-scrollbar.module.css';

export interface StickyScrollbarProps {
  /** What stands right before, and scrolls sideways with its own scrollbar hidden. */
  wrapper: RefObject<HTMLElement | null>;
}

/** The scrollbar of something so long that its own would be out of sight: it stays at the bottom of the view. */
export function StickyScrollbar({ wrapper }: StickyScrollbarProps) {
  const strip = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    if (wrapper.current && strip.current) return link(wrapper.current, strip.current);
  }, [wrapper]);
  return (
    <div
      ref={strip}
      aria-hidden
      tabIndex={-1}
      // A press leaves the focus where it is, and scrolls nevertheless.
      onMouseDown={(event) => event.preventDefault()}
      className={styles['sticky-scrollbar']}
    >
      <div className={styles['sticky-scrollbar-content']} />
    </div>
  );
}

/** Fits the strip to what it scrolls, and keeps both at the same place. */
function link(wrapper: HTMLElement, strip: HTMLElement) {
  const content = strip.firstElementChild as HTMLElement;
  let place = 0;

  const measure = () => {
    const { scrollWidth, clientWidth } = wrapper;
    content.style.inlineSize = `${scrollWidth}px`;
    strip.classList.toggle(styles['sticky-scrollbar-visible'], scrollWidth > clientWidth);
    follow(wrapper, strip);
    // Some systems lay their scrollbars over the content.
    const takesRoom = strip.clientHeight < strip.scrollHeight;
    strip.classList.toggle(styles['sticky-scrollbar-offset'], takesRoom);
    strip.classList.toggle(styles['sticky-scrollbar-native-invisible'], !takesRoom);
    findEnd();
  };
  const findEnd = () => {
    strip.dataset.stuck = String(strip.getBoundingClientRect().bottom < wrapper.getBoundingClientRect().bottom);
  };
  const follow = (from: HTMLElement, to: HTMLElement) => {
    // The event that answers a change made here comes late: taken for the operator's, it would hold up who has scrolled on.
    if (from.scrollLeft === place) return;
    to.scrollLeft = from.scrollLeft;
    place = to.scrollLeft;
  };
  const onScroll = ({ target }: Event) => {
    if (target === wrapper) follow(wrapper, strip);
    else if (target === strip) follow(strip, wrapper);
    else findEnd();
  };

  measure();
  const observer = new ResizeObserver(measure);
  for (const element of [wrapper, ...wrapper.children]) observer.observe(element);
  document.addEventListener('scroll', onScroll, true);
  return () => {
    observer.disconnect();
    document.removeEventListener('scroll', onScroll, true);
  };
}
