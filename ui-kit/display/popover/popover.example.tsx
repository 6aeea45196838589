/*
 * Shows popovers with and without a title or button, within text, in each size, and around a form.
 * Most rows use `Popover`, which keeps its own open state and trigger. `Editor` and `Annotation`
 * use `PopoverBox` directly and so keep the ref and the state themselves.
 */
import { useRef, useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { StatusLabel } from '../status-label/status-label.tsx';
import { Popover } from './popover.tsx';
import { PopoverBox } from './popover-box.tsx';

const answer = 'It answered at 14:32 for the last time. Check that it is switched on and cabled.';
const code = 'ConnectTimeoutError: 192.0.2.10:8443';
/**
 * Pairs each size with another side, so that four popovers show all of both. Without `as const`
 * the entries would be plain strings, which `size` and `side` do not accept.
 */
const sizes = [
  ['small', 'top'],
  ['medium', 'right'],
  ['large', 'bottom'],
  ['content', 'left'],
] as const;

/**
 * The block of 120 is there for `ellipsis`, which needs a lack of room to show. The control made
 * by a function has to spread all of `trigger`: the box points at its `ref` and, without a header,
 * is named by its `id`.
 */
export default function Popovers() {
  return (
    <>
      <Row name="Text">
        <Popover header="Harbour gate 4 does not answer" content={answer}>
          <StatusLabel type="warning">No answer since 14:32</StatusLabel>
        </Popover>
        <Popover content={answer}>Without a title</Popover>
        <Popover content={answer} dismissLabel={false}>
          Without a button
        </Popover>
      </Row>
      <Row name="In other text, cut, and another control">
        <div>
          The device{' '}
          <Popover inline noWrap content={answer}>
            does not answer
          </Popover>
          . Unlock it again afterwards.
        </div>
        <div style={{ inlineSize: 120 }}>
          <Popover ellipsis content={answer}>
            No answer since 14:32
          </Popover>
        </div>
        <Popover content={code}>{(trigger) => <Button {...trigger}>Details</Button>}</Popover>
      </Row>
      <Row name="Sizes and sides">
        {sizes.map(([size, side]) => (
          <Popover key={size} size={size} side={side} header="No answer" content={`${answer} ${answer}`}>
            {size}, {side}
          </Popover>
        ))}
        <Popover size="small" fixedWidth content="Locked">
          As wide as its size
        </Popover>
      </Row>
      <Row name="A form, and an annotation">
        <Editor />
        <Annotation />
      </Row>
    </>
  );
}

/**
 * The box exists only while `isOpen`, so what is typed is lost when it closes. It has a header and
 * therefore needs no `aria-label`.
 */
function Editor() {
  const opener = useRef<HTMLButtonElement>(null);
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  return (
    <>
      <Button ref={opener} icon="edit" aria-haspopup="dialog" aria-expanded={isOpen} onClick={() => setOpen(!isOpen)}>
        Rename
      </Button>
      {isOpen && (
        <PopoverBox opener={opener} onClose={close} header="Rename Harbour gate 4" side="bottom">
          <FieldWrapper label="Name">
            <Input defaultValue="Harbour gate 4" />
          </FieldWrapper>
        </PopoverBox>
      )}
    </>
  );
}

/**
 * Without `onClose` the box is no dialog, takes no focus and has no dismiss button. Only the
 * button here changes `isShown`, which is why it is a toggle with `aria-pressed`.
 */
function Annotation() {
  const opener = useRef<HTMLButtonElement>(null);
  const [isShown, setShown] = useState(false);
  return (
    <>
      <Button ref={opener} aria-pressed={isShown} onClick={() => setShown(!isShown)}>
        Show hint
      </Button>
      {isShown && (
        <PopoverBox opener={opener} variant="annotation">
          Start the file share here.
        </PopoverBox>
      )}
    </>
  );
}
