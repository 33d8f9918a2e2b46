/*
 * Draws the world boss screen from the record held by WorldBossManager and asks the server for a
 * new one whenever the shown one has run out. A full update turns the record and the manager's
 * isChallenging flag into one ChallengeState, which decides the group in the left column and the
 * running countdown. News of hit points takes a shorter path that redraws the bar and the hits
 * alone. A countdown that reaches zero asks again through a throttle, and the answer comes back
 * over the bus as another full update.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { log } from '#core/lib/log';
import { Box, clock, type Timeout } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { RequestTipBaseView } from '#ui/base/RequestTipBaseView';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { TimeUtil } from '#ui/util/TimeUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { ProgressLabelType, type UIProgressBar } from '#ui/widgets/UIProgressBar';
import { BossAwardTab } from './BossAwardTab';
import { BossChallengingGroup } from './BossChallengingGroup';
import { BossFigure } from './BossFigure';
import type { BossPanelData } from './BossPanelData';
import { BossRankView } from './BossRankView';
import { BossReviveGroup } from './BossReviveGroup';
import { BossWaitingGroup } from './BossWaitingGroup';
import { addBar, COLUMN_LINE } from './bossLooks';
import { ownWord, word } from './bossTexts';
import { ChallengeState, challengeStateOf } from './ChallengeState';
import { chooseArmy, judgeCanChallenge } from './judgeCanChallenge';
import { MasterSelectSubView } from './MasterSelectSubView';
import { WorldBossManager } from './WorldBossManager';

const { ActClose, NotStart, BossOver, Start, Revive, Challenging, WaitReq } = ChallengeState;
/** Between two questions that the server answers with the same. */
const ASK_GAP_MS = 1000;
const GROUP = { x: 12, y: 130 };
const PORTRAIT = { x: 484, y: 14 };

const bus = () => GameDispatcher.getInstance();
const manager = () => WorldBossManager.getInstance();
const timeText = (seconds: number) => TimeUtil.getTimeStrBySeconds(seconds);

/** The world boss: the player's next challenge, the boss with his hit points, the damage ranking and the army. */
export class WorldBossPanel extends PopPanel {
  /**
   * The clock.now of the latest request. It starts at negative infinity, so the wait worked out in
   * askAgain is negative and the first request goes out without delay.
   */
  private lastAskMs: number;
  /**
   * The delayed request, if one is pending. While it is live, askAgain adds no second one.
   */
  private nextAsk: Timeout | undefined;
  private timeGround: Image;
  private gLabEndTime: Label;
  /** What is shown in a state; nothing in the others. */
  private groups: Partial<Record<ChallengeState, Box>>;
  private revive: BossReviveGroup;
  private challenging: BossChallengingGroup;
  /**
   * Serves both NotStart and BossOver, so it stands twice in `groups`.
   */
  private waiting: BossWaitingGroup;
  private figure: BossFigure;
  private topGroup: Box;
  private nameLabel: Label;
  private hpBar: UIProgressBar;

  constructor() {
    super('', false, 1, 1, true, true, 3);
    this.setSize(1220, 639);
    this.setImgTitle('worldBoss');
    this.openSound = 'click_world_boss';
  }

  protected override configUI(): void {
    this.lastAskMs = Number.NEGATIVE_INFINITY;
    this.addChallenge();
    this.addBoss();
    this.add(new BossRankView(), { x: 816, y: 10 });
    this.addArmy();
  }

  /**
   * Subscribes first, then draws what the manager already holds, and only then announces the
   * player, so that no answer to the announcement can arrive unheard.
   */
  protected override active(): void {
    this.listenBus(EventName.UPDATE_WORLD_BOSS_PANEL, this.onUpdateViewHandler);
    this.listenBus(EventName.UPDATE_BOSS_DATA, this.onUpdateBossHpHandler);
    this.listenBus(EventName.UPDATE_BOSS_CHALLENGE, () => {
      bus().emit(EventName.OPEN_BOSS_WIN_PANEL);
      this.onUpdateViewHandler();
    });
    this.listenBus(EventName.SET_BOSS_CHALLENGE, () => judgeCanChallenge(false));
    const enter = () => bus().emit(EventName.REQ_BOSS_ENTER_PANEL);
    // As on opening: news of a boss whom nobody has named yet is dropped.
    this.onReturn(() => {
      // Goes round the throttle: whatever was asked shortly before, this request leaves now, and
      // it restarts the gap for askAgain.
      this.ask();
      enter();
    });
    this.listenBus(GameManager.CROSS_NEXT_DAY, this.ask);
    this.onUpdateViewHandler();
    enter();
  }

  protected override deActive(): void {
    // The flag lives in the manager and would outlast the panel, so the next opening would start
    // in a challenge that nobody is waiting for.
    manager().isChallenging = false;
    bus().emit(EventName.REQ_BOSS_LEAVE_PANEL);
  }

  private addChallenge(): void {
    this.add(new Image('worldBossSkin_json.ground_png'), { x: 12, y: 10 });
    this.timeGround = this.add(new Image('worldBossSkin_json.timeGround_png'), { x: 42, y: 32 });
    this.gLabEndTime = this.add(new Label(), { ...COLUMN_LINE, x: 12, y: 41 });
    const start = new Box();
    const startButton = new SimpleButton('btnSkin_json.btn_21_png', ownWord('challenge'));
    this.onTap(start.add(startButton, { x: 106, y: 180 }), () => judgeCanChallenge(true));
    this.revive = new BossReviveGroup();
    this.onTap(this.revive.gBtnRevive, () => judgeCanChallenge(true));
    // Called back by the group. With the flag cleared, the redraw works out the state anew from
    // the record alone.
    this.challenging = new BossChallengingGroup(() => {
      manager().isChallenging = false;
      this.onUpdateViewHandler();
    });
    this.waiting = new BossWaitingGroup();
    // ActClose and WaitReq have no entry, so in these two states the column stays empty.
    this.groups = {
      [Start]: start,
      [Revive]: this.revive,
      [Challenging]: this.challenging,
      [NotStart]: this.waiting,
      [BossOver]: this.waiting,
    };
    const help = this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 24, y: 430 });
    this.onTap(help, () => {
      // The top right corner of the button in stage coordinates, because the tip is not placed
      // relative to this panel.
      const { x, y } = help.localToStage(help.width, 0);
      RequestTipBaseView.setContent(word('rules'), x, y, 420);
    });
  }

  private addBoss(): void {
    this.figure = this.add(new BossFigure(), PORTRAIT);
    this.topGroup = this.add(new Box(), { x: PORTRAIT.x + 4, y: PORTRAIT.y + 392, touchable: false });
    this.topGroup.add(new Image('worldBossSkin_json.namePlate_png'));
    this.nameLabel = this.topGroup.add(new Label(), { y: 11, width: 300, size: 24, textAlign: 'center' });
    const place = { x: PORTRAIT.x + 10, y: PORTRAIT.y + 446, width: 288 };
    this.hpBar = addBar(this, 'bar_3', place, ProgressLabelType.CURRENT);
    // Both stay hidden until drawBoss finds a template, since the full hit points come from there.
    this.topGroup.visible = this.hpBar.visible = false;
  }

  private addArmy(): void {
    this.onTap(this.add(new MasterSelectSubView(), { x: 24, y: 502, scale: 0.9 }), () => chooseArmy());
    const army = this.add(new SimpleButton('btnSkin_json.btn_12_png', ownWord('chooseArmy')), { x: 600, y: 528 });
    this.onTap(army, () => chooseArmy());
    const awards = this.add(new SimpleButton('worldBossSkin_json.awards_png'), { x: 1120, y: 516 });
    this.onTap(awards, () => bus().emit(EventName.OPEN_RANK_AWARD_PANEL, BossAwardTab.BossAward));
  }

  /**
   * Redraws everything from the manager's record. It may run any number of times: the group
   * already shown is kept, and the countdown to the next boss is stopped before drawState decides
   * whether to start it again. Without a record nothing changes.
   */
  private onUpdateViewHandler(): void {
    const record = manager().getBossPanelData();
    if (!record) return;
    // Or a refused start would be waited for when the next boss is up.
    if (!record.bossIsOpen) manager().isChallenging = false;
    const state = challengeStateOf(record, manager().isChallenging);
    this.showGroup(state);
    this.stopTimer(this.countToNextBoss);
    this.drawBoss(state, record);
    this.drawState(state, record);
    if (record.bossIsOpen) this.countFromNow(this.countToEnd);
  }

  /** The template of a boss who has just become the current one is still on its way. */
  private drawBoss(state: ChallengeState, record: BossPanelData): void {
    const boss = manager().currentBoss;
    // Reading detailVo also requests the template if it is unknown. Its arrival sends
    // UPDATE_WORLD_BOSS_PANEL, which leads back here, so returning early is enough.
    const template = boss?.detailVo;
    if (!template) {
      this.figure.clear();
      this.topGroup.visible = this.hpBar.visible = false;
      return;
    }
    if (record.isBetweenBosses) this.figure.clear();
    else this.figure.show(template);
    this.nameLabel.text = `${boss.name} ${ownWord('level', boss.lvl)}`;
    // Decides on the name plate alone; the visibility of the bar is left to drawHealth.
    this.topGroup.visible = state !== BossOver && state !== ActClose;
    this.drawHealth(record, template.enemy_hp);
  }

  private showGroup(state: ChallengeState): void {
    const shown = this.groups[state];
    // Compares the boxes, not the states. In NotStart the entry for BossOver is the same box as
    // the shown one, and a comparison by state would take it off the stage.
    for (const group of Object.values(this.groups)) if (group !== shown) group.removeFromParent();
    if (shown && !shown.parent) this.add(shown, GROUP);
  }

  /**
   * Fills the group that showGroup has just put up. The time left is shown only in states with a
   * boss to fight; WaitReq has nothing to fill and asks for a newer record.
   */
  private drawState(state: ChallengeState, record: BossPanelData): void {
    const isWaiting = state === NotStart || state === BossOver || state === ActClose;
    this.timeGround.visible = this.gLabEndTime.visible = !isWaiting;
    if (state === WaitReq) this.askAgain();
    else if (state === Challenging) this.challenging.setData(manager().currentBoss?.name ?? '');
    else if (state === Revive) this.revive.setData(record);
    else if (isWaiting) {
      this.waiting.showKiller(record.lastKillName);
      this.countFromNow(this.countToNextBoss);
    }
  }

  /**
   * The light path for frequent news: neither the state nor the group is worked out again. A dead
   * boss leads to a request, whose answer then brings the full redraw.
   */
  private onUpdateBossHpHandler(): void {
    const record = manager().getBossPanelData();
    const template = manager().currentBoss?.detailVo;
    if (!record || !template) return;
    this.drawHealth(record, template.enemy_hp);
    const boss = manager().getBossDataVo();
    if (!record.bossIsOpen || !boss) return;
    this.figure.showHits(boss.harmList);
    // Others have felled him: only an answer tells what comes next.
    if (!boss.isAlive) this.askAgain();
  }

  /** Between two bosses the bar is full; else it waits for the first word of the boss. */
  private drawHealth({ isBetweenBosses }: BossPanelData, full: number): void {
    // Undefined means that no hit points have come yet, and hides the bar. Zero is a real value
    // and keeps it visible, hence the comparison with undefined instead of a test for truth.
    const hp = isBetweenBosses ? full : manager().getBossDataVo()?.hp;
    this.hpBar.visible = hp !== undefined;
    if (hp === undefined) return;
    if (hp > full) log.error('出错啦，世界BOSS当前血量大于总血量');
    // With 1200 of 1000 hit points the bar and its label show 1000 of 1000, and the mismatch goes
    // to the log.
    const shown = Math.min(hp, full);
    this.hpBar.setValue(shown, full);
    this.hpBar.setLabelWord(`${MoneyUtil.formatMoney(shown)}/${MoneyUtil.formatMoney(full)}`);
  }

  /**
   * Counts once at once, so that the label is right before the first tick. The timer must be
   * started first: a count that finds its time already over stops its own timer, and in the other
   * order it would be started again afterwards.
   */
  private countFromNow(count: () => void): void {
    this.startTimer(1, count);
    count.call(this);
  }

  private countToNextBoss(): void {
    const record = manager().getBossPanelData();
    // No record or no next time means that no further boss is announced: the text says so and the
    // timer ends without a request.
    if (!record?.nextRefreshTime) {
      this.waiting.gLabEndDes.text = word('over');
      this.stopTimer(this.countToNextBoss);
      return;
    }
    const seconds = record.refreshRemainTime;
    this.waiting.gLabEndDes.text = word('nextBoss', timeText(seconds), manager().currentBoss?.name);
    // NaN goes on counting like a positive number. At zero or below, the timer stops before the
    // request, so one expiry asks once; the answer's redraw starts a new countdown if needed.
    if (seconds > 0 || Number.isNaN(seconds)) return;
    this.stopTimer(this.countToNextBoss);
    this.askAgain();
  }

  private countToEnd(): void {
    const record = manager().getBossPanelData();
    // A boss who is no longer open counts as zero seconds left, so a countdown still running from
    // before ends itself at its next tick.
    const seconds = record?.bossIsOpen ? record.endReaminTimes : 0;
    // The server's clock may not be known yet.
    if (seconds > 0 || Number.isNaN(seconds)) {
      this.gLabEndTime.text = word('timeLeft', timeText(seconds));
      return;
    }
    this.gLabEndTime.text = word('over');
    this.stopTimer(this.countToEnd);
    this.figure.clear();
    // A record that still calls the boss open is out of date at this point. One that already calls
    // him closed needs no request.
    if (record?.bossIsOpen) this.askAgain();
  }

  /** At once, but while the clocks disagree and the answers lead back here, once a second. */
  private askAgain(): void {
    if (this.nextAsk?.live) return;
    // If the last request went out at 5000 and it is now 5300, the wait is 5000 + 1000 - 5300 =
    // 700 ms. From 6000 on it is zero or less, and the request leaves directly.
    const wait = this.lastAskMs + ASK_GAP_MS - clock.now;
    if (wait > 0) this.nextAsk = this.startTimeout(wait, this.ask);
    else this.ask();
  }

  private ask(): void {
    this.lastAskMs = clock.now;
    bus().emit(EventName.REQ_WORLD_BOSS_PANEL);
  }
}
