/*
 * Gives a map marker a building as its picture and picks the matching places for name, lock and
 * swords. A subclass calls `drawBuilding` from its `draw` and can return the result as it is.
 */
import { UrlManager } from '#core/app/UrlManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupMapMarkerBase, type MarkerPlaces } from './DupMapMarkerBase';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';

const FINAL_BUILDING = 1010;
const USUAL: MarkerPlaces = { name: { x: 0, y: 108 }, lock: { x: 65, y: 66 }, swords: { x: 50, y: -30 } };
const FINAL: MarkerPlaces = { name: { x: 40, y: 146 }, lock: { x: 105, y: 90 }, swords: { x: 90, y: -30 } };

/** The marker of the expedition and the crusade: a building. */
export abstract class DupBuildingMarkerBase<Stage extends DupMapStageBaseVo> extends DupMapMarkerBase<Stage> {
  private building: SimpleButton;

  protected override configUI(): void {
    super.configUI();
    // `gFace` exists only after the base's `configUI`, so that call must come first.
    this.building = this.gFace.add(new SimpleButton());
  }

  protected drawBuilding({ cityPic }: Stage, isFinal: boolean): MarkerPlaces {
    this.building.source = UrlManager.getDupExpeditionBuild(isFinal ? FINAL_BUILDING : cityPic);
    return isFinal ? FINAL : USUAL;
  }
}
