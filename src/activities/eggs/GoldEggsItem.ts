/*
 * Shows one egg and turns a tap on it into a request to smash it. The item changes nothing itself:
 * it emits the egg's id on the manager and waits for new data to show the shell. configUI builds
 * the egg and the hammer label, and dataChanged sets both from the egg's record.
 */
import { BagManager } from '#items/BagManager';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Message } from '#ui/base/Message';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from './eggTexts';
import { GoldEggsBaseManager } from './GoldEggsBaseManager';
import type { EggsCopy } from './GoldEggsRow';
import type { GoldEggsVo } from './GoldEggsVo';

const REST = { y: 6, alpha: 1 };
const DEAL = { from: { y: -24, alpha: 0 }, ms: 350 };

/** An egg, or its shell, with the hammers that it takes. A tap smashes it. */
export class GoldEggsItem extends BaseItemRenderer<GoldEggsVo> {
  static readonly SIZE = { width: 128, height: 168 };
  declare readonly copy: EggsCopy;
  private egg: SimpleButton;
  private hammer: PropsLabelItem;

  /** Shows that the egg has just been dealt. */
  playRefreshEffect(): void {
    // The egg starts 24 above the top edge, unseen, and settles within 350 ms. Call it once the
    // data is set, since dataChanged puts the egg at rest.
    this.egg.set(DEAL.from);
    this.startTween(this.egg).to(REST, DEAL.ms);
  }

  protected override configUI(): void {
    this.set(GoldEggsItem.SIZE);
    this.egg = this.add(new SimpleButton(), { x: 14, width: 100, height: 116 });
    this.hammer = this.add(new PropsLabelItem(), { horizontalCenter: 0, y: 126, touchable: false });
    this.onTap(this.egg, this.smash);
  }

  protected override dataChanged(): void {
    const { color, isBroken, consumeTid, consumeNum } = this.data;
    // Undoes the raised, transparent start of a deal, so new data never leaves the egg unseen.
    this.egg.set(REST);
    this.egg.source = `eggSkin_json.${isBroken ? 'shell' : 'egg'}_${color}_png`;
    this.hammer.setTid(consumeTid, `x${consumeNum}`);
  }

  private smash(): void {
    const { id, isBroken, consumeTid, consumeNum } = this.data;
    const manager = this.copy.Manager.getInstance();
    // A shell gives no notice at all. After that the end is checked before the hammers, so a
    // player without hammers reads that the activity is over once it has ended.
    if (isBroken) return;
    if (!manager.isOpen) Message.show(word('hasEnded'));
    else if (BagManager.getInstance().getPropsCountByTid(consumeTid) < consumeNum) Message.show(word('tooFewItems'));
    else manager.emit(GoldEggsBaseManager.REQ_GOLD_EGGS_SMASH, id);
  }
}
