/*
 * Shows containers in gallery rows: with and without header, footer and media, stacked, filling a
 * given height, and with each kind of sticky header. The rows share a few constants for width,
 * picture and content, so they differ mainly in the props that they show.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Header } from '../header/header.tsx';
import { Link } from '../link/link.tsx';
import { Container } from './container.tsx';

const wide = { inlineSize: '100%' };
/**
 * One element serves both media rows, so the picture is the same above the content and beside it.
 */
const picture = (
  <svg viewBox="0 0 240 160" role="img" aria-label="The device's front" style={{ display: 'block', inlineSize: 240 }}>
    <path d="M0 0h240v160H0z" fill="#05566b" />
    <path d="M40 40h160v80H40z" fill="#8dd0e7" />
  </svg>
);
/**
 * Twelve lines give the boxes of 200 pixels something to scroll.
 */
const ports = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12].map((port) => (
  <div key={port}>
    <Link href="#port">Port {port}</Link>
  </div>
));

/**
 * Each sticky header stands in a scrolling box of its own, because it sticks to the nearest
 * ancestor that scrolls and can then be tried without moving the gallery. The row that fills its
 * place has no such overflow, since there the container scrolls its content itself. An undefined
 * header variant stands for the framed look, so it needs a substitute for the row's key and name.
 */
export default function Containers() {
  return (
    <>
      <Row name="With a header and a footer">
        <Container style={wide} header={<Header actions={<Button>Edit</Button>}>Tags</Header>} footer={<Link href="#all">Show all</Link>}>
          site: Harbour, crew: Night shift
        </Container>
      </Row>
      <Row name="Content alone">
        <Container style={wide}>Nothing runs on this device.</Container>
      </Row>
      <Row name="A header alone">
        <Container style={wide} header={<Header>Features</Header>} />
      </Row>
      <Row name="Stacked">
        <div style={wide}>
          {['Storage', 'Memory', 'Processors'].map((name) => (
            <Container key={name} variant="stacked" header={<Header variant="h3">{name}</Header>}>
              41%
            </Container>
          ))}
        </div>
      </Row>
      <Row name="With media above and beside">
        <Container media={picture} header={<Header>Korrin</Header>}>
          52 processors
        </Container>
        <Container media={picture} mediaPosition="side" header={<Header>Korrin</Header>}>
          52 processors
        </Container>
      </Row>
      <Row name="As high as its place">
        <div style={{ ...wide, blockSize: 200 }}>
          <Container fitHeight header={<Header>Physical interfaces</Header>}>
            {ports}
          </Container>
        </div>
      </Row>
      {([undefined, 'embedded', 'full-page', 'cards'] as const).map((headerVariant) => (
        <Row key={headerVariant ?? 'framed'} name={`Sticky header, ${headerVariant ?? 'framed'}`}>
          <div style={{ ...wide, blockSize: 200, overflow: 'auto' }}>
            <Container stickyHeader headerVariant={headerVariant} header={<Header actions={<Button>Restart</Button>}>Ports</Header>}>
              {ports}
            </Container>
          </div>
        </Row>
      ))}
      <Row name="Sticky header with the heading of a page, smaller while it sticks">
        <div style={{ ...wide, blockSize: 200, overflow: 'auto' }}>
          <Container
            stickyHeader
            headerVariant="full-page"
            header={
              <Header variant="h1" level="h2">
                Ports
              </Header>
            }
          >
            {ports}
          </Container>
        </div>
      </Row>
    </>
  );
}
