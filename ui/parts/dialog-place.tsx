import { createContext, type ReactNode, useContext, useState } from 'react';

type Render = (onClose: () => void) => ReactNode;

const OpenContext = createContext<(dialog: Render) => void>(() => {});

/**
 * Gives what opens a dialog of the page. It stays as it was opened, also where the button that opened it changes or goes: what was typed is not lost,
 * and no press lands on what is behind.
 */
export const useOpenDialog = () => useContext(OpenContext);

export function DialogPlace({ children }: { children: ReactNode }) {
  const [dialog, setDialog] = useState<ReactNode>();
  const [open] = useState(() => (render: Render) => setDialog(render(() => setDialog(undefined))));
  return (
    <OpenContext value={open}>
      {children}
      {dialog}
    </OpenContext>
  );
}
