import { clsx } from 'clsx';
import type { ElementType, HTMLAttributes, RefAttributes } from 'react';
import styles from './box.module.css';

const elements = {
  p: 'p',
  h1: 'h1',
  h2: 'h2',
  h3: 'h3',
  h4: 'h4',
  h5: 'h5',
  b: 'b',
  strong: 'strong',
  small: 'small',
  a: 'a',
  code: 'code',
  'inline-code': 'code',
  pre: 'pre',
  samp: 'samp',
  'key-label': 'div',
  'value-large': 'div',
  'gen-ai-label': 'span',
} as const;

type Size = 'n' | 'xxxs' | 'xxs' | 'xs' | 's' | 'm' | 'l' | 'xl' | 'xxl' | 'xxxl';
type Side = 'top' | 'right' | 'bottom' | 'left' | 'vertical' | 'horizontal';
type Spacing = Size | Partial<Record<Side, Size>>;

/** Left and right change places in right-to-left text. */
export interface BoxProps extends Omit<HTMLAttributes<HTMLElement>, 'color'>, RefAttributes<HTMLElement> {
  variant?: keyof typeof elements;
  /** The element, where that of the variant does not fit: around more than text, or for a heading of another level. */
  as?: 'div' | 'span' | 'p' | 'h1' | 'h2' | 'h3' | 'h4' | 'h5' | 'h6';
  /** Where variant `a` leads. */
  href?: string;
  color?:
    | 'inverted'
    | 'text-label'
    | 'text-body-secondary'
    | 'text-status-error'
    | 'text-status-success'
    | 'text-status-info'
    | 'text-status-inactive'
    | 'text-status-warning'
    | 'inherit';
  fontSize?: 'body-s' | 'body-m' | 'heading-xs' | 'heading-s' | 'heading-m' | 'heading-l' | 'heading-xl' | 'display-l';
  fontWeight?: 'light' | 'normal' | 'bold' | 'heavy';
  textAlign?: 'left' | 'right' | 'center';
  /** One size for all sides, or a size for each side, as in `{ top: 'm', horizontal: 'xs' }`. */
  padding?: Spacing;
  margin?: Spacing;
  display?: 'block' | 'inline' | 'inline-block' | 'none';
  float?: 'left' | 'right';
}

/** Text in one of the kit's styles, or space around something. */
export function Box({
  variant = 'p',
  as,
  color,
  fontSize,
  fontWeight,
  textAlign,
  padding,
  margin,
  display,
  float,
  className,
  ...rest
}: BoxProps) {
  const Element = (as ?? elements[variant]) as ElementType;
  return (
    <Element
      {...rest}
      className={clsx(
        styles.root,
        styles.box,
        styles[`${variant}-variant`],
        styles[`color-${color ?? 'default'}`],
        styles[`font-size-${fontSize ?? 'default'}`],
        styles[`font-weight-${fontWeight ?? 'default'}`],
        textAlign && styles[`t-${textAlign}`],
        spacing('p', padding),
        spacing('m', margin),
        display && styles[`d-${display}`],
        float && styles[`f-${float}`],
        className,
      )}
    />
  );
}

function spacing(kind: 'p' | 'm', sizes: Spacing = {}) {
  if (typeof sizes === 'string') return styles[`${kind}-${sizes}`];
  return (Object.entries(sizes) as [Side, Size | undefined][]).map(([side, size]) => size && styles[`${kind}-${side}-${size}`]);
}
