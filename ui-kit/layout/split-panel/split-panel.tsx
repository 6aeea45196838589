/*
 * Renders a panel with a header and content that its page frame controls. The panel itself holds
 * no open state, position or size: it reads them from SplitPanelContext and reports each wish back
 * through the callbacks there. The parts that depend on the state, the slider and the button that
 * opens it, are built first and then put where the position needs them. Closing only hides the
 * content, and a change of position keeps its elements, so what was entered stays.
 */
import { clsx } from 'clsx';
import { type ComponentProps, type MouseEvent, type ReactNode, type Ref, useContext, useId, useRef } from 'react';
import { mergeProps } from 'react-aria';
import { Popover } from '../../display/popover/popover.tsx';
import { PositionIllustration } from '../../display/position-illustration/position-illustration.tsx';
import { Button } from '../../forms/button/button.tsx';
import { Tiles } from '../../forms/tiles/tiles.tsx';
import { useTexts } from '../../texts.ts';
import { propertyStyle } from '../../tokens/properties.ts';
import { FrameContext, SplitPanelContext, type SplitPanelFrame } from '../app-layout/frame.ts';
import { useHeight } from '../app-layout/use-height.ts';
import { PanelSlider } from '../panel-slider/panel-slider.tsx';
import styles from './split-panel.module.css';

export interface SplitPanelProps extends ComponentProps<'section'> {
  /** The title, which is also its name. */
  header: ReactNode;
  /** Stands before the title. */
  tag?: ReactNode;
  /** A link to help, or a state, beside the title. */
  info?: ReactNode;
  /**
   * Stands in the header, so it can be seen at the bottom even while the panel is closed. Presses
   * on buttons or links in it do not open the panel.
   */
  actions?: ReactNode;
  /**
   * Has its own line under the title and counts towards the measured height of the header.
   */
  description?: ReactNode;
}

/** More about what is chosen in the page, below it or beside it. The page frame that it is given to opens, places and resizes it. */
export function SplitPanel({ header, tag, info, actions, description, className, style, children, ...rest }: SplitPanelProps) {
  const texts = useTexts().splitPanel;
  const titleId = useId();
  const { hasToolbar, isMobile } = useContext(FrameContext);
  const frame = useContext(SplitPanelContext);
  const headerPart = useRef<HTMLDivElement>(null);
  // Used twice: as the height of a panel closed at the bottom, and as the inset that keeps focused
  // content clear of the sticky header. A header of 52 pixels gives 52 for both. While it is 0,
  // the closed panel gets no fixed height.
  const headerHeight = useHeight(headerPart);
  // Comes after the hooks, and the context has to be there for everything below.
  if (!frame) throw new Error('A SplitPanel stands in the splitPanel of an AppLayout.');

  const { id, position, isOpen, onToggle, size, hasOwnOpener, isFloating, disableContentPaddings } = frame;
  const isBottom = position === 'bottom';
  // Closed at the bottom the header stays in view, and closed at the side without another opener a
  // button does. Only at the side with an opener elsewhere is nothing left to show.
  const isHidden = !isOpen && !isBottom && hasOwnOpener;

  // Lets a press anywhere on the closed panel open it, except on a control. The search goes
  // upwards from the target, so an icon inside a button counts as the button. Without this
  // exception the button that opens the panel would call onToggle twice, once itself and once from
  // here.
  const openByPress = ({ target, currentTarget }: MouseEvent) => {
    // A press in a popover of the header comes here, too, though it lies elsewhere in the page.
    const isOnControl =
      target instanceof Element && (!currentTarget.contains(target) || target.closest('a, button, input, label, select, textarea'));
    if (!isOpen && !isOnControl) onToggle(true);
  };
  // Exists only while the panel is open. At the bottom it goes before the content, at the side
  // inside its wrapper, which is on the edge that moves in either case.
  const slider = isOpen && (
    <div className={styles[`slider-wrapper-${position}`]}>
      <PanelSlider
        side={position}
        size={size}
        min={frame.minSize}
        max={frame.maxSize}
        onResize={frame.onResize}
        onDragChange={frame.onDragChange}
        aria-label={texts.resize}
        aria-controls={id}
      />
    </div>
  );
  // Left out if the frame has an opener of its own. At the bottom it stands in the header. At the
  // side it needs a wrapper of its own, because there the header is hidden together with the
  // content.
  const openButton = !isOpen && !hasOwnOpener && (
    <Button
      ref={frame.openButton as Ref<HTMLButtonElement>}
      variant="icon"
      icon={isBottom ? 'angle-up' : 'angle-left'}
      aria-label={texts.open}
      aria-expanded={false}
      aria-controls={id}
      onClick={() => onToggle(true)}
    />
  );
  // Wraps the header and the content in the same two elements at both positions, and only the
  // classes differ. If the wrappers were left out at the side, React would build the content anew
  // on each change of position, and typed text would be lost.
  const align = (part: ReactNode) => (
    <div
      className={clsx(
        isBottom && [
          styles['pane-bottom-center-align'],
          frame.hasButtonsAtStart && styles['pane-bottom-content-nav-padding'],
          frame.hasButtonsAtEnd && styles['pane-bottom-content-tools-padding'],
        ],
      )}
    >
      <div className={clsx(isBottom && styles['content-bottom-max-width'])}>{part}</div>
    </div>
  );
  // The order of the props decides who wins. An onClick of the caller runs as well as the one that
  // opens the panel. The id comes after the other props, since the slider and the open button
  // point to it with aria-controls. The style of the caller comes last and can replace the size:
  // an open panel of 240 is 240 high at the bottom and 240 wide at the side.
  return (
    <section
      aria-labelledby={titleId}
      {...mergeProps(rest, { onClick: openByPress })}
      id={id}
      hidden={rest.hidden || isHidden}
      className={clsx(
        styles.drawer,
        styles[`position-${position}`],
        !isOpen && [styles['drawer-closed'], styles['drawer-clickable']],
        isHidden && styles.hidden,
        !isFloating && styles.refresh,
        hasToolbar && styles['with-toolbar'],
        isMobile && styles['drawer-mobile'],
        disableContentPaddings && styles['drawer-disable-content-paddings'],
        frame.motionClass,
        className,
      )}
      style={{
        ...(isOpen && { [isBottom ? 'blockSize' : 'inlineSize']: size }),
        // Nothing moves to or from a height that the content gives.
        ...(!isOpen && isBottom && headerHeight > 0 && { blockSize: headerHeight, boxSizing: 'content-box' }),
        ...propertyStyle('split-panel-', { 'reported-size': `${size}px` }),
        // At the bottom its header sticks.
        ...propertyStyle('sticky-inset', { '': `${isBottom ? headerHeight : 0}px`, '-end': '0px' }),
        ...style,
      }}
    >
      {isBottom && slider}
      {/* Both positions have the same elements here, so that the content keeps its state. */}
      <div className={styles[`drawer-content-${position}`]}>
        {!isBottom && slider}
        {!isBottom && openButton && <div className={styles['open-button-side']}>{openButton}</div>}
        <div hidden={!isBottom && !isOpen} className={clsx(!isBottom && styles['content-side'])}>
          <div ref={headerPart} className={styles[`pane-header-wrapper-${position}`]}>
            {align(
              <div className={styles.header}>
                <div className={styles['header-main-row']}>
                  <div className={styles['header-main-content']}>
                    <div className={clsx(styles['header-tag-and-info'], description && styles['with-description'])}>
                      <h2 id={titleId} className={clsx(styles['header-tag'], info && styles['with-info'])}>
                        {tag && <span className={clsx(styles['header-before-slot'], styles['with-header-text'])}>{tag}</span>}
                        <span className={styles['header-text']}>{header}</span>
                      </h2>
                      {info}
                    </div>
                    {actions && <div className={styles['header-actions-slot']}>{actions}</div>}
                  </div>
                  <div className={styles['header-buttons']}>{isOpen ? <OpenPanelButtons frame={frame} /> : isBottom && openButton}</div>
                </div>
                {description && <p className={styles['header-description']}>{description}</p>}
              </div>,
            )}
          </div>
          <div hidden={!isOpen} className={styles[isBottom ? 'content-bottom' : 'pane-content-wrapper-side']}>
            {align(children)}
          </div>
        </div>
      </div>
    </section>
  );
}

/**
 * The buttons of the open panel. A frame that gives no onPositionChange fixes the position, and
 * then only the button that closes it is left.
 */
function OpenPanelButtons({ frame }: { frame: SplitPanelFrame }) {
  const texts = useTexts().splitPanel;
  const { position, onPositionChange, onToggle } = frame;
  // The value can be narrowed to a position because the tiles offer no others. The choice goes
  // straight to the frame, and the tile is marked once the frame has passed the new position back.
  const choice = (
    <Tiles
      aria-label={texts.position}
      columns={1}
      options={(['bottom', 'side'] as const).map((value) => ({
        value,
        label: texts[value],
        image: <PositionIllustration position={value} />,
      }))}
      value={position}
      onChange={(value) => onPositionChange?.(value as typeof position)}
    />
  );
  return (
    <>
      {onPositionChange && (
        <>
          <Popover content={choice} header={texts.position} side="top" size="small">
            {(trigger) => <Button {...trigger} variant="icon" icon="settings" aria-label={texts.position} />}
          </Popover>
          <div className={styles.divider} />
        </>
      )}
      <Button data-takes-focus variant="icon" icon="close" aria-label={texts.close} onClick={() => onToggle(false)} />
    </>
  );
}
