import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Box, type Timeout } from '#engine';
import { MoneyType } from '#protocol';
import { Backdrop } from '#ui/base/Backdrop';
import { Message } from '#ui/base/Message';
import { PopTabView } from '#ui/base/PopTabView';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { MasterManager } from '../../data/MasterManager';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import type { ComparedLine } from '../../shared/attrLines';
import { troopWord, word } from '../troopTexts';
import { levelLines } from './attrLines';
import { hearPurse } from './dots';
import { MasterRollSubView } from './MasterRollSubView';
import { PricedButton } from './PricedButton';
import { Slot } from './Slot';
import type { SlotKind } from './slotKinds';

/** The server does not answer a request that it refuses. */
const RESULT_WAIT_MS = 5000;
export const GROWTH_SOUND = '10007';

const ROLL_DONE_TEXTS = { learn: 'learned', reset: 'wasReset' } as const;
type Draw = keyof typeof ROLL_DONE_TEXTS;

/**
 * The base of every view of one chosen slot. It follows the slot, fetches its attributes, and shows either the learned
 * area, which the subclass fills, or the empty area, where a roll of icons draws what the slot learns.
 */
export abstract class SlotBaseView extends PopTabView {
  roll: MasterRollSubView;
  learnGroup: PricedButton;
  learnedArea: Box;
  emptyArea: Box;
  protected masterId: number;
  protected pos: number;
  /** What the learned area was last drawn for. */
  private drawnSubject: string | undefined;
  /** Takes all touches while a roll runs. */
  private catcher: Backdrop;
  private rolling: { draw: Draw; resultWait: Timeout } | undefined;

  get isRolling(): boolean {
    return this.rolling !== undefined;
  }

  protected abstract get kind(): SlotKind;

  protected get slot(): Slot | undefined {
    return Slot.find(this.kind, this.masterId, this.pos);
  }

  /** Names the slot and what it holds, for `LevelComparison`. */
  protected get subject(): string {
    return `${this.masterId}/${this.pos}/${this.slot?.learnVo?.id}`;
  }

  /** Does nothing during a roll, whose result it would give away. */
  updateView(): void {
    const { slot } = this;
    if (!slot || this.rolling) return;
    const { learnVo } = slot;
    this.showSlot(slot);
    this.updateCosts();
    this.emptyArea.visible = !learnVo;
    this.learnGroup.visible = true;
    const isKnown = Boolean(learnVo?.curLvlAttr && learnVo.nextLvlAttr);
    // A new level's attributes come late. Until then the old ones stay, or the button would vanish between quick taps.
    this.learnedArea.visible = isKnown || (this.learnedArea.visible && this.subject === this.drawnSubject);
    if (!learnVo) this.roll.setData(this.kind.allIcon());
    else if (isKnown) {
      this.drawnSubject = this.subject;
      this.showLearned(slot, learnVo);
    } else slot.request('attr');
  }

  /** What lies outside both areas. */
  protected abstract showSlot(slot: Slot): void;

  /** The learned area, once the attributes are known. */
  protected abstract showLearned(slot: Slot, learnVo: BaseLearnVo): void;

  /** Prices and red dots: all that follows the purse and the bag. */
  protected abstract showCosts(slot: Slot): void;

  /** A roll has ended, with or without a result. */
  protected onRollEnd(): void {}

  protected levelLines({ name }: Slot, { level, curLvlAttr = [], nextLvlAttr = [] }: BaseLearnVo): ComparedLine[] {
    return levelLines(name, level, curLvlAttr, nextLvlAttr);
  }

  protected override configUI(): void {
    this.masterId = this.pos = 0;
    const area = { percentWidth: 100, percentHeight: 100, touchEnabled: false, visible: false };
    this.learnedArea = this.add(new Box(), area);
    this.emptyArea = this.add(new Box(), area);
    this.roll = this.emptyArea.add(new MasterRollSubView(), { horizontalCenter: 0, bottom: 150 });
    this.roll.addEventListener(MasterRollSubView.ITEM_CHANGE, this.onRollItemChangeHandler, this);
    this.learnGroup = new PricedButton('btnSkin_json.btn_3_png', word('learn'));
    this.emptyArea.add(this.learnGroup, { horizontalCenter: 0, bottom: 16 });
    this.onTap(this.learnGroup.button, this.onClickBtnLearnHandler);
    this.catcher = new Backdrop(0);
    this.onTap(this.catcher, () => Message.show(word('stillRolling')));
  }

  protected override active(): void {
    this.listenBus(this.kind.dataEvent, ({ data }) => data.masterId === this.masterId && this.onSlotData(data.id));
    this.listenBus(this.kind.attrEvent, ({ data }) => {
      if (data.masterId === this.masterId && data.pos === this.pos) this.updateView();
    });
    this.listenBus(EventName.UPDATE_MASTER_ATTR, ({ data }) => data.masterId === this.masterId && this.updateView());
    this.listen(MasterManager.getInstance(), MasterManager.MASTER_LIST_INIT, this.updateView);
    this.listenBus(EventName.SOCKET_CLOSE, this.endRoll);
    for (const listener of hearPurse(this.updateCosts, this)) this.whileActive(listener);
  }

  protected override deActive(): void {
    this.rolling = undefined;
    this.catcher.removeFromParent();
  }

  /** Asks the server for a random troop or formation, if the gold is there, and rolls until it has answered. */
  protected readyRoll(slot: Slot, draw: Draw): void {
    const gold = draw === 'learn' ? slot.learnCost : slot.resetCost;
    if (!MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, gold, true)) return;
    this.rolling = { draw, resultWait: this.startTimeout(RESULT_WAIT_MS, this.onNoResult) };
    LayerManager.topPopLayer.addChild(this.catcher);
    this.learnedArea.visible = this.learnGroup.visible = false;
    this.emptyArea.visible = true;
    this.roll.setData(this.kind.allIcon());
    this.roll.spin();
    slot.request(draw);
  }

  private updateCosts(): void {
    const { slot } = this;
    if (!slot) return;
    this.learnGroup.setGold(slot.learnCost);
    this.showCosts(slot);
  }

  private onClickBtnLearnHandler(): void {
    const { slot } = this;
    if (!slot) return;
    if (slot.general.level < slot.openLevel) Message.show(word('learnsAtLevel', slot.openLevel));
    else if (!slot.isCanLearn) Message.show(word('learnPreviousSlot'));
    else this.readyRoll(slot, 'learn');
  }

  /** Without an id, another slot was put in use. */
  private onSlotData(id: number | undefined): void {
    if (!this.rolling) this.updateView();
    else if (id !== undefined) {
      this.rolling.resultWait.cancel();
      this.roll.setSelect(this.kind.getIcon(id));
    }
  }

  private onRollItemChangeHandler(): void {
    if (!this.rolling) return;
    Message.show(word(ROLL_DONE_TEXTS[this.rolling.draw]));
    SoundUtil.playEffectSound(GROWTH_SOUND);
    this.endRoll();
  }

  private onNoResult(): void {
    Message.show(troopWord('noResult'));
    this.endRoll();
  }

  private endRoll(): void {
    if (!this.rolling) return;
    this.rolling.resultWait.cancel();
    this.rolling = undefined;
    this.catcher.removeFromParent();
    this.roll.stop();
    this.updateView();
    this.onRollEnd();
  }
}
