import type { Bitmap } from '../picture/Bitmap';

export class Resources {
  peekBitmap(_source: string): Bitmap | undefined {
    return undefined;
  }

  loadBitmap(source: string): Promise<Bitmap> {
    return Promise.reject(new Error(source));
  }
}

export const resources = new Resources();
