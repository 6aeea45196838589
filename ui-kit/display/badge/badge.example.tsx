/*
 * Shows badges as counts and as severities. The 12 gives no color and so comes out grey, the
 * default.
 */
import { Row } from '../../gallery/row.tsx';
import { Badge } from './badge.tsx';

export default function Badges() {
  return (
    <>
      <Row name="Counts">
        <Badge>12</Badge>
        <Badge color="green">15</Badge>
        <Badge color="blue">3</Badge>
        <Badge color="red">1</Badge>
      </Row>
      <Row name="Severities">
        <Badge color="severity-critical">Critical</Badge>
        <Badge color="severity-high">High</Badge>
        <Badge color="severity-medium">Medium</Badge>
        <Badge color="severity-low">Low</Badge>
        <Badge color="severity-neutral">None</Badge>
      </Row>
    </>
  );
}
