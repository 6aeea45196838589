/*
 * Lays the same five facts out with both column components. The first group of rows spreads a set
 * of props from a table over the column layout, and the second renders a description list with the
 * track layout.
 */
import { Fragment } from 'react';
import { Row } from '../../gallery/row.tsx';
import { ColumnLayout, type ColumnLayoutProps } from './column-layout.tsx';
import { TrackLayout } from './track-layout.tsx';

const facts = {
  Model: 'Korrin',
  Address: '10.20.4.31',
  'Device ID': 'd-3f9c21a7e4',
  Installed: '4.2.1, since 12 May',
  Certificate: 'Valid until 2 Nov 2026',
};

/**
 * The key serves as the row's name. Leaving out the column count keeps a look from replacing the
 * four columns that are set before it is spread.
 */
const looks: Record<string, Omit<ColumnLayoutProps, 'columns'>> = {
  'Four columns': {},
  'Text grid': { variant: 'text-grid' },
  'No gutters': { noGutters: true },
  'Lines between columns and rows': { verticalBorders: true, horizontalBorders: true },
};

const row = { inlineSize: '100%' };

/**
 * In the description lists a fragment keeps each term and its value together as one child, so five
 * facts make five groups, not ten items.
 */
export default function ColumnLayouts() {
  return (
    <>
      {Object.entries(looks).map(([name, look]) => (
        <Row key={name} name={name}>
          <ColumnLayout columns={4} {...look} style={row}>
            {Object.entries(facts).map(([fact, value]) => (
              <div key={fact}>
                {fact}: {value}
              </div>
            ))}
          </ColumnLayout>
        </Row>
      ))}
      {([undefined, 'text-grid'] as const).map((variant) => (
        <Row key={variant ?? 'plain'} name={variant ? 'Description list, text grid' : 'Description list'}>
          <TrackLayout element="dl" columns={3} variant={variant} style={row}>
            {Object.entries(facts).map(([fact, value]) => (
              <Fragment key={fact}>
                <dt>{fact}</dt>
                <dd style={{ margin: 0 }}>{value}</dd>
              </Fragment>
            ))}
          </TrackLayout>
        </Row>
      ))}
    </>
  );
}
