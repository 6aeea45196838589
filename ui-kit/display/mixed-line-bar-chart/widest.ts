const ruler = new OffscreenCanvas(0, 0).getContext('2d');

/** How much room the labels of a chart need, in pixels. */
export function widest(labels: readonly string[]) {
  if (!ruler) return 0;
  ruler.font = '14px sans-serif';
  return labels.reduce((most, label) => Math.max(most, ruler.measureText(label).width), 0);
}
