/*
 * Shows a learned formation's level beside the next, with attributes and extra effect, and
 * requests the level-up. The attribute lines come from the record, but the extra effect and the
 * price come from config rows found by formation id and level. `costLine` and `onGrow` both go
 * through `priceOf`, so the price shown is the one judged.
 */
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { Message } from '#ui/base/Message';
import type { StepItemVo } from '../../data/tables';
import type { BaseLearnVo } from '../../data/troops/BaseLearnVo';
import { FormationManager } from '../../data/troops/FormationManager';
import { MasterFlagManager } from '../../flags/MasterFlagManager';
import type { ComparedLine } from '../../shared/attrLines';
import { effectLine } from '../slots/attrLines';
import { judgePrice, priceLine } from '../slots/prices';
import type { Slot } from '../slots/Slot';
import { GROWTH_SOUND } from '../slots/SlotBaseView';
import { word } from '../troopTexts';
import { FormationBaseTabView } from './FormationBaseTabView';

const rowOf = (id: number, level: number) => FormationManager.getInstance().getFormationLvlUpConfig(id, level);

/**
 * The current level's row holds the price of leaving that level. A missing row or a count of 0
 * means no price: the cost line is then empty and a press sends nothing.
 */
function priceOf({ id, level }: BaseLearnVo): StepItemVo | undefined {
  const row = rowOf(id, level);
  return row && row.count > 0 ? { tid: row.propsTid, count: row.count } : undefined;
}

function extraEffect({ id, level, nextLvlAttr }: BaseLearnVo): ComparedLine {
  // Without attributes for the next level the row is not even looked up, so the effect line has no
  // right side when the attribute lines have none.
  const next = nextLvlAttr?.length ? rowOf(id, level + 1) : undefined;
  return effectLine(rowOf(id, level), next && next.count > 0 ? next : undefined);
}

/** The page on which a formation rises in level. */
export class FormationStudyTabView extends FormationBaseTabView {
  protected override configUI(): void {
    super.configUI();
    const caption = new Image('troopFormationStudy_json.study_btnTxt_png');
    this.growButton.addChildInBtn(caption, { horizontalCenter: 0, verticalCenter: -2 });
  }

  protected override showLearned(slot: Slot, learnVo: BaseLearnVo): void {
    this.compare([...this.levelLines(slot, learnVo), extraEffect(learnVo)], learnVo.level);
  }

  protected override canGrow({ general, pos }: Slot): boolean {
    return MasterFlagManager.getInstance().canFormationLvlUp(general, pos);
  }

  protected override costLine(_slot: Slot, learnVo: BaseLearnVo): string {
    const price = priceOf(learnVo);
    return price ? priceLine([price]) : '';
  }

  protected override onGrow(slot: Slot, learnVo: BaseLearnVo): void {
    const price = priceOf(learnVo);
    // A formation may not outgrow its general: at level 10 under a level 10 general the press only
    // shows the message, and the price is not judged.
    if (learnVo.level >= slot.general.level) Message.show(word('formationAtGeneralLevel'));
    else if (price && judgePrice(price)) {
      slot.request('levelUp');
      SoundUtil.playEffectSound(GROWTH_SOUND);
    }
  }
}
