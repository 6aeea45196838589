/*
 * Gallery page of the sticky scrollbar, under a table 1800 wide in a box of 600. The section and
 * the strip share one ref, through which the strip finds what it scrolls, and the section hides
 * its own scrollbar.
 */
import { useRef } from 'react';
import { Row } from '../../gallery/row.tsx';
import { StickyScrollbar } from './sticky-scrollbar.tsx';

const devices = Array.from({ length: 60 }, (_, number) => `Harbour ${number + 1}`);
/**
 * The texts of the cells are their React keys, so they have to differ within a row.
 */
const columns = ['Unlocked', '10.20.4.31', '36.1 of 38.4 TB', '4.2.1', '12 s ago', 'job-6f20', 'No open alerts', '3 services'];

export default function StickyScrollbars() {
  const wrapper = useRef<HTMLDivElement>(null);
  return (
    <Row name="Under a table that is wider and longer than the window">
      <div style={{ inlineSize: 600 }}>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: what scrolls can be reached by keyboard. */}
        <section ref={wrapper} aria-label="Devices" tabIndex={0} style={{ overflowX: 'auto', scrollbarWidth: 'none' }}>
          <table style={{ inlineSize: 1800 }}>
            <tbody>
              {devices.map((device) => (
                <tr key={device}>
                  {[device, ...columns].map((cell) => (
                    <td key={cell}>{cell}</td>
                  ))}
                </tr>
              ))}
            </tbody>
          </table>
        </section>
        <StickyScrollbar wrapper={wrapper} />
      </div>
    </Row>
  );
}
