/*
 * Draws an expedition stage as a building on the map and adds a mark once it is passed. The base
 * class supplies the building and the places for its parts; this class adds its mark there and
 * hands taps to tapStage together with the stage's state.
 */
import { Image } from '#core/lib/Image';
import { DupConst } from '#protocol';
import type { StageState } from '../main/DupVo';
import { DupBuildingMarkerBase } from '../map/DupBuildingMarkerBase';
import type { MarkerPlaces } from '../map/DupMapMarkerBase';
import { DupExpeditionConst } from './DupExpeditionConst';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';
import { tapStage } from './tapStage';

/** A stage on the expedition's map. */
export class DupExpeditionItem extends DupBuildingMarkerBase<DupExpeditionListBaseVo> {
  private passedMark: Image;

  protected get dupType(): number {
    return DupConst.TYPE_EXPEDITION;
  }

  protected override configUI(): void {
    super.configUI();
    this.passedMark = this.gFace.add(new Image('dupSkin_json.hasFight_png'), { centered: true, touchable: false });
  }

  protected draw(stage: DupExpeditionListBaseVo, state: StageState): MarkerPlaces {
    // The flag is true for the stage with sort 10, the last of its chapter.
    const places = this.drawBuilding(stage, stage.sort === DupExpeditionConst.FINAL_SORT);
    // The mark takes the place of the lock and shows in the passed state alone.
    this.passedMark.set({ ...places.lock, visible: state === 'passed' });
    return places;
  }

  protected tapped(stage: DupExpeditionListBaseVo, state: StageState): void {
    tapStage(stage, state);
  }
}
