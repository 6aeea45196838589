/*
 * Checks the sticky header of a container in a real browser, by scrolling the window and reading
 * positions, corner radii and what lies on top. All tests start from one helper, which builds a
 * page with enough space below the container to scroll. The header learns that it sticks from an
 * observer, after the scroll, so the tests poll for that state before they measure.
 */
import { afterEach, expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Button } from '../../forms/button/button.tsx';
import { Kit } from '../../kit.tsx';
import { propertyName } from '../../tokens/properties.ts';
import { Header } from '../header/header.tsx';
import { Container, type ContainerProps } from './container.tsx';

// The window keeps its scroll position between tests, and the helper's callers measure relative to
// the window.
afterEach(() => scrollTo(0, 0));

/** In a page with a toolbar of 40 pixels, which stays in view. */
async function show(props: ContainerProps) {
  // Makes the browser count the toolbar's 40 pixels as covered when it scrolls something into
  // view.
  document.documentElement.style.scrollPaddingBlockStart = '40px';
  const { getByRole, getByTestId } = await render(
    <Kit visualRefresh>
      <div style={{ [propertyName('sticky-inset')]: '40px', paddingBlock: '100px 2000px' }}>
        <Container data-testid="container" stickyHeader header={<Header actions={<Button>Restart</Button>}>Ports</Header>} {...props}>
          {props.children ?? <div style={{ blockSize: 1000 }}>Port 1</div>}
        </Container>
      </div>
    </Kit>,
  );
  const container = getByTestId('container').element();
  // Matches a part of the class name, as the stylesheet is a CSS module.
  const header = getByRole('heading').element().closest('[class*="header-sticky"]') as Element;
  return { container, header, button: getByRole('button').element() };
}

test.each([undefined, 'embedded', 'full-page', 'cards'] as const)(
  'what can be pressed in a header (%s) is on top while it sticks',
  async (headerVariant) => {
    const { header, button } = await show({ headerVariant });
    scrollTo(0, 500);
    await expect.poll(() => header.className).toContain('header-stuck');
    expect(header.getBoundingClientRect().top).toBe(40);
    const { left, top, width, height } = button.getBoundingClientRect();
    // The centre of the button is probed, so anything painted over it there fails the test.
    expect(document.elementFromPoint(left + width / 2, top + height / 2)).toBe(button);
  },
);

test('the frame has square corners only where the header lies on them', async () => {
  const { container, header } = await show({});
  const corners = () => [getComputedStyle(header).borderStartStartRadius, getComputedStyle(container).borderEndEndRadius];
  const { top: start, height } = header.getBoundingClientRect();
  const end = container.getBoundingClientRect().bottom - height;
  // The header sticks 40 pixels from the top, so at start - 40 it only just touches that place and
  // one pixel more makes it stick. It reaches the container's end at end - 40, which lies between
  // the two steps at end - 50 and end - 30. The last two steps scroll back up, to see both states
  // undone.
  for (const [top, expected] of [
    [start - 40, ['10px', '10px']],
    [start - 39, ['0px', '10px']],
    [end - 50, ['0px', '10px']],
    [end - 30, ['0px', '0px']],
    [end - 100, ['0px', '10px']],
    [0, ['10px', '10px']],
  ] as const) {
    scrollTo(0, top);
    await expect.poll(corners, { message: `scrolled by ${top}` }).toEqual(expected);
  }
});

test('the content stays where it is while the heading of a page in the header gets smaller', async () => {
  const title = 'A name that takes several lines where the page is as narrow as this one';
  const { container, header } = await show({
    style: { inlineSize: 200 },
    header: (
      <Header variant="h1" actions={<Button>Restart</Button>}>
        {title}
      </Header>
    ),
  });
  const content = container.querySelector('[class*="content-inner"]') as Element;
  // Adding the scroll offset gives a place in the document, which scrolling alone does not change.
  const place = () => content.getBoundingClientRect().top + scrollY;
  const [before, height] = [place(), header.clientHeight];
  // Just far enough to stick.
  scrollTo(0, 63);
  await expect.poll(() => header.clientHeight).toBeLessThan(height - 10);
  // A header that flips back, or a browser that corrects the scroll position, would do so a few
  // frames later.
  for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
  expect([scrollY, place()]).toEqual([63, before]);
  expect(header.className).toContain('header-stuck');
});

test('what the focus goes back to comes out from under the header', async () => {
  const ports = Array.from({ length: 100 }, (_, index) => index + 1).map((port) => (
    <a key={port} href="#port" style={{ display: 'block' }}>
      Port {port}
    </a>
  ));
  const { container, header } = await show({ children: ports });
  const links = [...container.querySelectorAll('a')];
  links.at(-1)?.focus();
  for (let step = 0; step < 50; step++) {
    // Going backwards with the keyboard moves up from port 100 to port 50, towards the header, and
    // makes the focus visible, without which the container does not scroll.
    await userEvent.keyboard('{Shift>}{Tab}{/Shift}');
    expect(document.activeElement?.getBoundingClientRect().top).toBeGreaterThanOrEqual(header.getBoundingClientRect().bottom - 1);
  }
});
