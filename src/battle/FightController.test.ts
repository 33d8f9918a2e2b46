/*
 * Plays battles from the start message to the closing of the result and checks what the controller
 * sends, emits and leaves behind. Server messages go in through `receiveMsg`, orders and
 * connection events through the dispatcher, and the tests move time on themselves. Outgoing
 * messages gather in `sent`, from which `reports` picks the round reports. Body 1 is the attacking
 * general, 2 the defending one and 1001 an attacking soldier. The managers are singletons, so
 * `beforeEach` prepares the battle anew before a test relies on their state.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { WebSocket } from '#core/net/WebSocket';
import { clock, stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import {
  C_BATTLE_ROUND_CALC,
  C_DO_ZHAOXIANG_GENERAL,
  C_ZHAOXIANG_GENERAL_LIST,
  M_BATTLE_CALC,
  M_BATTLE_READY,
  M_DO_ZHAOXIANG_GENERAL,
  M_ZHAOXIANG_GENERAL_LIST,
} from '#protocol';
import {
  bodyOf,
  loadFight,
  place,
  prepareBattle,
  type SampleFight,
  skipTalk,
  startFight,
  stillField,
  tick,
  tickUntil,
} from '#testing/battle';
import { buttonLabelled, shownIn } from '#testing/find';
import { settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { AttConst } from './AttConst';
import { CDManager } from './control/CDManager';
import { word } from './control/controlTexts';
import { ReviewSide } from './FightConst';
import { FightController } from './FightController';
import { FightKindManager } from './FightKindManager';
import { FightManager } from './FightManager';
import { FightState } from './FightState';
import { FightType } from './FightType';
import { PrepFightBattleConst as Kind } from './prebattle/PrepFightBattleConst';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';
import { FightResult } from './screens/result/FightResult';
import { SurrenderPanel } from './screens/surrender/SurrenderPanel';
import { FightEndFailPanel } from './shared/FightEndFailPanel';
import { FightEndPanel } from './shared/FightEndPanel';
import { FightResultBasePanel } from './shared/FightResultBasePanel';

const { IDLE, ATTACK, BACK } = FightState;
const SMALL = { attack: { soldiers: 3 }, defense: { soldiers: 2 } };
const ADVISER_SKILL = 2401;

const bus = () => GameDispatcher.getInstance();
const fight = () => FightManager.getInstance();
const scene = () => SceneManager.getInstance();
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
/**
 * The damage is meant to exceed the hit points of any sample body, so one call fells it.
 */
const kill = (id: number) => bodyOf(id).vo.takeDamage(1e6);
const confirm = () => tap(buttonLabelled(Alert.getInstance(), word('ok')));
const resultViews = () => shownIn(stage, FightResultBasePanel);

/**
 * Holds messages in the order of sending, also those handed to the socket while `isConnected` is
 * false.
 */
let sent: unknown[];
let isConnected: boolean;
const reports = () => sent.filter((message) => message instanceof C_BATTLE_ROUND_CALC);

beforeEach(async () => {
  await prepareBattle();
  sent = [];
  isConnected = true;
  const socket = SocketProxy.getInstance();
  // Bound before the spy below takes the place of `send`; taken afterwards, it would be the spy
  // itself and call itself without end.
  const send = socket.send.bind(socket);
  // The getter reads the variable at each access, so a test cuts the connection in mid-fight just
  // by setting `isConnected`.
  vi.spyOn(WebSocket.getInstance(), 'connected', 'get').mockImplementation(() => isConnected);
  // `push` returns the new length, which is at least 1, so the message is recorded first and the
  // real `send` then runs as well.
  vi.spyOn(socket, 'send').mockImplementation((message) => sent.push(message) > 0 && send(message));
});

/** A still fight, won as far as its first report. */
async function winFight(more: SampleFight = {}): Promise<void> {
  // `more` replaces whole entries of `SMALL` and does not merge into them: a `defense` without
  // `soldiers` does not inherit the 2 from here.
  await stillField({ ...SMALL, ...more });
  kill(2);
  tickUntil(() => reports().length > 0);
}

async function showResult(result: number, cityType: number = Kind.BATTLE_TYPE_NOMAL): Promise<void> {
  receive(M_BATTLE_CALC.of({ cityType, cityId: 101, result }));
  await settle(4000);
}

/** Makes that step of the tutorial the due one. */
function beAtStep(step: number): GuideManager {
  const guide = GuideManager.getInstance();
  // Entries at or above the wanted step go and lower ones stay. For step 5, an entry 5 or 7 is
  // deleted and an entry 4 is kept.
  for (const done of [...guide.unconfirmedSteps]) if (done >= step) guide.unconfirmedSteps.delete(done);
  // Passes finished steps on to the guide, so that a test can read the effect in `needToGuide` and
  // `guideIndex`.
  bus().addEventListener(EventName.FINISH_GUIDE, ({ data }) => guide.finishGuide(data), guide);
  return guide;
}

describe('the start', () => {
  // The first fight is there only to leave something behind. Recording begins after it, so the
  // five events belong to the second start alone, and X10 has to come down to X3.
  it('clears the last round away, caps the rate and starts in order', async () => {
    await startFight(SMALL);
    scene().takeSavedRate(RATE.X10);
    const { FIGHT_END, FIGHT_DATA_COMPLETE, FIGHT_START, PRE_FIGHT_EX_PASSIVE_SKILL, FIGHT_EX_PASSIVE_SKILL } =
      EventName;
    const order = [
      FIGHT_END,
      FIGHT_DATA_COMPLETE,
      FIGHT_START,
      PRE_FIGHT_EX_PASSIVE_SKILL,
      FIGHT_EX_PASSIVE_SKILL,
    ] as const;
    const events = recordEvents(order);
    await startFight(SMALL);
    expect(events).toEqual(order);
    expect(scene().rate).toBe(RATE.X3);
    // In this fight the player gives the orders, so his soldiers wait in IDLE while the defender's
    // already attack. Both sides had been set to IDLE when the round was taken in.
    expect(fight()).toMatchObject({ attackSoldierState: IDLE, defenseSoldierState: ATTACK, isShowResultOver: false });
    expect(CDManager.getInstance().isCDing(false, bodyOf(2).vo.skillList[0].id)).toBe(true);
  });

  // The arena is one of the PVP kinds, so the attackers get their order at the start.
  // `isAutoFight` must stay false, because it is the player's own switch and not a sign of who
  // gives the orders.
  it('sends the attackers forward where nobody can order them, and leaves the switch to the player', async () => {
    await startFight({ ...SMALL, cityType: Kind.BATTLE_TYPE_ARENA });
    expect(fight()).toMatchObject({ fightType: FightType.PVP, attackSoldierState: ATTACK, isAutoFight: false });
  });

  it.each([
    [1, 1],
    [2, 0],
  ])('lets an adviser act for free in round %i: %i buff', async (round, buffs) => {
    // Both sides share this setup and only the defender adds an adviser. The attacker's buff count
    // is therefore 0 in both rounds, and the defender's shows whether the adviser has acted.
    const attack = { soldiers: 0, formation: 1 };
    await startFight({ round, attack, defense: { ...attack, adviserSkill: ADVISER_SKILL } });
    expect([1, 2].map((id) => bodyOf(id).vo.buffDic.size)).toEqual([0, buffs]);
    // Mana is still at the 200 that a general starts with here, so the adviser's skill has cost
    // nothing.
    expect(bodyOf(2).vo.mp).toBe(200);
  });

  it('does not come when a general falls in the opening, and the first to fall has lost', async () => {
    await loadFight({ attack: { soldiers: 0, adviserSkill: ADVISER_SKILL }, defense: { soldiers: 0 } });
    const events = recordEvents([EventName.FIGHT_START, EventName.FIGHT_FINISH]);
    skipTalk();
    // The defender falls first, so the winner has to be 1 although the attacker falls right after
    // him. The second death must bring neither another FIGHT_FINISH nor another winner.
    kill(2);
    kill(1);
    tickUntil(() => reports().length > 0);
    // Goes on past the report to show that the opening, once stopped, does not start the fight
    // late.
    tick(200);
    expect([events, reports()[0].result.value]).toEqual([[EventName.FIGHT_FINISH], 1]);
  });
});

describe('in the fight', () => {
  it('orders set the states of the attacking side; the tutorial allows no halt', async () => {
    await stillField(SMALL);
    const show = vi.spyOn(Message, 'show');
    // Gives the order and returns the general's state, then the soldiers'. States carry over from
    // one order to the next, so the sequence of the checks matters: after the escape, HERO_GO
    // changes the general and leaves the soldiers in BACK.
    const statesOn = (order: typeof EventName.FIGHT_ORDER_ALL_GO) => {
      bus().emit(order);
      return [fight().attackMasterState, fight().attackSoldierState];
    };
    expect(statesOn(EventName.FIGHT_ORDER_SOLDIER_GO)).toEqual([IDLE, ATTACK]);
    expect(statesOn(EventName.FIGHT_ORDER_ESCAPE)).toEqual([BACK, BACK]);
    expect(statesOn(EventName.FIGHT_ORDER_HERO_GO)).toEqual([ATTACK, BACK]);
    expect(statesOn(EventName.FIGHT_ORDER_ALL_STAND)).toEqual([IDLE, IDLE]);
    expect(statesOn(EventName.FIGHT_ORDER_ALL_GO)).toEqual([ATTACK, ATTACK]);
    beAtStep(18);
    // ALL_STAND gave IDLE for both two checks earlier. At step 18 it is refused, so both keep the
    // ATTACK of the order before it.
    expect(statesOn(EventName.FIGHT_ORDER_ALL_STAND)).toEqual([ATTACK, ATTACK]);
    expect(show).toHaveBeenCalledWith(word('noHaltInTutorial'));
  });

  it('a cast costs mana and starts its cooldown; a refused one costs nothing', async () => {
    await stillField({ ...SMALL, attack: { soldiers: 0, skills: [2131] } });
    const { vo } = bodyOf(1);
    const cooldowns = CDManager.getInstance();
    const cast = (lock: number) => {
      vo.setAtt(AttConst.STATE_CAN_NOT_USE_SKILL, lock);
      bus().emit(EventName.USE_SKILL, vo.skillList[0]);
      return [vo.mp, cooldowns.isCDing(true, 2131)];
    };
    // The start of the fight puts the skills on cooldown. Without clearing it the second cast
    // could not go through, and the check after the refused one would see the old cooldown.
    cooldowns.clearCD(true);
    // The array is evaluated from left to right, so the locked cast comes first and leaves 200
    // mana. The free one then pays 25, which leaves 175.
    expect([cast(1), cast(0)]).toEqual([
      [200, false],
      [175, true],
    ]);
  });

  // Twice the speed halves the wait, from 1200 to 600. A speed of 0 must still give a finite wait,
  // here ten times that of 10,000.
  it.each([
    [10_000, 1200],
    [20_000, 600],
    [0, 12_000],
  ])('an attack speed of %i gives %i ms between blows', async (speed, ms) => {
    await stillField({
      ...SMALL,
      attack: { troop: 1, soldiers: 1, soldierAttrs: { [AttConst.ATTR_ATT_SPEED]: speed } },
    });
    const [skill] = bodyOf(1001).vo.skillList;
    FightController.getInstance().useSkill(skill, bodyOf(1001), bodyOf(2));
    expect(CDManager.getInstance().getSingleOddCdTime(1001, skill.id)).toBe(ms);
  });

  // The first loss is followed by a reconnect and only pauses the fight. The second fails to
  // reconnect, which takes the path through `onSessionLost`: the battle ends first and the
  // tutorial resumes after it.
  it('a lost connection holds it, and a lost session ends the battle and takes the tutorial up again', async () => {
    await stillField(SMALL);
    const events = recordEvents([EventName.FIGHT_RESULT_OVER, EventName.RESUME_GUIDE]);
    bus().emit(EventName.SOCKET_CLOSE);
    expect(scene().rate).toBe(0);
    bus().emit(EventName.SOCKET_RECONNECT);
    expect(scene().rate).toBe(RATE.X1);
    beAtStep(5);
    bus().emit(EventName.SOCKET_CLOSE);
    bus().emit(EventName.SOCKET_RECONNECT_FAIL);
    expect(events).toEqual([EventName.FIGHT_RESULT_OVER, EventName.RESUME_GUIDE]);
    // The second loss had stopped the scene again and no reconnect followed, so the end of the
    // battle itself has to bring the rate back to X1.
    expect([scene().hasBattle, scene().rate, fight().isBattleRunning]).toEqual([false, RATE.X1, false]);
  });
});

describe('the end', () => {
  const retreat = () => {
    place(1, 1, 6);
    bus().emit(EventName.FIGHT_ORDER_ESCAPE);
  };

  // The last column is the winner as the report tells it: 1 for the attacker, 2 for the defender.
  // A clock that runs out and a retreat both count for the defender.
  it.each<[string, () => unknown, number]>([
    ['the defender falls', () => kill(2), 1],
    ['the attacker falls', () => kill(1), 2],
    ['the clock runs out', () => Object.assign(fight(), { fightTime: 0.1 }), 2],
    ['the attacker is back at his edge', retreat, 2],
  ])('is reported a second after the banner when %s', async (_, end, winner) => {
    await startFight(SMALL);
    const banner = vi.spyOn(FightResult, 'show');
    const losers = recordData(EventName.FIGHT_FINISH);
    // One of three attacking soldiers falls, so the report must count 2 for the attacker. The
    // defender's 2 are untouched.
    kill(1001);
    end();
    tickUntil(() => losers.length > 0, 150);
    // FIGHT_FINISH carries true when the attacking side has lost, while the banner gets true for a
    // win. With winner 2 the two lists are therefore [true] and [[false]].
    expect([losers, banner.mock.calls, scene().rate]).toEqual([[winner === 2], [[winner === 1]], RATE.X1]);
    // 950 ms after the banner nothing may have been sent; 100 ms more make 1050 and cross the
    // second.
    clock.advance(950);
    expect(reports()).toEqual([]);
    clock.advance(100);
    expect(reports()).toMatchObject([
      {
        result: { value: winner },
        cityId: 101,
        time: fight().startTime,
        attBasic: { hp: bodyOf(1).vo.hp, mp: { value: 200 }, count: { value: 2 } },
        defBasic: { hp: bodyOf(2).vo.hp, count: { value: 2 } },
      },
    ]);
  });

  it('comes also for a general whom the server starts without hit points', async () => {
    // The hit points come with the start data, so the general is already at 0 when the fight is
    // set up, and the win must still be found and reported.
    await winFight({ defense: { soldiers: 0, attrs: { [AttConst.ATTR_HP_NOW]: 0 } } });
    expect(reports()[0].result.value).toBe(1);
  });

  it('is sent nine times, not counting a lost connection, and then given up', async () => {
    await winFight();
    // One report is out before the connection goes. The 20,000 ms without it use up no tries, and
    // the 8000 ms after it bring the count to 9.
    isConnected = false;
    clock.advance(20_000);
    isConnected = true;
    clock.advance(8000);
    expect([reports().length, Alert.getInstance().onStage]).toEqual([9, false]);
    // The notice comes only after the ninth report has gone unanswered for a while. No tenth is
    // sent, and confirming the notice is what ends the battle.
    await settle(5000);
    expect(reports()).toHaveLength(9);
    expect(textsOf(Alert.getInstance())).toContain(word('reportUnanswered'));
    confirm();
    expect(fight().isBattleRunning).toBe(false);
  });

  // The exit clears the field, so `hasBattle` is false, but the server still owes an answer:
  // `isBattleRunning` stays true and FIGHT_RESULT_OVER is not sent.
  it('of a round leaves the field and stops the report, but the battle goes on', async () => {
    await winFight();
    const events = recordEvents([EventName.FIGHT_RESULT_OVER]);
    bus().emit(EventName.EXIT_FIGHT_SCENE);
    clock.advance(3000);
    expect([reports().length, events, scene().hasBattle, fight().isBattleRunning]).toEqual([1, [], false, true]);
  });

  it('of a round is told again, as it was, when the connection took the next round with it', async () => {
    await winFight();
    const losesConnection = () => {
      bus().emit(EventName.SOCKET_CLOSE);
      bus().emit(EventName.SOCKET_RECONNECT);
      clock.advance(1500);
    };
    bus().emit(EventName.EXIT_FIGHT_SCENE);
    losesConnection();
    // The first report came from `winFight`, the other two follow the reconnect. They must equal
    // the first although the field has been cleared, so they cannot be built from the bodies
    // again.
    expect(reports()).toEqual(Array(3).fill(reports()[0]));
    // With this answer the server has taken the report, so the next reconnect must send nothing
    // and the count stays at 3.
    receive(M_BATTLE_READY.of({}));
    losesConnection();
    expect(reports()).toHaveLength(3);

    // Leaving again waits for the server once more. This time no answer comes, and confirming the
    // notice ends the battle.
    bus().emit(EventName.EXIT_FIGHT_SCENE);
    losesConnection();
    await settle(10_000);
    confirm();
    expect(fight().isBattleRunning).toBe(false);
  });

  it('of a review is seen from its side, is not reported, and leads back to the report', async () => {
    // Saved before the review so that its own rate can be told apart: the review runs at X1, and
    // X3 has to be back when it is over.
    scene().takeSavedRate(RATE.X3);
    await stillField({ ...SMALL, isReview: ReviewSide.DEFENDER, cityType: Kind.BATTLE_TYPE_MELEE });
    const banner = vi.spyOn(FightResult, 'show');
    const events = recordEvents([EventName.FIGHT_RESULT_OVER, EventName.OPEN_MELEE_REPORT]);
    expect(scene().rate).toBe(RATE.X1);
    // The attacker falls, which is a win for the side that this review is watched from, hence the
    // banner's true.
    kill(1);
    tickUntil(() => events.length > 0);
    expect(events).toEqual([EventName.FIGHT_RESULT_OVER, EventName.OPEN_MELEE_REPORT]);
    expect([banner.mock.calls, reports(), scene().rate]).toEqual([[[true]], [], RATE.X3]);
  });

  it('of the scripted battle is not reported, and leads on to the map and its story', async () => {
    beAtStep(0);
    await stillField(SMALL);
    const order = [
      EventName.FINISH_GUIDE,
      EventName.FIGHT_RESULT_OVER,
      EventName.OPEN_CITY_MAP,
      EventName.SHOW_STORY,
    ] as const;
    const events = recordEvents(order);
    // PVP comes from the scripted tutorial and not from the kind of battle; see the first case in
    // `takeInRound`.
    expect(fight().fightType).toBe(FightType.PVP);
    kill(2);
    tickUntil(() => events.length > 0);
    expect([events, reports()]).toEqual([order, []]);
  });
});

describe('the result', () => {
  it.each([
    [1, FightEndPanel, 7],
    [2, FightEndFailPanel, 0],
  ])('%i opens its view, whose closing ends the battle; only a win finishes the step', async (result, View, index) => {
    await winFight();
    const guide = beAtStep(5);
    // An arbitrary mark that is not 0. A win leaves it at 7, while a defeat sets the guide back to
    // 0 and keeps step 5 due.
    guide.guideIndex = 7;
    const events = recordEvents([EventName.FIGHT_RESULT_OVER]);
    await showResult(result);
    expect([resultViews().map((view) => view.constructor), reports().length, events]).toEqual([[View], 1, []]);
    resultViews()[0].close();
    expect([events.length, scene().hasBattle, fight().isBattleRunning]).toEqual([1, false, false]);
    expect([guide.needToGuide(5), guide.guideIndex]).toEqual([result !== 1, index]);
  });

  it('takes the view that a kind brings, and follows the link of a defeat', async () => {
    class OwnPanel extends FightEndFailPanel {}
    // Only the defeat view is registered, so the result below has to be a defeat, 2, to reach it.
    FightKindManager.getInstance().register(Kind.BATTLE_TYPE_ARENA, { defeatView: () => new OwnPanel() });
    const open = vi.spyOn(OpenLinkUtil, 'open');
    await showResult(2, Kind.BATTLE_TYPE_ARENA);
    expect(resultViews()[0]).toBeInstanceOf(OwnPanel);
    for (const type of [Kind.BATTLE_TYPE_ARENA, Kind.TYPE_PUB]) {
      bus().emit(EventName.FIGHT_RESULT_PANEL_OVER, { type, id: 101 });
    }
    // Two events went out and one link was opened: the arena's type leads nowhere, the pub's does.
    expect(open.mock.calls).toEqual([[OpenLinkUtil.CODE_PUB]]);
  });

  it('of a world boss has no view, and a refused one only a notice', async () => {
    await winFight();
    const events = recordEvents([EventName.FIGHT_RESULT_OVER, EventName.OPEN_WORLD_BOSS_PANEL]);
    await showResult(1, Kind.BATTLE_TYPE_WORLD_BOSS);
    // `splice(0)` empties the recording as it reads it, so the later checks see only what the
    // refused result brings.
    expect(events.splice(0)).toEqual([EventName.FIGHT_RESULT_OVER, EventName.OPEN_WORLD_BOSS_PANEL]);
    await showResult(0);
    expect([resultViews(), events]).toEqual([[], []]);
    confirm();
    expect(events).toEqual([EventName.FIGHT_RESULT_OVER]);
  });

  // An open view ends the battle when it closes. The new round has to take it away without that,
  // or it would be ended while it is being set up.
  it('that a new round takes off the screen does not end that round', async () => {
    await showResult(1);
    const events = recordEvents([EventName.FIGHT_RESULT_OVER]);
    await startFight(SMALL);
    expect([resultViews(), events]).toEqual([[], []]);
  });

  it('comes before the captured generals, whose release is asked about until that is turned off', async () => {
    await showResult(1);
    // The list arrives while the result is still open, so the panel has to wait and appear when
    // the result is closed.
    receive(M_ZHAOXIANG_GENERAL_LIST.of({ generalId: [7, 8, 9], generalTid: [1004, 1005, 1006] }));
    expect(shownIn(stage, SurrenderPanel)).toEqual([]);
    resultViews()[0].close();
    expect(shownIn(stage, SurrenderPanel)).toHaveLength(1);

    const asked = () => sent.filter((it) => it instanceof C_DO_ZHAOXIANG_GENERAL).map(({ generalId }) => generalId);
    // Type 2 is the release. The first one waits for the question, and ticking the box before
    // confirming makes the second, for 8, go out at once.
    bus().emit(EventName.SURRENDER, { ids: [7], type: 2 });
    await settle();
    expect(asked()).toEqual([]);
    tap(shownIn(Alert.getInstance(), CheckBox)[0]);
    confirm();
    bus().emit(EventName.SURRENDER, { ids: [8], type: 2 });
    expect(asked()).toEqual([7, 8]);

    const show = vi.spyOn(Message, 'show');
    // Three answers for the same general: refused, joined, refused. Only the first refusal is
    // told, because by the third answer he has already joined.
    for (const result of [0, 1, 0]) receive(M_DO_ZHAOXIANG_GENERAL.of({ generalId: 9, optType: 1, result }));
    expect(show.mock.calls, 'a second tap on a general who has joined changes nothing').toEqual([
      [word('recruitFailed')],
    ]);

    bus().emit(EventName.SOCKET_RECONNECT);
    expect(sent.at(-1), 'an answer may be lost').toBeInstanceOf(C_ZHAOXIANG_GENERAL_LIST);
    // An empty list means that no general is left to decide on, so the open panel has to go.
    receive(M_ZHAOXIANG_GENERAL_LIST.of({}));
    expect(shownIn(stage, SurrenderPanel)).toEqual([]);
  });
});
