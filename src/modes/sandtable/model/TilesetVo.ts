import { UrlManager } from '#core/app/UrlManager';
import { RESProxy } from '#core/lib/RESProxy';
import { Bitmap, Emitter, eventType, Sheet } from '#engine';
import { childrenNamed, TMXConstants } from './TMXConstants';

/** One tile set of the map: its pictures are loaded when the first of them is asked for. */
export class TilesetVo extends Emitter {
  /** The pictures are cut. */
  static readonly SHEET_READY = eventType('SHEET_READY');

  readonly firstgid: number;
  readonly tilewidth: number;
  readonly tileheight: number;
  readonly tilecount: number;
  /** Tiles in each row of the picture. */
  readonly columns: number;
  /** The picture's address. */
  readonly source: string;
  private gSheet: Sheet | undefined;
  private isLoading = false;

  constructor(element: Element) {
    super();
    const numberIn = (name: string) => Number.parseFloat(element.getAttribute(name) ?? '');
    this.firstgid = numberIn('firstgid');
    this.tilewidth = numberIn('tilewidth');
    this.tileheight = numberIn('tileheight');
    this.tilecount = numberIn('tilecount');
    this.columns = numberIn('columns');
    const image = childrenNamed(element, TMXConstants.IMAGE).at(-1);
    this.source = UrlManager.getSandTableMapResURL(image?.getAttribute('source') ?? '');
  }

  /** Nothing while the picture is not in; the first read asks for it. */
  get sheet(): Sheet | undefined {
    if (!this.gSheet && !this.isLoading) this.load();
    return this.gSheet;
  }

  getTextureByGid(gid: number): Bitmap | undefined {
    return this.sheet?.get(String(gid));
  }

  /** A picture that never comes is not asked for again. */
  private load(): void {
    this.isLoading = true;
    const proxy = RESProxy.getInstance();
    const listener = proxy.addEventListener(
      RESProxy.GET_RES_BY_URL_COMPLETE,
      ({ data: { url, data } }) => {
        if (url !== this.source || !(data instanceof Bitmap)) return;
        listener.cancel();
        this.cut(data);
      },
      this,
    );
    proxy.getResByUrl(this.source, 'image');
  }

  private cut(picture: Bitmap): void {
    const { tilewidth: w, tileheight: h, columns } = this;
    const count = columns > 0 && this.tilecount > 0 ? this.tilecount : 0;
    const frames = Array.from({ length: count }, (_, n) => {
      const frame = { x: (n % columns) * w, y: Math.floor(n / columns) * h, w, h };
      return [String(this.firstgid + n), frame] as const;
    });
    this.gSheet = new Sheet(picture, Object.fromEntries(frames));
    this.emit(TilesetVo.SHEET_READY);
  }
}
