/*
 * Shows the bar in a gallery, with one sample set of utilities at several fixed widths. The rows
 * go from room for everything down to 320 pixels, so each stage of moving utilities into the menu
 * can be seen side by side. Other rows leave out the logo and the search, or give a title too long
 * for its bar.
 */
import { Input } from '../../forms/input/input.tsx';
import { Row } from '../../gallery/row.tsx';
import { TopNavigation } from './top-navigation.tsx';
import type { Utility } from './utilities.ts';

const drawing =
  '<svg xmlns="http://www.w3.org/2000/svg" width="48" height="32"><path d="M2 30 24 2l22 28z" fill="none" stroke="#8dd0e7" stroke-width="4"/></svg>';
/**
 * Encoded because the `#` of the colour would otherwise end the data URL. The `alt` is empty, as
 * the title beside the logo names it already.
 */
const logo = { src: `data:image/svg+xml,${encodeURIComponent(drawing)}`, alt: '' };

/**
 * Kept by itself since the row with the long title uses it alone. `as const` keeps `type` as the
 * literal `'menu'`, which the union of utilities needs.
 */
const operator = {
  type: 'menu',
  text: 'Operator',
  icon: 'user-profile',
  header: { title: 'Operator', description: 'May unlock and change devices' },
  items: [
    { label: 'Profiles', href: '#profiles' },
    {
      label: 'Unlock material',
      items: [{ label: 'Read manifest' }, { label: 'Read challenge', disabledReason: 'The device is unlocked.' }],
    },
    { label: 'Log out' },
  ],
} as const;

/**
 * Mixes icons with and without words, an external link, a button and menus, one of them with
 * checked and unchecked items.
 */
const utilities: Utility[] = [
  { type: 'link', text: 'Manual', href: 'https://manual.example', external: true },
  { type: 'link', text: 'Notifications', icon: 'notification', iconOnly: true, href: '#notifications' },
  { type: 'primary-button', text: 'Add device', icon: 'add-plus' },
  {
    type: 'menu',
    text: 'Settings',
    icon: 'settings',
    iconOnly: true,
    items: [
      { label: 'Dark', checked: true },
      { label: 'Compact', checked: false },
    ],
  },
  operator,
];

export default function TopNavigations() {
  // Every search field gets a name of its own, because many bars stand on the same page.
  const search = (name: string) => <Input type="search" aria-label={name} placeholder="Find devices" />;
  return (
    <>
      <Row name="With room for all">
        <TopNavigation
          identity={{ href: '#', title: 'Tessary', logo }}
          search={search('Find')}
          utilities={utilities}
          style={{ inlineSize: 1000 }}
        />
      </Row>
      <Row name="Without a logo, and without a search">
        <TopNavigation identity={{ href: '#', title: 'Tessary' }} utilities={utilities.slice(0, 3)} style={{ inlineSize: 1000 }} />
      </Row>
      {[760, 600, 400, 320].map((width) => (
        <Row key={width} name={`${width} pixels wide`}>
          <TopNavigation
            identity={{ href: '#', title: 'Tessary', logo }}
            search={search(`Find in ${width} pixels`)}
            utilities={utilities}
            style={{ inlineSize: width }}
          />
        </Row>
      ))}
      <Row name="A long title">
        <TopNavigation
          identity={{ href: '#', title: 'Devices of the harbour and of the quarry behind it' }}
          utilities={[operator]}
          style={{ inlineSize: 400 }}
        />
      </Row>
    </>
  );
}
