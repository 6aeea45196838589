/*
 * Shows a dialog with the numbered steps for connecting the chosen model, and a link to its guide.
 * It has no flag for being open: the connect step renders it while it is wanted and stops doing so
 * in onClose.
 */
import { Modal } from '../../../ui-kit/display/modal/modal.tsx';
import { Button } from '../../../ui-kit/forms/button/button.tsx';
import { TextContent } from '../../../ui-kit/layout/text-content/text-content.tsx';
import { Text, useText } from '../../messages/text.tsx';
import { GuideLink } from '../../parts/document-link.tsx';
import type { Setup } from './use-setup.ts';

/**
 * The order here is the numbering on the page. The browser test counts the entries, five here and
 * two for a Pelliq, so it changes along with them.
 */
const steps = [
  'SetupWizard.SetupDevice.HelpModal.stepOne',
  'SetupWizard.SetupDevice.HelpModal.stepTwo',
  'SetupWizard.SetupDevice.HelpModal.stepThree',
  'SetupWizard.SetupDevice.HelpModal.stepFour',
  'SetupWizard.SetupDevice.HelpModal.stepFive',
] as const;
const pelliqSteps = ['SetupWizard.SetupDevice.HelpModal.pelliq.stepOne', 'SetupWizard.SetupDevice.HelpModal.pelliq.stepTwo'] as const;

interface ConnectHelpProps {
  wizard: Pick<Setup, 'draft' | 'isPelliq'>;
  title: string;
  onClose: () => void;
}

/** Shows how the chosen model is connected. */
export function ConnectHelp({ wizard, title, onClose }: ConnectHelpProps) {
  const text = useText();
  // Whatever is not a Pelliq gets the general steps, a model that is not known included.
  const getModalStep = () => (
    <TextContent>
      <ol>
        {(wizard.isPelliq ? pelliqSteps : steps).map((id) => (
          <li key={id}>
            <Text id={id} />
          </li>
        ))}
      </ol>
      <p>
        <GuideLink model={wizard.draft.model} part="set-up" />
      </p>
    </TextContent>
  );
  return (
    <Modal
      header={title}
      onClose={onClose}
      footer={
        <Button variant="primary" onClick={onClose}>
          {text('Button.close')}
        </Button>
      }
    >
      {getModalStep()}
    </Modal>
  );
}
