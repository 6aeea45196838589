/*
 * Lays out button bars for the gallery: a plain pair, groups inside a toolbar, and a bar held to
 * 260 pixels, where the buttons have to wrap. It is all static, and no button has a handler.
 */
import { Row } from '../../gallery/row.tsx';
import { Button } from '../button/button.tsx';
import { ButtonBar, ButtonGroup } from './button-bar.tsx';

/**
 * The toolbar and its groups carry an `aria-label` because no visible text names them, and so does
 * the button that is only an icon.
 */
export default function ButtonBars() {
  return (
    <>
      <Row name="Buttons">
        <ButtonBar>
          <Button variant="link">Cancel</Button>
          <Button variant="primary">Start file share</Button>
        </ButtonBar>
      </Row>
      <Row name="Groups, as a toolbar">
        <ButtonBar role="toolbar" aria-label="Harbour 3">
          <ButtonGroup aria-label="Logs">
            <Button icon="refresh" aria-label="Refresh" />
            <Button icon="download">Save logs</Button>
          </ButtonGroup>
          <ButtonGroup aria-label="Power">
            <Button>Reboot</Button>
            <Button>Shut down</Button>
          </ButtonGroup>
        </ButtonBar>
      </Row>
      <Row name="Little room">
        <ButtonBar style={{ inlineSize: 260 }}>
          <Button>Launch instance</Button>
          <Button>Stop</Button>
          <ButtonGroup>
            <Button>Create interface</Button>
            <Button>Delete</Button>
          </ButtonGroup>
        </ButtonBar>
      </Row>
    </>
  );
}
