import { Button } from '../../forms/button/button.tsx';
import { useTexts } from '../../texts.ts';

interface CloseButtonProps {
  /** What the panel is called. */
  panel: string;
  onClick: () => void;
}

/** Closes a panel, and has the focus when the panel opens. */
export const CloseButton = ({ panel, onClick }: CloseButtonProps) => (
  <Button variant="icon" icon="close" aria-label={useTexts().pageFrame.close(panel)} data-takes-focus onClick={onClick} />
);
