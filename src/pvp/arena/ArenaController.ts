import { PrepFightArenaReplaceManager } from '#battle/prebattle/kinds/pvp/PrepFightArenaReplaceManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { Clock, clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import {
  C_ARENA_INFO,
  C_ARENA_RANK,
  C_ARENA_REPORT,
  C_BATTLE_GO_FIGHT,
  C_BUY_CHALLENGE,
  C_CHALLENGE_BEFORE,
  C_CHANGE_ENEMY,
  C_CHANGE_GENERAL,
  M_ARENA_HISTORY_RANK_UP,
  M_ARENA_INFO,
  M_ARENA_RANK,
  M_ARENA_REPORT,
  M_BATTLE_READY,
  M_BUY_CHALLENGE,
  M_CHALLENGE_BEFORE,
  M_CHANGE_ENEMY,
  M_CONFIRM_GENERAL,
  PrepFightBattleConst,
} from '#protocol';
import { Message } from '#ui/base/Message';
import { ArenaManager } from './ArenaManager';
import { ArenaPanel } from './ArenaPanel';
import { ownWord } from './arenaTexts';

const KIND = PrepFightBattleConst.BATTLE_TYPE_ARENA;
const SUCCESS = 1;

/** Talks to the server about the arena, and takes a challenge from the army selection into its battle and back. */
export class ArenaController extends Controller {
  private readonly manager = ArenaManager.getInstance();
  /** The challenge whose check has not been answered. */
  private challenge: { rank: number; masterId: number[] } | undefined;
  /** The battle at hand is the arena's, and leads back to its panel. */
  private leadsBack = false;

  static getInstance(): ArenaController {
    return singleton(ArenaController);
  }

  /** The honour shop's red dot and the battle's hints for beginners depend on the player's rank. */
  override gameStartCallBack(): void {
    this.socket.send(C_ARENA_INFO.of({}));
  }

  protected override listNotification(): void {
    const { socket } = this;
    this.on(EventName.OPEN_ARENA_PANEL, () => {
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ARENA, true)) singleton(ArenaPanel).open();
    });
    this.on(EventName.SEND_ARENA_INFO, () => socket.send(C_ARENA_INFO.of({})));
    this.on(EventName.SEND_ARENA_CHANGE_ENEMY, () => socket.send(C_CHANGE_ENEMY.of({})));
    this.on(EventName.SEND_ARENA_ADD_TIME, () => socket.send(C_BUY_CHALLENGE.of({})));
    this.on(EventName.SEND_ARENA_RANK, () => socket.send(C_ARENA_RANK.of({})));
    this.on(EventName.SEND_ARENA_REPORT, () => socket.send(C_ARENA_REPORT.of({})));
    this.on(EventName.PREP_FIGHT_SELECT_OVER, ({ data }) => {
      if (data.battleType !== KIND) return;
      if (data.cityId > 0) this.sendChallenge(data.cityId, [...data.masterIdList]);
      else this.sendDefenceTeam([...data.masterIdList]);
    });
    // Another type is the link to a way of growing stronger, whose screen is to stay on top.
    this.on(EventName.FIGHT_RESULT_PANEL_OVER, ({ data }) => {
      if (data.type !== KIND) this.leadsBack = false;
    });
    this.on(EventName.FIGHT_RESULT_OVER, () => {
      // Not at once: a guide may yet take the screen on the same event.
      if (this.leadsBack) clock.once(Clock.FRAME, this.goBack, this);
      this.leadsBack = false;
    });
    GuideManager.getInstance().scriptedTutorials.push(() => this.manager.isGuideIng);
  }

  protected override registerMsgHandler(): void {
    const { manager } = this;
    this.onMsgAfterConfig(M_ARENA_INFO, (message) => manager.parseInfoMsg(message));
    this.onMsgAfterConfig(M_CHANGE_ENEMY, ({ randList }) => manager.parseEnemies(randList));
    this.onMsg(M_CONFIRM_GENERAL, (message) => manager.parseMasterMsg(message));
    this.onMsg(M_ARENA_REPORT, (message) => manager.parseReportMsg(message));
    this.onMsg(M_ARENA_RANK, (message) => manager.parseRankMsg(message));
    this.onMsgAfterConfig(M_ARENA_HISTORY_RANK_UP, (message) => manager.parseResultMsg(message));
    this.onMsg(M_BUY_CHALLENGE, ({ result }) => {
      if (result.value === SUCCESS) manager.countPurchase();
      else Message.show(ownWord('purchaseRefused'));
    });
    this.onMsg(M_CHALLENGE_BEFORE, this.onChallengeChecked);
    this.onMsg(M_BATTLE_READY, ({ cityType }) => {
      this.leadsBack = cityType.value === KIND;
    });
  }

  private sendDefenceTeam(generalId: number[]): void {
    const { adviserId } = PrepFightArenaReplaceManager.getInstance();
    this.socket.send(C_CHANGE_GENERAL.of({ counsellorGeneralId: adviserId, generalId }));
  }

  private sendChallenge(rank: number, masterId: number[]): void {
    const { playerId, adviserId } = PrepFightArenaReplaceManager.getInstance();
    this.challenge = { rank, masterId };
    const request = { challengeRank: rank, playerId, generalId: masterId, counsellorGeneralId: adviserId };
    this.socket.send(C_CHALLENGE_BEFORE.of(request));
  }

  /** Only a challenge that passed the check is fought, and once. */
  private onChallengeChecked({ challengeRank, checkResult }: M_CHALLENGE_BEFORE): void {
    const { challenge } = this;
    if (challenge?.rank !== challengeRank) return;
    this.challenge = undefined;
    if (checkResult.value === SUCCESS) {
      this.socket.send(C_BATTLE_GO_FIGHT.of({ cityType: KIND, cityId: challengeRank, masterId: challenge.masterId }));
      return;
    }
    Message.show(ownWord('challengeRefused'));
    this.socket.send(C_ARENA_INFO.of({}));
  }

  private goBack(): void {
    if (GuideManager.getInstance().guideType === GuideType.NoGuide) this.dispatcher.emit(EventName.OPEN_ARENA_PANEL);
  }
}
