/*
 * Draws the button of one drawer, with its icon and a tooltip. A press on the button, by pointer
 * or keyboard, bubbles to the element around it, which has the only handler that toggles; a second
 * one on the button would open the drawer and close it again. The focus control finds the button
 * by the drawer's id in `aria-controls`.
 */
import { type ComponentProps, useContext } from 'react';
import { useObjectRef } from 'react-aria';
import { Icon } from '../../../display/icon/icon.tsx';
import { useTooltip } from '../../../display/tooltip/tooltip.tsx';
import { useTexts } from '../../../texts.ts';
import type { Drawer } from '../app-layout-props.ts';
import { FrameContext } from '../frame.ts';
import styles from './toggles.module.css';

interface ToggleProps extends Pick<ComponentProps<'button'>, 'ref' | 'className'> {
  drawer: Drawer;
  isOpen: boolean;
  onClick?: () => void;
}

/** Opens a drawer, and closes it. All of its cell takes the press. */
export function Toggle({ drawer: { id, label, trigger, badge }, isOpen, onClick, className, ref }: ToggleProps) {
  const texts = useTexts().pageFrame;
  const { isMobile } = useContext(FrameContext);
  // Callers pass a callback such as `refs.toggle`, while the tooltip needs an object to read the
  // element from. This serves both.
  const button = useObjectRef(ref);
  const { controlProps, tooltip } = useTooltip(label, button, isMobile ? 'top' : 'end');
  return (
    // biome-ignore lint/a11y: the keyboard reaches the button in it.
    <div className={className} onClick={onClick}>
      <button
        {...controlProps}
        ref={button}
        type="button"
        aria-label={badge ? texts.hasNews(label) : label}
        aria-controls={id}
        aria-expanded={isOpen}
        className={styles['toggle-button']}
      >
        <Icon badge={badge} {...(typeof trigger === 'string' ? { name: trigger } : { children: trigger })} />
      </button>
      {tooltip}
    </div>
  );
}
