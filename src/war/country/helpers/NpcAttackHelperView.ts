/*
 * Lists the attacked cities by time and asks for the attackers' numbers on opening and again by
 * timer. A change of the list redraws it here, while new numbers go past this class: the manager
 * writes them into the city objects, whose own event reaches the rows.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { CountryWarHelperManager } from './CountryWarHelperManager';
import { NpcAttackHelperItem } from './NpcAttackHelperItem';

const ASK_TICKS = 10;

/** The cities that the game's own forces attack, the first attack on top. */
export class NpcAttackHelperView extends PopPanel {
  private list: ZorScroller<NpcAttackHelperItem>;
  private empty: Image;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1007, 675);
    this.setImgTitle('countryWarJB');
    this.setInnerBg(960, 573);
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(NpcAttackHelperItem, 940, 556), { x: 33, y: 86 });
    this.empty = this.add(new Image('npcAttack_json.no_png'), { x: 503, y: 360, centered: true });
  }

  protected override active(): void {
    this.list.dataProvider = [];
    this.update();
    this.listen(CountryWarHelperManager.getInstance(), CountryWarHelperManager.HELPER_LIST_CHANGE, this.update);
    this.ask();
    this.startTimer(ASK_TICKS, this.ask);
  }

  private ask(): void {
    GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_HELP_NPC_NUM);
  }

  private update(): void {
    // The getter filters into a new array, so sorting in place leaves the manager's data alone.
    // Times 10 and 5 come out as 5, 10, and equal times keep the order by city id.
    const attacks = CountryWarHelperManager.getInstance().npcAttacks.sort((a, b) => a.time - b.time);
    this.list.replaceAllDataProvider(attacks);
    // The picture for an empty list takes its place when no city is attacked.
    this.empty.visible = attacks.length === 0;
  }
}
