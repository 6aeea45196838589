/*
 * Mounts an `AnchorList` beside five sections and checks which link carries `aria-current` as the
 * sections scroll. The one test runs twice: once with the page as scroller, once with a box 400
 * high. Its steps build on each other, since a clicked link remains the choice until later
 * scrolling drops it.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { AnchorList } from './anchor-list.tsx';

const sections = { Network: 900, Interfaces: 700, 'Time servers': 100, Certificates: 100, Tags: 100 };
const items = Object.keys(sections).map((text) => ({ text, href: `#${text}` }));

const toolbar = <div style={{ position: 'sticky', insetBlockStart: 0, blockSize: 42, background: 'white' }}>Harbour 3</div>;
const page = (
  <>
    {toolbar}
    {Object.entries(sections).map(([id, height]) => (
      <section key={id} id={id} style={{ blockSize: height }}>
        {id}
      </section>
    ))}
  </>
);

const root = document.documentElement;
// The root element outlives the rendered tree, so its padding has to be taken off by hand.
afterEach(() => {
  root.style.scrollPaddingTop = '';
});

test.each(['the page', 'a box in it'])('the section that is being read is marked while %s scrolls', async (what) => {
  const isPage = what === 'the page';
  root.style.scrollPaddingTop = isPage ? '42px' : '';
  const { container, getByRole } = await render(
    <>
      <div style={{ position: 'fixed', zIndex: 1, insetBlockStart: 100, insetInlineEnd: 0, inlineSize: 200 }}>
        <AnchorList aria-label="On this page" items={items} />
      </div>
      {isPage ? page : <div style={{ blockSize: 400, overflow: 'auto', scrollPaddingTop: 42 }}>{page}</div>}
    </>,
  );
  const scroller = isPage ? root : (container.lastElementChild as HTMLElement);
  // Comparing the whole list of marked links also proves that no second one is marked.
  const expectActive = (text: string) =>
    expect.poll(() => [...container.querySelectorAll('[aria-current]')].map((link) => link.textContent)).toEqual([text]);
  const scrollTo = (top: number) => scroller.scrollTo({ top, behavior: 'instant' });

  await expectActive('Network');
  // Interfaces starts 42 + 900 = 942 down. At 860 it is 942 - 860 - 42 = 40 below the toolbar,
  // over the limit of 20; at 890 it is 10.
  scrollTo(860);
  await expectActive('Network');
  scrollTo(890);
  await expectActive('Interfaces');
  scrollTo(9999);
  await expectActive('Tags');
  // It stands too near the end to come to the top.
  await userEvent.click(getByRole('link', { name: 'Certificates' }));
  await expectActive('Certificates');
  scrollTo(0);
  await expectActive('Network');
  // Tags is marked only if the way to the top has dropped the choice of Certificates.
  scrollTo(9999);
  await expectActive('Tags');
  await userEvent.click(getByRole('link', { name: 'Interfaces' }));
  await expectActive('Interfaces');
  // It is there already: nothing scrolls.
  await userEvent.click(getByRole('link', { name: 'Interfaces' }));
  scrollTo(9999);
  await expectActive('Tags');
});
