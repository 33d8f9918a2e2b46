/*
 * Carries the player's orders for cities from events to the server, and turns the answers into
 * changes in DefenseManager, messages and panels. listNotification wires the outgoing side,
 * registerMsgHandler the incoming one. Between them, wantedCityId and awaitsAnswer remember what
 * was asked for, so that a doubled answer opens no panel and starts no battle. News of win streaks
 * and resting teams goes through tellNews, which shows it only with the HUD on stage.
 */
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { Timer } from '#core/lib/Timer';
import { RoleManager } from '#core/role/RoleManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import {
  C_DEFENSE_DISPOSE,
  C_DEFENSE_RANK,
  C_FIGHT_DEFENSE_CITY,
  C_GAIN_FIGHT_SUCC,
  C_INQUIRE_DEFENSE_CITY_INFO,
  C_PROTECT_DEFENSE_CITY,
  M_DEFENSE_DISPOSE,
  M_DEFENSE_FIGHT_SUCC,
  M_DEFENSE_PLAYER_INFO,
  M_DEFENSE_RANK,
  M_DEFENSE_SUCC_KILLS,
  M_DEFENSE_TABLE_INFO,
  M_FIGHT_DEFENSE_CITY,
  M_GAIN_FIGHT_SUCC,
  M_INQUIRE_DEFENSE_CITY_INFO,
  M_PROTECT_DEFENSE_CITY,
  MeleeCityState,
  NOBODY,
  PrepFightBattleConst,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { DefenseCityInfoVo } from '../DefenseCityInfoVo';
import { DefenseConst } from '../DefenseConst';
import { DefenseManager } from '../DefenseManager';
import { defenseWord } from '../defenseWords';
import type { DefenseSceneUI } from '../hud/DefenseSceneUI';
import { PaopaoType } from '../hud/PaopaoType';
import { restOf } from '../teams/teamState';
import { DefenseController } from './DefenseController';

const word = languageTexts({ refused: 100405, emptyCity: 100411 });
const ACCEPTED = 1;
/** News of a fight asks for the rankings, at most once in 5 seconds. */
const RANK_TICKS = 10;

/** Sends the player's teams into the cities of the defense, and brings what the server tells of both. */
export class DefenseCityController extends Controller {
  private readonly manager = DefenseManager.getInstance();
  /** The city that the player has asked for with no city panel open; 0 for none. */
  private wantedCityId = 0;
  /** A team was sent to a city, and the server has not answered yet. */
  private awaitsAnswer = false;
  /** A streak of wins that is still to be announced. */
  private kills: M_DEFENSE_SUCC_KILLS | undefined;

  static getInstance(): DefenseCityController {
    return singleton(DefenseCityController);
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.SEND_DEFENSE_CITY_INFO, ({ data: cityId }) => {
      // An open panel is merely refreshed by the answer, so the wish is noted only without one. A
      // later request replaces an earlier one: after asking for 2 and then 3, only the answer for
      // 3 may open the panel.
      if (!this.manager.showCityInfoVo) this.wantedCityId = cityId;
      socket.send(C_INQUIRE_DEFENSE_CITY_INFO.of({ cityId }));
    });
    this.on(EventName.SEND_DEFENSE_CITY_FIGHT, ({ data }) => this.order(C_FIGHT_DEFENSE_CITY.of(data)));
    this.on(EventName.SEND_DEFENSE_CITY_PROTECT, ({ data }) => this.order(C_PROTECT_DEFENSE_CITY.of(data)));
    this.on(EventName.DEFENSE_FORMATION_SAVE, this.saveTeams);
    this.on(EventName.REQ_DEFENSE_CITY_AWARD, ({ data }) => socket.send(C_GAIN_FIGHT_SUCC.of(data)));
    for (const type of [EventName.REQ_DEFENSE_RANK_DATA, EventName.OPEN_DEFENSE_RANK_PANEL])
      this.on(type, this.askRanks);
    this.on(EventName.SOCKET_CLOSE, () => this.manager.doubtClaimed());
    // The answer may have been lost with the connection. Forgetting the wish keeps a later message
    // about that city from opening the panel unasked.
    hearReconnect(() => {
      this.wantedCityId = 0;
    }, this);
    // News may arrive while the map is away, so each change of the shown UI is another chance to
    // tell it.
    MainUIManager.getInstance().addEventListener(MainUIManager.UI_SHOW_CHANGE, this.tellNews, this);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_DEFENSE_TABLE_INFO, (message) => manager.parseDefenseTabelInfoMsg(message));
    this.onMsgAfterConfig(M_DEFENSE_PLAYER_INFO, (message) => {
      // Parsed first, because tellNews looks up the teams in the manager.
      manager.parseDefensePlayerInfoMsg(message);
      this.tellNews();
    });
    this.onMsg(M_DEFENSE_DISPOSE, ({ result }) => {
      // Success needs no action here; a refusal is told to the player, and the manager then
      // updates its formation data.
      if (result.value === ACCEPTED) return;
      Message.show(defenseWord('notSaved'));
      manager.updateFormationData();
    });
    this.onMsg(M_INQUIRE_DEFENSE_CITY_INFO, this.onCityInfo);
    this.onMsg(M_FIGHT_DEFENSE_CITY, this.onFightAnswer);
    this.onMsg(M_PROTECT_DEFENSE_CITY, this.onProtectAnswer);
    this.onMsg(M_DEFENSE_RANK, (message) => manager.updateRankDataHandler(message));
    this.onMsg(M_GAIN_FIGHT_SUCC, ({ id, awardList }) => {
      manager.updateCityAwardHandler(id.value);
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList));
    });
    this.onMsg(M_DEFENSE_FIGHT_SUCC, this.onCityTaken);
    this.onMsg(M_DEFENSE_SUCC_KILLS, (message) => {
      this.kills = message;
      this.tellNews();
    });
  }

  private order(request: C_FIGHT_DEFENSE_CITY | C_PROTECT_DEFENSE_CITY): void {
    // Set before sending, so that the answer is sure to find it. Orders to fight and to protect
    // share this flag.
    this.awaitsAnswer = true;
    this.socket.send(request);
  }

  /** False for the answer to a second tap, which would begin a second battle and so break off the first. */
  private takeAnswer(): boolean {
    // Reading also clears the flag, so the first answer gets true and further ones get false until
    // the next order. After two quick taps both requests go out, but only one answer is acted on.
    const isFirst = this.awaitsAnswer;
    this.awaitsAnswer = false;
    return isFirst;
  }

  private saveTeams(): void {
    const { formationData, adviserData } = PrepFightDefenseManager.getInstance();
    // All teams go out together, numbered from 1 while the arrays count from 0, so index 0 becomes
    // teamId 1. A missing adviser is sent as 0 and a missing team as an empty list.
    const defenseTeamList = Array.from({ length: PrepFightDefenseManager.TEAM_COUNT }, (_, index) => ({
      teamId: index + 1,
      counsellorId: adviserData[index] ?? 0,
      generalList: formationData[index] ?? [],
    }));
    this.socket.send(C_DEFENSE_DISPOSE.of({ defenseTeamList }));
  }

  private askRanks(): void {
    // This request already brings the rankings, so a delayed one still waiting is dropped. The
    // next news of a fight can then start a new delay.
    Timer.remove(this, this.askRanks);
    this.socket.send(C_DEFENSE_RANK.of({}));
  }

  /** Refreshes the open city panel. Only what the player has asked for opens it: he may have closed it since. */
  private onCityInfo(message: M_INQUIRE_DEFENSE_CITY_INFO): void {
    const { manager } = this;
    const cityId = message.cityId.value;
    const shown = manager.showCityInfoVo;
    // With a panel open, an answer for another city is ignored. One for the same city replaces the
    // value, and the panel redraws itself from it.
    if (shown) {
      if (shown.cityId === cityId) manager.showCityInfoVo = new DefenseCityInfoVo(message);
      return;
    }
    if (cityId !== this.wantedCityId) return;
    // Cleared before the map is checked, so the wish is spent even if the player has left.
    // Otherwise a later answer for this city could still open the panel after his return.
    this.wantedCityId = 0;
    if (!DefenseController.getInstance().isMapShown) return;
    // The panel draws from this value when it opens, so it is set before the event.
    manager.showCityInfoVo = new DefenseCityInfoVo(message);
    this.dispatcher.emit(EventName.OPEN_DEFENSE_CITY_INFO_PANEL);
  }

  private onFightAnswer({ cityId, teamId, result }: M_FIGHT_DEFENSE_CITY): void {
    if (!this.takeAnswer()) return;
    // The battle needs the generals of the team, so a team that can no longer be found is treated
    // like a refusal.
    const team = this.manager.getFormationInfo(teamId.value);
    if (result.value !== ACCEPTED || !team) {
      Message.show(word('refused'));
      return;
    }
    PopPanelManager.getInstance().closeAll();
    this.dispatcher.emit(EventName.PREP_FIGHT_SELECT_OVER, {
      cityId: cityId.value,
      battleType: PrepFightBattleConst.BATTLE_TYPE_DEFENSE,
      masterIdList: team.generalList,
    });
  }

  private onProtectAnswer({ cityId, teamId, result }: M_PROTECT_DEFENSE_CITY): void {
    if (!this.takeAnswer()) return;
    if (result.value !== ACCEPTED) {
      Message.show(defenseWord('notProtected'));
      return;
    }
    PopPanelManager.getInstance().closeAll();
    // A city that is not found leaves the name empty, and the message still appears.
    const name = this.manager.getCityVo(cityId.value)?.cityName ?? '';
    Message.show(defenseWord('protected', DefenseConst.getFormationColorName(teamId.value), name));
  }

  /** What comes with the end of a battle waits until the map is back. */
  private tellNews(): void {
    const { hud, isOnMap } = DefenseController.getInstance();
    const { kills } = this;
    // The streak is dropped when it is about to be shown, so that it shows once, and also when the
    // player is not on the map. It is kept only while isOnMap holds but the HUD is off stage. The
    // local kills still has the value for the call below.
    if (hud?.onStage || !isOnMap) this.kills = undefined;
    if (!hud?.onStage) return;
    if (kills) hud.showKills(kills);
    this.onFormationCdHandler(hud);
  }

  /** A team that has just begun to rest could hold an empty city of its country. */
  private onFormationCdHandler(hud: DefenseSceneUI): void {
    const { manager } = this;
    const teamId = manager.showCdFormationId;
    // Cleared ahead of the checks, so a rest gets one try at a hint, even if no city is empty at
    // that moment.
    manager.showCdFormationId = 0;
    const team = manager.getFormationInfo(teamId);
    // The rest may have run out while the hint waited for the map.
    if (!team || restOf(team) <= 0) return;
    // Takes the first city of the player's country that has no holder and is calm.
    const city = manager
      .getCityListByCountry(manager.country)
      .find(({ playerId, state }) => playerId === NOBODY && state === MeleeCityState.CALM);
    if (!city) return;
    const html = word('emptyCity', DefenseConst.getFormationColorName(teamId));
    hud.showPaopao(html, PaopaoType.EMPTY_CITY, [teamId, city.cityId]);
  }

  private onCityTaken({ playerName, gameId, oldCountry }: M_DEFENSE_FIGHT_SUCC): void {
    // The name ends up in HTML, where one like <b>甲 would be read as markup. It is escaped before
    // the colour is added, because the tags of the colour have to survive.
    const name = HtmlUtil.escape(RoleManager.getInstance().getSerPlayerName(playerName, gameId));
    const loser = DefenseConst.getColorCountryName(oldCountry.value);
    this.manager.logList.push(defenseWord('cityTaken', HtmlUtil.color(name, ColorUtil.ORANGE_STR), loser));
    // The entry is in the manager's log even when there is no HUD to show it.
    DefenseController.getInstance().hud?.showLog();
    // A delay already running is left alone. Several cities taken within the 5 seconds thus lead
    // to one request, and steady news cannot keep putting it off.
    if (!Timer.getInstance().has(this, this.askRanks)) Timer.add(RANK_TICKS, 1, this, this.askRanks);
  }
}
