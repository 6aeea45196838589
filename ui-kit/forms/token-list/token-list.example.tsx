/*
 * Shows a `TokenList` in each of its layouts, the inline one with a button after it. Each list has
 * its own state, and its "Choose all" button both brings back the removed tokens and takes the
 * focus when the last one is removed.
 */
import { useRef, useState } from 'react';
import { Row } from '../../gallery/row.tsx';
import { SpacingStack } from '../../layout/spacing-stack/spacing-stack.tsx';
import { Button } from '../button/button.tsx';
import { Token } from '../token/token.tsx';
import { TokenList, type TokenListProps } from './token-list.tsx';

/**
 * Six ports against a limit of 4 leave two behind the button that shows more.
 */
const ports = ['Fibre 1', 'Fibre 2', 'Copper 1', 'Copper 2', 'Virtual 1', 'Virtual 2'];

/**
 * `props` is spread last, so a row can override the label and the focus target as well as set the
 * layout.
 */
function Ports(props: Partial<TokenListProps>) {
  const [chosen, setChosen] = useState(ports);
  const reset = useRef<HTMLButtonElement>(null);
  return (
    <SpacingStack size="xs" style={{ inlineSize: '100%' }}>
      <Button ref={reset} onClick={() => setChosen(ports)}>
        Choose all
      </Button>
      <TokenList aria-label="Chosen interfaces" focusWhenEmpty={reset} {...props}>
        {chosen.map((port) => (
          <Token key={port} option={{ value: port }} onRemove={() => setChosen(chosen.filter((other) => other !== port))} />
        ))}
      </TokenList>
    </SpacingStack>
  );
}

export default function TokenLists() {
  return (
    <>
      {(['horizontal', 'vertical', 'grid'] as const).map((layout) => (
        <Row key={layout} name={layout}>
          <Ports layout={layout} limit={4} />
        </Row>
      ))}
      <Row name="Inline, with something after it">
        <Ports layout="inline" limit={4} after={<Button variant="inline-link">Change</Button>} />
      </Row>
    </>
  );
}
