/*
 * Draws one stage's tab in one of three looks, passed, current or locked, by comparing the stage
 * it is given with the manager's current one.
 */
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { DIM_BLUE } from '../stageParts/looks';
import type { DupStepBaseVo } from './DupStepBaseVo';
import { DupStepManager } from './DupStepManager';
import { word } from './stepTexts';

/** The tab of one stage beside the ladder. */
export class DupStepPartItem extends BaseContainer {
  caption: Label;
  lock: Image;
  private frame: Image;

  setData(stage: DupStepBaseVo): void {
    const current = DupStepManager.getInstance().currentStage;
    // Comparing by identity works because the tabs' stages and the current one come out of the
    // same map.
    const isCurrent = stage === current;
    this.frame.source = isCurrent ? 'dupSkin_json.part_select_kuang_png' : 'dupSkin_json.part_kuang_png';
    this.caption.set({ text: word('stage', stage.sort), textColor: isCurrent ? ColorUtil.WHITE_NUM : DIM_BLUE });
    // With the current stage at sort 7, tab 8 is locked while 6 and 7 are not; with no current
    // stage nothing is locked.
    this.lock.visible = !!current && stage.sort > current.sort;
  }

  protected override configUI(): void {
    this.frame = this.add(new Image());
    this.caption = this.add(new Label(), { x: 20, y: 11, width: 91, size: 22, textAlign: 'center' });
    this.lock = this.add(new Image('dupSkin_json.step_lock_png'), { x: 134, y: 4 });
  }
}
