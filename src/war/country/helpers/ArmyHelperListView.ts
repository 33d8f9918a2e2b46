/*
 * Lists the player's armies in one city, with the side they are on and a button that leads there.
 * The window shows at once what CountryWarManager has stored and fills itself again whenever new
 * armies are announced. It is opened first and given its city by setData afterwards; closing it
 * wipes what belongs to that city.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { BattleSide } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { ArmyItem } from './ArmyItem';
import type { CityHelperVo } from './CityHelperVo';
import { goToCity } from './goToCity';
import { GREEN, helperWord, word as sharedWord } from './helperTexts';

const word = languageTexts({ heading: 100374, side: 100375, attack: 100376, defence: 100377 });

const WIDTH = 650;

/** The player's armies in one city. */
export class ArmyHelperListView extends PopPanel {
  private cityId: number;
  private side: Label;
  private list: ZorScroller<ArmyItem>;
  /** Only an answer of the server can say that there is none. */
  private empty: Label;

  constructor() {
    // The title stays empty here, because it holds the name of the city, which only setData knows.
    super('', true, 2, 1, false, false);
    this.setSize(WIDTH, 568);
    this.setInnerBg(603, 390, 23, 78);
  }

  setData({ cityId, cityVo }: CityHelperVo): void {
    // Must come before showArmies, which looks the armies up by this id; the button uses it later
    // too.
    this.cityId = cityId;
    this.setTitle(word('heading', HtmlUtil.color(cityVo?.cityName ?? '', GREEN)), true);
    this.showArmies();
  }

  protected override configUI(): void {
    this.side = this.add(new Label(), { x: 23, y: 92, width: 603, size: 22, textAlign: 'center' });
    this.list = this.add(new ZorScroller(ArmyItem, 580, 286), { x: 35, y: 128 });
    this.list.setClickItemCall(this, (index) => {
      const data = this.list.dataProvider?.[index];
      // No `btn` is sent, so the army's window opens in its plain form: this window has its own
      // button to the city.
      if (data) GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_HELPER_ARMY_INFO_VIEW, { data });
    });
    this.empty = this.add(new Label(helperWord('noArmies')), { x: 23, y: 250, width: 603, size: 24 });
    this.empty.set({ textAlign: 'center', visible: false });
    this.add(new Image('countryWarHelper_json.armytips_png'), { x: WIDTH / 2, y: 440, centered: true });
    const button = this.add(new SimpleButton('btnSkin_json.btn_3_png', sharedWord('go')), { y: 484 });
    button.horizontalCenter = 0;
    this.onTap(button, () => {
      this.close();
      goToCity(this.cityId);
    });
  }

  protected override active(): void {
    this.listen(CountryWarManager.getInstance(), CountryWarManager.GET_PLAYER_ARMY_INFO, () => {
      this.showArmies();
      // The notice is decided only here and not in setData, so an empty store at opening does not
      // yet count as having no armies.
      this.empty.visible = this.list.items.length === 0;
    });
  }

  /**
   * showArmies leaves the list and the side alone when the city has no entry. Without this
   * clearing, such a city would open with the armies of the one shown before.
   */
  protected override deActive(): void {
    this.list.dataProvider = [];
    this.side.text = '';
    this.empty.visible = false;
  }

  private showArmies(): void {
    const entry = CountryWarManager.getInstance().playerArmyInfo.get(this.cityId);
    if (entry) {
      const side = word(entry.side === BattleSide.ATTACK ? 'attack' : 'defence');
      this.side.htmlText = word('side') + HtmlUtil.color(side, GREEN);
      this.list.replaceAllDataProvider(entry.armyList);
    }
  }
}
