import { PaintedBox } from '../display/PaintedBox';
import { eventType } from '../events/GameEvent';
import type { Point, Size } from '../geometry/Point';
import { resources } from '../resources/Resources';
import { soon } from '../time/soon';
import type { Bitmap } from './Bitmap';
import { nineSlices, type Slice, tileSlices } from './slices';

/** The middle of a nine-slice picture. A width or height of 0 means that the picture is not sliced on that axis. */
export type Grid = readonly [x: number, y: number, width: number, height: number];

/** Shows a bitmap, stretched, sliced or tiled to its size. */
export class Picture extends PaintedBox {
  /** The source is shown and its size known. Never raised inside the setter, and always before the next drawing. */
  static readonly READY = eventType('ready');
  /** The source could not be loaded; the picture stays empty, but for a placeholder in development builds. */
  static readonly ERROR = eventType('error');
  static readonly MIDDLE: Point = { x: 0.5, y: 0.5 };
  /** The middle of the lower edge: the `pivot` of what stands on a point. */
  static readonly FOOT: Point = { x: 0.5, y: 1 };

  /** Whether only its opaque pixels take touches. */
  pixelHitTest = false;
  _source = '';
  _bitmap: Bitmap | null = null;
  /** Whether `_bitmap` only stands in for a key that does not exist. */
  _isPlaceholder = false;
  _grid: Grid | null = null;
  _tiled = false;
  _pivot: Point | null = null;
  /** Counts the changes of source, so that a late answer for an earlier one is ignored. */
  _request = 0;

  constructor(source = '', scale9Grid: Grid | null = null) {
    super();
    this._grid = scale9Grid;
    if (source) this._load(source);
  }

  /** A sheet key (`btnSkin_json.btn_2_png`), a resource key or a URL; the empty text clears the picture. */
  get source(): string {
    return this._source;
  }

  set source(value: string) {
    this._load(value);
  }

  /** What is shown. Setting it directly raises no event and drops a source that is still loading. */
  get bitmap(): Bitmap | null {
    return this._isPlaceholder ? null : this._bitmap;
  }

  set bitmap(value: Bitmap | null) {
    this._request++;
    this._source = '';
    this._show(value);
  }

  get scale9Grid(): Grid | null {
    return this._grid;
  }

  set scale9Grid(value: Grid | null) {
    this._grid = value;
    this._paint();
  }

  /** Repeats the bitmap over the size instead of stretching it. */
  get tiled(): boolean {
    return this._tiled;
  }

  set tiled(value: boolean) {
    this._tiled = value;
    this._paint();
  }

  /** The point that stays on `x`, `y` whatever the picture shows, in shares of its size: `Picture.FOOT`, say. */
  get pivot(): Point | null {
    return this._pivot;
  }

  set pivot(value: Point | null) {
    if (this._pivot && !value) this.anchorOffsetX = this.anchorOffsetY = 0;
    this._pivot = value;
    this._paint();
  }

  /** Whether its `pivot` is its middle. */
  get centered(): boolean {
    return this._pivot === Picture.MIDDLE;
  }

  set centered(value: boolean) {
    this.pivot = value ? Picture.MIDDLE : null;
  }

  protected override measure(): Size {
    return { width: this._bitmap?.width ?? 0, height: this._bitmap?.height ?? 0 };
  }

  override _resized(): void {
    super._resized();
    this._paint();
  }

  override _hitsSelf(x: number, y: number, byPixel: boolean): boolean {
    if (!super._hitsSelf(x, y, byPixel)) return false;
    if (!byPixel && !this.pixelHitTest) return true;
    if (!this._bitmap) return false;
    const [columns, rows] = this._slices(this._bitmap);
    return this._bitmap.alphaAt(sourceAt(columns, x), sourceAt(rows, y)) > 0;
  }

  _load(source: string): void {
    const request = ++this._request;
    const loaded = source ? resources.peekBitmap(source) : undefined;
    this._source = source;
    this._show(loaded ?? null);
    const finish = (bitmap: Bitmap | null) => {
      if (request !== this._request) return;
      this._show(bitmap ?? resources._placeholder(source), !bitmap);
      this.emit(bitmap ? Picture.READY : Picture.ERROR);
    };
    if (loaded) soon(() => finish(loaded));
    else if (source) resources.loadBitmap(source).then(finish, () => finish(null));
  }

  _show(bitmap: Bitmap | null, isPlaceholder = false): void {
    this._isPlaceholder = isPlaceholder;
    const old = this._bitmap;
    if (bitmap === old) return;
    this._bitmap = bitmap;
    if (bitmap?.width !== old?.width || bitmap?.height !== old?.height) this.invalidateLayout();
    this._paint();
  }

  _paint(): void {
    const { _view: painting, _bitmap: bitmap, _currentWidth: width, _currentHeight: height } = this;
    if (this._pivot) {
      this.anchorOffsetX = Math.floor(width * this._pivot.x);
      this.anchorOffsetY = Math.floor(height * this._pivot.y);
    }
    painting.begin();
    if (bitmap && !this._isPlaceholder && (this._grid || this._tiled)) this._paintSlices(bitmap);
    else if (bitmap) painting.quad(bitmap, 0, 0, width, height);
    painting.end();
  }

  _paintSlices(bitmap: Bitmap): void {
    const [columns, rows] = this._slices(bitmap);
    for (const row of rows) {
      for (const column of columns) {
        const part = bitmap.cut(column.from, row.from, column.fromLength, row.fromLength);
        this._view.quad(part, column.to, row.to, column.toLength, row.toLength);
      }
    }
  }

  _slices(bitmap: Bitmap): [columns: Slice[], rows: Slice[]] {
    const { _currentWidth: width, _currentHeight: height } = this;
    if (this._tiled) return [tileSlices(bitmap.width, width), tileSlices(bitmap.height, height)];
    const [x, y, middleWidth, middleHeight] = this._grid ?? [0, 0, 0, 0];
    return [nineSlices(bitmap.width, width, x, middleWidth), nineSlices(bitmap.height, height, y, middleHeight)];
  }
}

/** The place in the bitmap that is shown at a place of the picture. */
function sourceAt(slices: Slice[], at: number): number {
  const slice = slices.findLast(({ to }) => to <= at);
  return slice ? slice.from + ((at - slice.to) / slice.toLength) * slice.fromLength : -1;
}
