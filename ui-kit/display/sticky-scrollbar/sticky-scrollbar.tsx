import { type RefObject, useLayoutEffect, useRef } from 'react';
import { linkScrolling } from '../../behaviour/link-scrolling.ts';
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
  const findEnd = () => {
    strip.dataset.stuck = String(strip.getBoundingClientRect().bottom < wrapper.getBoundingClientRect().bottom);
  };
  const measure = () => {
    const { scrollWidth, clientWidth } = wrapper;
    content.style.inlineSize = `${scrollWidth}px`;
    strip.classList.toggle(styles['sticky-scrollbar-visible'], scrollWidth > clientWidth);
    strip.scrollLeft = wrapper.scrollLeft;
    // Some systems lay their scrollbars over the content.
    const takesRoom = strip.clientHeight < strip.scrollHeight;
    strip.classList.toggle(styles['sticky-scrollbar-offset'], takesRoom);
    strip.classList.toggle(styles['sticky-scrollbar-native-invisible'], !takesRoom);
    findEnd();
  };

  measure();
  const observer = new ResizeObserver(measure);
  for (const element of [wrapper, ...wrapper.children]) observer.observe(element);
  const unlink = linkScrolling(wrapper, strip);
  document.addEventListener('scroll', findEnd, true);
  return () => {
    observer.disconnect();
    unlink();
    document.removeEventListener('scroll', findEnd, true);
  };
}
