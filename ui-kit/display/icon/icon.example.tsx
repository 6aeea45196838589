/*
 * Shows `Icon` in the gallery, one row for each thing that can be varied: colour, size, content,
 * and at the end the whole set. The last row reads its names from `icons`, so a new picture turns
 * up there without a change here.
 */
import { Row } from '../../gallery/row.tsx';
import { type IconName, icons } from '../../icons/icons.tsx';
import { Icon } from './icon.tsx';

/**
 * `inverted` is not in this list because it needs a ground in the colour of the text to be seen
 * on, and so is drawn apart.
 */
const variants = ['normal', 'subtle', 'link', 'success', 'warning', 'error', 'disabled'] as const;
/**
 * From small to large, so that the row reads as a scale.
 */
const sizes = ['small', 'normal', 'medium', 'big', 'large'] as const;

export default function Icons() {
  return (
    <>
      <Row name="Variants">
        {variants.map((variant) => (
          <Icon key={variant} name="status-positive" variant={variant} />
        ))}
        <div style={{ background: 'currentColor', padding: 8 }}>
          <Icon name="status-positive" variant="inverted" />
        </div>
      </Row>
      <Row name="Sizes, with a dot">
        {sizes.map((size) => (
          <Icon key={size} name="notification" size={size} badge />
        ))}
      </Row>
      <Row name="A drawing of your own, and a picture that speaks for itself">
        <Icon size="big">
          <svg viewBox="0 0 16 16" aria-hidden="true">
            <path d="M1 12h14M3 12V5h10v7" />
          </svg>
        </Icon>
        <Icon size="big" name="lock-private" label="Locked" />
      </Row>
      <Row name="All pictures">
        {(Object.keys(icons) as IconName[]).map((name) => (
          <span key={name} title={name}>
            <Icon name={name} /> <Icon name={name} size="large" />
          </span>
        ))}
      </Row>
    </>
  );
}
