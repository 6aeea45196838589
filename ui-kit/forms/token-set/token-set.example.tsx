/*
 * Shows a `TokenSet` under an input twice, first with its own distance to the control and then
 * with `noPadding`. Removing does nothing here: the buttons are there to be seen, and both tokens
 * stay.
 */
import { Row } from '../../gallery/row.tsx';
import { Input } from '../input/input.tsx';
import { Token } from '../token/token.tsx';
import { TokenSet } from './token-set.tsx';

export default function TokenSets() {
  return (
    <>
      {[false, true].map((noPadding) => (
        <Row key={String(noPadding)} name={noPadding ? 'Without a distance' : 'Under a control'}>
          <div>
            <Input aria-label="Time server" placeholder="Address" />
            <TokenSet aria-label="Time servers" noPadding={noPadding}>
              <Token option={{ value: '10.20.4.1' }} onRemove={() => undefined} />
              <Token option={{ value: '10.20.4.2' }} onRemove={() => undefined} />
            </TokenSet>
          </div>
        </Row>
      ))}
    </>
  );
}
