/** Films what somebody does in the page, with a pointer that can be followed and a line of text for each step. */
import { execFileSync } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import type { Locator, Page } from 'playwright-core';

/** Seconds that a picture of the film lasts while something moves. */
const frameTime = 1 / 25;
/** Seconds that a reader needs for a letter. */
const readingTime = 0.06;
/** Pixels of the film above the page, for the text: the player has its controls at the bottom. */
const textHeight = 96;

export type Hand = Awaited<ReturnType<typeof openFilm>>['hand'];

export async function openFilm(page: Page) {
  const folder = mkdtempSync(join(tmpdir(), 'tessary-film-'));
  const frames: string[] = [];
  const texts: { text: string; from: number; to: number }[] = [];
  let time = 0;
  let position = { x: 500, y: 300 };

  /** `duration`: in seconds. Without one the picture lasts as long as it takes to take it. */
  const show = async (duration?: number) => {
    const file = `${frames.length}.png`;
    const start = Date.now();
    await page.screenshot({ path: join(folder, file) });
    const seconds = duration ?? (Date.now() - start) / 1000;
    frames.push(`file ${file}\nduration ${seconds.toFixed(3)}`);
    time += seconds;
  };
  const point = async (to: typeof position) => {
    position = to;
    await page.mouse.move(to.x, to.y);
    await page.evaluate(placePointer, to);
  };
  const goTo = async (target: Locator) => {
    const { height = 0 } = page.viewportSize() ?? {};
    let box = await target.boundingBox();
    while (box && box.y + box.height + 20 > height) {
      await page.mouse.wheel(0, 30);
      await show(frameTime);
      const { y } = box;
      box = await target.boundingBox();
      if (box?.y === y) break;
    }
    if (!box) throw new Error(`The film does not find ${target}.`);
    const from = position;
    const to = { x: box.x + Math.min(box.width / 2, 120), y: box.y + box.height / 2 };
    const steps = Math.round(10 + Math.hypot(to.x - from.x, to.y - from.y) / 40);
    for (let step = 1; step <= steps; step++) {
      const share = (1 - Math.cos((Math.PI * step) / steps)) / 2;
      await point({ x: from.x + (to.x - from.x) * share, y: from.y + (to.y - from.y) * share });
      await show(frameTime);
    }
    await show(0.2);
  };
  const hand = {
    /** Films the page as it goes on by itself. */
    async wait(seconds: number) {
      for (const end = time + seconds; time < end; ) await show();
    },
    async click(target: Locator) {
      await goTo(target);
      await page.mouse.click(position.x, position.y);
      await hand.wait(0.4);
    },
    async type(target: Locator, text: string) {
      await hand.click(target);
      for (const letter of text) {
        await page.keyboard.type(letter);
        await show(0.07);
      }
    },
    /** Lets the pointer press `target`, and gives a file to `input`: the system's own window cannot be filmed. */
    async choose(target: Locator, input: Locator, name: string, text: string) {
      await goTo(target);
      await input.setInputFiles({ name, mimeType: 'text/plain', buffer: Buffer.from(text) });
      await hand.wait(0.6);
    },
  };
  return {
    hand,
    async step(text: string, act: () => Promise<void>) {
      const from = time;
      await point(position);
      await hand.wait(1.2);
      await act();
      await hand.wait(from + text.length * readingTime - time);
      texts.push({ text, from, to: time });
    },
    end(file: string) {
      writeFileSync(join(folder, 'frames.txt'), `${frames.join('\n')}\n`);
      const cues = texts.map(({ text, from, to }) => `${stamp(from)} --> ${stamp(to)}\n${text}\n`);
      writeFileSync(join(folder, 'texts.vtt'), `WEBVTT\n\n${cues.join('\n')}`);
      const style = 'FontName=Liberation Sans,FontSize=9,PrimaryColour=&Hffffff&,Outline=0,Shadow=0,MarginV=5,Alignment=6';
      const filters = `pad=iw:ih+${textHeight}:0:${textHeight}:0x11181f,subtitles=texts.vtt:force_style='${style}',fps=25,format=yuv420p`;
      const options = ['-c:v', 'libvpx-vp9', '-crf', '34', '-b:v', '0', '-row-mt', '1', '-deadline', 'good', '-cpu-used', '4'];
      const input = ['-f', 'concat', '-i', 'frames.txt'];
      execFileSync('ffmpeg', ['-v', 'error', '-y', ...input, '-vf', filters, ...options, resolve(file)], { cwd: folder, stdio: 'inherit' });
      rmSync(folder, { recursive: true });
      return time;
    },
  };
}

const stamp = (seconds: number) => new Date(seconds * 1000).toISOString().slice(11, 23);

/** Runs in the page. */
function placePointer({ x, y }: { x: number; y: number }) {
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="22" height="30" viewBox="0 0 22 30"><path d="M2 2v22l5.5-5 4 9 4-1.8-4-8.7H19z" stroke="white" stroke-width="2"/></svg>`;
  let pointer = document.getElementById('pointer') as HTMLImageElement | null;
  if (!pointer) {
    pointer = Object.assign(new Image(), { id: 'pointer', alt: '', src: `data:image/svg+xml,${encodeURIComponent(drawing)}` });
    Object.assign(pointer.style, { position: 'fixed', zIndex: 99999, pointerEvents: 'none' });
    document.documentElement.append(pointer);
  }
  Object.assign(pointer.style, { left: `${x - 2}px`, top: `${y - 2}px` });
}
