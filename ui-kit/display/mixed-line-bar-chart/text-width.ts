const ruler = new OffscreenCanvas(0, 0).getContext('2d');
if (ruler) ruler.font = '14px sans-serif';

/** How much room a label of a chart needs, in pixels. */
export const textWidth = (text: string) => ruler?.measureText(text).width ?? 0;
