/*
 * Lists the yields of the player's cities and keeps them fresh while open. getData only emits a
 * request; the rows appear when WorldMapController passes the reply to showData. It is asked on
 * activation, on a timer, on each CITY_UPDATE and after collecting rewards.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { M_COUNTRY_WAR_PRODUCE } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { CityInfoTips } from '../map/CityInfoTips';
import { WorldMapInfoItem } from './WorldMapInfoItem';
import { WorldMapInfoVo } from './WorldMapInfoVo';

/**
 * The interval between two requests, in the unit startTimer takes.
 */
const ASK_TICKS = 120;

/** What the cities of the player's guild have yielded. */
export class WorldMapInfoPanel extends PopPanel {
  private list: ZorScroller<WorldMapInfoItem>;
  private empty: Image;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(855, 641);
    this.setImgTitle('countryWar_world_map_info');
    this.setInnerBg(807, 539, 23, 78);
  }

  /**
   * Replaces the whole list with each reply. It needs the list from configUI, so the caller checks
   * that the panel is open.
   */
  showData({ produceList }: M_COUNTRY_WAR_PRODUCE): void {
    this.list.replaceAllDataProvider(produceList.map((produce) => new WorldMapInfoVo(produce)));
    this.empty.visible = produceList.length === 0;
  }

  protected override configUI(): void {
    this.list = this.add(new ZorScroller(WorldMapInfoItem, 789, 452), { x: 32, y: 86 });
    this.list.setClickItemCall(this, this.onScrollerTapHandler);
    this.empty = this.add(new Image('countryWarWolrdMap_json.no_city_png'), { x: 427, y: 300, centered: true });
    this.empty.visible = false;
    const button = (face: string, x: number) =>
      this.add(new SimpleButton(`countryWarWolrdMap_json.${face}_png`), { x, y: 549 });
    this.onTap(button('yjlq', 245), this.onGetReward);
    this.onTap(button('fqcc', 475), this.onGiveUp);
  }

  protected override active(): void {
    // Rows of the last opening are removed, and the "no city" picture stays hidden until a reply
    // has really come back empty.
    this.list.dataProvider = [];
    this.empty.visible = false;
    this.listen(CountryWarManager.getInstance(), CountryWarManager.CITY_UPDATE, this.getData);
    this.getData();
    this.startTimer(ASK_TICKS, this.getData);
  }

  private getData(): void {
    GameDispatcher.getInstance().emit(EventName.REQ_COUNTRY_WAR_PRODUCE);
  }

  private onScrollerTapHandler(index: number): void {
    // The row may be missing or its city unknown to the manager; the tap then does nothing.
    const row = this.list.dataProvider?.[index];
    const city = row && CountryWarManager.getInstance().getCityVo(row.cityId);
    if (city) CityInfoTips.showTip(city, true);
  }

  private onGetReward(): void {
    GameDispatcher.getInstance().emit(EventName.GET_COUNTRY_WAR_ALL_CITY_BOX_AWARD);
    // Asked after the claim has been emitted, so that the reply can show what is left.
    this.getData();
  }

  private onGiveUp(): void {
    GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_GIVE_UP_CITY_PANEL);
  }
}
