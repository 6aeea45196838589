import { Variant } from '../../gallery/variant.tsx';
import { Box } from '../../layout/box/box.tsx';
import { UndoButton } from './undo-button.tsx';

export default function UndoButtons() {
  return (
    <>
      <Variant name="In a text">
        <Box>
          Tag "harbour" removed. <UndoButton>Undo</UndoButton>
        </Box>
      </Variant>
      <Variant name="In a small text, with another look">
        <Box variant="small">
          Time server removed. <UndoButton look={{ 'color-default': 'currentColor', 'color-hover': 'currentColor' }}>Undo</UndoButton>
        </Box>
      </Variant>
    </>
  );
}
