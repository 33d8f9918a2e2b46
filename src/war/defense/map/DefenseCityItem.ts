/*
 * Draws the defender's name on a city of the large map and keeps it current. The label is set anew
 * when the city's player changes, when its country is drawn, and on two events of DefenseManager.
 * What the label says is left to shownDefender, except for a city that nobody holds. A tap sends
 * the city's id out in two events on GameDispatcher.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { NOBODY } from '#protocol';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { MapCityItemBase } from '../../common/map/MapCityItemBase';
import { DefenseCityVo } from '../DefenseCityVo';
import { DefenseManager } from '../DefenseManager';
import { shownDefender } from '../shownDefender';

const NEUTRAL = 4;
const NAME = { x: -160, y: 104, width: 320, size: 26, textColor: ColorUtil.WHITE_NUM };

/** A city on the map of the city defense, with its defender. */
export class DefenseCityItem extends MapCityItemBase<DefenseCityVo> {
  private defender: Label;

  protected override get shownCountry(): number {
    // Country 4 goes to the base class as 0 and other numbers as they are: 4 gives 0, 2 stays 2.
    return this.gVo.country === NEUTRAL ? 0 : this.gVo.country;
  }

  protected override configUI(): void {
    super.configUI();
    this.defender = this.add(new Label(), { ...NAME, textAlign: 'center', filters: ColorUtil.BLACK_FILTER });
  }

  protected override active(): void {
    super.active();
    const defense = DefenseManager.getInstance();
    this.listen(this.gVo, DefenseCityVo.PLAYER_UPDATE, this.updateDefender);
    // Both decide on whose names the player may read.
    this.listen(defense, DefenseManager.EVENT_CENTER_CITY_UPDATE, this.updateDefender);
    this.listen(defense, DefenseManager.EVENT_PLAYER_INFO_UPDATE, this.updateDefender);
  }

  protected override updateCountry(): void {
    super.updateCountry();
    // shownDefender compares the city's country with the player's, so a new country can reveal or
    // hide the name.
    this.updateDefender();
  }

  protected onTapped(): void {
    const { cityId } = this.gVo;
    const bus = GameDispatcher.getInstance();
    bus.emit(EventName.DEFENSE_FOCUS_TO_CITY, cityId);
    bus.emit(EventName.SEND_DEFENSE_CITY_INFO, cityId);
  }

  private updateDefender(): void {
    // Checked here first because shownDefender has a word for nobody, while the map leaves the
    // label empty.
    this.defender.text = this.gVo.playerId === NOBODY ? '' : shownDefender(this.gVo);
  }
}
