/*
 * Plays a long series of random fights in one process and checks that they end properly whatever
 * happens to them. The seed decides the armies, the spoilt data and the disturbances on each tick,
 * so a failure can be traced to the fight named in its message. A replaced `send` catches the
 * winner, a stub collects errors, and `watchRemains` compares views, listeners and tweens with the
 * state before the first fight. Some fights are cut short, and some of these are overrun by the
 * next one.
 */
import { expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { Int16 } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { WebSocket } from '#core/net/WebSocket';
import { Box, resources, stage } from '#engine';
import { FormationManager } from '#generals/data/troops/FormationManager';
import { SkillTips } from '#items/shared/SkillTips';
import { type BattlePreDataSocketVo, C_BATTLE_ROUND_CALC, type M_BATTLE_ROUND_START } from '#protocol';
import { loadFight, prepareBattle, sampleFight, skipTalk, tick, tickUntil } from '#testing/battle';
import { viewsOnLayers } from '#testing/find';
import { listenersOfTest, watchLeftovers } from '#testing/leftovers';
import { Dice, randomInput, randomSide } from '#testing/randomFights';
import { recordData } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { AttConst } from './AttConst';
import { CDManager } from './control/CDManager';
import { FightLogManager } from './control/log/FightLogManager';
import { FightTween } from './effects/FightTween';
import { FightController } from './FightController';
import { FightManager } from './FightManager';
import { FightLayerManager } from './field/FightLayerManager';
import { SceneItemManager } from './field/SceneItemManager';
import { FightPlayerUtil } from './players/FightPlayerUtil';
import { RATE } from './RATE';
import { SceneManager } from './SceneManager';

const FIGHTS = 300;
/** The campaign, the arena, the world boss. */
const KINDS = [1, 1, 1, 5, 8];
const UNKNOWN = 9999;
/** Battle time: the clock, and the tick in which it runs out. */
const LONGEST_FIGHT_MS = 120_000 + 330;
/** Pauses, slower rates and the opening included. */
const MOST_TICKS = 2000;
/** Its tiles are taken out of the table. */
const BARE_FORMATION = 6;

/**
 * Each entry spoils one side's data in its own way: emptied or shortened lists, unknown ids or a
 * zero speed. A fight must still reach its end with such input.
 */
const DAMAGES: ((side: BattlePreDataSocketVo, dice: Dice) => unknown)[] = [
  (side) => side.attrList.splice(0),
  (side) => side.soldierAttrList.splice(0),
  (side, dice) => side.attrList.splice(dice.below(side.attrList.length), 3),
  (side, dice) => side.soldierAttrList.splice(dice.below(side.soldierAttrList.length), 3),
  (side) => side.skillList.splice(0),
  (side) => Object.assign(side.skillList[0], { tid: UNKNOWN }),
  (side) => Object.assign(side.passiveSkill[0], { skillId: UNKNOWN }),
  (side) => Object.assign(side.formation, { id: new Int16(UNKNOWN) }),
  (side) => Object.assign(side.formation, { level: new Int16(UNKNOWN) }),
  (side) => Object.assign(side.troop, { id: new Int16(UNKNOWN) }),
  (side, dice) => {
    const speed = dice.pick([AttConst.ATTR_SPEED, AttConst.ATTR_ATT_SPEED]);
    for (const attr of [...side.attrList, ...side.soldierAttrList]) if (attr.key.value === speed) attr.value = 0;
  },
];

const bus = () => GameDispatcher.getInstance();
const scene = () => SceneManager.getInstance();

function randomStart(seed: number, dice: Dice): M_BATTLE_ROUND_START {
  const mostSoldiers = dice.oneIn(30) ? 230 : 12;
  const [attack, defense] = [randomSide(dice, mostSoldiers), randomSide(dice, mostSoldiers)];
  const start = sampleFight({ seed, attack, defense, cityType: dice.pick(KINDS), round: dice.oneIn(2) ? 1 : 2 });
  // Each side is spoilt independently with a chance of 1 in 4, so in about 9 of 16 fights this
  // line touches neither.
  for (const side of [start.attack, start.defense]) if (dice.oneIn(4)) dice.pick(DAMAGES)(side, dice);
  if (dice.oneIn(30)) start.defCounsellorSkillId = UNKNOWN;
  return start;
}

/** One tick of a restless player on a bad line. */
function meddle(dice: Dice): void {
  // Earlier disturbances are undone first, so a pause set further down lasts at least until the
  // next tick, and about four ticks on average. `dice` is the key under which `suspend` holds the
  // battle and `restore` frees it.
  if (scene().rate !== RATE.X10 && dice.oneIn(4)) {
    scene().restore(dice);
    bus().emit(EventName.SOCKET_RECONNECT);
    scene().takeSavedRate(RATE.X10);
  }
  if (dice.oneIn(6)) randomInput(dice)();
  if (dice.oneIn(60)) scene().suspend(dice);
  if (dice.oneIn(60)) bus().emit(EventName.SOCKET_CLOSE);
  if (dice.oneIn(60)) bus().emit(EventName.REQUEST_CHANGE_FIGHT_PLAY_SPEED);
  if (dice.oneIn(8)) {
    const [x, y] = [dice.below(stage.width), dice.below(stage.height)];
    // Press and release at the same point make a tap, not a drag.
    stage.fingers.press(x, y);
    stage.fingers.release(x, y);
  }
}

/** Gives a function that lists what a battle has left behind. */
function watchRemains(): () => string[] {
  // The state on entry is the baseline, so this must run before the first fight, or that fight's
  // remains would count as known.
  const leftovers = watchLeftovers();
  const views = viewsOnLayers();
  const lasting = [bus(), FightManager.getInstance(), scene(), CDManager.getInstance(), stage];
  const listeners = () => listenersOfTest.filter((it) => it.live && lasting.some((one) => one === it.emitter));
  const known = new Set(listeners());
  return () => {
    // Else the list would grow to a million.
    const live = listenersOfTest.filter((it) => it.live && !(it.emitter instanceof Box && !it.emitter.onStage));
    // An imported binding cannot be reassigned, so the array is emptied and refilled in place.
    listenersOfTest.splice(0, Infinity, ...live);
    const { unitLayer, upEffectLayer, downEffectLayer, flyTextLayer } = FightLayerManager;
    const things = [
      ...viewsOnLayers().filter((view) => !views.includes(view)),
      ...[unitLayer, upEffectLayer, downEffectLayer, flyTextLayer].flatMap((layer) => layer?.children ?? []),
      ...SceneItemManager.getInstance().livethingDic.values(),
      ...FightTween.running,
    ];
    return [
      ...leftovers(),
      ...things.map((thing) => `a ${thing.constructor.name}`),
      ...listeners().flatMap((it) => (known.has(it) ? [] : `a listener of ${it.type}`)),
      ...(FightPlayerUtil.runningCount > 0 ? ['a player'] : []),
    ];
  };
}

it('300 fights at X10, disturbed and damaged, each end with one winner and leave nothing behind', async () => {
  await prepareBattle();
  FightLogManager.getInstance().isOpen = false;
  const bare = FormationManager.getInstance().getFormationConfigVo(BARE_FORMATION);
  // The table entry is shared, so the change holds for the whole run. With no tiles planned,
  // `soldierTiles` has to choose the columns by itself.
  Object.assign(bare ?? {}, { attackTileList: [], defenseTileList: [], attackMasterY: 0, defenseMasterY: 0 });
  const fight = FightManager.getInstance();
  const losers = recordData(EventName.FIGHT_FINISH);
  const winners: number[] = [];
  const socket = SocketProxy.getInstance();
  // Bound before `socket.send` is replaced below. The replacement keeps the winner from a round's
  // result to itself and passes other requests on.
  const send = socket.send.bind(socket);
  vi.spyOn(WebSocket.getInstance(), 'connected', 'get').mockReturnValue(true);
  // No spy, which would keep every request of every fight.
  socket.send = (request) =>
    request instanceof C_BATTLE_ROUND_CALC ? winners.push(request.result.value) > 0 : send(request);
  // Floating messages are not the battle's, and outlast it.
  vi.spyOn(Message, 'show').mockImplementation(() => {});
  const remains = watchRemains();
  // Clocks and events report what a callback throws, and go on.
  const errors: unknown[] = [];
  vi.stubGlobal('reportError', (error: unknown) => errors.push(error));

  for (let seed = 1; seed <= FIGHTS; seed++) {
    const dice = new Dice(seed);
    await loadFight(randomStart(seed, dice));
    // Emptied in place, because the event recorder and the replaced `send` keep adding to these
    // same arrays.
    losers.length = winners.length = 0;
    // About one fight in five is broken off at a random tick below 120.
    const cutAt = dice.oneIn(5) ? dice.below(120) : Infinity;
    let foughtMs = 0;
    for (let ticks = 0; winners.length === 0 && ticks < Math.min(cutAt, MOST_TICKS); ticks++) {
      if (ticks === 2) skipTalk();
      meddle(dice);
      // Added before the tick, at the rate with which the tick begins. At X10 and 33 ms a frame
      // this is 330 ms, the allowance in `LONGEST_FIGHT_MS`.
      if (fight.isFighting) foughtMs += LayerManager.frameTime * scene().rate;
      tick();
    }
    expect(errors, `the errors up to fight ${seed}`).toEqual([]);
    expect(foughtMs, `the length of fight ${seed}`).toBeLessThanOrEqual(LONGEST_FIGHT_MS);
    // A fight that uses up its ticks undecided has an empty list and fails here. One that was to
    // be cut may or may not have ended, so its result is not checked.
    if (cutAt === Infinity) expect(losers, `the ends of fight ${seed}`).toHaveLength(1);
    if (cutAt === Infinity) expect(winners, `the winner of fight ${seed}`).toEqual([losers[0] ? 2 : 1]);
    // The next round comes into this one.
    else if (dice.oneIn(2)) continue;

    if (cutAt === Infinity) FightController.getInstance().endBattle();
    else bus().emit(EventName.SOCKET_RECONNECT_FAIL);
    // Loads still under way could add something after the count, so they are awaited first.
    await resources.idle();
    // A skill's card fades out.
    tickUntil(() => !SkillTips.getInstance().onStage, 30);
    expect(remains(), `what fight ${seed} has left`).toEqual([]);
  }
  // Errors are not cleared between fights: what is thrown while leaving one shows at the next
  // fight's check, and this catches what the last one throws.
  expect(errors).toEqual([]);
}, 300_000);
