/**
 * Runs in the application's page, and keeps the browser from opening another one: for a file that is dropped beside its field, for a key of
 * the browser's own, or for a link in a new tab.
 */
export function openNothingElse() {
  const refuseDrop = (event: DragEvent) => {
    const { types = [] } = event.dataTransfer ?? {};
    const isForField = event.target instanceof HTMLInputElement && event.target.type === 'file';
    const opensPage = types.includes('Files') ? !isForField : types.includes('text/uri-list');
    if (!opensPage || event.defaultPrevented) return;
    event.preventDefault();
    Object.assign(event.dataTransfer ?? {}, { dropEffect: 'none' });
  };
  addEventListener('dragover', refuseDrop);
  addEventListener('drop', refuseDrop);

  const isMac = navigator.platform.startsWith('Mac');
  addEventListener('keydown', (event) => {
    const opensPage = isMac ? event.metaKey && /^[noty]$/i.test(event.key) : event.ctrlKey && /^[hjnotu]$/i.test(event.key);
    if (opensPage || event.key === 'F1') event.preventDefault();
  });

  const refuseNewTab = (event: MouseEvent) => {
    const wantsTab = event.button === 1 || event.ctrlKey || event.metaKey || event.shiftKey;
    if (wantsTab && (event.target as Element).closest('a')) event.preventDefault();
  };
  addEventListener('click', refuseNewTab);
  addEventListener('auxclick', refuseNewTab);
}
