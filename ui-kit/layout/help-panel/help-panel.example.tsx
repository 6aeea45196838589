/*
 * Shows the help panel in three states: filled with the plain HTML elements that help texts use,
 * loading, and below a toolbar. The texts carry no classes of their own, so their look comes from
 * the panel around them. The last row provides a `FrameContext` by hand, since there is no app
 * layout here to do it.
 */
import { Row } from '../../gallery/row.tsx';
import { FrameContext } from '../app-layout/frame.ts';
import { Link } from '../link/link.tsx';
import { HelpPanel } from './help-panel.tsx';

const frame = { inlineSize: 320, border: '1px solid #879596' };
/**
 * One link is the kit's `Link` and the other a plain `a`, so that both can be compared in one
 * list. The panel draws the line above its footer itself, so there is none here.
 */
const links = (
  <>
    <h3>Read on</h3>
    <ul>
      <li>
        <Link href="#manual" external>
          Manual of the device
        </Link>
      </li>
      <li>
        <a href="#clusters">Clusters</a>
      </li>
    </ul>
  </>
);

/**
 * The loading panel gets neither header nor text: while `loading` is set, the panel would render
 * none of them. In the first panel, the `pre` has a line with a long run of characters without a
 * space, which shows what becomes of a line that is too wide for 320px.
 */
export default function HelpPanels() {
  return (
    <>
      <Row name="Everything that a text may hold">
        <HelpPanel style={frame} header="Unlock a device" footer={links}>
          <p>
            A device locks itself when it <strong>loses power</strong>. You unlock it with its <a href="#material">unlock material</a>.
          </p>
          <h3>Before you begin</h3>
          <ul>
            <li>Connect the device to the network.</li>
            <li>
              Find its address, like <code>10.0.4.17</code>.
            </li>
          </ul>
          <h4>Words</h4>
          <dl>
            <dt>Manifest</dt>
            <dd>A file that names the device and its keys.</dd>
            <dt>Challenge</dt>
            <dd>A secret that the device asks for.</dd>
          </dl>
          <hr />
          <h5>Then</h5>
          <ol>
            <li>Choose the manifest.</li>
            <li>Enter the challenge.</li>
          </ol>
          <pre>{'14:32  Unlocking\n14:33  Unlocked 4f1c9b0e6a7d4c2b8e5f3a1d9c7b6e5f4a3d2c1b'}</pre>
        </HelpPanel>
      </Row>
      <Row name="Loading">
        <HelpPanel style={frame} loading="Loading help" />
      </Row>
      <Row name="Under a toolbar">
        <FrameContext value={{ hasToolbar: true, isMobile: false }}>
          <HelpPanel style={frame} header="Ports">
            <p>Each port has one address.</p>
          </HelpPanel>
        </FrameContext>
      </Row>
    </>
  );
}
