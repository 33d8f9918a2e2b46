/*
 * Draws a city on the crusade's map and answers a tap on it. The base class supplies the city and
 * its state; this marker adds the featured item and asks the manager whether the chapter's level
 * is lacking. A tap ends either in a refusal through the guide or in `OPEN_DEFENSE_PANEL` with the
 * city.
 */
import { DupConst } from '#protocol';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import type { StageState } from '../main/DupVo';
import { DupBuildingMarkerBase } from '../map/DupBuildingMarkerBase';
import type { MarkerPlaces } from '../map/DupMapMarkerBase';
import { word } from '../map/mapTexts';
import { crusadeGuide } from './crusadeGuide';
import { DupCruSadeConst } from './DupCruSadeConst';
import type { DupCruSadeListBaseVo } from './DupCruSadeListBaseVo';
import { DupCruSadeManager } from './DupCruSadeManager';

/**
 * Handed to `setScaleType` as the number of a type; it isn't the factor itself.
 */
const THREE_FIFTHS = 2;

/** A city on the crusade's map; the one to fight shows its item. */
export class DupCruSadeItem extends DupBuildingMarkerBase<DupCruSadeListBaseVo> {
  private featured: PropsNameGrid;

  protected get dupType(): number {
    return DupConst.TYPE_CRUSADE;
  }

  protected override configUI(): void {
    super.configUI();
    this.featured = this.add(new PropsNameGrid());
    this.featured.setScaleType(THREE_FIFTHS);
    this.featured.hideNameLabel();
  }

  protected draw(city: DupCruSadeListBaseVo, state: StageState): MarkerPlaces {
    const isFinal = city.sort === DupCruSadeConst.FINAL_SORT;
    this.featured.setData(city.showProp);
    // The city of sort 8 is drawn as the final building, so its item sits at 190,30 instead of
    // 132,6.
    this.featured.set(isFinal ? { x: 190, y: 30 } : { x: 132, y: 6 });
    // A current city whose chapter asks a higher level keeps its item hidden.
    this.featured.visible = state === 'current' && this.isWithinReach(city);
    return this.drawBuilding(city, isFinal);
  }

  protected override isWithinReach({ id }: DupCruSadeListBaseVo): boolean {
    return DupCruSadeManager.getInstance().getLackedLevel(id) === 0;
  }

  protected tapped(city: DupCruSadeListBaseVo, state: StageState): void {
    const manager = DupCruSadeManager.getInstance();
    const level = manager.getLackedLevel(city.id);
    // The lock is asked first, so a locked city in a chapter beyond the player's level is refused
    // as locked, without naming the level.
    if (state === 'locked') crusadeGuide.refuse(word('locked'));
    else if (level) crusadeGuide.refuse(word('needsLevel', level));
    else manager.emit(DupCruSadeManager.OPEN_DEFENSE_PANEL, city);
  }
}
