/*
 * Shows one expedition stage as a building with a mark on the current stage and another on a
 * beaten one. `updateInfo` sets the marks, and since nothing here listens for new records, it must
 * be called again to refresh them.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { StageState } from '../main/DupVo';
import { DupExpeditionConst } from './DupExpeditionConst';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';
import { DupExpeditionManager } from './DupExpeditionManager';
import { tapStage } from './tapStage';

/**
 * Until a record has arrived, each stage counts as locked.
 */
const stateOf = ({ id }: DupExpeditionListBaseVo): StageState =>
  DupExpeditionManager.getInstance().atlas.record?.stateOf(id) ?? 'locked';

/** A plainer button for a stage of the expedition: no name, swords or lock. */
export class DupStepItem extends BaseContainer {
  private shown: DupExpeditionListBaseVo | undefined;
  private fightMark: Image;
  private passedMark: Image;

  updateInfo(stage: DupExpeditionListBaseVo): void {
    this.shown = stage;
    this.fightMark.visible = stateOf(stage) === 'current';
    // From the final place on, the mark sits 30 further right; before it, at 0.
    this.passedMark.set({
      x: stage.sort >= DupExpeditionConst.FINAL_SORT ? 30 : 0,
      visible: stateOf(stage) === 'passed',
    });
  }

  protected override configUI(): void {
    const building = this.add(new SimpleButton(UrlManager.getDupExpeditionBuild(1)));
    const mark = { visible: false, touchable: false };
    this.fightMark = this.add(new Image('dupSkin_json.fight_png'), { ...mark, x: 10, y: -60 });
    this.passedMark = this.add(new Image('dupSkin_json.hasFight_png'), { ...mark, y: 26 });
    // The state is worked out at the tap, so a newer record counts even if the marks are older.
    // Before the first `updateInfo` a tap does nothing.
    this.onTap(building, () => this.shown && tapStage(this.shown, stateOf(this.shown)));
  }
}
