/*
 * Shows the expandable section in its variants, closed and open, with and without actions, and in
 * little room. The sections hold their own state here: `defaultExpanded` only says how they start,
 * and a click does the rest.
 */
import { Button } from '../../forms/button/button.tsx';
import { Row } from '../../gallery/row.tsx';
import { Link } from '../link/link.tsx';
import { ExpandableSection } from './expandable-section.tsx';

const wide = { inlineSize: '100%' };
/**
 * `navigation` is left out and has its own row below, since its header is a link. `as const` keeps
 * the names as literal types, without which they would be plain strings and not fit the `variant`
 * prop.
 */
const variants = ['default', 'inline', 'footer', 'compact', 'container'] as const;

/**
 * Each variant's row has three sections: closed, open, and open with a button beside the heading.
 * The key of the first two is made a string because React's key type takes no boolean. The narrow
 * row gives each variant 200px, too little for its long heading and a button on one line.
 */
export default function ExpandableSections() {
  return (
    <>
      {variants.map((variant) => (
        <Row key={variant} name={variant}>
          {[false, true].map((isExpanded) => (
            <ExpandableSection key={`${isExpanded}`} variant={variant} header="Time servers" defaultExpanded={isExpanded} style={wide}>
              The device takes its time from 10.20.4.1.
            </ExpandableSection>
          ))}
          <ExpandableSection variant={variant} header="Addresses" headerActions={<Button>Add address</Button>} defaultExpanded style={wide}>
            10.20.4.31
          </ExpandableSection>
        </Row>
      ))}
      <Row name="A container that says more">
        <ExpandableSection
          variant="container"
          header="Access keys"
          headerCounter="(2)"
          headerInfo={
            <Link variant="info" aria-label="Info about access keys">
              Info
            </Link>
          }
          headerDescription="Who has one can reach the services of this device."
          headerActions={<Button>Create key</Button>}
          style={wide}
        >
          Made on 2 Nov 2026
        </ExpandableSection>
      </Row>
      <Row name="navigation">
        <ExpandableSection variant="navigation" header={<Link href="#services">Services</Link>} defaultExpanded>
          <Link href="#file-share">File share</Link>
        </ExpandableSection>
      </Row>
      <Row name="In a narrow place">
        <div style={{ inlineSize: 200 }}>
          {variants.map((variant) => (
            <ExpandableSection
              key={variant}
              variant={variant}
              header="What the survey van at the quarry sends"
              headerActions={<Button>Edit</Button>}
            >
              Nothing yet
            </ExpandableSection>
          ))}
        </div>
      </Row>
    </>
  );
}
