/*
 * Shows the breadcrumb group in gallery rows, from a path of two steps to one of six that is
 * repeated at four fixed widths. Each width sits on a wrapping element, because the group measures
 * the room that it is given and hides steps to suit.
 */
import { Row } from '../../gallery/row.tsx';
import { BreadcrumbGroup } from './breadcrumb-group.tsx';

/**
 * A step's link is derived from its name, so "Harbour 3" leads to "#harbour-3".
 */
const path = (...names: string[]) => names.map((text) => ({ text, href: `#${text.toLowerCase().replaceAll(' ', '-')}` }));

/**
 * Six steps leave four between the first and the last, which are the ones that give way first as
 * the room shrinks.
 */
const interfacePath = path('Devices', 'Harbour 3', 'Network', 'Physical interfaces', 'RJ45 1', 'Virtual interfaces');

export default function BreadcrumbGroups() {
  return (
    <>
      <Row name="A device">
        <BreadcrumbGroup aria-label="Path to Harbour 3" items={path('Devices', 'Harbour 3')} />
      </Row>
      {[640, 500, 300, 180].map((width) => (
        <Row key={width} name={`${width} pixels wide`}>
          <div style={{ inlineSize: width }}>
            <BreadcrumbGroup aria-label={`Path in ${width} pixels`} items={interfacePath} />
          </div>
        </Row>
      ))}
      <Row name="A long name">
        <div style={{ inlineSize: 400 }}>
          <BreadcrumbGroup
            aria-label="Path to a file share"
            items={path('Devices', 'Services', 'share-192-0-2-10-harbour-warehouse-4-second-floor')}
          />
        </div>
      </Row>
      <Row name="In a toolbar">
        <div
          style={{ display: 'grid', gridTemplateColumns: 'auto minmax(0, 1fr) auto', alignItems: 'center', blockSize: 42, inlineSize: 420 }}
        >
          <span>☰</span>
          <BreadcrumbGroup aria-label="Path in a toolbar" items={interfacePath} style={{ marginInline: 12 }} />
          <span>Help</span>
        </div>
      </Row>
    </>
  );
}
