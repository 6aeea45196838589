import { type ReactNode, useId } from 'react';
import { Modal, type ModalProps } from '../../ui-kit/display/modal/modal.tsx';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { Form } from '../../ui-kit/forms/form/form.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { useText } from '../messages/text.tsx';
import { Fields } from './fields.tsx';
import { ProblemAlert } from './problem.tsx';
import { reveal } from './reveal.ts';
import { type Steps, useAct } from './use-act.ts';
import { Waiting } from './waiting.tsx';

interface DialogProps extends Pick<ModalProps, 'size'> {
  /** For what is shown as under way elsewhere too. */
  id?: string;
  title: string;
  /** The text of the button that sends the form; "Save" by itself. */
  act?: string;
  /** Whether there is all that it needs. The fields say what is missing. */
  canSubmit?: boolean;
  device?: string | undefined;
  /** What did not happen when it fails. */
  failure?: string;
  /** Says what is the matter, where the general texts don't fit. */
  problem?: (error: unknown) => ReactNode;
  /** Does it. The dialog closes when it is done, unless the answer is false, as for a field that is wrong; what was typed stays. */
  onSubmit: (steps: Steps) => Promise<unknown>;
  onClose: () => void;
  children: ReactNode;
}

/** A form in a dialog. */
export function Dialog({ id, title, act, canSubmit = true, size, device, failure, problem, onSubmit, onClose, children }: DialogProps) {
  const text = useText();
  const formId = useId();
  const {
    begin,
    close,
    isBusy,
    closeLabel,
    failure: whyFailed,
  } = useAct({
    id,
    what: title,
    device,
    run: onSubmit,
    problem: (error) => problem?.(error) ?? <ProblemAlert isAct error={error} device={device} title={failure} />,
    onClose,
  });
  const label = act ?? text('Button.save');
  return (
    <Modal
      header={title}
      size={size}
      // A slip of the mouse drops nothing that was typed.
      onClose={(by) => by !== 'overlay' && close()}
      footer={
        <>
          <Waiting isBusy={isBusy} />
          <Button variant="link" onClick={close}>
            {closeLabel}
          </Button>
          <Button variant="primary" type="submit" form={formId} disabled={!canSubmit} busy={isBusy && label}>
            {label}
          </Button>
        </>
      }
    >
      <Form id={formId} onSubmit={begin}>
        <SpacingStack size="l">
          <Fields disabled={isBusy}>
            <SpacingStack size="l">{children}</SpacingStack>
          </Fields>
          {whyFailed && <div ref={reveal}>{whyFailed}</div>}
        </SpacingStack>
      </Form>
    </Modal>
  );
}
