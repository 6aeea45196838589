/*
 * Shows the same six headers in each of three looks, one gallery row per look, so that the looks
 * can be compared like for like. A row starts with a bare heading, goes on to counter,
 * description, info and actions, and ends with a long title in two boxes 300px wide, first without
 * and then with `noWrap`.
 */
import { StatusLabel } from '../../display/status-label/status-label.tsx';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { SpacingStack } from '../spacing-stack/spacing-stack.tsx';
import { Header } from './header.tsx';

const variants = { h1: 'A page', h2: 'A container', h3: 'A section' } as const;

const actions = (
  <SpacingStack direction="horizontal" size="xs">
    <Button>Reboot</Button>
    <Button>Shut down</Button>
  </SpacingStack>
);

export default function Headers() {
  return Object.entries(variants).map(([variant, name]) => {
    // Only the look changes from row to row. For `h1` the header gets the classes of a page's
    // heading, yet the element is an `h3`. The cast is needed because `Object.entries` types its
    // keys as plain strings.
    const look = { variant: variant as keyof typeof variants, level: 'h3' } as const;
    return (
      <Row key={variant} name={name}>
        <Header {...look}>Instances</Header>
        <Header {...look} counter={20} actions={<Button icon="add-plus">Add device</Button>}>
          Devices
        </Header>
        <Header {...look} description="Who is connected now has to connect again.">
          Addresses
        </Header>
        <Header
          {...look}
          info={<StatusLabel type="success">Unlocked</StatusLabel>}
          actions={actions}
          description="Korrin, 10.20.4.31, software 4.2.1"
        >
          Harbour 3
        </Header>
        <div style={{ inlineSize: 300 }}>
          <Header {...look} actions={actions}>
            The survey van that is parked at the quarry
          </Header>
        </div>
        <div style={{ inlineSize: 300 }}>
          <Header {...look} noWrap actions={<Button>Reboot</Button>}>
            The survey van that is parked at the quarry
          </Header>
        </div>
      </Row>
    );
  });
}
