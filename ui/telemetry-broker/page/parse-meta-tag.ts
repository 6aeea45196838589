/** The content of a page's meta tag, of this page's unless another window is given. */
export function parseMetaTag(name: string, { document }: Window = window): string | undefined {
  return document.querySelector<HTMLMetaElement>(`meta[name="${CSS.escape(name)}"]`)?.content;
}
