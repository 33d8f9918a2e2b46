/*
 * Draws one pub as a layered cell and keeps its lock and red dot current while it is shown. A
 * subclass gives the family, the picture and, if wanted, a decoration; the list hands over the pub
 * with `setData`. That must happen before the cell is shown, since `refresh` reads the pub. From
 * then on changes of pub, super pub or bag data lead to `refresh`, and a tap emits the pub to
 * whoever listens.
 */
import { Image } from '#core/lib/Image';
import { Box, eventType, Shape } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { PubType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import type { PubConfigVo } from '../data/PubConfigVo';
import { SuperPubManagerBase } from '../data/SuperPubManagerBase';
import type { PubFamily } from '../PubFamily';

const SIZE = { width: 357, height: 560 };

/** One pub in its list: its picture, its red dot, and a lock while it is closed. */
export abstract class PubTypeItemBase extends BaseContainer {
  static readonly SELECT_ITEM_CHANGE = eventType<PubConfigVo>('SELECT_ITEM_CHANGE');

  private pub: PubConfigVo;
  private picture: Image;
  private lock: Box;

  protected abstract get family(): PubFamily;

  protected abstract pictureOf(pubId: number): string;

  setData(pub: PubConfigVo): void {
    this.pub = pub;
    // Looked up only while no picture is set, so a later call changes the pub but not the picture.
    this.picture.source ||= this.pictureOf(pub.id);
  }

  protected override configUI(): void {
    this.set(SIZE);
    this.picture = this.add(new Image());
    this.addDecoration();
    // Added last to lie above the decoration. The tap handler does not ask for it, so a locked pub
    // still reports its selection.
    this.lock = this.add(new Box(), { ...SIZE, visible: false, touchable: false });
    this.lock.add(new Shape(), { alpha: 0.5 }).rect(0, 0, SIZE.width, SIZE.height, { fill: 0x000000 });
    this.lock.add(new Image('mainCity_json.lock_png'), { centered: true, x: 178, y: 280, scale: 1.7 });
    this.onTap(this, () => this.emit(PubTypeItemBase.SELECT_ITEM_CHANGE, this.pub));
  }

  /** Adds what lies between the picture and the lock. */
  protected addDecoration(): void {}

  protected override active(): void {
    const { dispatcher, events, superManager } = this.family;
    this.listen(dispatcher, events.UPDATE_PUB_DATA, ({ data }) => {
      // News without data concerns every cell; with data, only the cell of that pub.
      if (!data || data.pubId === this.pub.id) this.refresh();
    });
    this.listen(superManager, SuperPubManagerBase.UPDATE_SUPER_PUB_DATA, this.refresh);
    this.listen(BagManager.getInstance(), BagManager.BAG_UPDATE, this.refresh);
    this.refresh();
  }

  private refresh(): void {
    const { id, type } = this.pub;
    this.lock.visible =
      type === PubType.Super && !FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_SUPER_PUB);
    ThingTipManager.setTipIcon(this, this.family.manager.checkBubbleByPubId(id), SIZE.width - 24, 4);
  }
}
