import type { Session } from './pipe.ts';

/** Lets the page download an empty file: the place that the operator chooses for it is what we want to know. */
export async function askWhereToSave(browser: Session, page: Session, name: string): Promise<string | undefined> {
  await browser.send('Browser.setDownloadBehavior', { behavior: 'default', eventsEnabled: true });
  const evaluate = (expression: string) => page.send('Runtime.evaluate', { expression, userGesture: true });
  const { result } = await evaluate('URL.createObjectURL(new Blob())');
  const chosen = new Promise<string | undefined>((resolve) => {
    // Other downloads may be under way, each with a dialog of its own.
    let ours: string | undefined;
    const begin = ({ url, guid }: { url: string; guid: string }) => {
      if (url === result.value) ours = guid;
    };
    const go = ({ guid, state, filePath }: { guid: string; state: string; filePath?: string }) => {
      if (guid !== ours || state === 'inProgress') return;
      browser.off('Browser.downloadWillBegin', begin).off('Browser.downloadProgress', go);
      resolve(state === 'completed' ? filePath : undefined);
    };
    browser.on('Browser.downloadWillBegin', begin).on('Browser.downloadProgress', go);
  });
  const link = JSON.stringify({ href: result.value, download: name });
  await evaluate(`Object.assign(document.createElement('a'), ${link}).click()`);
  return chosen;
}
