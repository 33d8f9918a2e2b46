import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { type Bitmap, Box, type Grid, Rect, snapshot } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { CELL_SIZE } from './CellMark';

const QUALITY_GRID: Grid = [40, 40, 1, 1];
const ICON_AT = 11;
const UNKNOWN_ICON = 'itemSkin_json.item_unknow_png';

/** The picture of an item in its cell: the ground and frame of its quality, and its icon. */
export class CellFace extends Box {
  private readonly ground = this.add(new Image('', QUALITY_GRID), { x: 11, y: 11, width: 90, height: 90 });
  private readonly frame = this.add(new Image('', QUALITY_GRID), { x: 7, y: 7, width: 98, height: 98 });
  readonly icon = this.add(new Image(), { x: ICON_AT, y: ICON_AT, width: 91, height: 91 });

  constructor() {
    super();
    this.icon.addEventListener(Image.RES_ERROR, this.onIconError, this);
  }

  show(item: PropsVo | null): void {
    const quality = item?.color ?? 0;
    setSource(this.ground, quality > 0 ? `itemSkin_json.item_bg_color_${quality}_jpg` : '');
    setSource(this.frame, quality > 0 ? `itemSkin_json.item_box_color_${quality}_png` : '');
    setSource(this.icon, item && item.icon > 0 ? UrlManager.getPropIconUrl(item.icon) : '');
  }

  /** The icon alone, where it lies in the cell's square. */
  snapshotIcon(scale: number): Bitmap {
    return snapshot(this.icon, { rect: new Rect(-ICON_AT, -ICON_AT, CELL_SIZE, CELL_SIZE), scale });
  }

  private onIconError(): void {
    if (this.icon.source !== UNKNOWN_ICON) this.icon.source = UNKNOWN_ICON;
  }
}

/** An empty picture with a size would still take touches. */
function setSource(image: Image, source: string): void {
  image.visible = source !== '';
  if (image.source !== source) image.source = source;
}
