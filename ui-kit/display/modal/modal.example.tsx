/*
 * Shows dialogs for the gallery, each behind a button of its own: a question, a form, all sizes,
 * long content, and other positions and edges. A shared opener holds whether its dialog is open
 * and builds the footer, whose two buttons both just close it. Everything else is handed on to the
 * modal.
 */
import { useState } from 'react';
import { Button } from '../../forms/button/button.tsx';
import { FieldWrapper } from '../../forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { Modal, type ModalProps } from './modal.tsx';

const sizes = ['small', 'medium', 'large', 'x-large', 'xx-large', 'max'] as const;
/**
 * Sixty lines, from 14:00 to 14:59, enough to overflow a height of 400px. The line breaks show
 * only with `pre-line`.
 */
const log = Array.from({ length: 60 }, (_, minute) => `14:${String(minute).padStart(2, '0')} Harbour gate 4 answers`).join('\n');

export default function Modals() {
  return (
    <>
      <Row name="Question, and form">
        <Opener name="Reboot" header="Reboot Harbour gate 4?" role="alertdialog" action="Reboot Harbour gate 4">
          2 instances and 3 services stop. Afterwards the device is locked: have its unlock material at hand.
        </Opener>
        <Opener name="Terminate" header="Terminate web-cache?" action="Terminate web-cache">
          <FieldWrapper label="Type web-cache to confirm" description="The instance and the data on its own disks are deleted.">
            <Input />
          </FieldWrapper>
        </Opener>
      </Row>
      <Row name="Sizes, and long content">
        <Sizes />
        <Opener name="Log" header="Log of Harbour gate 4" action="Save log">
          <div style={{ whiteSpace: 'pre-line' }}>{log}</div>
        </Opener>
        <Opener name="Log, 400px high" header="Log of Harbour gate 4" action="Save log" customHeight="400px">
          <div style={{ whiteSpace: 'pre-line' }}>{log}</div>
        </Opener>
      </Row>
      <Row name="At the top, and up to the edges">
        <Opener name="At the top, 480px wide" header="Forget Pier 9?" action="Forget Pier 9" position="top" customWidth="480px">
          It leaves your list. Nothing changes on the device, and you can add it again.
        </Opener>
        <Opener name="Without paddings" header="Screen of web-cache" action="Save picture" noPaddings>
          <div style={{ blockSize: 200, background: '#123b4a' }} />
        </Opener>
      </Row>
    </>
  );
}

/**
 * The size is kept outside the opener, so a press on a size changes the open dialog in place, and
 * the choice is still there when it is opened again.
 */
function Sizes() {
  const [size, setSize] = useState<ModalProps['size']>('medium');
  return (
    <Opener name="Sizes" header={`Unlock Quarry north, ${size}`} action="Unlock" size={size}>
      {sizes.map((name) => (
        <Button key={name} variant="link" onClick={() => setSize(name)}>
          {name}
        </Button>
      ))}
    </Opener>
  );
}

/**
 * `onClose` and `footer` are left out because the opener sets them itself.
 */
interface OpenerProps extends Omit<ModalProps, 'onClose' | 'footer'> {
  name: string;
  action: string;
}

/**
 * `name` labels the button that opens, `action` the primary one in the footer; the rest, children
 * included, goes to the modal.
 */
function Opener({ name, action, ...rest }: OpenerProps) {
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  const footer = (
    <>
      <Button variant="link" onClick={close}>
        Cancel
      </Button>
      <Button variant="primary" onClick={close}>
        {action}
      </Button>
    </>
  );
  // The modal is mounted only while open: it notes what has the focus when it first renders, which
  // must be after the press.
  return (
    <>
      <Button aria-haspopup="dialog" onClick={() => setOpen(true)}>
        {name}
      </Button>
      {isOpen && <Modal {...rest} footer={footer} onClose={close} />}
    </>
  );
}
