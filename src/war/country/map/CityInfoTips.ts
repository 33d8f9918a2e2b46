/*
 * Fills one shared card with a city and keeps it current while it is open. Showing a city first
 * lets go of the former one, then writes the fixed parts, follows the owner and the state, opens
 * the card and asks for the guards. Their number comes back later through an event of
 * CountryWarManager. Letting go, on closing or before the next city, cancels the listeners and
 * frees the cut-out of the map.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Box, type Listener, Rect } from '#engine';
import { CityState, NOBODY } from '#protocol';
import { BaseTips } from '#ui/base/BaseTips';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { PropsBaseGrid } from '#ui/widgets/PropsBaseGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { CountryWarConst } from '../CountryWarConst';
import { CountryWarManager } from '../CountryWarManager';
import { CityVo } from '../cities/CityVo';
import { warWord } from '../warTexts';

const word = languageTexts({ perDay: 706, guards: 707, nobody: 708 });

const ASK_TICKS = 10;
const WIDTH = 441;
/** The part of the map around the city. */
const CUT = { x: 207, y: 86, width: 414, height: 173 };
const GREEN = '#05df38';
const RED = '#c12533';
const GREY = '#dcdcdc';
/**
 * The states written in green; undefined stands among them for a city whose state is not known.
 */
const QUIET_STATES: readonly (number | undefined)[] = [undefined, CityState.SAFE, CityState.PROTECT];
/** What it yields: silver, food and items. */
const YIELD_ICONS = [100002, 100003, 200701];

/** The card of a city of the country war: where it lies, what it yields, who holds it and how well it is guarded. */
export class CityInfoTips extends BaseTips<CityVo> {
  private city: CityVo | undefined;
  private cityListeners: Listener[];
  private cut: Image;
  private picture: Image;
  private cityName: Label;
  private kind: Image;
  private level: Label;
  private yields: Label[];
  private owner: Label;
  private state: Label;
  private guards: Label;
  private rewardBlock: Box;
  private reward: PropsBaseGrid;
  private goButton: SimpleButton;

  /** With `canGo` a button leads to the city on the map. */
  static override showTip(city: CityVo, canGo = false): void {
    // The same card serves all cities, so whatever showCity does for one must be undone for the
    // next.
    singleton(CityInfoTips).showCity(city, canGo);
  }

  showCity(city: CityVo, canGo: boolean): void {
    // Has to come before the new city is stored, because it clears the field, and while the old
    // listeners are still at hand.
    this.forget();
    this.city = city;
    this.fill(city);
    const hasReward = city.rewardId !== 0;
    this.rewardBlock.visible = hasReward;
    if (hasReward) this.reward.setData(city.rewardId, city.rewardCount);
    // The block of the special reward pushes the button down by 53, and the height below follows:
    // 665 with both reward and button, 547 with neither.
    this.goButton.set({ visible: canGo, y: hasReward ? 590 : 537 });
    this.set({ width: WIDTH, height: (hasReward ? 600 : 547) + (canGo ? 65 : 0) });
    this.updateOwner();
    this.updateState();
    // Kept by hand, because the card can pass from one city to another while it stays open; the
    // old city's events must not rewrite the new one's lines.
    this.cityListeners = [
      city.addEventListener(CityVo.OWNER_CHANGE, this.updateOwner, this),
      city.addEventListener(CityVo.STATE_CHANGE, this.updateState, this),
    ];
    this.open();
    this.ask();
  }

  protected override configUI(): void {
    // forget empties this list even before the first city is shown, so it must exist by then.
    this.cityListeners = [];
    const ground = stretched('panel');
    this.add(ground, { percentWidth: 100, percentHeight: 100, inLayout: false });
    this.cut = this.add(new Image(), { x: 13, y: 62, width: CUT.width, height: CUT.height });
    // Lies over the place of the city in the cut-out: the cut-out begins at x 13 and the city is
    // 207 further in, which gives 220.
    this.picture = this.add(new Image(), { x: 220, y: 149, centered: true });
    this.cityName = this.addLine(20, 26, 'center');
    this.kind = this.add(new Image(), { x: 24, y: 72 });
    this.level = this.addLine(248, 22);
    this.addLine(284, 22).text = warWord('produces');
    // The order of the icons must match the order of the amounts in fill, since both go by index.
    // The cells stand 134 apart, at 30, 164 and 298.
    this.yields = YIELD_ICONS.map((tid, index) => {
      const cell = this.add(new PropsBaseGrid(), { x: 30 + 134 * index, y: 314, scale: 0.4 });
      cell.setData(tid);
      return this.add(new Label(), { x: 77 + 134 * index, y: 324, size: 18, textColor: 0xdcdcdc });
    });
    this.owner = this.addLine(372, 22);
    this.state = this.addLine(412, 22);
    this.guards = this.addLine(452, 22);
    this.rewardBlock = this.add(new Box(), { x: 30, y: 492 });
    this.rewardBlock.add(new Label(warWord('specialReward')), { y: 24, size: 22 });
    this.reward = this.rewardBlock.add(new PropsBaseGrid(), { x: 130, scale: 0.7 });
    this.goButton = this.add(new SimpleButton('btnSkin_json.btn_3_png'), { horizontalCenter: 0 });
    this.goButton.label = warWord('goThere');
    this.onTap(this.goButton, this.goThere);
  }

  protected override active(): void {
    this.listen(CountryWarManager.getInstance(), CountryWarManager.GUARDS_COUNTED, ({ data }) => {
      // The manager reports the answers for any city, so one that belongs to a city shown before
      // is ignored.
      if (data.cityId === this.city?.id) this.guards.text = word('guards', data.npcNum, this.city.guardNum);
    });
    this.startTimer(ASK_TICKS, this.ask);
    // Only the questions of windows are asked again by themselves.
    this.onReturn(this.ask);
  }

  protected override deActive(): void {
    this.forget();
  }

  private addLine(y: number, size: number, textAlign: 'left' | 'center' = 'left'): Label {
    return this.add(new Label(), { x: 30, y, width: WIDTH - 60, size, textAlign });
  }

  private fill(city: CityVo): void {
    // Places the city at the same spot of each cut-out: a city at 1000, 500 is cut from 793, 414
    // on.
    const rect = new Rect(city.x - CUT.x, city.y - CUT.y, CUT.width, CUT.height);
    this.cut.bitmap = CountryWarManager.getInstance().getCountryMapImg(rect) ?? null;
    this.picture.source = city.cityModel;
    this.cityName.text = city.cityName;
    this.kind.source = `counrtyWarCityInfo_json.typeIcon_${city.cityType}_png`;
    this.level.text = warWord('cityLevel', city.cityLv);
    for (const [index, count] of [city.money, city.lc, city.item].entries()) {
      // An amount that is missing is written as 0.
      this.yields[index].text = `${MoneyUtil.formatMoney2(count ?? 0)}${word('perDay')}`;
    }
    // The former city's number must not stand here until the answer for this one arrives.
    this.guards.text = '';
  }

  private forget(): void {
    // splice empties the list as it hands the listeners out, so a second call finds nothing left
    // to cancel.
    for (const listener of this.cityListeners.splice(0)) listener.cancel();
    // The card disposes of its cut-out itself, and the next line drops it, so that the image holds
    // no disposed bitmap and none is disposed of twice.
    this.cut.bitmap?.dispose();
    this.cut.bitmap = null;
    this.city = undefined;
  }

  private updateOwner(): void {
    // The defaults cover the time when no city is set; the line then says that nobody holds it.
    const { ownerId = NOBODY, ownerName = '', isMyCity = false } = this.city ?? {};
    const holder = HtmlUtil.color(HtmlUtil.escape(ownerName), isMyCity ? GREEN : RED);
    this.owner.htmlText = warWord('owner', ownerId === NOBODY ? HtmlUtil.color(word('nobody'), GREY) : holder);
  }

  private updateState(): void {
    const state = this.city?.state;
    const name = CountryWarConst.getStateStr(state);
    this.state.htmlText = warWord('state', HtmlUtil.color(name, QUIET_STATES.includes(state) ? GREEN : RED));
  }

  private ask(): void {
    if (this.city) GameDispatcher.getInstance().emit(EventName.REQ_COUNTRY_WAR_GUARDS, this.city.id);
  }

  private goThere(): void {
    const cityId = this.city?.id;
    // Compared with undefined and not by truth, so an id of 0 would still count as a city.
    if (cityId === undefined) return;
    // The id was read beforehand because closing the card ends in forget, which clears the city.
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK, cityId);
    PopPanelManager.getInstance().closeAll();
    this.close();
  }
}
