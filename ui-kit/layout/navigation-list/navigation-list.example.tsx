/*
 * Shows the navigation list twice: with the pages of the sample layout below a toolbar, and with a
 * mix of sections, link groups, a section group, dividers and an external link. The second list
 * also has a search field between its header and its items or near them, as `itemsControl`, which
 * is only there to be seen: nothing handles what is typed into it.
 */
import { Badge } from '../../display/badge/badge.tsx';
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { FrameContext } from '../app-layout/frame.ts';
import { sampleMark, samplePages } from '../app-layout/sample-page.tsx';
import { NavigationList } from './navigation-list.tsx';

/**
 * Derives the address from the text, so `File share` becomes `#file-share`. The `activeHref` of
 * the second list relies on this: if that text changes, the address has to change with it, or no
 * link is the current one.
 */
const link = (text: string) => ({ text, href: `#${text.toLowerCase().replaceAll(' ', '-')}` });
const panel = { inlineSize: 240, border: '1px solid #8c8c94' };

/**
 * Link groups spread `link(…)` because they have an address of their own besides their items,
 * while sections have only a text. The current page "File share" lies two levels deep, in the
 * group "Services" of the section "What runs". "Network" sets `defaultExpanded` to false and
 * "Returns" sets it to true, so both settings can be seen in one list.
 */
export default function NavigationLists() {
  return (
    <>
      <Row name="Under a toolbar">
        <FrameContext value={{ hasToolbar: true, isMobile: false }}>
          <NavigationList
            aria-label="Main"
            style={panel}
            header={{ text: 'Tessary', href: '#devices', logo: sampleMark }}
            activeHref="#overview"
            items={samplePages}
          />
        </FrameContext>
      </Row>
      <Row name="Sections and groups">
        <NavigationList
          aria-label="Harbour 3"
          style={panel}
          header={{ text: 'Harbour 3', href: '#harbour-3' }}
          itemsControl={<Input type="search" aria-label="Find a page" placeholder="Find a page" />}
          activeHref="#file-share"
          items={[
            {
              type: 'section',
              text: 'What runs',
              items: [
                { type: 'link-group', ...link('Services'), items: [link('File share'), link('Object storage')] },
                { type: 'link-group', ...link('Compute'), items: [link('Instances'), link('Images')], info: <Badge>4</Badge> },
                link('Updates'),
              ],
            },
            { type: 'section', text: 'Network', defaultExpanded: false, items: [link('Ports'), link('Addresses')] },
            { type: 'link-group', ...link('Security'), items: [link('Access keys'), link('Certificates')] },
            { type: 'divider' },
            {
              type: 'section-group',
              text: 'Support',
              items: [
                { type: 'section', text: 'Logs', items: [link('Export')] },
                { type: 'link-group', ...link('Returns'), items: [link('Shipping label')], defaultExpanded: true },
                link('Channel'),
              ],
            },
            { type: 'divider' },
            { text: 'Manual', href: 'https://manual.example', external: true },
          ]}
        />
      </Row>
    </>
  );
}
