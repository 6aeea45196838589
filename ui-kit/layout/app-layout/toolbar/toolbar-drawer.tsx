/*
 * Renders one drawer as a section, with its inside laid out in one of four arrangements that
 * `kind` picks. Whether it is open or expanded, and how large it is, comes in through props; the
 * buttons and the slider only call back, so nothing changes until the caller passes new values.
 * Its own state is limited to whether it was ever open and whether its slider is being dragged.
 * Closing adds a class and leaves the section mounted, which is how the content keeps its state.
 */
import { clsx } from 'clsx';
import { type ComponentProps, useRef, useState } from 'react';
import { Button } from '../../../forms/button/button.tsx';
import { useTexts } from '../../../texts.ts';
import { propertyStyle } from '../../../tokens/properties.ts';
import { PanelSlider, type PanelSliderProps } from '../../panel-slider/panel-slider.tsx';
import type { AiDrawer } from '../app-layout-props.ts';
import { CloseButton } from '../close-button.tsx';
import { type FocusControl, usePanelFocus } from '../focus-control.ts';
import { FrameContext } from '../frame.ts';
import styles from './toolbar-drawer.module.css';

interface ToolbarDrawerProps extends Pick<ComponentProps<'section'>, 'style'> {
  drawer: AiDrawer;
  /** `tool` and `global` drawers stand at the end of the page, the `ai` drawer at its start. */
  kind: 'tool' | 'global' | 'ai' | 'bottom';
  isOpen: boolean;
  onClose: () => void;
  isExpanded: boolean;
  onExpand: (isExpanded: boolean) => void;
  isMobile: boolean;
  sizing: Pick<PanelSliderProps, 'size' | 'min' | 'max' | 'onResize'>;
  focusControl: FocusControl;
  /** The place that it stands in has the size and the line. */
  legacy?: boolean;
  /** Of several open drawers beside each other, the one that opened last. */
  isLastOpened?: boolean;
  /**
   * Tells of an open drawer further on in the same list. When it is left out, the section goes
   * without the class.
   */
  hasNextSiblings?: boolean;
}

/**
 * The side each kind passes to its slider. `as const` keeps the values literal, so that they fit
 * the `side` prop and are not widened to plain strings.
 */
const sides = { tool: 'side', global: 'side', ai: 'side-start', bottom: 'bottom' } as const;
/**
 * A `tool` drawer has no class of its own: `clsx` drops the undefined and leaves the shared
 * `drawer` class.
 */
const kindClasses = { tool: undefined, global: styles['drawer-global'], ai: styles['ai-drawer'], bottom: styles['bottom-drawer'] };

/** The frame of a drawer: resizes, expands and closes it. What is in it stays when it is closed. */
export function ToolbarDrawer({
  drawer: { id, label, content, resizable, expandable, back },
  kind,
  isOpen,
  onClose,
  isExpanded,
  onExpand,
  isMobile,
  sizing,
  focusControl,
  legacy,
  isLastOpened = isOpen,
  hasNextSiblings,
  style,
}: ToolbarDrawerProps) {
  const texts = useTexts().pageFrame;
  const panel = useRef<HTMLElement>(null);
  usePanelFocus({ panel, id, isOpen, control: focusControl, isWanted: true });
  // Goes from false to true at the first opening and never back, so the content mounts only when
  // first needed and stays mounted afterwards. It is set while rendering, which makes React render
  // again before the children; without the `!wasOpen` check that would go on without end.
  const [wasOpen, setWasOpen] = useState(isOpen);
  if (isOpen && !wasOpen) setWasOpen(true);
  // Set by the slider. While it is true the section goes without the `with-expanded-motion` class.
  const [isDragging, setDragging] = useState(false);
  // Also handed to the content through `FrameContext`, so that what stands inside can tell whether
  // this button is there.
  const hasExpandButton = expandable && !isMobile;

  const expandButton = hasExpandButton && (
    <Button
      variant="icon"
      icon={isExpanded ? 'exit-full-screen' : 'full-screen'}
      aria-label={texts.expand(label)}
      aria-pressed={isExpanded}
      onClick={() => onExpand(!isExpanded)}
    />
  );
  const closeButton = <CloseButton panel={label} onClick={onClose} />;
  // An expanded drawer and one on mobile have no slider. The condition then gives false or
  // undefined, for which React renders nothing.
  const slider = resizable && !isMobile && !isExpanded && (
    <div className={styles['drawer-slider']}>
      <PanelSlider
        {...sizing}
        side={sides[kind]}
        aria-label={texts.resize(label)}
        aria-controls={id}
        onDragChange={setDragging}
        className={kind === 'ai' ? styles['ai-drawer-slider-handle'] : undefined}
      />
    </div>
  );
  // The nearest provider replaces the outer one as a whole and is not merged with it, so
  // `hasToolbar` and `isMobile` have to be repeated here beside `hasExpandButton`.
  const inner = wasOpen && <FrameContext value={{ hasToolbar: true, isMobile, hasExpandButton }}>{content}</FrameContext>;

  // All four arrangements are created on each render, but only `parts[kind]` is returned, so
  // `inner` mounts once. The slider comes before the content except for `ai`, which stands at the
  // start of the page and is resized at its far edge.
  const parts = {
    tool: (
      <>
        {slider}
        <div className={styles['drawer-content-container']}>
          <div className={styles['drawer-expanded-mode-button']}>{expandButton}</div>
          <div className={styles['drawer-close-button']}>{closeButton}</div>
          <div className={styles['drawer-content']}>{inner}</div>
        </div>
      </>
    ),
    global: (
      <div className={styles['global-drawer-wrapper']}>
        <div className={styles['drawer-gap']} />
        {slider}
        <div className={styles['drawer-content-container']}>
          <div className={styles['drawer-actions']}>
            {expandButton}
            {closeButton}
          </div>
          <div className={styles['drawer-content']}>{inner}</div>
        </div>
      </div>
    ),
    ai: (
      <>
        <div className={styles['drawer-content-container']}>
          <div className={styles['drawer-content']}>
            <div className={styles['drawer-content-header']}>
              <div className={styles['drawer-content-header-content']}>
                <h2 className={styles.title}>{label}</h2>
                <div className={styles['drawer-actions']}>
                  {expandButton}
                  {closeButton}
                </div>
              </div>
              {isExpanded && back && (
                <div className={styles['drawer-back-to-console-slot']}>
                  <div className={styles['drawer-back-to-console-button-wrapper']}>
                    <button
                      type="button"
                      className={styles[`drawer-back-to-console-${typeof back === 'string' ? 'button' : 'custom-button'}`]}
                      onClick={() => {
                        // The button goes.
                        panel.current?.focus();
                        // Has to follow the focus call: this button is rendered only while
                        // `isExpanded` is true, and focus on an element that is removed would be
                        // lost to the document.
                        onExpand(false);
                      }}
                    >
                      {back}
                    </button>
                  </div>
                </div>
              )}
            </div>
            <div className={styles['drawer-content-content']}>{inner}</div>
          </div>
        </div>
        {slider}
      </>
    ),
    bottom: (
      <div className={styles['global-drawer-wrapper']}>
        <div className={styles['drawer-gap']} />
        {slider}
        <div className={styles['bottom-drawer-content-header']}>
          <div className={styles['bottom-drawer-content-header-content']}>
            <h2 className={styles.title}>{label}</h2>
            <div className={styles['bottom-drawer-actions']}>
              {expandButton}
              {closeButton}
            </div>
          </div>
        </div>
        <div className={styles['drawer-content-container']}>
          <div className={styles['drawer-content']}>{inner}</div>
        </div>
      </div>
    ),
  };

  // With a size of 320 and a minimum of 290, a `tool` drawer gets `320px` and `290px`. On mobile
  // or with `legacy` the size becomes `100%`, while the minimum stays in pixels. A `bottom` drawer
  // passes on its size alone, and does so on mobile too.
  const sizes =
    kind === 'bottom'
      ? propertyStyle('bottom-drawer-', { size: `${sizing.size}px` })
      : propertyStyle('drawer-', { size: isMobile || legacy ? '100%' : `${sizing.size}px`, 'min-size': `${sizing.min}px` });
  // `tabIndex={-1}` lets code focus the section, as the back button does, without adding a tab
  // stop. `style` is spread after `sizes`, so the caller wins where both set the same property.
  return (
    <section
      ref={panel}
      id={id}
      aria-label={label}
      tabIndex={-1}
      data-testid={legacy ? undefined : id}
      className={clsx(
        styles.drawer,
        kindClasses[kind],
        legacy && styles.legacy,
        !isOpen && styles['drawer-hidden'],
        isExpanded && styles['drawer-expanded'],
        isLastOpened && styles['last-opened'],
        hasNextSiblings && styles['has-next-siblings'],
        !isDragging && styles['with-expanded-motion'],
      )}
      style={{ ...sizes, ...style }}
    >
      {parts[kind]}
    </section>
  );
}
