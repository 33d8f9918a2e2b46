import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { type Box, type Props, stopTweens } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { StarCount } from './StarCount';

/** What a head cell reads of a template. */
export interface HeadRow {
  readonly tid: number;
  readonly head: number;
  readonly color: number;
  readonly masterType: number;
  readonly colorName: string;
}

const SIZE = 111;

/** What the head cells of generals and sub-generals share: head, quality frame, kind, stars, name, tap and pooling. */
export abstract class HeadGridBase<Row extends HeadRow> extends BaseContainer {
  /** The template that is drawn. */
  protected row: Row | undefined;
  private parts: Box[];
  private head: Image;
  private frame: Image;
  private kindIcon: Image;
  private stars: StarCount;
  private nameLabel: Label;
  private tapHandler: (() => void) | undefined;

  get tid(): number | undefined {
    return this.row?.tid;
  }

  /** Head and frame; an unknown template changes nothing. */
  showBasic(tid: number): void {
    const row = this.findRow(tid);
    if (!row) return;
    this.row = row;
    this.head.loadByURL(UrlManager.getPropIconUrl(row.head));
    this.frame.source = `itemSkin_json.item_box_color_${row.color}_png`;
    this.head.visible = this.frame.visible = true;
  }

  showName(y = 120, size = 22): void {
    if (!this.row) return;
    Object.assign(this.nameLabel, { y, size, htmlText: this.row.colorName, visible: true });
    this.height = y + 30;
  }

  /** Only a name that is shown changes. */
  changeName(html: string): void {
    this.nameLabel.htmlText = html;
  }

  /** Only stars that are shown change. */
  changeStarLvl(stars: number): void {
    this.stars.count = stars;
  }

  setCall(handler?: () => void, canTouch = false): void {
    this.tapHandler = canTouch ? handler : undefined;
  }

  /** Empties the cell, the parts of a subclass included. What a caller has laid on it stays. */
  reset(): void {
    this.row = this.tapHandler = undefined;
    this.head.reset();
    for (const part of this.parts) part.visible = false;
    this.height = SIZE;
    this.filters = null;
  }

  override dispose(): void {
    this.removeFromParent();
    this.reset();
    ThingTipManager.hideTipIcon(this);
    stopTweens(this);
    this.resetLook();
    CellPools.release(this);
  }

  protected abstract findRow(tid: number): Row | undefined;

  protected override configUI(): void {
    this.width = this.height = SIZE;
    this.parts = [];
    const hidden = { visible: false };
    this.head = this.addPart(new Image(), { x: 8, y: 8, width: 95, height: 95, ...hidden });
    this.frame = this.addPart(new Image(), { x: 7, y: 7, ...hidden });
    this.kindIcon = this.addPart(new Image(), { width: 35, height: 35, ...hidden });
    this.stars = this.addPart(new StarCount(), { y: 70, ...hidden });
    this.nameLabel = this.addPart(new Label(), { horizontalCenter: 0, textAlign: 'center', ...hidden });
    this.onTap(this, () => this.tapHandler?.());
  }

  /** Adds a child that `reset` hides. */
  protected addPart<T extends Box>(part: T, props?: Props<T>): T {
    this.parts.push(part);
    return this.add(part, props);
  }

  protected drawKind(): void {
    if (!this.row) return;
    this.kindIcon.source = `master_json.masterType_icon_${this.row.masterType}_png`;
    this.kindIcon.visible = true;
  }

  /** 0 shows none. */
  protected drawStars(stars: number): void {
    this.stars.visible = stars > 0;
    this.changeStarLvl(stars);
  }
}
