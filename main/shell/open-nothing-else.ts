/**
 * Runs in the application's page, and keeps the browser from opening another one, or this one anew: for a file that is dropped beside its field,
 * for a key of the browser's own, or for a link in a new tab.
 */
export function openNothingElse() {
  const refuseDrop = (event: DragEvent) => {
    const { dataTransfer, target } = event;
    if (!dataTransfer || event.defaultPrevented) return;
    const isForField = target instanceof HTMLInputElement && target.type === 'file';
    const opensPage = dataTransfer.types.includes('Files') ? !isForField : dataTransfer.types.includes('text/uri-list');
    if (!opensPage) return;
    event.preventDefault();
    dataTransfer.dropEffect = 'none';
  };
  addEventListener('dragover', refuseDrop);
  addEventListener('drop', refuseDrop);

  const isMac = navigator.platform.startsWith('Mac');
  addEventListener('keydown', (event) => {
    const opensPage = isMac ? event.metaKey && /^[norty]$/i.test(event.key) : event.ctrlKey && /^[hjnortu]$/i.test(event.key);
    if (opensPage || event.key === 'F1' || event.key === 'F5') event.preventDefault();
  });

  const refuseNewTab = (event: MouseEvent) => {
    const wantsTab = event.button === 1 || event.ctrlKey || event.metaKey || event.shiftKey;
    if (wantsTab && (event.target as Element).closest('a')) event.preventDefault();
  };
  addEventListener('click', refuseNewTab);
  addEventListener('auxclick', refuseNewTab);
}
