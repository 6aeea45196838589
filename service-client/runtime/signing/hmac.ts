import { hash } from 'node:crypto';

const blockSize = 64;
const digestSize = 32;

/** HMAC-SHA256 (RFC 2104) under one key. What it makes of the key is kept, which halves the time for each text. */
export function hmacUnder(key: Uint8Array): (text: string) => string {
  const padded = (filling: number, room = 0) => Buffer.alloc(blockSize + room, filling).map((byte, index) => byte ^ (key[index] ?? 0));
  const inner = Buffer.from(padded(0x36));
  const outer = Buffer.from(padded(0x5c, digestSize));
  return (text) => {
    outer.write(hash('sha256', Buffer.concat([inner, Buffer.from(text)])), blockSize, 'hex');
    return hash('sha256', outer);
  };
}
