import { Image } from '#core/lib/Image';
import { Box, eventType, Scroller } from '#engine';
import { Message } from '#ui/base/Message';
import { CellGroup } from '../map/CellGroup';
import type { DupHeroBaseVo } from './DupHeroBaseVo';
import { DupHeroLevelItem, MarkerState } from './DupHeroLevelItem';
import { word } from './heroTexts';

const TOP_Y = 90;
/** The stages wind upwards through these. `drop` leads down to the stage before, the road on to the next. */
const COLUMNS = [
  { x: 70, drop: 200, road: { x: 120, y: -30, rotation: 10 } },
  { x: 260, drop: 90, road: { x: 100, y: -30, rotation: -15 } },
  { x: 406, drop: 135, road: { x: -36, y: 95, rotation: -150 } },
  { x: 120, drop: 55, road: { x: 20, y: 10, rotation: -90 } },
];

const columnOf = (index: number) => COLUMNS[index % COLUMNS.length];

/** The stages of one chapter of the hero dungeon, from the first at the bottom up, and the roads between them. */
export class DupHeroMap extends Scroller {
  static readonly STAGE_CHOSEN = eventType<DupHeroBaseVo>('STAGE_CHOSEN');

  /** In the order of their stages. */
  markers: DupHeroLevelItem[] = [];
  private readonly roads = this.content.add(new CellGroup(() => new Image('dupHeroSkin_json.dupHero_11_png')));
  private readonly markerLayer = this.content.add(new Box());

  /** Chooses that stage or the furthest open one. With `endsHere` the last one is marked as the stage to fight. */
  show(stages: readonly DupHeroBaseVo[], endsHere: boolean, chosenId?: number): void {
    this.stopAnimation();
    this.scrollV = 0;
    for (const marker of this.markers) marker.reset();
    this.markers = stages.map((stage) => this.createMarker(stage));
    let y = TOP_Y;
    for (const [index, marker] of [...this.markers.entries()].reverse()) {
      this.markerLayer.add(marker, { x: columnOf(index).x, y });
      y += columnOf(index).drop;
    }
    const furthest = this.markers.findLast(({ state }) => state !== MarkerState.LOCKED) ?? this.markers.at(0);
    const chosen = this.markers.find(({ stage }) => stage.id === chosenId) ?? furthest;
    if (chosen) this.choose(chosen);
    if (endsHere) this.markers.at(-1)?.set({ state: MarkerState.CURRENT });
    this.updateHorsePath();
  }

  private createMarker(stage: DupHeroBaseVo): DupHeroLevelItem {
    const marker = new DupHeroLevelItem();
    marker.setData(stage);
    marker.addEventListener(DupHeroLevelItem.EVENT_TAP_HANDLER, () => {
      if (marker.state === MarkerState.LOCKED) Message.show(word('notOpen'));
      else this.choose(marker);
    });
    return marker;
  }

  private choose(chosen: DupHeroLevelItem): void {
    for (const marker of this.markers) marker.isChosen = marker === chosen;
    this.emit(DupHeroMap.STAGE_CHOSEN, chosen.stage);
  }

  private updateHorsePath(): void {
    const starts = [...this.markers.slice(0, -1).entries()].filter(([, { state }]) => state === MarkerState.PASSED);
    this.roads.fill(starts, (picture, [index, marker]) => {
      const { x, y, rotation } = columnOf(index).road;
      picture.set({ x: marker.x + x, y: marker.y + y, rotation, touchable: false });
    });
  }
}
