/*
 * Compares a learned formation's current refine step with the next, shows the price of refining
 * and sends the request. Its figures come from config rows found by formation id and step. The
 * current step's row holds the level limit and the price for moving on; the next row serves only
 * for comparison. `costLine` and `onGrow` read the same row, so the limit displayed is the one
 * enforced.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Message } from '#ui/base/Message';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { FormationManager } from '../../data/troops/FormationManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import { effectLine, shareLine } from '../slots/attrLines';
import { judgePrice, priceLine } from '../slots/prices';
import type { Slot } from '../slots/Slot';
import { troopWord, word } from '../troopTexts';
import { FormationBaseTabView } from './FormationBaseTabView';

const rowOf = (id: number, step: number) => FormationManager.getInstance().getFormationRefineConfig(id, step);

/** The page on which a formation is refined, step by step. */
export class FormationRefineTabView extends FormationBaseTabView {
  protected override configUI(): void {
    super.configUI();
    this.growButton.label = word('refine');
  }

  protected override showLearned({ name }: Slot, { id, refineLvl }: BaseLearnVo): void {
    // Where no row exists for the following step, `next` is undefined and the right side of every
    // line stays empty.
    const [now, next] = [rowOf(id, refineLvl), rowOf(id, refineLvl + 1)];
    const header = (step: number) => `${name}：${troopWord('refineStep', step)}`;
    const bonus = now?.attrAddValue ?? 0;
    // The current bonus is the baseline for both sides, so only the next one can show a gain: 500
    // against 800 reads +5% and +8% ↑3%.
    const bonusLine = (value: number) => shareLine(`${troopWord('attrBonus')}：+`, value, bonus);
    const lines = [
      { current: header(refineLvl), next: next && header(next.step) },
      { current: bonusLine(bonus), next: next && bonusLine(next.attrAddValue) },
      effectLine(now, next),
    ];
    this.compare(lines, refineLvl);
  }

  protected override canGrow({ general, pos }: Slot): boolean {
    return MasterFlagManager.getInstance().canFormationRefine(general, pos);
  }

  protected override costLine({ general }: Slot, { id, refineLvl }: BaseLearnVo): string {
    const row = rowOf(id, refineLvl);
    if (!row) return '';
    if (general.level >= row.limitLvl) return priceLine(row.propsList);
    return HtmlUtil.color(troopWord('needsLevel', row.limitLvl), ColorUtil.RED_STR);
  }

  protected override onGrow({ general, pos }: Slot, { id, refineLvl }: BaseLearnVo): void {
    const row = rowOf(id, refineLvl);
    if (!row) return;
    // The level comes first, so a general below the limit gets the message before any price is
    // judged. After that, `every` stops at the first price refused, and an empty price list
    // passes.
    if (general.level < row.limitLvl) Message.show(troopWord('needsLevel', row.limitLvl));
    else if (row.propsList.every(judgePrice)) {
      GameDispatcher.getInstance().emit(EventName.REQ_MASTER_FORMATION_REFINE, { masterId: general.id, pos });
    }
  }
}
