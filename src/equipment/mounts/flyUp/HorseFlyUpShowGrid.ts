/*
 * Draws one requirement of a fly-up and, when the player wants to fill it, passes that requirement
 * on the bus to `HorseFlyUpController`, which opens the chooser.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PropsVo } from '#items/PropsVo';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { type RequirementLook, SacrificeShowGridBase } from '../../sacrifice/SacrificeShowGridBase';
import type { HorseFlyUpConsumeVo } from '../HorseFlyUpConsumeVo';
import { HorseFlyUpManager } from '../HorseFlyUpManager';
import { word } from '../horseTexts';

/** One requirement of a fly-up: mounts of a template, or any of a quality. */
export class HorseFlyUpShowGrid extends SacrificeShowGridBase<HorseFlyUpConsumeVo> {
  private cell: PropsBaseGrid;

  protected override get manager(): HorseFlyUpManager {
    return HorseFlyUpManager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.cell = this.face.add(new PropsBaseGrid());
  }

  protected override draw({ tid, step, color }: HorseFlyUpConsumeVo): RequirementLook {
    // A `tid` of 0 names no template, so a general picture in the required quality stands in for
    // the item cell.
    const named = tid > 0 ? new PropsVo(tid, 1) : undefined;
    this.cell.set({ visible: named !== undefined }).setDataByPropVo(named);
    if (!named) this.drawGeneric('horseSkin_json.flyUpMaterial_png', color);
    // Without a template the label is made from the step, so a step of 4 gives "4" followed by the
    // fixed wording.
    return { star: step, color, name: named?.name ?? step + word('anyOfStep') };
  }

  protected override openMaterial(need: HorseFlyUpConsumeVo): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_HORSE_FLYUP_MATERIAL, need);
  }
}
