import { clsx } from 'clsx';
import { type ComponentProps, type ReactNode, useContext } from 'react';
import { StuckContext } from '../container/container.tsx';
import styles from './header.module.css';

type Level = 'h1' | 'h2' | 'h3';

export interface HeaderProps extends ComponentProps<'h1'> {
  /** What the heading looks like: that of a page, of a container or of a section. While that of a page sticks, it looks like that of a container. */
  variant?: Level;
  /** The heading's place in the outline of the page, where its look says another. */
  level?: Level | 'h4' | 'h5' | 'h6';
  /** How many there are of what the heading names. */
  counter?: ReactNode;
  /** A link to help, or a state, beside the heading. */
  info?: ReactNode;
  actions?: ReactNode;
  /** Keeps the title and the actions beside each other where there is little room. */
  noWrap?: boolean;
  description?: ReactNode;
}

/** The head of a page, a container or a section. Its heading takes the focus when the owner gives it: `ref.current.focus()`. */
export function Header({
  variant = 'h2',
  level: Heading = variant,
  counter,
  info,
  actions,
  noWrap,
  description,
  className,
  style,
  children,
  ...rest
}: HeaderProps) {
  const isStuck = useContext(StuckContext);
  const look = isStuck && variant === 'h1' ? 'h2' : variant;
  const part = (name: 'title' | 'heading' | 'heading-text' | 'actions' | 'description') =>
    clsx(styles[name], styles[`${name}-variant-${look}`]);
  return (
    <div
      className={clsx(
        styles.root,
        styles[`root-variant-${look}`],
        !actions && styles['root-no-actions'],
        description && styles['root-has-description'],
        className,
      )}
      style={style}
      hidden={rest.hidden}
    >
      <div className={clsx(styles.main, look === 'h1' && styles['main-variant-h1'], noWrap && styles['no-wrap'])}>
        <div className={part('title')}>
          <Heading tabIndex={-1} {...rest} className={part('heading')}>
            <span className={part('heading-text')}>{children}</span>
            {counter !== undefined && <span className={styles.counter}> {counter}</span>}
          </Heading>
          {info && <span className={styles.info}>{info}</span>}
        </div>
        {actions && <div className={clsx(part('actions'), noWrap && styles['actions-centered'])}>{actions}</div>}
      </div>
      {description && <div className={part('description')}>{description}</div>}
    </div>
  );
}
