/*
 * Shows a countdown in two looks: centred with a hint while the city defense is prepared, and at
 * the right with the holder of the centre once it is not. Events of the manager and of the
 * centre's city redraw the whole title, while a timer renews only the countdown each second. The
 * phase is read from the manager each time, so looks and wording follow the same state.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Timer } from '#core/lib/Timer';
import { DefenseStateType, NOBODY } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { DefenseCityVo } from '../DefenseCityVo';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';

const word = languageTexts({
  prepare: 100416,
  country: 100417,
  defender: 100418,
  none: 100419,
  untilStart: 100420,
  untilEnd: 100421,
});
/**
 * The country number that stands for nobody's side; a centre with it is shown as not held.
 */
const NEUTRAL = 4;
const TOP = 62;
/**
 * Both looks must name the same properties, because one is laid over the other when the phase
 * changes. That is why each sets `horizontalCenter` as well as `right`, with NaN for the one it
 * does not use: otherwise the constraint of the earlier look would remain.
 */
const PREPARING = {
  place: { horizontalCenter: 0, right: Number.NaN },
  heading: 'defenseSkin_json.defense_26_png',
  ground: { width: 270, height: 66 },
  line: { x: 10, width: 250, textAlign: 'center' },
  timeSize: 20,
} as const;
const FIGHTING = {
  place: { horizontalCenter: Number.NaN, right: 20 },
  heading: 'defenseSkin_json.defense_27_png',
  ground: { width: 240, height: 86 },
  line: { x: 10, width: 230, textAlign: 'left' },
  timeSize: 18,
} as const;

/** How long the phase of the city defense still takes, and during the fight who has the centre. */
export class DefenseSceneTitle extends BaseContainer {
  private heading: Image;
  private ground: Image;
  private time: Label;
  private country: Label;
  private player: Label;

  private get isPreparing(): boolean {
    return DefenseManager.getInstance().actState === DefenseStateType.Ready;
  }

  protected override configUI(): void {
    this.top = TOP;
    this.ground = this.add(stretched('shade'), { y: 24, alpha: 0.5 });
    this.heading = this.add(new Image());
    this.time = this.add(new Label(), { y: 44 });
    this.country = this.add(new Label(), { y: 66, size: 18 });
    this.player = this.add(new Label(), { y: 87, size: 18 });
    // The whole title is the target of the tap, and `updateView` decides through `touchable`
    // whether it reacts.
    this.onTap(this, () => {
      GameDispatcher.getInstance().emit(EventName.DEFENSE_FOCUS_TO_CITY, DefenseConst.CENTER_CITY_ID);
    });
  }

  protected override active(): void {
    const defense = DefenseManager.getInstance();
    const center = defense.centerCityVo;
    this.listen(defense, DefenseManager.EVENT_DEFENSE_STATE_UPDATE, this.updateView);
    // The centre may not be known yet; then only a change of the phase redraws the title.
    if (center) {
      this.listen(center, DefenseCityVo.COUNTRY_UPDATE, this.updateView);
      this.listen(center, DefenseCityVo.PLAYER_UPDATE, this.updateView);
    }
    this.startTimer(Timer.SECOND, this.updateTime);
    this.updateView();
  }

  private updateView(): void {
    const { isPreparing } = this;
    const { place, heading, ground, line, timeSize } = isPreparing ? PREPARING : FIGHTING;
    this.set(place);
    this.heading.source = heading;
    this.ground.set(ground);
    for (const label of [this.time, this.country, this.player]) label.set(line);
    this.time.size = timeSize;
    // Before the fight the title leads nowhere, and the line of the defender has nothing to say.
    this.touchable = !isPreparing;
    this.player.visible = !isPreparing;
    // Called at once, so that the wording does not wait up to a second for the next tick after a
    // change of phase.
    this.updateTime();
    if (isPreparing) this.country.text = word('prepare');
    else this.showHolder();
  }

  private showHolder(): void {
    // Without a centre the defaults stand for a city that has no defender.
    const { country = 0, playerId = NOBODY, playerName = '' } = DefenseManager.getInstance().centerCityVo ?? {};
    // A country counts as holder only if it is not the neutral one and has a name.
    const isHeld = country !== NEUTRAL && DefenseConst.getCountryName(country) !== '';
    this.country.htmlText = word('country', isHeld ? DefenseConst.getColorCountryName(country) : word('none'));
    // The player's name goes in as plain text, unlike the coloured country above, so a name such
    // as `<b>乙` appears letter by letter and is not read as markup.
    this.player.text = word('defender', playerId === NOBODY ? word('none') : playerName);
  }

  private updateTime(): void {
    // Both times are in seconds: with 65 left the text reads 01分05秒.
    const left = DefenseManager.getInstance().endTime - GameManager.getInstance().clientTime;
    this.time.text = word(this.isPreparing ? 'untilStart' : 'untilEnd', TimeUtil.seconds2ChineseTime2(left));
  }
}
