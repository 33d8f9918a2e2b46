/*
 * Links the screens, the server and the manager that holds the event's state. Requests arrive on
 * the bus and leave as messages. Answers go into the manager first and are announced on the bus
 * afterwards, so that a listener already finds the new state there. Keep that order in new
 * handlers, since the views read from the manager and not from the event.
 */
import { PreFightWorldBossManager } from '#battle/prebattle/kinds/pvp/PreFightWorldBossManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import {
  C_BOSS_PANEL_INFO,
  C_PLAYER_ENTER_WORLD_BOSS,
  C_PLAYER_LEAVE_WORLD_BOSS,
  C_RESET_CD_TIME,
  C_SELECT_GENERAL,
  M_BOSS_CHANGE_DATA,
  M_BOSS_HURT_RANK_LIST,
  M_BOSS_PANEL_INFO,
  M_CHALLENGE_WORLD_BOSS,
  M_RESET_CD_TIME,
  M_SELECT_GENERAL,
  PrepFightBattleConst,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { ownWord } from './bossTexts';
import { WorldBossAwardPanel } from './WorldBossAwardPanel';
import { WorldBossManager } from './WorldBossManager';
import { WorldBossPanel } from './WorldBossPanel';
import { WorldBossWinPanel } from './WorldBossWinPanel';

const SUCCESS = 1;

/** Opens the screens of the world boss, and talks to the server about him. */
export class WorldBossController extends Controller {
  private readonly manager = WorldBossManager.getInstance();

  static getInstance(): WorldBossController {
    return singleton(WorldBossController);
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_WORLD_BOSS_PANEL, () => {
      // The screen opens without waiting for the answer, so it may start with an older record or
      // none.
      this.requestPanel();
      singleton(WorldBossPanel).open();
    });
    this.on(EventName.OPEN_BOSS_WIN_PANEL, () => singleton(WorldBossWinPanel).show());
    this.on(EventName.OPEN_RANK_AWARD_PANEL, ({ data }) => {
      const panel = singleton(WorldBossAwardPanel);
      // Opened first, because `setTabIndex` needs the tabs and pages that `configUI` builds.
      panel.open();
      panel.setTabIndex(data);
    });
    this.on(EventName.REQ_WORLD_BOSS_PANEL, this.requestPanel);
    this.on(EventName.REQ_BOSS_ENTER_PANEL, () => this.socket.send(C_PLAYER_ENTER_WORLD_BOSS.of({})));
    this.on(EventName.REQ_BOSS_LEAVE_PANEL, () => this.socket.send(C_PLAYER_LEAVE_WORLD_BOSS.of({})));
    this.on(EventName.REQ_BUY_CHALLENGE_CD, () => this.socket.send(C_RESET_CD_TIME.of({})));
    this.on(EventName.REQ_BOSS_MASTER_SELECT, ({ data }) =>
      this.socket.send(C_SELECT_GENERAL.of({ generalId: data.masterTidList })),
    );
    // Fights of other kinds raise this event too, hence the check. The flag stays set until
    // `parseChallenge` clears it with the result.
    this.on(EventName.COMPLETE_FIGHT, ({ data }) => {
      if (data.type === PrepFightBattleConst.BATTLE_TYPE_WORLD_BOSS) this.manager.isChallenging = true;
    });
  }

  protected override registerMsgHandler(): void {
    // Drawing this record looks its boss up in the configuration, hence `onMsgAfterConfig` here
    // and plain `onMsg` for the rest.
    this.onMsgAfterConfig(M_BOSS_PANEL_INFO, this.onPanelInfo);
    // No bus event is needed: the manager itself emits `FIGHT_MASTER_CHANGE`.
    this.onMsg(M_SELECT_GENERAL, ({ generalId }) => this.manager.setFightMasterList(generalId));
    this.onMsg(M_BOSS_CHANGE_DATA, (message) => {
      // A message without the current boss changes nothing: with boss 1 current, news of boss 2
      // alone is not announced.
      if (this.manager.parseBossData(message)) this.dispatcher.emit(EventName.UPDATE_BOSS_DATA);
    });
    this.onMsg(M_BOSS_HURT_RANK_LIST, (message) => {
      this.manager.parseRankList(message);
      this.dispatcher.emit(EventName.UPDATE_BOSS_RANK);
    });
    this.onMsg(M_CHALLENGE_WORLD_BOSS, (message) => {
      this.manager.parseChallenge(message);
      this.dispatcher.emit(EventName.UPDATE_BOSS_CHALLENGE);
    });
    this.onMsg(M_RESET_CD_TIME, ({ result }) => {
      if (result.value !== SUCCESS) Message.show(ownWord('cooldownNotBought'));
      // Asked after a failure as well: the cool-down and the purchases left come with the panel
      // record, so the screen then shows what the server holds.
      this.requestPanel();
    });
  }

  private requestPanel(): void {
    this.socket.send(C_BOSS_PANEL_INFO.of({}));
  }

  private onPanelInfo(message: M_BOSS_PANEL_INFO): void {
    this.manager.parsePanelInfo(message);
    // Set there, so that an open selection follows.
    PreFightWorldBossManager.getInstance().adviserId = message.counsellorGeneralId;
    // Emitted last, when both managers hold the record.
    this.dispatcher.emit(EventName.UPDATE_WORLD_BOSS_PANEL);
  }
}
