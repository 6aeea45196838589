/*
 * Renders one toolbar button with its tooltip and, when there is a badge, a dot beside it. The
 * label serves both as the text of the tooltip and as the accessible name; with a badge the name
 * becomes a text built from it. Whether the panel is open is the caller's to know: nothing is
 * stored here.
 */
import { clsx } from 'clsx';
import type { ComponentProps, ReactElement } from 'react';
import { mergeProps, useObjectRef } from 'react-aria';
import { Icon } from '../../../display/icon/icon.tsx';
import { useTooltip } from '../../../display/tooltip/tooltip.tsx';
import type { IconName } from '../../../icons/icons.tsx';
import { useTexts } from '../../../texts.ts';
import styles from './toolbar-trigger.module.css';

interface ToolbarTriggerProps extends ComponentProps<'button'> {
  'aria-label': string;
  /** Whether the panel that it opens is there. */
  'aria-expanded': boolean;
  picture: IconName | ReactElement;
  selected?: boolean;
  badge?: boolean;
}

/** Opens a panel of the page frame, and closes it. */
export function ToolbarTrigger({ 'aria-label': label, picture, selected, badge, ref, ...rest }: ToolbarTriggerProps) {
  const texts = useTexts().pageFrame;
  // A caller's ref can be an object, a function or absent, while the tooltip needs an object to
  // read the button from.
  const button = useObjectRef(ref);
  const { controlProps, tooltip } = useTooltip(label, button);
  // A string names an icon to draw; an element is shown as it is, with the class for custom
  // pictures.
  const isDrawn = typeof picture === 'string';
  return (
    <div className={styles['trigger-wrapper']}>
      <button
        {...mergeProps(rest, controlProps)}
        ref={button}
        type="button"
        aria-label={badge ? texts.hasNews(label) : label}
        className={clsx(
          styles.trigger,
          isDrawn ? styles.circle : styles.custom,
          selected && styles.selected,
          badge && styles['trigger-with-badge'],
        )}
      >
        {isDrawn ? <Icon name={picture} /> : picture}
      </button>
      {badge && <div className={styles.dot} />}
      {tooltip}
    </div>
  );
}
