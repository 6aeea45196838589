/*
 * Shows the undo button within a sentence, at normal and at small size. The second one takes the
 * colour of its surrounding text, at rest and under the pointer.
 */
import { Row } from '../../gallery/row.tsx';
import { Box } from '../../layout/box/box.tsx';
import { UndoButton } from './undo-button.tsx';

export default function UndoButtons() {
  return (
    <>
      <Row name="In a text">
        <Box>
          Tag "harbour" removed. <UndoButton>Undo</UndoButton>
        </Box>
      </Row>
      <Row name="In a small text, with another look">
        <Box variant="small">
          Time server removed. <UndoButton look={{ 'color-default': 'currentColor', 'color-hover': 'currentColor' }}>Undo</UndoButton>
        </Box>
      </Row>
    </>
  );
}
