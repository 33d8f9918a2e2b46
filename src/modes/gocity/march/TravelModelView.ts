import { PreFightTravelManager } from '#battle/prebattle/kinds/outings/PreFightTravelManager';
import { Box, Stage, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { BaseContainer, type Cancellable } from '#ui/base/BaseContainer';
import { TravelArmy } from './TravelArmy';
import { TravelMap } from './TravelMap';
import { TravelSelf } from './TravelSelf';

const LANE_HEIGHT = 60;
/** The middle of all lanes, on a stage of the design's height. */
const MIDDLE = 410;
const CONTACT = 100;

/** The chosen generals on their way through the land, beating whoever comes. It only shows, and decides nothing. */
export class TravelModelView extends BaseContainer {
  private land: TravelMap;
  private figures: Box;
  private generals: TravelSelf[];
  private armies: TravelArmy[];
  /** The party that stands ready, by the generals' ids. */
  private party: string | undefined;
  private watch: Cancellable | undefined;

  /** Places the chosen generals. `isFresh`: they set out now, into another land. */
  ready(isFresh = true): void {
    this.end();
    const chosen = PreFightTravelManager.getInstance().getSeletedList();
    this.party = chosen.join();
    this.figures.y = this.topOf(chosen.length);
    this.generals = chosen.flatMap((id, lane) => {
      const general = MasterManager.getInstance().getMasterVoById(id);
      return general ? this.figures.add(TravelSelf.create(lane + 1, general.tid), { y: LANE_HEIGHT * lane }) : [];
    });
    if (isFresh) this.land.updateMap();
    for (const general of this.generals) {
      if (isFresh) general.ready();
      else general.start();
    }
  }

  /** Sets the party in motion; one that is on its way already goes on. */
  start(): void {
    const chosen = PreFightTravelManager.getInstance().getSeletedList();
    if (this.party !== chosen.join()) this.ready(false);
    if (this.watch?.live) return;
    this.armies = chosen.map((_, lane) => this.figures.add(TravelArmy.create(lane + 1), { y: LANE_HEIGHT * lane }));
    for (const figure of this.figures.children.toSorted((a, b) => a.y - b.y || a.x - b.x)) this.figures.add(figure);
    this.watch = this.startFrameTimer(2, this.letThemMeet);
    this.land.startMove();
    for (const general of this.generals) general.wander();
  }

  end(): void {
    this.watch?.cancel();
    this.land.stopMove();
    for (const marcher of [...this.generals.splice(0), ...this.armies.splice(0)]) marcher.dispose();
    this.party = undefined;
  }

  protected override configUI(): void {
    this.generals = [];
    this.armies = [];
    this.land = this.add(new TravelMap(), { percentWidth: 100, percentHeight: 100 });
    this.figures = this.add(new Box(), { touchable: false, inLayout: false });
  }

  protected override deActive(): void {
    this.end();
  }

  /** A general without a record has no figure, so a lane is known by its row alone. */
  private letThemMeet(): void {
    for (const general of this.generals) {
      const army = this.armies.find(({ row }) => row === general.row);
      if (!army?.isMove || !general.isMove || Math.abs(general.posX - army.posX) >= CONTACT) continue;
      general.playAttack();
      army.playAttack();
    }
  }

  private topOf(lanes: number): number {
    return MIDDLE - (LANE_HEIGHT / 2) * lanes + (stage.height - Stage.DESIGN_HEIGHT) / 2;
  }
}
