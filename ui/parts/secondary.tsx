import type { ReactNode } from 'react';
import { Box } from '../../ui-kit/layout/box/box.tsx';

/** Words in a cell that matter less than what usually stands there. */
export function Secondary({ children }: { children: ReactNode }) {
  return (
    <Box as="span" color="text-body-secondary">
      {children}
    </Box>
  );
}
