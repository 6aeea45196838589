/*
 * Checks in a browser that the action of an alert and of a flash message moves beside its text
 * from a set width on, whether the room grows or shrinks. `isBelow` sets a width and measures
 * where the action stands, while an observer collects the class changes, so that a flicker between
 * the two states shows, too.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Alert } from '../display/alert/alert.tsx';
import { Flashbar } from '../display/flashbar/flashbar.tsx';

const action = <div style={{ inlineSize: 120 }}>Copy address</div>;

const messages = {
  alert: <Alert action={action}>File share started</Alert>,
  flash: <Flashbar items={[{ id: 'share', content: 'File share started', action }]} />,
};

test.each([
  // The message keeps 70% of the room from these widths on.
  ['alert', 509],
  ['flash', 478],
] as const)('the action of an %s stands beside its message from one width on, whichever came before', async (kind, enough) => {
  const { container, getByText } = await render(messages[kind]);
  const wrapper = getByText('Copy address').element().parentElement as HTMLElement;
  const text = getByText('File share started').last().element();

  const isBelow = async (width: number) => {
    container.style.inlineSize = `${width}px`;
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    const isWrapped = wrapper.offsetTop > 12;
    if (isWrapped) expect(startOf(wrapper), `start at ${width}px`).toBe(startOf(text));
    return isWrapped;
  };
  // Wraps the action before recording begins, so that the first change counted is the one to
  // beside.
  await isBelow(300);
  const classes: string[] = [];
  new MutationObserver(() => classes.push(wrapper.className)).observe(wrapper, { attributes: true });
  // Steps of 1px around the limit: for 509 they run from 497 to 520.
  const widths = Array.from({ length: 24 }, (_, index) => enough - 12 + index);
  for (const width of [...widths, 700, ...widths.toReversed(), 500, 300, 500])
    expect(await isBelow(width), `${width}px`).toBe(width < enough);
  // Up, down, and up and down again where 500px are enough.
  expect(classes).toHaveLength(kind === 'flash' ? 5 : 2);
});

/** Where the first text of an element begins. */
function startOf(element: Element) {
  const range = document.createRange();
  range.selectNodeContents(element);
  return range.getBoundingClientRect().left;
}
