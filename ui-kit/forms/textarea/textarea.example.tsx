/*
 * Shows the textarea in the gallery: its states, then more rows and other colours. The texts are
 * default values, so the fields can be edited without any state here.
 */
import { Row } from '../../gallery/row.tsx';
import { Textarea } from './textarea.tsx';

/**
 * The line break makes two lines, which an input of one line could not show.
 */
const message = 'Harbour gate 4 was locked after the power cut.\nIt has not answered since 14:32.';

/**
 * A placeholder is seen only while there is no text, so the empty fields have one and no default
 * value.
 */
export default function Textareas() {
  return (
    <>
      <Row name="States">
        <Textarea aria-label="Message" defaultValue={message} />
        <Textarea aria-label="Empty" placeholder="What happened, and since when" />
        <Textarea aria-label="Read-only" defaultValue={message} readOnly />
        <Textarea aria-label="Disabled" defaultValue={message} disabled />
        <Textarea aria-label="Disabled and empty" placeholder="What happened, and since when" disabled />
        <Textarea aria-label="Invalid" defaultValue="It" status="invalid" />
        <Textarea aria-label="Warning" defaultValue={message} status="warning" />
      </Row>
      <Row name="Five rows, and another look">
        <Textarea aria-label="Five rows" defaultValue={message} rows={5} />
        <Textarea
          aria-label="Another look"
          defaultValue={message}
          look={{ 'background-default': '#f2e9fb', 'border-color-default': '#5b2a86', 'color-default': '#45206a' }}
        />
      </Row>
    </>
  );
}
