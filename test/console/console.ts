/** The vendor's console, without the vendor: a page in a browser, which embeds a widget two windows further down, and what answers both. */
import { chromium, type Frame, type Request } from 'playwright-core';
import { build, type Rolldown } from 'vite';
import { findBrowser } from '../../build/set-up.mjs';

export interface ConsoleOptions {
  /** Where the page is. */
  readonly address?: string;
  /** What the page with the broker says in its meta tags, and the one of the widget: a text, or what becomes JSON. */
  readonly consoleTags?: Tags;
  readonly widgetTags?: Tags;
  readonly cookies?: Readonly<Record<string, string>>;
  /** Where the window between the two is from. */
  readonly between?: string;
  /** Whether the console's page carries a telemetry broker. */
  readonly hasBroker?: boolean;
  /** Answers requests for the metadata of packages. */
  readonly answer?: (request: Request) => { status?: number; body: unknown };
}

type Tags = Readonly<Record<string, unknown>>;

const usualAddress = 'https://eu-coast-1.console.brenn.example/';

/** Notes what it is told. */
const brokerScript = `
  globalThis.submissions = [];
  globalThis._internal_zv_telemetry_broker = {
    register(tenant) { submissions.push(tenant); return 'tenant-' + submissions.length; },
    addEvent(submission) { submissions.push(submission); },
    dangerouslyFlushEvents() { submissions.push('flush'); },
  };`;

export async function startConsole() {
  const [browser, script] = await Promise.all([chromium.launch({ executablePath: findBrowser(), chromiumSandbox: false }), buildWidget()]);
  const context = await browser.newContext();
  const page = await context.newPage();
  let files: Readonly<Record<string, string>> = {};
  let answer: ConsoleOptions['answer'];
  let requests: Request[] = [];
  let said: string[] = [];
  page.on('console', (message) => said.push(message.text()));
  page.on('pageerror', (error) => said.push(`not caught: ${error}`));
  await context.route('**', (route) => {
    const request = route.request();
    const { pathname } = new URL(request.url());
    if (pathname === '/widget.js') return route.fulfill({ contentType: 'text/javascript', body: script });
    if (pathname !== '/dessik/metadata') return route.fulfill({ contentType: 'text/html', body: `<!doctype html>${files[pathname]}` });
    requests.push(request);
    const { status = 200, body } = answer?.(request) ?? { status: 404, body: {} };
    const headers = { 'access-control-allow-origin': '*', 'access-control-expose-headers': '*', 'x-api-gateway-request-id': 'request-1' };
    return route.fulfill({ status, headers, json: body });
  });

  async function open({
    address = usualAddress,
    consoleTags,
    widgetTags,
    cookies = {},
    between = '',
    hasBroker = true,
    ...options
  }: ConsoleOptions = {}) {
    const { origin, search } = new URL(address);
    files = {
      '/': `${tagsOf(consoleTags)}<script>${hasBroker ? brokerScript : ''}</script><iframe src="${between}/frame"></iframe>`,
      '/frame': `<iframe src="${origin}/widget${search}"></iframe>`,
      '/widget': `${tagsOf(widgetTags)}<script type="module" src="/widget.js"></script>`,
    };
    answer = options.answer;
    await context.clearCookies();
    await context.addCookies(Object.entries(cookies).map(([name, value]) => ({ name, value, url: origin, secure: true })));
    requests = [];
    said = [];
    await page.goto(address);
    return {
      page,
      widget: page.frame({ url: /\/widget/ }) as Frame,
      requests,
      /** What stands in the browser's console, and what nobody caught. */
      said,
      /** What the broker got, as JSON: the order of members matters to it. */
      submissions: () =>
        page.evaluate(() => (globalThis as unknown as { submissions: object[] }).submissions.map((each) => JSON.stringify(each))),
    };
  }
  return { open, close: () => browser.close() };
}

async function buildWidget() {
  const built = await build({
    configFile: false,
    logLevel: 'warn',
    build: { write: false, lib: { entry: 'test/console/widget.ts', formats: ['es'], fileName: 'widget' } },
  });
  const [{ output }] = built as Rolldown.RolldownOutput[] as [Rolldown.RolldownOutput];
  return output[0].code;
}

const tagsOf = (tags: Tags = {}) =>
  Object.entries(tags)
    .filter(([, content]) => content !== undefined)
    .map(([name, content]) => {
      const text = typeof content === 'string' ? content : JSON.stringify(content);
      return `<meta id="${name}" name="${name}" content="${text.replaceAll('&', '&amp;').replaceAll('"', '&quot;')}">`;
    })
    .join('');
