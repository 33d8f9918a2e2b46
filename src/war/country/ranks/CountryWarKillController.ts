/*
 * Links the kill ranking and the kill awards to the server. Two events open the panels, a request
 * from `CountryWarManager` sends the claim, and the replies fill the ranking or show the awards
 * received.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_COUNTRY_WAR_KILL_AWARD,
  C_COUNTRY_WAR_KILL_RANK,
  M_COUNTRY_WAR_KILL_AWARD,
  M_COUNTRY_WAR_KILL_RANK,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarKillAwardPanel } from './CountryWarKillAwardPanel';
import { CountryWarKillRankPanel } from './CountryWarKillRankPanel';

/** Opens the kill ranking, and claims what the player's kills are worth. */
export class CountryWarKillController extends Controller {
  static getInstance(): CountryWarKillController {
    return singleton(CountryWarKillController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.OPEN_COUNTRY_WAR_KILL_RANK_PANEL, () => {
      // Opens at once, without waiting for the ranking; the reply reaches the same instance
      // through `setData`.
      singleton(CountryWarKillRankPanel).open();
      socket.send(C_COUNTRY_WAR_KILL_RANK.of({}));
    });
    this.on(EventName.OPEN_COUNTRY_WAR_KILL_AWARD_PANEL, () => singleton(CountryWarKillAwardPanel).open());
    const claim = () => socket.send(C_COUNTRY_WAR_KILL_AWARD.of({}));
    // Listens on the manager and not on the common dispatcher, because that is where
    // `CountryWarKillAwardPanel` emits its request.
    CountryWarManager.getInstance().addEventListener(CountryWarManager.REQ_GET_KILL_ACHIEVE_AWARD, claim, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_COUNTRY_WAR_KILL_RANK, (message) => singleton(CountryWarKillRankPanel).setData(message));
    this.onMsg(M_COUNTRY_WAR_KILL_AWARD, ({ awardList }) => {
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
    });
  }
}
