/*
 * Shows the kill ranking that arrives through `setData`, with the player's own place and kills on
 * a strip below the list. `configUI` builds the widgets that `setData` fills, so it has to run
 * first. The place is kept in `ownPlace`, because a later tap on the box looks up its contents by
 * that place. The dot on the award button comes by another way: `active` draws it from
 * `CountryWarManager` and again at each `KILL_INFO_CHANGE`.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import type { M_COUNTRY_WAR_KILL_RANK } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarKillBoxTips } from './CountryWarKillBoxTips';
import { CountryWarKillRankItem } from './CountryWarKillRankItem';
import { rankWord } from './rankTexts';

const word = languageTexts({ notRanked: 100358, ownPlace: 100359, ownKills: 100360 });

/**
 * The list ends at 116 + 358 = 474, two pixels above the strip at 476 that carries the player's
 * own figures.
 */
const LIST = { x: 26, y: 116, width: 733, height: 358 };

const line = (name: string, value: number | string) =>
  HtmlUtil.color(name, '#798aa4') + HtmlUtil.color(value, '#dcdcdc');

/** The players by their kills in the country war. */
export class CountryWarKillRankPanel extends PopPanel {
  private list: ZorScroller<CountryWarKillRankItem>;
  private placeLabel: Label;
  private killLabel: Label;
  private awardButton: SimpleButton;
  /**
   * 0 stands for no place; real places count from 1.
   */
  private ownPlace: number;

  constructor() {
    super('', true, 2, 1);
    this.setSize(786, 570);
    this.setImgTitle('killRank');
    this.setInnerBg(737, 470, 24, 78);
  }

  setData({ killNum, killRank, killRankList }: M_COUNTRY_WAR_KILL_RANK): void {
    this.ownPlace = killRank.value;
    // A place of 0 is falsy, so the words for no place stand instead of the number.
    this.placeLabel.htmlText = line(word('ownPlace'), this.ownPlace || rankWord('noPlace'));
    this.killLabel.htmlText = line(word('ownKills'), killNum);
    this.list.stopAnimation();
    // `toSorted` gives a new array and leaves the message's own list in its order.
    this.list.dataProvider = killRankList.toSorted((a, b) => a.rank.value - b.rank.value);
  }

  protected override configUI(): void {
    this.ownPlace = 0;
    this.add(new Image('countryWarKillRankSkin_json.title_png'), { x: LIST.x, y: 80 });
    this.list = this.add(new ZorScroller(CountryWarKillRankItem, LIST.width, LIST.height), { x: LIST.x, y: LIST.y });
    this.list.scrollPolicyH = 'off';
    this.add(new Image('bgSkin_json.bg_15_png'), { x: LIST.x, y: 476, width: LIST.width, height: 70 });
    this.placeLabel = this.add(new Label(), { x: 46, y: 500, size: 22 });
    this.killLabel = this.add(new Label(), { x: 256, y: 500, size: 22 });
    const box = this.add(new SimpleButton('countryWarKillRankSkin_json.box_png'), { x: 430, y: 487 });
    // `showOwnBox` is handed over unbound and reads `this.ownPlace`, so it depends on `onTap`
    // calling it with the panel as `this`.
    this.onTap(box, this.showOwnBox);
    this.awardButton = this.add(new SimpleButton('btnSkin_json.btn_2_png'), { x: 608, y: 481 });
    this.awardButton.label = rankWord('killAwards');
    this.onTap(this.awardButton, () => {
      GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_KILL_AWARD_PANEL);
    });
  }

  protected override active(): void {
    this.listen(CountryWarManager.getInstance(), CountryWarManager.KILL_INFO_CHANGE, this.drawDot);
    // The event tells of later changes, so the present state has to be drawn once by hand.
    this.drawDot();
  }

  private drawDot(): void {
    this.awardButton.setBubble(CountryWarManager.getInstance().hasKillAward);
  }

  private showOwnBox(): void {
    // Without a place there is no box to look up, so a player at 0 gets a message and the manager
    // is not asked.
    if (this.ownPlace === 0) Message.show(word('notRanked'));
    else CountryWarKillBoxTips.showTip(CountryWarManager.getInstance().getKillRankBoxPropVoByRank(this.ownPlace));
  }
}
