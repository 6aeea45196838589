/*
 * Shows the link in its variants and sizes, in running text and on a coloured ground. Each variant
 * in the list is shown with an address, as an external link, and without an address, where it acts
 * as a button.
 */
import { Row } from '../../gallery/row.tsx';
import { Link } from './link.tsx';

/**
 * `undefined` stands for a link without a variant, and its row takes `none` as key. `info` and
 * `value-large` have rows of their own below, since their short texts need an `aria-label`.
 */
const variants = [undefined, 'secondary', 'primary', 'recovery', 'top-navigation', 'button'] as const;
/**
 * The icon grows only with the last two: `heading-xl` gets `medium` and `display-l` gets `big`.
 * `inherit` is missing because it needs text around it, and is shown in the sentence below.
 */
const sizes = ['body-s', 'body-m', 'heading-xs', 'heading-s', 'heading-m', 'heading-l', 'heading-xl', 'display-l'] as const;

export default function Links() {
  return (
    <>
      {variants.map((variant) => (
        <Row key={variant ?? 'none'} name={variant ?? 'No variant'}>
          <Link variant={variant} href="#services">
            Services
          </Link>
          <Link variant={variant} href="#manual" external>
            Read the manual
          </Link>
          <Link variant={variant}>Show 12 more services</Link>
        </Row>
      ))}
      <Row name="info">
        <Link variant="info" aria-label="Info about file shares">
          Info
        </Link>
      </Row>
      <Row name="value-large">
        <Link variant="value-large" href="#devices" aria-label="12 devices">
          12
        </Link>
      </Row>
      <Row name="Sizes">
        {sizes.map((size) => (
          <Link key={size} variant="primary" fontSize={size} href="#manual" external>
            Manual
          </Link>
        ))}
      </Row>
      <Row name="In a sentence, and on a coloured ground">
        <p style={{ inlineSize: 240 }}>
          The device is locked. <Link>Unlock it with its manifest and challenge</Link>, or read in the{' '}
          <Link fontSize="inherit" href="#manual" external>
            manual how to recover it
          </Link>
          .
        </p>
        <p className="brennui-context-flashbar" style={{ background: '#05566b', padding: 16 }}>
          <Link inverted href="#services">
            Show the service
          </Link>{' '}
          <Link inverted variant="button">
            Try again
          </Link>
        </p>
      </Row>
    </>
  );
}
