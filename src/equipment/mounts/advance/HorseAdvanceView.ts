/*
 * Shows the selected mount now and at its next step, with the copies that the step takes and the
 * button that asks for it. `updateData` redraws the whole page, while the smaller update methods
 * serve events that touch only one part. The selection lives in `HorseManager` and the chosen
 * copies in `HorseAdvanceManager`; the page itself keeps neither. Pressing the button merely emits
 * an event, which `HorseAdvanceController` handles.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { CopyRow } from '../../shared/CopyRow';
import { LevelDesBox } from '../../shared/LevelDesBox';
import { risingLines } from '../../shared/risingLines';
import { GrowthPageBase } from '../../window/GrowthPageBase';
import { HorseAdvanceManager } from '../HorseAdvanceManager';
import { HorseManager } from '../HorseManager';
import { word } from '../horseTexts';
import { attributesOf } from '../mountAttributes';
import { HorseAdvanceMaterialGrid } from './HorseAdvanceMaterialGrid';

/**
 * The function itself is kept, not its result, so the singleton is first fetched on use and not
 * while modules load. It works detached because `getInstance` does not use `this`.
 */
const selection = HorseManager.getInstance;
const manager = HorseAdvanceManager.getInstance;

/** The page on which the selected mount gains its stars. */
export class HorseAdvanceView extends GrowthPageBase {
  private copies: CopyRow;
  private button: SimpleButton;
  private desBox: LevelDesBox;

  /** Whether the mount is at a step or has one before it. */
  private get hasSteps(): boolean {
    const mount = selection().selecteEquip;
    // At the top there is no next step, but the row of the current one still exists. Only a mount
    // with neither counts as having no steps.
    return Boolean(mount && (manager().nextStep ?? manager().getAdvanceBaseVo(mount.tid, mount.step)));
  }

  updateData(): void {
    this.content.visible = selection().selecteEquip !== undefined;
    this.nextGroup.visible = manager().nextStep !== undefined;
    this.desBox.visible = this.hasSteps;
    // Three states: no steps at all, a next step to reach, which shows no picture, and the top.
    if (!this.hasSteps) this.showState('horseSkin_json.stepNo_png', true);
    else this.showState(manager().nextStep ? '' : 'horseSkin_json.stepMax_png');
    this.updateMaterial();
    this.updateDes();
    this.updateAtt();
  }

  updateMaterial(): void {
    this.copies.updateMaterial();
    this.button.setBubble(this.copies.isReady);
  }

  updateAtt(): void {
    const mount = selection().selecteEquip;
    if (!mount || !this.hasSteps) {
      // An empty comparison takes away the lines of the mount shown before.
      this.compare([]);
      return;
    }
    const step = manager().nextStep?.step;
    const now = attributesOf(mount);
    // At the top `next` stays undefined, and the first line below leaves its right side blank. A
    // mount at step 2 with a next step of 3 has those two numbers compared there, ahead of its
    // attributes.
    const next = now && step ? attributesOf(mount, { step }) : undefined;
    const unit = word('starUnit');
    this.compare([{ current: mount.step + unit, next: step ? step + unit : '' }, ...risingLines(now, next)]);
  }

  updateDes(): void {
    const mount = selection().selecteEquip;
    if (!mount) return;
    const desOf = (step: number) => manager().getAdvanceBaseVo(mount.tid, step)?.des;
    this.desBox.show({ desOf, level: mount.step, top: manager().getMaxStepByTid(mount.tid) });
  }

  protected override configUI(): void {
    super.configUI();
    this.title.source = 'horseSkin_json.stepTitle_png';
    this.addHelp(() => word('advanceHelp'));
    this.addComparison();
    this.addCostCaption('horseSkin_json.stepCost_png');
    this.copies = new CopyRow(manager(), HorseAdvanceMaterialGrid, EventName.OPEN_HORSE_ADVANCE_MATERIAL);
    this.nextGroup.add(this.copies, GrowthPageBase.COST_PLACE);
    this.button = this.addGrowButton('horseSkin_json.stepBtn_png', () =>
      GameDispatcher.getInstance().emit(EventName.HORSE_ADVANCE),
    );
    this.desBox = this.content.add(new LevelDesBox(), GrowthPageBase.DES_PLACE);
  }

  protected override active(): void {
    this.onBagChange(this.updateMaterial);
    this.onWornChange(this.updateData);
    this.onDetail(this.updateAtt);
    this.listen(selection(), HorseManager.SELECTE_CHANGE, () => {
      // The copies were chosen for the previous mount. They must go before the redraw, which reads
      // the choice again.
      manager().clearSelectList();
      this.updateData();
    });
    this.listenBus(EventName.HORSE_ADVANCE_MATERIAL, this.updateMaterial);
    this.listen(manager(), HorseAdvanceManager.ADVANCE_SUC, this.updateMaterial);
    // The listeners report only later changes, so the present state is drawn once here.
    this.updateData();
  }

  protected override deActive(): void {
    // Leaving the page gives up the choice, so that it does not turn up again on the next visit.
    manager().clearSelectList();
  }
}
