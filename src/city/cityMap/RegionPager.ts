import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BaseContainer } from '#ui/base/BaseContainer';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { NamePlate } from '../shared/NamePlate';
import { CityMapManager } from './CityMapManager';

/** The name of the shown region between two arrows, which page through the regions reached so far. */
export class RegionPager extends BaseContainer {
  previousBtn: SimpleButton;
  nextBtn: SimpleButton;
  private plate: NamePlate;

  refresh(): void {
    const manager = CityMapManager.getInstance();
    this.visible = true;
    this.plate.show(manager.getCityIdListByRegionId(manager.currRegion)?.name ?? '', 'plain');
    this.previousBtn.visible = neighbour(-1) !== undefined;
    this.nextBtn.visible = neighbour(1) !== undefined;
  }

  protected override configUI(): void {
    this.plate = this.add(new NamePlate(), { x: 140, y: 30 });
    this.previousBtn = this.addArrow('mainCity_json.page_left_png', 0, -1);
    this.nextBtn = this.addArrow('mainCity_json.page_right_png', 224, 1);
  }

  private addArrow(source: string, x: number, offset: number): SimpleButton {
    const button = this.add(new SimpleButton(source), { x, width: 56, height: 56, playClickSound: false });
    this.onTap(button, () => GameDispatcher.getInstance().emit(EventName.OPEN_CITY_MAP, { region: neighbour(offset) }));
    return button;
  }
}

function neighbour(offset: number): number | undefined {
  const manager = CityMapManager.getInstance();
  const reached = manager.getReachedRegionIds();
  const shown = reached.indexOf(manager.currRegion);
  // From a region that is not reached yet, the way leads back to the last that is.
  return reached[(shown < 0 ? reached.length : shown) + offset];
}
