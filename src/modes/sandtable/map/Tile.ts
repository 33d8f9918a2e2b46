import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { Pool } from '#core/lib/Pool';
import { TweenLiteUtils } from '#core/lib/TweenLiteUtils';
import { type Bitmap, Box, type Listener, type Props, Shape } from '#engine';
import { SandTableUtils } from '../model/SandTableUtils';
import { TilesetVo } from '../model/TilesetVo';
import { SandTableManager } from '../SandTableManager';
import { BaseTile } from './BaseTile';
import { fogEdges } from './fogEdges';
import { TilePlate } from './TilePlate';

/** From the middle of the tile down to its plate. */
const PLATE_DROP = 30;

const manager = () => SandTableManager.getInstance();

/** One tile of the map: ground, what stands on it, fog around it, and the plate below a building or camp. */
export class Tile extends BaseTile {
  private ground: Image;
  /** Holds the picture of a building, a camp or an obstacle. */
  private itemLayer: Box;
  private edgeLayer: Box;
  private fog: Shape;
  private plate: TilePlate | undefined;
  /** For the tile sets whose pictures are still to come. */
  private sheetListeners: Listener[];

  constructor(
    private readonly nameLayer: Box,
    private readonly images: Pool<Image>,
  ) {
    super();
  }

  /** Starts or ends the pulse of the tile that is selected. */
  highlight(isOn: boolean): void {
    if (isOn) TweenLiteUtils.addBrightTween(this.itemLayer);
    else TweenLiteUtils.removeBrightTween(this.itemLayer);
  }

  override rest(): void {
    super.rest();
    this.empty();
  }

  protected override configUI(): void {
    const { tileWidth: width, tileHeight: height } = manager();
    this.sheetListeners = [];
    this.set({ width, height, touchChildren: false });
    this.ground = this.add(new Image(), { width, height });
    this.itemLayer = this.add(new Box(), { width, height });
    this.edgeLayer = this.add(new Box(), { width, height });
    const diamond = [
      { x: width / 2, y: 0 },
      { x: width, y: height / 2 },
      { x: width / 2, y: height },
      { x: 0, y: height / 2 },
    ];
    this.fog = this.add(new Shape().polygon(diamond, { fill: 0x000000, stroke: 0x000000, strokeWidth: 2 }));
  }

  protected updateTileView(): void {
    const { tileX: x, tileY: y, tileVo } = this;
    this.empty();
    this.ground.bitmap = this.pictureOf(manager().groundLayerData[y][x]);
    const obstacle = tileVo ? null : this.pictureOf(manager().blockLayerData[y][x]);
    if (tileVo) this.drawRecord(`sandtable_item_json.${tileVo.model}_png`);
    else if (obstacle) this.takeImage(this.itemLayer, {}).bitmap = obstacle;
    for (const { picture, ...place } of fogEdges((dx, dy) => manager().isMask(x + dx, y + dy), this)) {
      this.takeImage(this.edgeLayer, place).loadByURL(UrlManager.getSandTableMaskResURL(picture));
    }
  }

  protected clearGrid(): void {
    this.empty();
    this.fog.visible = true;
  }

  private drawRecord(source: string): void {
    const { width, height, tileVo } = this;
    if (!tileVo) return;
    this.takeImage(this.itemLayer, { source, centered: true, x: width / 2, y: height / 2 });
    const { x, y } = SandTableUtils.tileToPixelCoords(this.tileX, this.tileY);
    this.plate ??= new TilePlate();
    this.nameLayer.add(this.plate, { x: x + width / 2, y: y + height / 2 + PLATE_DROP }).show(tileVo);
  }

  /** Nothing for 0, and while the tile set loads: then the tile is drawn again when that is in. */
  private pictureOf(gid: number): Bitmap | null {
    const tileset = manager().getTilesetVoByGid(gid);
    if (!tileset) return null;
    const picture = tileset.getTextureByGid(gid);
    if (!picture) this.sheetListeners.push(tileset.addEventListener(TilesetVo.SHEET_READY, this.updateView, this));
    return picture ?? null;
  }

  private takeImage(layer: Box, props: Props<Image>): Image {
    return layer.add(this.images.take(), props);
  }

  /** Takes off all that shows, also what lies outside the tile. */
  private empty(): void {
    for (const listener of this.sheetListeners.splice(0)) listener.cancel();
    this.highlight(false);
    this.ground.bitmap = null;
    this.fog.visible = false;
    this.plate?.removeFromParent();
    for (const layer of [this.itemLayer, this.edgeLayer]) {
      for (const image of layer.children.toReversed()) {
        image.removeFromParent();
        if (!(image instanceof Image)) continue;
        image.reset();
        image.centered = false;
        image.resetLook();
        this.images.release(image);
      }
    }
  }
}
