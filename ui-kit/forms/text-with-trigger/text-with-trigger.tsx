import { announce } from '@react-aria/live-announcer';
import { clsx } from 'clsx';
import { type ComponentProps, useRef, useState } from 'react';
import { mergeProps } from 'react-aria';
import { useTooltip } from '../../display/tooltip/tooltip.tsx';
import type { IconName } from '../../icons/icons.tsx';
import { Button } from '../button/button.tsx';
import styles from './text-with-trigger.module.css';

export interface TextWithTriggerProps extends ComponentProps<'span'> {
  icon: IconName;
  /** What the trigger does, like "Copy address". */
  action: string;
  /** Does it, and gives what is then shown and announced, like "Address copied". */
  onTrigger: () => string | Promise<string>;
}

/** A text with a small button before it that does something with the text. */
export function TextWithTrigger({ icon, action, onTrigger, className, children, ...rest }: TextWithTriggerProps) {
  const trigger = useRef<HTMLButtonElement>(null);
  const [outcome, setOutcome] = useState<string>();
  const { controlProps, tooltip, show } = useTooltip(outcome ?? action, trigger);
  const forget = () => setOutcome(undefined);

  const press = async () => {
    const news = await onTrigger();
    setOutcome(news);
    show();
    announce(news, 'polite');
  };

  return (
    <span {...rest} className={clsx(styles.root, className)}>
      <span className={styles['inline-container']}>
        <Button
          {...mergeProps(controlProps, { onPointerEnter: forget, onFocus: forget })}
          ref={trigger}
          variant="inline-icon"
          icon={icon}
          aria-label={action}
          // The tooltip says nothing that the name and the announcement don't.
          aria-describedby={undefined}
          className={styles['inline-container-trigger']}
          onClick={press}
        />
        {children}
      </span>
      {tooltip}
    </span>
  );
}
