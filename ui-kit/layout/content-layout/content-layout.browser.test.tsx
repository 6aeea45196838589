/*
 * Measures in a real browser where the content layout puts its content: first its left edge and
 * width at several window widths, then how far it reaches over the ground behind the header.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Kit } from '../../kit.tsx';
import { propertyStyle } from '../../tokens/properties.ts';
import { ContentLayout, type ContentLayoutProps } from './content-layout.tsx';

const gutters = propertyStyle('toggles-', { 'left-width': '48px', 'right-width': '30px' });

// The pair is the left edge and the width. A limit of 500 in 800 pixels leaves 150 on either side.
// With the gutters the left edge is 40 + 48 = 88, and 800 - 88 - 40 - 30 leaves 642.
test.each<[string, number, ContentLayoutProps, [number, number]]>([
  ['all the room without paddings', 800, {}, [0, 800]],
  ['all but the paddings', 689, { defaultPadding: true }, [40, 609]],
  ['more of a narrow window', 688, { defaultPadding: true }, [20, 648]],
  ['the middle, where it has a limit', 800, { maxContentWidth: 500 }, [150, 500]],
  ['no more than there is, below its limit', 800, { defaultPadding: true, maxContentWidth: 900 }, [40, 720]],
  ['what the buttons of the page frame leave', 800, { defaultPadding: true, style: gutters }, [88, 642]],
])('the content takes %s', async (_what, width, props, place) => {
  // The window itself is resized, as the paddings go from 40 to 20 pixels between widths of 689
  // and 688.
  await page.viewport(width, 600);
  const { getByText } = await render(
    <div style={{ position: 'absolute', inset: 0 }}>
      <ContentLayout {...props} notifications={<div style={{ inlineSize: 300 }}>Saved</div>}>
        Services
      </ContentLayout>
    </div>,
  );
  const { x, width: taken } = getByText('Services').element().getBoundingClientRect();
  expect([x, taken]).toEqual(place);
});

test.each([
  ['half on the ground of the header', false, 36],
  ['under it', true, 0],
])('the content begins %s', async (_where, disableOverlap, overlap) => {
  const { getByText, container } = await render(
    <Kit visualRefresh>
      <ContentLayout darkHeader header="Harbour 3" disableOverlap={disableOverlap}>
        <div style={{ blockSize: 200 }}>Services</div>
      </ContentLayout>
    </Kit>,
  );
  const ground = container.querySelector('.brennui-context-content-header') as Element;
  const [header, content] = [getByText('Harbour 3').element(), getByText('Services').element()];
  // Positive when the ground ends below the top of the content, so 36 means that the content
  // starts 36 pixels before the ground's end.
  expect(ground.getBoundingClientRect().bottom - content.getBoundingClientRect().top).toBe(overlap);
  // Neither lies behind the ground.
  for (const element of [header, content]) {
    const { x, y } = element.getBoundingClientRect();
    // One pixel inside the corner, the topmost element must be the text's own.
    expect(document.elementFromPoint(x + 1, y + 1)).toBe(element);
  }
});
