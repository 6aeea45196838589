/*
 * Shows tokens in normal and inline form, with and without a button that removes them, read-only
 * and disabled. The last row has an option with every kind of text, a `TokenBox` around its own
 * content, and an inline token in a box 120 pixels wide. No token goes away, since `remove` does
 * nothing.
 */
import { Row } from '../../gallery/row.tsx';
import { TokenList } from '../token-list/token-list.tsx';
import { Token } from './token.tsx';
import { TokenBox } from './token-box.tsx';

const gate = { value: 'Harbour gate 4' };
/**
 * `as const` keeps `'folder'` a literal type, where a plain object would widen it to `string`. The
 * last row spreads this option and adds to it.
 */
const share = { value: 'file-share', label: 'File share', icon: 'folder' } as const;
const remove = () => undefined;

export default function Tokens() {
  return (
    <>
      {[false, true].map((inline) => (
        <Row key={String(inline)} name={inline ? 'Inline' : 'Normal'}>
          <TokenList>
            <Token option={gate} inline={inline} onRemove={remove} />
            <Token option={share} inline={inline} onRemove={remove} />
            <Token option={share} inline={inline} />
            <Token option={share} inline={inline} onRemove={remove} readOnly />
            <Token option={share} inline={inline} onRemove={remove} disabled />
          </TokenList>
        </Row>
      ))}
      <Row name="All that an option has, a content of your own, and little room">
        <TokenList>
          <Token
            option={{ ...share, labelTag: 'Port 445', description: 'Files for the computers nearby', tags: ['10.20.4.60', 'Running'] }}
            onRemove={remove}
          />
          <TokenBox name="10.20.4.60" disablePadding onRemove={remove}>
            <code>10.20.4.60</code>
          </TokenBox>
          <div style={{ inlineSize: 120 }}>
            <Token option={{ value: 'Virtual interface of the file share' }} inline onRemove={remove} />
          </div>
        </TokenList>
      </Row>
    </>
  );
}
