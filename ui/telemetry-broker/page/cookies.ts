/**
 * The value of a cookie, decoded. What follows a second "=" is not part of it. `unescape` is what the console writes its cookies for:
 * it leaves alone what is no percent-encoding.
 */
export function readCookie(name: string): string | null {
  const cookies = document.cookie.split(';').map((piece) => piece.split('='));
  const [, value] = cookies.findLast(([cookie]) => cookie?.trim() === name) ?? [];
  return value === undefined ? null : unescape(value.trim());
}

/** The whole value of a cookie, as it stands. The name may leave out how it begins, as with the browser's prefix `__Secure-`. */
export function parseCookie(name: string, cookies = document.cookie): string | undefined {
  const start = cookies.indexOf(`${name}=`);
  if (start === -1) return undefined;
  return cookies.slice(start + name.length + 1).split(';')[0] || undefined;
}
