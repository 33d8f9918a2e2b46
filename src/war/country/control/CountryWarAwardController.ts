/*
 * Carries the rewards of the country war between the game's events, the server and the shared
 * `CountryWarManager`. Two events ask for boxes and end in one kind of request, told apart by a
 * flag. The server's lists and changes go into the manager, while its answer to a claim is shown
 * to the player and not stored here. Kills take their own way: the message is parsed into the
 * manager, and the icon's dot is then set from the result.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_COUNTRY_WAR_BOX_AWARD,
  M_COUNTRY_WAR_BOX_AWARD,
  M_COUNTRY_WAR_BOX_LIST,
  M_COUNTRY_WAR_BOX_UPDATE,
  M_COUNTRY_WAR_KILL_INFO,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { CountryWarManager } from '../CountryWarManager';
import { warWord } from '../warTexts';

const word = languageTexts({ obtained: 127 });

/**
 * Sent as `isAuto` and read back from the answer, where it decides how the award is shown.
 */
const ONE_BOX = 0;
const ALL_BOXES = 1;

const valuesOf = (list: readonly { value: number }[]) => list.map(({ value }) => value);

/** What the country war gives the player: the boxes of his guild's cities, and the awards for his kills. */
export class CountryWarAwardController extends Controller {
  private readonly gMgr = CountryWarManager.getInstance();

  static getInstance(): CountryWarAwardController {
    return singleton(CountryWarAwardController);
  }

  protected override listNotification(): void {
    this.on(EventName.GET_COUNTRY_WAR_CITY_BOX_AWARD, ({ data }) => this.openBoxes([data], ONE_BOX));
    this.on(EventName.GET_COUNTRY_WAR_ALL_CITY_BOX_AWARD, () => this.openBoxes(this.gMgr.boxCities, ALL_BOXES));
  }

  protected override registerMsgHandler(): void {
    const { gMgr } = this;
    this.onMsg(M_COUNTRY_WAR_BOX_LIST, ({ cityId }) => gMgr.setBoxes(valuesOf(cityId)));
    this.onMsg(M_COUNTRY_WAR_BOX_UPDATE, ({ addList, delList }) =>
      gMgr.updateBoxes(valuesOf(addList), valuesOf(delList)),
    );
    this.onMsg(M_COUNTRY_WAR_BOX_AWARD, this.onBoxAward);
    this.onMsgAfterConfig(M_COUNTRY_WAR_KILL_INFO, (message) => {
      gMgr.parseMsgKillAchieveAward(message);
      // Comes after the parse, because `hasKillAward` is read from the manager that the message
      // has just changed.
      this.updateKillDot();
    });
  }

  private openBoxes(cityList: readonly number[], isAuto: number): void {
    if (cityList.length === 0) Message.show(warWord('noBox'));
    else this.socket.send(C_COUNTRY_WAR_BOX_AWARD.of({ cityList, isAuto }));
  }

  private onBoxAward({ awardList, isAuto }: M_COUNTRY_WAR_BOX_AWARD): void {
    const items = AwardUtil.fromMessage(awardList);
    // Any value but 0 puts the whole list into one panel. A single box gives a notice for each
    // item instead, so three items make three notices.
    if (isAuto.value !== ONE_BOX) ShowRewardPropPanel.showByPropsList(items);
    else
      for (const { name, color, count } of items) Message.show(word('obtained', HtmlUtil.quality(name, color), count));
  }

  private updateKillDot(): void {
    setIconDot({ warId: ActivityIconConst.ICON_WAR_KILL_RANK }, this.gMgr.hasKillAward);
  }
}
