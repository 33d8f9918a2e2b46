/*
 * Ties the country map to the scene base class, whose hooks it fills for entering, showing and
 * leaving. The answer to an entry gives the manager its centre, cities and marks, and only then is
 * a watched battle taken up again. Wishes to look at a city are carried out at once on the map;
 * while it loads they wait in the manager's `centerCity` and in `clickWhenShown`. Later messages
 * update the manager or are passed on as its events.
 */
import { MAP_TYPE } from '#city/MapConst';
import type { SceneFiles } from '#city/shared/SceneLoad';
import { EventName } from '#core/app/EventName';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import {
  C_COUNTRY_WAR_DETAIL,
  C_COUNTRY_WAR_ENTER,
  C_COUNTRY_WAR_KILL_INFO,
  C_COUNTRY_WAR_QUIT,
  C_COUNTRY_WAR_TIPS,
  M_COUNTRY_WAR_CITY_UPDATE,
  M_COUNTRY_WAR_DATA,
  M_COUNTRY_WAR_DETAIL,
  M_COUNTRY_WAR_SIGN_UPDATE,
  M_COUNTRY_WAR_TIPS,
  M_WAR_SPECIALTY_DATA,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { type MapBattle, WarSceneBaseController } from '../../common/WarSceneBaseController';
import { CountryWarManager } from '../CountryWarManager';
import { GuideCountryWarController } from '../guide/GuideCountryWarController';
import { CountryWarMap } from '../map/CountryWarMap';
import { CountryWarScene } from '../map/CountryWarScene';
import { tellWhatOpens } from '../map/tellWhatOpens';
import { CountryWarBattleController } from './CountryWarBattleController';

/** Enters and leaves the country map, leads the view over it, and keeps its cities as the server tells them. */
export class CountryWarController extends WarSceneBaseController<CountryWarScene> {
  private readonly gMgr = CountryWarManager.getInstance();
  /** The city whose menu is to open when the map shows. */
  private clickWhenShown: number | undefined;

  static getInstance(): CountryWarController {
    return singleton(CountryWarController);
  }

  get mapType(): MAP_TYPE {
    return MAP_TYPE.COUNTRY_WAR;
  }

  /**
   * The same `lanes` that the battle controller uses, so both act on one battle and not on two.
   */
  protected override get battle(): MapBattle {
    return CountryWarBattleController.getInstance().lanes;
  }

  protected get functionId(): number {
    return FunctionOpenConst.FUNOPEN_COUNTRY_WAR;
  }

  protected get files(): SceneFiles {
    return { urls: CountryWarMap.TILES, effects: [70002], sheets: ['countryWarMap_json', 'countryWarFight_json'] };
  }

  protected createScene(): CountryWarScene {
    return new CountryWarScene();
  }

  /**
   * The first two requests are sent here. The one for the generals goes through the dispatcher,
   * because `CountryWarBattleController` sends it.
   */
  protected askToEnter(): void {
    this.socket.send(C_COUNTRY_WAR_ENTER.of({}));
    this.socket.send(C_COUNTRY_WAR_KILL_INFO.of({}));
    // An open panel would go on with the states from before the cut.
    if (this.isOnMap) this.dispatcher.emit(EventName.COUNTRY_WAR_GENERAL_LIST);
  }

  protected sendQuit(): void {
    this.socket.send(C_COUNTRY_WAR_QUIT.of({}));
  }

  protected override onEntry(): void {
    // The answer to an entry that was broken off may have set it.
    this.gMgr.centerCity = null;
    SoundUtil.playEffectSound('click_country_war');
    GuideCountryWarController.getInstance().init();
  }

  protected override onShown(): void {
    // The view moves first, so that a kept click opens its menu over the right place. The click is
    // then dropped, or the same menu would open again the next time the map shows.
    this.gScene?.moveToCenterCity();
    if (this.clickWhenShown !== undefined) this.click(this.clickWhenShown);
    this.clickWhenShown = undefined;
  }

  /** Waits for the state of the cities: the battle may have ended meanwhile, and its city be closed to the player. */
  protected override rejoinBattle(): void {}

  protected override clearMap(): void {
    // First, or it would go on with the panels and the battle that close now.
    if (this.isOnMap || this.isLoading) GuideCountryWarController.getInstance().leaveMap();
    super.clearMap();
  }

  protected override onLeft(): void {
    // What was kept belongs to one visit. A click that waited for a map which never showed would
    // otherwise open its menu on the next one.
    this.gMgr.centerCity = null;
    this.clickWhenShown = undefined;
  }

  protected override listNotification(): void {
    super.listNotification();
    const { gMgr, socket } = this;
    this.on(EventName.ENTER_COUNTRY_WAR_SCENE, ({ data }) => this.enterMap(data?.isAutoClose));
    this.on(EventName.EXIT_COUNTRY_WAR_SCENE, () => this.isOnMap && this.onEnterMainCity(this.mapType));
    this.on(EventName.COUNTRY_WAR_FOCUS_TO_CITY, ({ data }) => this.focus(data));
    this.on(EventName.COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK, ({ data }) => {
      // The view is moved in either case. While the map loads, the click is kept for `onShown`;
      // with neither a map nor a load, both calls do nothing and the wish is lost.
      this.focus(data);
      if (this.isLoading) this.clickWhenShown = data;
      else this.click(data);
    });
    this.on(EventName.REQ_COUNTRY_WAR_DETAIL, ({ data: cityId }) => socket.send(C_COUNTRY_WAR_DETAIL.of({ cityId })));
    this.on(EventName.REQ_COUNTRY_WAR_GUARDS, ({ data: cityId }) => socket.send(C_COUNTRY_WAR_TIPS.of({ cityId })));
    // Whether a city counts as the player's depends on his guild, so a change of guild can change
    // `hasNeighborCity` although no city has changed.
    GuildManager.getInstance().addEventListener(GuildManager.GUILD_ID_CHANGE, gMgr.updateNeighbors, gMgr);
  }

  protected override registerMsgHandler(): void {
    const { gMgr } = this;
    this.onMsgAfterConfig(M_COUNTRY_WAR_DATA, ({ cityId, cityList, signCity }) => {
      // Keeps a centre that was chosen while the map loaded: after a focus on city 10, an answer
      // that names city 8 leaves 10 in place.
      gMgr.centerCity ??= cityId.value;
      gMgr.updateCities(cityList);
      gMgr.parseSigns(signCity);
      // Has to come last: whether the player may still be in the battle is judged by the states
      // that `updateCities` has just stored.
      this.battle.reEnter();
    });
    this.onMsgAfterConfig(M_COUNTRY_WAR_CITY_UPDATE, ({ cityInfo }) => gMgr.updateCities([cityInfo]));
    this.onMsg(M_COUNTRY_WAR_SIGN_UPDATE, ({ signCity }) => gMgr.parseSigns(signCity));
    this.onMsgAfterConfig(M_WAR_SPECIALTY_DATA, (message) => gMgr.parseSpecialties(message));
    // The counts are not stored here but only passed on, so a view must be listening before the
    // answer arrives.
    this.onMsg(M_COUNTRY_WAR_DETAIL, ({ cityId, attNum, defNum }) =>
      gMgr.emit(CountryWarManager.ARMIES_COUNTED, {
        cityId: cityId.value,
        attNum: attNum.value,
        defNum: defNum.value,
      }),
    );
    this.onMsg(M_COUNTRY_WAR_TIPS, ({ cityId, npcNum }) =>
      gMgr.emit(CountryWarManager.GUARDS_COUNTED, { cityId: cityId.value, npcNum: npcNum.value }),
    );
  }

  /** While the map loads, it waits for it. */
  private focus(cityId: number): void {
    // With neither a map nor a load, nothing is kept for a later entry.
    if (this.isOnMap) this.gScene?.moveToCity(cityId);
    else if (this.isLoading) this.gMgr.centerCity = cityId;
  }

  private click(cityId: number): void {
    const city = this.gMgr.getCityVo(cityId);
    if (!city || !this.isOnMap) return;
    // Asked at the moment of the click. For a kept click that is when the map shows, not when the
    // wish was made.
    if (city.isOpen) this.gScene?.openMenu(cityId);
    else tellWhatOpens(city);
  }
}
