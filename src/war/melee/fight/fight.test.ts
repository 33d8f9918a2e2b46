/*
 * Tests the fight's panels and the refusals of orders. The first test plays against the test
 * server by taps: marchToGate brings the team to the gate, then each order is given through the
 * panels and its effect awaited. The other two need no march, since receive puts made-up city
 * messages straight into the manager. All of them work on the shared manager, so the state set by
 * one step is what the next step starts from.
 */
import { expect, test } from 'vitest';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { allAnswered } from '#core/app/openScreen';
import type { PlainFields } from '#core/codec/index';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { RoleManager } from '#core/role/RoleManager';
import { clock, stage } from '#engine';
import {
  BattleSide,
  C_ENTER_MELEE_CITY,
  C_QUIT_MELEE_CITY,
  M_MELEE_CITY_INFO,
  M_MELEE_TABLE_INFO,
  type MeleeFightSocketVo,
  MeleeGeneralState,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import type { TestPlayer } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, reconnect } from '#testing/property';
import { screenshot } from '#testing/screen';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { MeleeManager } from '../MeleeManager';
import { MeleeCityItem } from '../map/MeleeCityItem';
import { MeleeCityMenu } from '../map/MeleeCityMenu';
import { MeleeMovePanel } from '../map/MeleeMovePanel';
import { MeleeFightPanel } from './MeleeFightPanel';
import { MeleeOrderItem } from './MeleeOrderItem';
import { MeleeOrderPanel } from './MeleeOrderPanel';
import { orderRefusal } from './orderRefusal';
import { MeleeOrderType } from './orders';

const EIGHT = [1001, 1010, 1004, 1002, 1006, 1007, 1056, 1016];
/** The rich player is of Shu. This is the gate of Wei behind his own, and a city of Wei behind that. */
const [SHU, ENEMY_GATE, BEHIND] = [2, 27, 26];
const { FIGHT, PRE, WAIT, SOLO, MOVE } = MeleeGeneralState;
/** Until the first duel: more than a busy machine takes between two steps. */
const CALM_SECONDS = 30;

const melee = () => MeleeManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const panel = () => singleton(MeleeFightPanel);
const orderPanel = () => singleton(MeleeOrderPanel);
const inState = (state: number) => melee().attFightList.filter((fighter) => fighter.state === state);
const gold = () => RoleManager.getInstance().roleInfo.goldCoin;

/**
 * Moves the map to the city before looking for its item, because the item is searched among those
 * shown on the stage. Nothing is pressed when the menu already belongs to this city.
 */
async function pressCity(cityId: number): Promise<void> {
  bus().emit(EventName.MELEE_FOCUS_TO_CITY, cityId);
  await settle();
  if (MeleeCityMenu.vo?.cityId === cityId) return;
  await press(shownIn(stage, MeleeCityItem).filter(({ vo }) => vo.cityId === cityId)[0]);
}

/** Has the whole team stand before the enemy's gate. Gives a way to hold the fight there at its start. */
async function marchToGate(player: TestPlayer): Promise<() => Promise<unknown>> {
  bus().emit(EventName.ENTER_MELEE_SCENE);
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.MELEE);
  await settle(2000);
  await selection.open(PrepFightBattleConst.BATTLE_TYPE_MELEE_DISPOSE);
  selection.pick(...EIGHT);
  selection.confirm();
  await playUntil(() => melee().generalList.length === EIGHT.length);
  await pressCity(ENEMY_GATE);
  await press(MeleeCityMenu.getInstance().marchButton);
  await press(singleton(MeleeMovePanel).okButton);
  // The march takes time on the server, so its clock goes on by 2 seconds a round, and the answers
  // are awaited before the states are looked at.
  await playUntil(async () => {
    await player.control({ do: 'advanceClock', seconds: 2 });
    await allAnswered();
    return melee().generalList.some(({ state }) => state === FIGHT);
  });
  // The time is read once, when somebody fights. Each call of the returned function sets the clock
  // to 30 seconds before it, so the fight can be held at the same moment again and again.
  const { time } = await player.control({ do: 'status' });
  return () => player.control({ do: 'setClock', time: time - CALM_SECONDS });
}

test('the four orders at an enemy gate, by taps', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  const hold = await marchToGate(player);
  // Counts the requests of one type that the server lists. Earlier steps may have sent some, so
  // the test compares the count before and after a step.
  const sent = async (type: { CMD: number }) =>
    (await player.control({ do: 'status' })).requests.filter((number) => number === type.CMD).length;
  const openFight = async () => {
    await pressCity(ENEMY_GATE);
    await press(MeleeCityMenu.getInstance().fightButton);
    await playUntil(() => melee().attFightList.length > 0);
  };
  const order = async (button: 'gBtnStrike' | 'gBtnPK' | 'gBtnSeparate' | 'gBtnRetreat') => {
    // The clock is held anew before each order, because time runs on between the steps and a
    // general drawn into a duel could no longer be picked.
    await hold();
    await press(panel()[button]);
  };
  await hold();
  await openFight();
  await screenshot('melee-fight-panel');
  // One fights, three are in PRE and four wait: together the eight who marched.
  expect([inState(FIGHT).length, inState(PRE).length, inState(WAIT).length]).toEqual([1, 3, 4]);
  expect(melee().defFightList).toHaveLength(12);

  await order('gBtnPK');
  await screenshot('melee-order');
  await press(orderPanel().okButton);
  await playUntil(() => inState(SOLO).length === 1);
  // The duel order just given still cools, so this press brings a notice instead of the order
  // panel, and the fight panel shows one countdown below 40 seconds.
  await order('gBtnPK');
  expect(notices()).toEqual(['單挑尚在冷卻']);
  expect(textsOf(panel()).filter((line) => /^00:00:[0-3]\d$/.test(line))).toHaveLength(1);

  const copies = () => melee().attFightList.filter(({ isDivide }) => isDivide === 1).length;
  const before = gold();
  await order('gBtnSeparate');
  expect(textsOf(orderPanel())).toContain('免費次數：1');
  await press(orderPanel().okButton);
  // The free times are awaited too, so that the next divide is surely a paid one.
  await playUntil(() => copies() === 1 && melee().divideFreeTimes === 0);
  await order('gBtnSeparate');
  await screenshot('melee-order-divide');
  await press(shownIn(orderPanel(), MeleeOrderItem)[1]);
  await press(orderPanel().okButton);
  await playUntil(() => copies() === 2);
  // Two copies were made, but the first was free: the gold falls by the cost of one.
  expect(gold()).toBe(before - melee().divideCost);

  await order('gBtnRetreat');
  await screenshot('melee-order-retreat');
  const cells = shownIn(orderPanel(), MeleeOrderItem);
  expect(new Set(cells.map(({ data }) => data.fighter.state))).toEqual(new Set([PRE, WAIT]));
  const [first, second, ...others] = cells;
  // For a retreat all cells start chosen, so tapping the others takes them out and leaves the
  // first two.
  for (const cell of others) await press(cell);
  const leaving = [first, second].map(({ data }) => data.fighter.generalId);
  await press(orderPanel().okButton);
  await playUntil(() => leaving.every((id) => melee().getGeneralVoById(id)?.state === MOVE));

  await order('gBtnStrike');
  await press(orderPanel().okButton);
  // Confirming a strike only prepares it: the fight panel closes and strikeState is on. The press
  // on the city behind the gate then carries it out, which shows in a strikeTime that lies ahead.
  expect([panel().isPop, melee().strikeState]).toEqual([false, true]);
  await pressCity(BEHIND);
  await playUntil(() => melee().strikeTime > GameManager.getInstance().clientTime);
  await openFight();
  await order('gBtnStrike');
  expect(notices()).toEqual(['突襲尚在冷卻']);

  const asked = await sent(C_ENTER_MELEE_CITY);
  await reconnect(player);
  // After a reconnect the client must enter the watched city again, and only once.
  expect(await sent(C_ENTER_MELEE_CITY)).toBe(asked + 1);
  // The clock goes 30 seconds up to the moment it was held before and 6 beyond it, enough for a
  // duel to end and its result to show.
  await player.control({ do: 'advanceClock', seconds: CALM_SECONDS + 6 });
  await playUntil(() => melee().isShowResult);
  await settle(500);
  await screenshot('melee-fight-result');
  await playUntil(() => !melee().isShowResult && melee().fightLogList.length > 0);
  await screenshot('melee-fight-log');
  const left = await sent(C_QUIT_MELEE_CITY);
  await press(panel().gBtnClose ?? stage);
  expect(await sent(C_QUIT_MELEE_CITY)).toBe(left + 1);
  await expectServerAgrees(player);
});

type Line = Partial<PlainFields<MeleeFightSocketVo>>[];

/**
 * Hands the manager a city message without the server. The names in its log entry hold a tag and a
 * {0}, to prove that neither is taken for markup or for a place to fill.
 */
const receive = (attGeneral: Line, defGeneral: Line = []) =>
  melee().parseMeleeCityInfoMsg(
    M_MELEE_CITY_INFO.of({
      cityId: ENEMY_GATE,
      attGeneral,
      defGeneral,
      fightLog: [
        { time: 1, winPlayerName: '<b>甲', losePlayerName: '{0}', winGeneralName: '乙', loseGeneralName: '丙' },
      ],
    }),
  );

test('each refusal of an assault comes before the next', async () => {
  await enterHud();
  const now = GameManager.getInstance().clientTime;
  const playerId = RoleManager.getInstance().roleInfo.playerID;
  const own = { playerId, state: WAIT };
  const { link = [] } = melee().getCityVo(ENEMY_GATE) ?? {};
  const neighboursOf = (country: number) =>
    melee().parseMeleeTableInfoMsg(M_MELEE_TABLE_INFO.of({ meleeCity: link.map((cityId) => ({ cityId, country })) }));
  expect(GuildManager.getInstance().country).toBe(SHU);
  melee().fightCityId = ENEMY_GATE;
  melee().strikeTime = now + 100;
  neighboursOf(SHU);
  receive([{ ...own, state: FIGHT }], [own]);

  // Each step holds the refusal expected now and a change that removes its cause, which lets the
  // next one come to light. As the causes up to the defence are all set up beforehand, the list
  // also fixes the order of the checks.
  const steps: [refusal: string, mend: () => void][] = [
    ['突襲活動期間不能下令突襲', () => (melee().actId = 2)],
    ['中原活動期間不能下令突襲', () => (melee().actId = 3)],
    ['捐糧活動期間不能下令突襲', () => (melee().actId = 0)],
    ['突襲尚在冷卻', () => (melee().strikeTime = now)],
    ['附近沒有可以突襲的城池', () => neighboursOf(1)],
    [
      '守城時不能下令突襲',
      () =>
        receive([
          { ...own, state: FIGHT },
          { ...own, isDivide: 1 },
        ]),
    ],
    ['城中沒有可以執行此命令的武將', () => receive([own])],
    ['', () => (melee().fightCityId = 0)],
    ['附近沒有可以突襲的城池', () => {}],
  ];
  // Activity 1 hides every later refusal. At the end city 0 yields no neighbours, which brings the
  // refusal for a missing target back.
  melee().actId = 1;
  for (const [refusal, mend] of steps) {
    expect(orderRefusal(MeleeOrderType.STRIKE)).toBe(refusal);
    mend();
  }
});

test('the panel counts the attackers by country, and shows names as they were written', async () => {
  await enterHud();
  bus().emit(EventName.OPEN_MELEE_CITY_INFO, { cityId: ENEMY_GATE });
  receive([]);
  expect(textsOf(panel())).toEqual(expect.arrayContaining(['暫無', '無人進攻', '<b>甲的乙 擊敗 {0}的丙']));
  const playerId = RoleManager.getInstance().roleInfo.playerID;
  const copy = { generalTid: 1001, isDivide: 1, playerTitle: 1, playerName: '一個很長很長的名字', state: PRE };
  // Two attackers are of country 3, a copy among them, and one is of country 1, hence 吳:2 and 魏:1
  // below. A copy counts like any other fighter.
  receive(
    [
      { country: 3, playerId, state: FIGHT, playerTitle: 99 },
      { country: 1, playerName: '<i>丁', state: WAIT },
      { ...copy, country: 3 },
    ],
    [{ ...copy, country: 1 }],
  );
  await settle();
  await screenshot('melee-fight-names');
  expect(textsOf(panel())).toEqual(expect.arrayContaining(['魏:1 吳:2 ', '<i>丁魏']));
  const { gBtnStrike, gBtnPK, gBtnSeparate, gBtnRetreat } = panel();
  // The player's one general here is fighting, so whoCan finds nobody for any of the four orders.
  expect([gBtnStrike, gBtnPK, gBtnSeparate, gBtnRetreat].every(({ gray }) => gray)).toBe(true);

  const results = () => shownIn(panel(), Image).flatMap(({ source }) => source.match(/meleeFight_2\d/) ?? []);
  const shown = () => [melee().isShowResult, results(), textsOf(panel()).includes('暫無')];
  panel().showResult(BattleSide.DEFENSE);
  // The city is emptied while a result is on show. The panel must hold that back: after 1900 the
  // result still stands, and 200 later it is gone and the empty line appears.
  receive([]);
  clock.advance(1900);
  expect(shown()).toEqual([true, ['meleeFight_28', 'meleeFight_27'], false]);
  clock.advance(200);
  expect(shown()).toEqual([false, [], true]);
});
