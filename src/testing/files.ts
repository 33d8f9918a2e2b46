import { onTestFinished, vi } from 'vitest';
import { resources } from '#engine';

/** A file's content, a plain object as JSON, an HTTP status, or a function that answers. */
export type FakeFile = Blob | string | object | number | (() => Response | Promise<Response>);

/**
 * Stands in for the content server until the test ends, and then releases the files. Other paths answer 404.
 * Gives the URLs that are asked for, in order; `files` may be changed meanwhile.
 */
export function serveFiles(files: Record<string, FakeFile>): string[] {
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (url: string) => {
    asked.push(url);
    const file = files[url] ?? 404;
    if (typeof file === 'function') return file();
    if (typeof file === 'number') return new Response('', { status: file });
    return file instanceof Blob || typeof file === 'string' ? new Response(file) : Response.json(file);
  });
  for (const path of Object.keys(files)) resources.release(path);
  onTestFinished(() => {
    for (const path of Object.keys(files)) resources.release(path);
  });
  return asked;
}

/** A PNG of squares side by side, one for each CSS colour. */
export function pngFile(size: number, ...colors: string[]): Promise<Blob> {
  const canvas = new OffscreenCanvas(size * colors.length, size);
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('No 2D canvas');
  for (const [index, fillStyle] of colors.entries()) {
    Object.assign(pen, { fillStyle }).fillRect(index * size, 0, size, size);
  }
  return canvas.convertToBlob();
}

/** The two files of a clip sheet whose frames are 10 x 10 squares of these colours, their corner on the origin. */
export async function clipFiles(name: string, ...colors: string[]): Promise<Record<string, FakeFile>> {
  const frames = colors.map((_, index) => ({ res: `f${index}`, x: 190, y: 190 }));
  const res = Object.fromEntries(frames.map((frame, index) => [frame.res, { x: index * 10, y: 0, w: 10, h: 10 }]));
  return { [`${name}.json`]: { mc: { clip: { frames } }, res }, [`${name}.png`]: await pngFile(10, ...colors) };
}

/** A silent WAV file, one byte for each sample. */
export function wavFile(seconds: number, sampleRate = 8000): Blob {
  const samples = new Uint8Array(seconds * sampleRate).fill(128);
  const words = (...values: number[]) => new Uint32Array(values);
  const format = [words(16), new Uint16Array([1, 1]), words(sampleRate, sampleRate), new Uint16Array([1, 8])];
  const parts = ['RIFF', words(36 + samples.length), 'WAVEfmt ', ...format, 'data', words(samples.length), samples];
  return new Blob(parts, { type: 'audio/mpeg' });
}
