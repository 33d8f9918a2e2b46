/*
 * Compares a troop's attributes at its present and its next level, and raises it by a request from
 * the same view. The price on the button and the price checked at the tap both come from costOf,
 * so they rest on the same config row. At the top level an image takes the place of the button.
 */
import { Image } from '#core/lib/Image';
import { Message } from '#ui/base/Message';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { TroopManager } from '../../data/troops/TroopManager';
import { LevelComparison } from '../../shared/LevelComparison';
import { judgePrice } from '../slots/prices';
import type { Slot } from '../slots/Slot';
import { type SlotKind, TROOPS } from '../slots/slotKinds';
import { troopWord } from '../troopTexts';
import { ATTR_TOP, TroopFormationTabBaseView } from './TroopFormationTabBaseView';

/**
 * Undefined for an empty slot. The row is found by id and present level, so the price follows each
 * level-up.
 */
const costOf = ({ learnVo }: Slot) =>
  learnVo && TroopManager.getInstance().getTroopLvlUpConfigVo(learnVo.id, learnVo.level);

/** A general's troop slots, which are raised right here. */
export class TroopTabSubView extends TroopFormationTabBaseView {
  private comparison: LevelComparison;
  private fullLevel: Image;

  protected override get kind(): SlotKind {
    return TROOPS;
  }

  protected override configUI(): void {
    super.configUI();
    this.comparison = this.learnedArea.add(new LevelComparison(220, 30), { x: 18, y: ATTR_TOP });
    this.fullLevel = this.learnedArea.add(new Image('master_json.fullTroopLvl_png'), { right: 20, bottom: 10 });
    this.lvlUpGroup.button.fastTaps = true;
  }

  protected override showLearned(slot: Slot, learnVo: BaseLearnVo): void {
    this.comparison.show(this.levelLines(slot, learnVo), this.subject, learnVo.level);
    // A nextLvlAttr that is absent or empty counts as the top level, and exactly one of button and
    // image is visible.
    this.lvlUpGroup.visible = Boolean(learnVo.nextLvlAttr?.length);
    this.fullLevel.visible = !this.lvlUpGroup.visible;
  }

  protected override showCosts(slot: Slot): void {
    super.showCosts(slot);
    const cost = costOf(slot);
    if (cost) this.lvlUpGroup.setPrice(cost.propsTid, cost.count);
    else this.lvlUpGroup.hidePrice();
  }

  protected override onClickBtnLvlUpHandler(slot: Slot): void {
    const cost = costOf(slot);
    if (!slot.learnVo || !cost) return;
    // Judged before the price: a level 90 troop of a level 90 general gets this message even if
    // money is short too. judgePrice tells by itself what is lacking, so its refusal needs no
    // branch here.
    if (slot.learnVo.level >= slot.general.level) Message.show(troopWord('troopAtGeneralLevel'));
    else if (judgePrice({ tid: cost.propsTid, count: cost.count })) slot.request('levelUp');
  }
}
