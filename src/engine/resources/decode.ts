import { Bitmap } from '../picture/Bitmap';
import { uploadTexture } from '../render/renderer';
import { AudioClip } from '../sound/AudioClip';
import { isRecord, type ResourceKind, type ResourceTypes } from './kinds';
import { Sheet } from './Sheet';

type Fetch = (path: string) => Promise<Blob>;

/** For each kind, how its files become the loaded object. A file that is not of its kind is refused. */
export const LOADERS: { [K in ResourceKind]: (path: string, fetch: Fetch) => Promise<ResourceTypes[K]> } = {
  image: async (path, fetch) => decodeImage(await fetch(path)),
  text: async (path, fetch) => (await fetch(path)).text(),
  json: async (path, fetch) => JSON.parse(await LOADERS.text(path, fetch)),
  binary: async (path, fetch) => new Uint8Array(await (await fetch(path)).arrayBuffer()),
  sound: async (path, fetch) => AudioClip.decode(await fetch(path)),
  xml: async (path, fetch) => {
    const xml = new DOMParser().parseFromString(await LOADERS.text(path, fetch), 'text/xml');
    if (xml.querySelector('parsererror')) throw new Error(`${path} is not XML`);
    return xml.documentElement;
  },
  sheet: async (path, fetch) => {
    const json = await LOADERS.json(path, fetch);
    if (!isRecord(json) || typeof json.file !== 'string') throw new Error(`The sheet ${path} names no file`);
    const folder = path.slice(0, path.lastIndexOf('/') + 1);
    return new Sheet(await LOADERS.image(folder + json.file, fetch), json.frames);
  },
};

/** An image element, unlike an `ImageBitmap`, lets the browser drop the decoded pixels once they are uploaded. */
async function decodeImage(file: Blob): Promise<Bitmap> {
  const image = document.createElement('img');
  try {
    await new Promise((resolve, reject) => {
      image.onload = resolve;
      image.onerror = () => reject(new Error('The file is not a picture'));
      image.src = URL.createObjectURL(file);
    });
    // Only a head start off the main thread: browsers refuse it for sound pictures when memory is short.
    await image.decode().catch(() => {});
    const bitmap = Bitmap.from(image);
    uploadTexture(bitmap._texture);
    return bitmap;
  } finally {
    URL.revokeObjectURL(image.src);
  }
}
