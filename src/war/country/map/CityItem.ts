/*
 * Draws one city of the country map and passes the player's taps on. setData stores the city and
 * writes what stays the same; it must run before the item becomes active, since active reads the
 * city and listens to it. Each changing part has its own update method, run once on activation and
 * then again by the events that concern it. The countdown and the shared CityMenu are tied
 * together: it fades out while the menu shows the same time.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, eventType, stopTweens } from '#engine';
import { CityState, CityType, NOBODY } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { TextStrip } from '../../common/TextStrip';
import { RoyalPalaceManager } from '../../royal/RoyalPalaceManager';
import { CountryWarManager } from '../CountryWarManager';
import { CityVo } from '../cities/CityVo';
import { CityCountdown } from './CityCountdown';
import { CityMenu } from './CityMenu';
import { tellWhatOpens } from './tellWhatOpens';

const SHEET = 'countryWarMap_json.';
const PLATE = { grid: [40, 10, 20, 6], margin: 80 } as const;
const FADE_MS = 200;
/**
 * The award box floats between these two heights and takes 500 ms each way.
 */
const BOX = { top: -90, bottom: -85, ms: 500 };
/**
 * Types without an entry get a shield of 0.8.
 */
const SHIELD_SCALES: Readonly<Record<number, number>> = { [CityType.COUNTY_EAT]: 1.05, [CityType.CAPITAL]: 1.3 };
/** The states in which the open menu says what the countdown does. */
const COUNTED_STATES: readonly (number | undefined)[] = [
  CityState.READY_TO_FIGHT,
  CityState.FIGHTING,
  CityState.NPC_READY,
  CityState.NPC_FIGHT,
];

/** A city on the country map, with all that the player should see of it. Its origin is the city's middle. */
export class CityItem extends BaseContainer {
  /** The city was tapped. */
  static readonly SHOW_NEIGHBOR_CITY = eventType('');

  private gVo: CityVo;
  private picture: Image;
  /** Above the city and below all else. */
  private plateLayer: Box;
  private ownerPlate: TextStrip;
  private ownerFlag: Image;
  private countdown: CityCountdown;
  private neighborMark: Image;
  private namePlate: TextStrip;
  private enemyMark: Image;
  private gBox: Image;
  private specialty: PropsGrid;
  private reward: PropsBaseGrid;
  private gStateEffects: Effect[];
  private gSignEff: Effect | undefined;

  get vo(): CityVo {
    return this.gVo;
  }

  setData(city: CityVo): void {
    this.gVo = city;
    this.move(city.x, city.y);
    this.picture.source = city.cityModel;
    this.namePlate.write(city.cityName);
    // Needs the name written first, as the strip's length follows from it. A length of 200 gives
    // -100: the specialty stands at -155 alone, or at -182 next to a reward at -122.
    const left = -this.namePlate.length / 2;
    // Side by side where there are both.
    this.specialty.x = left - (city.rewardId === 0 ? 55 : 82);
    this.reward.x = left - 22;
    this.reward.visible = city.rewardId !== 0;
    if (city.rewardId !== 0) this.reward.setData(city.rewardId, city.rewardCount);
  }

  /**
   * The menu is shared by all cities, so its vo tells whose it is; a menu already open for this
   * city is left as it is.
   */
  setMenu(isOpen: boolean): void {
    if (!isOpen) CityMenu.close();
    else if (CityMenu.vo !== this.gVo) this.openMenu();
  }

  protected override configUI(): void {
    this.gStateEffects = [];
    this.picture = this.add(new Image(), { centered: true });
    this.plateLayer = this.add(new Box());
    this.ownerPlate = this.plateLayer.add(
      new TextStrip({ ...PLATE, source: `${SHEET}owenName_bg_png`, size: 24, textY: 3 }),
    );
    this.ownerPlate.y = 92;
    this.ownerFlag = this.ownerPlate.add(new Image(), { y: -5 });
    // Only created here; updateCountDown puts it on the plate layer when the city needs it.
    this.countdown = new CityCountdown();
    this.neighborMark = this.add(new Image(`${SHEET}xl_png`), { x: -68, y: -100 });
    this.namePlate = this.add(new TextStrip({ ...PLATE, size: 24, textY: 9 }), { y: 49 });
    this.enemyMark = this.add(new Image(`${SHEET}chaodi_png`), { anchorOffsetX: 56.5, anchorOffsetY: 119, y: -50 });
    this.gBox = this.add(new Image(`${SHEET}box_png`), { x: -35, y: BOX.bottom });
    this.specialty = this.add(new PropsGrid(), { y: 27, scale: 0.6 });
    this.reward = this.add(new PropsBaseGrid(), { y: 45, scale: 0.4, touchable: false });
    this.onTap(this, this.onTapped);
    this.onTap(this.gBox, (touch) => {
      // The box is a child of the item, whose own tap handler would otherwise open the menu as
      // well.
      touch.stopPropagation();
      GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_CITY_BOX_AWARD, this.gVo.id);
    });
    this.onTap(this.specialty, (touch) => touch.stopPropagation());
  }

  /** After a battle has covered the map, everything may have changed. */
  protected override active(): void {
    const war = CountryWarManager.getInstance();
    const { gVo } = this;
    // The listeners below live only while the item is active, so each part is brought up to date
    // by hand first. The mark of enemies is included, because updateOwner ends with it.
    for (const update of [
      this.updateOwner,
      this.updateState,
      this.updateCountDown,
      this.updateSign,
      this.updateBox,
      this.updateNeighbor,
      this.updateSpecialty,
    ])
      update.call(this);
    this.listen(gVo, CityVo.OWNER_CHANGE, this.updateOwner);
    this.listen(gVo, CityVo.STATE_CHANGE, this.updateState);
    this.listen(gVo, CityVo.STATE_CHANGE, this.updateCountDown);
    this.listen(gVo, CityVo.PROTECT_TIME_CHANGE, this.updateCountDown);
    this.listen(gVo, CityVo.READY_TO_FIGHT_TIME_CHANGE, this.updateCountDown);
    this.listen(gVo, CityVo.UPDATE_NEIGHBOR_STATE, this.updateNeighbor);
    // Whether a city is the player's own depends on his guild too, not only on its owner.
    this.listen(GuildManager.getInstance(), GuildManager.GUILD_ID_CHANGE, this.updateOwner);
    this.listen(war, CountryWarManager.SIGN_CITIES_CHANGE, this.updateSign);
    this.listen(war, CountryWarManager.BOX_LIST_UPDATE, this.updateBox);
    this.listen(war, CountryWarManager.EVENT_SPECIALTY_UPDATE, this.updateSpecialty);
    this.listen(RoyalPalaceManager.getInstance(), RoyalPalaceManager.EVENT_GUILD_ENEMY_UPDATE, this.updateEnemy);
  }

  protected override deActive(): void {
    // Effects start anew at the next activation. Were the sign's effect still remembered,
    // updateSign would take it for running and start none.
    this.gStateEffects = [];
    this.gSignEff = undefined;
    // A fade that is cut off would leave the countdown half transparent, so it goes back to full.
    stopTweens(this.countdown);
    this.countdown.alpha = 1;
  }

  private updateOwner(): void {
    const { ownerId, ownerName, isMyCity } = this.gVo;
    this.ownerPlate.visible = ownerName !== '';
    this.ownerPlate.write(ownerName);
    this.ownerFlag.source = `${SHEET}owenflag_${isMyCity ? 2 : 1}_png`;
    this.ownerFlag.x = -this.ownerPlate.length / 2 - 15;
    // The plates are numbered 1 for nobody's city, 2 for the player's own guild and 3 for another
    // guild.
    const holder = isMyCity ? 2 : 3;
    this.namePlate.source = `${SHEET}cityName_bg_${ownerId === NOBODY ? 1 : holder}_png`;
    // Moves up into the place of the owner's plate when that is hidden.
    this.countdown.y = this.ownerPlate.visible ? 135 : 95;
    this.updateEnemy();
  }

  private updateState(): void {
    // The effects of the former state end first, otherwise each change of state would pile more on
    // top.
    for (const effect of this.gStateEffects.splice(0)) effect.reset();
    const { state, cityType } = this.gVo;
    // Notes the effect so that the next change of state can end it, and returns it so that the
    // caller can scale it.
    const play = (id: number, x: number, y: number) => {
      const effect = this.startEffect(Effect.createEffect(id), x, y);
      this.gStateEffects.push(effect);
      return effect;
    };
    if (state === CityState.FIGHTING || state === CityState.NPC_FIGHT) {
      play(70001, 0, 0);
      play(10028, 0, -80);
    } else if (state === CityState.PROTECT) play(70000, -6, 10).scale = SHIELD_SCALES[cityType] ?? 0.8;
  }

  private updateEnemy(): void {
    this.enemyMark.visible = RoyalPalaceManager.getInstance().isEnemy(this.gVo.ownerId);
  }

  private updateCountDown(): void {
    if (!CityCountdown.isDue(this.gVo)) this.countdown.removeFromParent();
    else {
      // Adding it again while it is there does no harm, so each change of state or time may come
      // through here.
      this.plateLayer.addChild(this.countdown);
      this.countdown.show(this.gVo);
    }
  }

  private updateSign(): void {
    // The event concerns the whole list of marked cities, so this also runs when another city
    // changed; an effect that is already running is then kept.
    if (!this.gVo.isSign) {
      this.gSignEff?.reset();
      this.gSignEff = undefined;
    } else this.gSignEff ??= this.startEffect(Effect.createEffect(40016), 0, 150);
  }

  private updateBox(): void {
    const { gBox } = this;
    gBox.visible = CountryWarManager.getInstance().hasBoxAward(this.gVo.id);
    // Each update of the box list comes through here; without this a second endless tween would
    // pull at the same y.
    stopTweens(gBox);
    if (gBox.visible)
      this.startTween(gBox, { loop: true })
        .set({ y: BOX.bottom })
        .to({ y: BOX.top }, BOX.ms)
        .to({ y: BOX.bottom }, BOX.ms);
  }

  private updateNeighbor(): void {
    // Marks cities that the player's guild does not hold but that border on one of its own.
    this.neighborMark.visible = !this.gVo.isMyCity && this.gVo.hasNeighborCity;
  }

  private updateSpecialty(): void {
    // Only the first item is shown; an empty result leaves it undefined and hides the grid.
    const [item] = CountryWarManager.getInstance().getSpecialtyDataByCityId(this.gVo.id);
    this.specialty.visible = item !== undefined;
    if (item) this.specialty.setDataByPropVo(item);
    else this.specialty.reset();
  }

  private openMenu(): boolean {
    // The callback given to the menu brings the countdown back and so undoes the fade below.
    const isOpen = CityMenu.show(this.gVo, () => this.fadeCountDown(1));
    // Fades only if the menu really opened and tells the same time itself; a protected city, for
    // one, keeps its countdown.
    if (isOpen && COUNTED_STATES.includes(this.gVo.state)) this.fadeCountDown(0);
    return isOpen;
  }

  private fadeCountDown(alpha: number): void {
    // Opening and closing in quick succession would otherwise leave two fades working against each
    // other.
    stopTweens(this.countdown);
    // Off the stage the value is set at once. On it the duration shrinks with the distance left:
    // from 0.5 to 1 takes 100 ms instead of 200.
    if (!this.onStage) this.countdown.alpha = alpha;
    else this.startTween(this.countdown).to({ alpha }, FADE_MS * Math.abs(alpha - this.countdown.alpha));
  }

  private onTapped(): void {
    const { id, isOpen } = this.gVo;
    // A city that is not open yet gets no menu and no focus, only a word on what opens it.
    if (isOpen) {
      this.openMenu();
      GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY, id);
    } else tellWhatOpens(this.gVo);
    // Sent for open and closed cities alike.
    this.emit(CityItem.SHOW_NEIGHBOR_CITY);
  }
}
