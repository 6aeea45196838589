/*
 * Shows the page layout in four gallery rows, from a header with content to a dark header and a
 * picture behind the header. The parts are built once at module level and shared by the rows,
 * which works because a React element only describes what to render and can be mounted in several
 * places. The first row leaves `defaultPadding` out, the other three set it.
 */
import { Alert } from '../../display/alert/alert.tsx';
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Container } from '../container/container.tsx';
import { Header } from '../header/header.tsx';
import { Link } from '../link/link.tsx';
import { ContentLayout } from './content-layout.tsx';

const wide = { inlineSize: '100%' };
const header = (
  <Header variant="h1" description="24 processors, 112 GB memory free" actions={<Button>Restart</Button>}>
    Harbour 3
  </Header>
);
const content = <Container header={<Header>Services</Header>}>File share, object store</Container>;
const breadcrumbs = <Link href="#devices">Devices</Link>;
const notifications = <Alert type="warning">The device has not been backed up for 9 days.</Alert>;
/**
 * An empty div has no height of its own, so the gradient needs the 100% to fill the ground it is
 * put into.
 */
const picture = <div style={{ blockSize: '100%', background: 'linear-gradient(120deg, transparent, rgba(6, 106, 130, 0.25))' }} />;

/**
 * The object spreads hand the constants over under props of the same names. Where
 * `maxContentWidth` is 480 the layout works with `480px`, in the other rows with `100%`.
 */
export default function ContentLayouts() {
  return (
    <>
      <Row name="In a page frame">
        <ContentLayout style={wide} header={header}>
          {content}
        </ContentLayout>
      </Row>
      <Row name="By itself, with all its parts, and a line under the header">
        <ContentLayout style={wide} defaultPadding headerDivider disableOverlap {...{ notifications, breadcrumbs, header }}>
          <p>Nothing runs on this device.</p>
        </ContentLayout>
      </Row>
      <Row name="A dark header, and the content no wider than 480px">
        <ContentLayout style={wide} defaultPadding darkHeader maxContentWidth={480} {...{ notifications, breadcrumbs, header }}>
          {content}
        </ContentLayout>
      </Row>
      <Row name="A picture behind the header">
        <ContentLayout style={wide} defaultPadding headerBackground={picture} {...{ breadcrumbs, header }}>
          {content}
        </ContentLayout>
      </Row>
    </>
  );
}
