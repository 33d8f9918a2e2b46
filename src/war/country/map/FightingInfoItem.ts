/*
 * Shows the numbers of attackers and defenders at a city, with a line on the state of the fight.
 * setData names the city and must come before the item is added, since active asks for its counts
 * by id. From then on one timer repeats the request and a faster one redraws the state line from
 * the city's current fields. The counts come back through an event of CountryWarManager.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { CityState } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';

const word = languageTexts({ fighting: 688, declared: 689, strikeComes: 100335 });

/**
 * The state line steps every tick, so ten of its steps pass between two requests.
 */
const ASK_TICKS = 10;
/**
 * Number of steps, not of dots: the count runs 0, 1, 2 and back to 0, so at most two dots show.
 */
const DOTS = 3;
const WIDTH = 300;

/** How many armies fight for a city, below its menu. */
export class FightingInfoItem extends BaseContainer {
  private city: CityVo;
  private gPointCount: number;
  private attackers: Label;
  private defenders: Label;
  private state: Label;

  static isDue({ state }: CityVo): boolean {
    return state !== undefined && state !== CityState.SAFE && state !== CityState.PROTECT;
  }

  /** The counts of another city are asked for at once. */
  setData(city: CityVo): void {
    const isOther = city !== this.city;
    this.city = city;
    // Off the stage nothing is sent here, as active asks when the item is added.
    if (isOther && this.onStage) this.ask();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.gPointCount = 0;
    this.add(new Image('countryWarMap_json.fighting_bg_png'), { x: -WIDTH / 2 });
    // Right-aligned from -130 to -40, while the defenders start at 40, so both keep the same
    // distance from the middle.
    this.attackers = this.add(new Label(), { x: -130, y: 12, width: 90, size: 24, textAlign: 'right' });
    this.defenders = this.add(new Label(), { x: 40, y: 12, width: 90, size: 24 });
    const state = { x: -WIDTH / 2, y: 48, width: WIDTH, size: 18, textAlign: 'center', wordWrap: false } as const;
    this.state = this.add(new Label(), state);
  }

  protected override active(): void {
    // Wipes the counts of the last showing until an answer arrives.
    this.attackers.text = this.defenders.text = '';
    this.listen(CountryWarManager.getInstance(), CountryWarManager.ARMIES_COUNTED, ({ data }) => {
      // An answer for a city shown before may still come in after the change.
      if (data.cityId !== this.city.id) return;
      this.attackers.text = String(data.attNum);
      this.defenders.text = String(data.defNum);
    });
    this.ask();
    this.startTimer(ASK_TICKS, this.ask);
    this.pointStep();
    // Redrawing each tick also keeps the countdowns of the two waiting states moving.
    this.startTimer(1, this.pointStep);
  }

  private ask(): void {
    GameDispatcher.getInstance().emit(EventName.REQ_COUNTRY_WAR_DETAIL, this.city.id);
  }

  private pointStep(): void {
    const dots = '.'.repeat(this.gPointCount);
    this.gPointCount = (this.gPointCount + 1) % DOTS;
    const { state, declareGuildName, oddFightTime, strikeName, oaddNpcReadyTime } = this.city;
    const { getTimeStrBySeconds } = TimeUtil;
    if (state === CityState.FIGHTING || state === CityState.NPC_FIGHT) this.state.text = word('fighting') + dots;
    else if (state === CityState.READY_TO_FIGHT)
      this.state.htmlText = word('declared', HtmlUtil.escape(declareGuildName), getTimeStrBySeconds(oddFightTime));
    else if (state === CityState.NPC_READY)
      this.state.htmlText = word('strikeComes', strikeName, getTimeStrBySeconds(oaddNpcReadyTime));
  }
}
