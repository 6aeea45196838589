/*
 * Turns a list of panel triggers into buttons, as many as there are places, and hands the rest to
 * a menu. With five triggers and three places, three become buttons and two go into the menu; with
 * three or fewer the menu is not rendered.
 */
import { clsx } from 'clsx';
import { useContext } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { Icon } from '../../../display/icon/icon.tsx';
import { useTooltip } from '../../../display/tooltip/tooltip.tsx';
import { useTexts } from '../../../texts.ts';
import { FrameContext } from '../frame.ts';
import { type PanelTrigger, TriggerMenu } from '../panel-triggers.tsx';
import styles from './visual-refresh-layout.module.css';

/** Round buttons that open panels. What there is no place for stands in a menu. */
export const Triggers = ({ triggers, places }: { triggers: PanelTrigger[]; places: number }) => (
  <>
    {triggers.slice(0, places).map((trigger) => (
      <div key={trigger['aria-controls']} className={styles['drawers-trigger']}>
        <Trigger {...trigger} />
      </div>
    ))}
    {triggers.length > places && (
      <div className={styles['drawers-trigger-overflow']}>
        <TriggerMenu triggers={triggers.slice(places)} />
      </div>
    )}
  </>
);

/**
 * Takes onToggle out of the props, as it is no attribute of a button, and calls it on a click with
 * the opposite of the present state. mergeProps chains that click with the handlers of the
 * tooltip, where a plain spread would let one replace the other.
 */
export function Trigger({ 'aria-label': label, picture, badge, onToggle, ref, ...rest }: PanelTrigger) {
  const texts = useTexts().pageFrame;
  const { isMobile, hasDarkHeader } = useContext(FrameContext);
  const button = useObjectRef<HTMLButtonElement>(ref);
  // Never over the button beside it.
  const { controlProps, tooltip } = useTooltip(label, button, isMobile ? 'top' : 'end');
  // Read from rest and left in it, so that the attribute still reaches the button.
  const isOpen = rest['aria-expanded'];
  const isDrawn = typeof picture === 'string';
  // Only a drawn icon gets the extra wrapper for a badge; an element stays as it is, though the
  // dot appears for both.
  const content = isDrawn ? <Icon name={picture} /> : picture;
  return (
    <div className={clsx(styles['trigger-wrapper'], (isMobile || !hasDarkHeader) && styles['remove-high-contrast-header'])}>
      <button
        {...mergeProps(rest, controlProps, { onClick: () => onToggle(!isOpen) })}
        ref={button}
        type="button"
        aria-label={badge ? texts.hasNews(label) : label}
        className={clsx(styles.trigger, isDrawn && styles['trigger-button-styles'], isOpen && styles.selected, badge && styles.badge)}
      >
        {badge && isDrawn ? <span className={styles['trigger-badge-wrapper']}>{content}</span> : content}
      </button>
      {badge && <div className={styles.dot} />}
      {tooltip}
    </div>
  );
}
