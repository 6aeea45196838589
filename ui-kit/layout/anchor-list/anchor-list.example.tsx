/*
 * Shows an `AnchorList` next to a box that scrolls by itself, both fed from the same array. The
 * list takes each `href` as its link, and the box takes it without the `#` as the id of a section,
 * so the two cannot drift apart.
 */
import { Row } from '../../gallery/row.tsx';
import { AnchorList } from './anchor-list.tsx';

/**
 * The last two sections are 60 high each in a box of 300, so neither can come to its top.
 */
const sections = [
  { text: 'Network', href: '#example-network', height: 260 },
  { text: 'Physical interfaces', href: '#example-physical', level: 2, height: 200 },
  { text: 'Virtual interfaces', href: '#example-virtual', level: 2, info: 'New', height: 160 },
  { text: 'Time servers', href: '#example-time', height: 60 },
  { text: 'Certificates', href: '#example-certificates', height: 60 },
];

export default function AnchorLists() {
  return (
    <Row name="Beside the page that it leads through">
      <div style={{ display: 'grid', gridTemplateColumns: '220px 1fr', gap: 20, inlineSize: 640 }}>
        <AnchorList aria-label="On this page" items={sections} />
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: what scrolls can be reached by keyboard. */}
        <section aria-label="Settings" tabIndex={0} style={{ blockSize: 300, overflow: 'auto' }}>
          {sections.map(({ text, href, height }) => (
            <div key={href} id={href.slice(1)} style={{ minBlockSize: height }}>
              <h3 style={{ margin: 0 }}>{text}</h3>
            </div>
          ))}
        </section>
      </div>
    </Row>
  );
}
