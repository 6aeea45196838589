/*
 * Shows the grid in three gallery rows: spans that depend on the grid's width, columns without
 * gutters, and columns moved within their row. Full-width buttons make the edges of each column
 * visible.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Grid, GridColumn } from './grid.tsx';

/**
 * Lets each grid claim a whole line where its parent is a flex container.
 */
const row = { flexBasis: '100%', flexGrow: 1 };

/**
 * In the last grid, "First" takes 4 parts and moves 8 on, "Second" takes 8 and moves 4 back, so
 * they swap places on screen but not in the document. "Third" fills the next line with 3 empty
 * parts and 9 of its own.
 */
export default function Grids() {
  return (
    <>
      <Row name="Two thirds and one third; under each other where there is less room">
        <Grid style={row}>
          <GridColumn span={{ default: 12, xs: 8 }}>
            <Button fullWidth>Capacity</Button>
          </GridColumn>
          <GridColumn span={{ default: 12, xs: 4 }}>
            <Button fullWidth>Device</Button>
          </GridColumn>
        </Grid>
      </Row>
      <Row name="No gutters">
        <Grid style={row} noGutters>
          <GridColumn span={3}>
            <Button fullWidth>Storage</Button>
          </GridColumn>
          <GridColumn span={9}>
            <Button fullWidth>Memory</Button>
          </GridColumn>
        </Grid>
      </Row>
      <Row name="Pushed to the end, pulled to the start, and after an empty quarter">
        <Grid style={row}>
          <GridColumn span={4} push={8}>
            <Button fullWidth>First</Button>
          </GridColumn>
          <GridColumn span={8} pull={4}>
            <Button fullWidth>Second</Button>
          </GridColumn>
          <GridColumn span={9} offset={3}>
            <Button fullWidth>Third</Button>
          </GridColumn>
        </Grid>
      </Row>
    </>
  );
}
