/** Tells whoever measures how a page is used what an element stands for. The kit itself measures nothing. */
export const analyticsMetadata = (detail: Record<string, string>) => ({ 'data-brennui-analytics': JSON.stringify({ detail }) });
