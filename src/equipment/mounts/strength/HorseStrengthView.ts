/*
 * Draws the selected mount's level, experience, materials and attributes, and turns a tap on the
 * button into a HORSE_STRENGTH event. `updateData` decides what is visible and then calls three
 * narrower updates. Two of these also run alone: a change in the bag redraws the materials, and
 * the detail switch the attributes. The selection is read anew in each update, so the page holds
 * no mount that could grow stale.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { ExpBar } from '../../shared/ExpBar';
import { ExpMaterialRow } from '../../shared/ExpMaterialRow';
import { risingLines } from '../../shared/risingLines';
import { GrowthPageBase } from '../../window/GrowthPageBase';
import { HorseManager } from '../HorseManager';
import { HorseStrengthManager } from '../HorseStrengthManager';
import { word } from '../horseTexts';
import { attributesOf } from '../mountAttributes';
import { guideStrengthButton } from './mountGuide';

/**
 * The function is stored, not its result, so loading this module creates no manager. It is called
 * without its class, so `getInstance` must not use `this`.
 */
const selection = HorseManager.getInstance;
const manager = HorseStrengthManager.getInstance;

/** The page on which the selected mount is fed. */
export class HorseStrengthView extends GrowthPageBase {
  private bar: ExpBar;
  private materials: ExpMaterialRow;
  private button: SimpleButton;

  updateData(): void {
    const mount = selection().selecteEquip;
    const level = manager().getStrengBaseVo(mount);
    this.content.visible = level !== undefined;
    if (!level) return;
    // At the top level `exp` is 0: the group for the next level goes and the picture for the
    // maximum comes.
    this.nextGroup.visible = level.exp > 0;
    this.showState(level.exp > 0 ? '' : 'horseSkin_json.strengMax_png');
    this.updateProgress();
    this.updateMaterial();
    this.updateAtt();
  }

  updateProgress(): void {
    const mount = selection().selecteEquip;
    const need = manager().getStrengBaseVo(mount)?.exp;
    // A `need` of 0 is falsy, so at the top the bar is left as it was and is not given a zero
    // maximum.
    if (mount && need) this.bar.show(mount.strengthenLv, mount.exp, need);
  }

  updateMaterial(): void {
    this.materials.show(manager().materialList);
    this.button.setBubble(manager().checkCanStrength(selection().selecteEquip));
  }

  updateAtt(): void {
    const mount = selection().selecteEquip;
    const level = manager().getStrengBaseVo(mount);
    if (!mount || !level) return;
    // At level 4 the columns read 4 and 5, each with the unit. At the top the second is empty and
    // `next` stays undefined, so no attributes of a level that does not exist are computed.
    const [hasNext, strengthenLv] = [level.exp > 0, mount.strengthenLv + 1];
    const now = attributesOf(mount);
    const next = now && hasNext ? attributesOf(mount, { strengthenLv }) : undefined;
    const unit = word('levelUnit');
    this.compare([
      { current: mount.strengthenLv + unit, next: hasNext ? strengthenLv + unit : '' },
      ...risingLines(now, next),
    ]);
  }

  showGuide(): void {
    guideStrengthButton(this.button);
  }

  protected override configUI(): void {
    super.configUI();
    this.title.source = 'horseSkin_json.strengTitle_png';
    this.addHelp(() => word('strengthHelp'));
    this.addComparison(39);
    // The bar and the material row are children of `nextGroup`, so `updateData` hides them with it
    // at the top level.
    this.bar = this.nextGroup.add(new ExpBar(), GrowthPageBase.EXP_PLACE);
    this.addCostCaption('horseSkin_json.strengCost_png');
    this.materials = this.nextGroup.add(new ExpMaterialRow(), GrowthPageBase.COST_PLACE);
    this.button = this.addGrowButton('horseSkin_json.strengBtn_png', () => {
      GameDispatcher.getInstance().emit(EventName.HORSE_STRENGTH);
      this.showGuide();
    });
    this.button.fastTaps = true;
  }

  protected override active(): void {
    this.onBagChange(this.updateMaterial);
    this.onWornChange(this.updateData);
    this.onDetail(this.updateAtt);
    this.listen(selection(), HorseManager.SELECTE_CHANGE, () => {
      // Must come before `updateData`: the new mount's level has nothing to do with the one the
      // bar showed last.
      this.bar.forgetLevel();
      this.updateData();
    });
    // The listeners report later changes only, so the first drawing has to be asked for here.
    this.updateData();
    this.showGuide();
  }
}
