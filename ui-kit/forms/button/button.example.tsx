/*
 * Lays out the button for the gallery, one row for each variant, with the states and extras that
 * the variant can show. Variants that carry text run through icons, disabled and busy forms and
 * links, while those that show only a picture get a shorter row in which each button is named by
 * `aria-label`. Two rows at the end stand apart because they need a backdrop or props of their
 * own.
 */
import { Row } from '../../gallery/row.tsx';
import { Button } from './button.tsx';

/**
 * `as const` keeps the literal names, which the `variant` prop demands; a plain array of strings
 * would not fit it.
 */
const withText = ['primary', 'normal', 'link', 'inline-link', 'breadcrumb-group', 'menu-trigger'] as const;
/**
 * `flashbar-icon` is in neither list, as it is shown on a coloured backdrop inside the flashbar
 * context.
 */
const withoutText = ['icon', 'inline-icon', 'inline-icon-pointer-target', 'modal-dismiss'] as const;

export default function Buttons() {
  return (
    <>
      {withText.map((variant) => (
        <Row key={variant} name={variant}>
          <Button variant={variant}>Start service</Button>
          <Button variant={variant} icon="add-plus">
            Add device
          </Button>
          <Button variant={variant} endIcon="external">
            Open
          </Button>
          <Button variant={variant} icon="refresh" aria-label="Refresh" />
          <Button variant={variant} disabled>
            Disabled
          </Button>
          <Button variant={variant} disabledReason="The device is locked. Unlock it first.">
            Disabled for a reason
          </Button>
          <Button variant={variant} busy="Starting service">
            Busy
          </Button>
          <Button variant={variant} href="#services">
            Link
          </Button>
          <Button variant={variant} href="#services" disabled>
            Disabled link
          </Button>
        </Row>
      ))}
      {withoutText.map((variant) => (
        <Row key={variant} name={variant}>
          <Button variant={variant} icon="copy" aria-label="Copy address" />
          <Button variant={variant} icon="copy" aria-label="Copy address" disabled />
          <Button variant={variant} icon="copy" aria-label="Copy address" busy="Copying" />
        </Row>
      ))}
      <Row name="flashbar-icon">
        <div className="brennui-context-flashbar" style={{ background: '#066a82', padding: 8 }}>
          <Button variant="flashbar-icon" icon="close" aria-label="Dismiss" />
        </div>
      </Row>
      <Row name="Full width, and another look">
        <Button fullWidth>Start service</Button>
        <Button
          look={{ 'background-default': '#5b2a86', 'color-default': '#ffffff', 'background-hover': '#45206a', 'color-hover': '#ffffff' }}
        >
          Another look
        </Button>
      </Row>
    </>
  );
}
