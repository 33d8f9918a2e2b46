import { type Grid, isUrl, Picture } from '#engine';
import { ImageCache } from './ImageCache';

/** The picture of all views: a sheet key or resource key as its `source`, or a file by `loadByURL`. */
export class Image extends Picture {
  /** The picture is set and its size known. Always after the call that asked for it has returned. */
  static readonly RES_READY = Picture.READY;
  /** The picture could not be loaded; the image stays empty. */
  static readonly RES_ERROR = Picture.ERROR;

  constructor(source = '', scale9Grid: Grid | null = null) {
    super(source, scale9Grid);
    watchUrl(source);
  }

  override get source(): string {
    return super.source;
  }

  override set source(value: string) {
    super.source = value;
    watchUrl(value);
  }

  /** Whether a picture is set. */
  get hasRes(): boolean {
    return this.bitmap !== null;
  }

  /** Shows a file. It is released by itself once no image has shown it for a while. */
  loadByURL(url: string): void {
    this.source = url;
  }

  /** Clears the picture and forgets one that is still loading. */
  reset(): void {
    this.source = '';
  }
}

function watchUrl(source: string): void {
  if (isUrl(source)) ImageCache.getInstance().markUsed(source);
}
