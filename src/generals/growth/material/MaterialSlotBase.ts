/*
 * Draws one slot of a price that is paid in generals and turns a tap on it into a request for a
 * picker. The subclass supplies the kind, and through it come the price row, the chosen ids, the
 * dot and the event to send. setData looks all of these up afresh and keeps just the two
 * coordinates and isSatisfy, so it has to be called again whenever the choice changes. Slots are
 * pooled: dispose takes one off its parent, clears it and releases it for reuse.
 */
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { Label } from '#ui/widgets/Label';
import { MasterManager } from '../../data/MasterManager';
import { AddSign } from '../../shared/AddSign';
import { HeadMode, MasterHeadGrid } from '../../shared/MasterHeadGrid';
import { describeNeed, type MaterialKind } from './materialKinds';

const SIDE = 84;
const UNFILLED_ALPHA = 0.4;

/** One slot of material generals in a price: whom it asks for and how many are chosen. A tap opens its picker. */
export abstract class MaterialSlotBase extends BaseContainer {
  /** As many are chosen as it needs. */
  isSatisfy: boolean;
  private masterId: number;
  private gridIndex: number;
  private head: MasterHeadGrid;
  private addSign: AddSign;
  private countLabel: Label;
  private nameLabel: Label;

  protected abstract get kind(): MaterialKind;

  setData(masterId: number, gridIndex: number): this {
    this.masterId = masterId;
    this.gridIndex = gridIndex;
    const roster = MasterManager.getInstance();
    const general = roster.getMasterVoById(masterId);
    const row = general && this.kind.nextRow(general);
    // A gridIndex past the end of the list gives undefined, which is handled below like a missing
    // general or row.
    const need = row?.masterMaterialList.at(gridIndex);
    const chosen = this.kind.selectionOf(masterId).get(gridIndex) ?? [];
    // Set before the early return, so that a reused slot without a need reads false and does not
    // keep its last answer. With 2 chosen of 3 it is false, the count reads 2/3 and the head is
    // drawn at 0.4 alpha.
    this.isSatisfy = need !== undefined && chosen.length >= need.count;
    if (!general || !row || !need) return this;
    // The first chosen general stands for them all; while none is chosen, the head shows the
    // template asked for.
    if (chosen.length > 0) this.head.show(chosen[0], HeadMode.OWN_STAR, false);
    else this.head.show(need.tid, HeadMode.PLAIN, false);
    this.head.alpha = this.isSatisfy ? 1 : UNFILLED_ALPHA;
    this.addSign.show(!this.isSatisfy);
    this.countLabel.htmlText = HtmlUtil.condition(`${chosen.length}/${need.count}`, this.isSatisfy);
    this.nameLabel.htmlText = describeNeed(need, row.color);
    ThingTipManager.setTipIcon(this, this.kind.canFill(general, gridIndex), 64, -8);
    return this;
  }

  override dispose(): void {
    this.removeFromParent();
    ThingTipManager.hideTipIcon(this);
    this.resetLook();
    CellPools.release(this);
  }

  protected override configUI(): void {
    this.set({ width: SIDE, height: SIDE, touchChildren: false });
    this.add(new Image('itemSkin_json.item_box_1_png'), { width: SIDE, height: SIDE });
    this.head = this.add(new MasterHeadGrid(), { scale: 0.75 });
    this.addSign = this.add(new AddSign(), { x: 21, y: 21, scale: 0.7 });
    this.countLabel = this.add(new Label(), { ...Label.OUTLINED, right: 8, y: 59, size: 18 });
    this.nameLabel = this.add(new Label(), { horizontalCenter: 0, y: 82, size: 18 });
    // The coordinates are read at the tap, so a reused slot reports those of its latest setData.
    this.onTap(this, () => {
      GameDispatcher.getInstance().emit(this.kind.pickEvent, { masterId: this.masterId, gridIndex: this.gridIndex });
    });
  }
}
