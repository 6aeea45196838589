/*
 * Renders one gallery row with a sample of the plain elements that text content styles, from
 * headings and nested lists to code, log output and small print.
 */
import { Row } from '../../gallery/row.tsx';
import { TextContent } from './text-content.tsx';

/**
 * The words of the `pre` are a string expression, because JSX text would fold the line break into
 * a space. The nested list and the link in the small print show elements whose look depends on
 * what they stand in.
 */
export default function TextContents() {
  return (
    <Row name="Everything that a text may hold">
      <TextContent>
        <h3>Unlock a device</h3>
        <p>
          A device locks itself when it <strong>loses power</strong>. You unlock it with its <a href="#material">unlock material</a>: the
          manifest secret and the authentication challenge.
        </p>
        <h4>Before you begin</h4>
        <ul>
          <li>Connect the device to the network.</li>
          <li>
            Find its address:
            <ul>
              <li>on its display</li>
              <li>
                in the list of your router, as <code>10.0.4.17</code>
              </li>
            </ul>
          </li>
        </ul>
        <h5>Then</h5>
        <ol>
          <li>Choose the manifest.</li>
          <li>Enter the challenge.</li>
        </ol>
        <p>The log then says:</p>
        <pre>{'14:32  Unlocking\n14:33  Unlocked'}</pre>
        <p>
          If it says <samp>Locked</samp>, reboot the device first.
        </p>
        <small>
          It takes up to 17 minutes. <a href="#times">Why so long?</a>
        </small>
      </TextContent>
    </Row>
  );
}
