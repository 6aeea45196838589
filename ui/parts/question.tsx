import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { Modal } from '../../ui-kit/display/modal/modal.tsx';
import { Button } from '../../ui-kit/forms/button/button.tsx';
import { FieldWrapper } from '../../ui-kit/forms/field-wrapper/field-wrapper.tsx';
import { Input } from '../../ui-kit/forms/input/input.tsx';
import { SpacingStack } from '../../ui-kit/layout/spacing-stack/spacing-stack.tsx';
import { Text } from '../messages/text.tsx';
import { asShown } from './names.ts';
import { ProblemAlert } from './problem.tsx';
import { type Steps, useAct } from './use-act.ts';
import { Waiting } from './waiting.tsx';

interface QuestionProps {
  /** For what is shown as under way elsewhere too. */
  id?: string;
  /** "Restart Harbour 3?" */
  title: string;
  children: ReactNode;
  /** Names the act and its object, like "Restart Harbour 3". */
  act: string;
  /** Leaves things as they are. "Cancel" by itself, where the act cancels nothing. */
  back?: string;
  /** What is asked about can't be undone: its name must be typed first. */
  typeToConfirm?: string;
  /** Whether it is known well enough what this does. `children` say what is missing. */
  canConfirm?: boolean;
  device?: string;
  /** Says what is the matter, where the general texts don't fit. */
  problem?: (error: unknown) => ReactNode;
  /** Does it. The question closes when it is done, and says so when it fails. */
  onConfirm: (steps: Steps) => Promise<unknown>;
  onClose: () => void;
}

/**
 * Calls back when the page is shown again after it was hidden, as while its device is locked: that ends effects and begins them anew. So does React
 * in development, but right after the first time.
 */
function useShownAgain(onShownAgain: () => void) {
  const wasShown = useRef(false);
  const callBack = useEffectEvent(onShownAgain);
  useLayoutEffect(() => {
    if (wasShown.current) callBack();
    const timer = setTimeout(() => {
      wasShown.current = true;
    });
    return () => clearTimeout(timer);
  }, []);
}

/** Asks before something that matters. The focus starts at "Cancel". */
export function Question({
  id,
  title,
  children,
  act,
  back,
  typeToConfirm,
  canConfirm = true,
  device,
  problem,
  onConfirm,
  onClose,
}: QuestionProps) {
  const [typed, setTyped] = useState('');
  const { begin, close, isBusy, closeLabel, failure } = useAct({
    id,
    title,
    what: act,
    device,
    run: onConfirm,
    problem: (error) => problem?.(error) ?? <ProblemAlert isAct error={error} device={device} />,
    onClose,
  });
  // It has nothing to keep, and what it was about is long ago. What is under way goes on.
  useShownAgain(onClose);
  return (
    <Modal
      role="alertdialog"
      header={title}
      onClose={close}
      footer={
        <>
          <Waiting isBusy={isBusy} />
          <Button variant="link" onClick={close}>
            {isBusy ? closeLabel : (back ?? closeLabel)}
          </Button>
          <Button
            variant="primary"
            busy={isBusy && act}
            disabled={!canConfirm || (typeToConfirm !== undefined && asShown(typed) !== asShown(typeToConfirm))}
            onClick={begin}
          >
            {act}
          </Button>
        </>
      }
    >
      <SpacingStack size="s">
        <div>{children}</div>
        {typeToConfirm !== undefined && (
          <FieldWrapper label={<Text id="Question.typeToConfirm" values={{ name: typeToConfirm }} />}>
            <Input value={typed} disabled={isBusy} autoComplete="off" onChange={({ target }) => setTyped(target.value)} />
          </FieldWrapper>
        )}
        {failure}
      </SpacingStack>
    </Modal>
  );
}
