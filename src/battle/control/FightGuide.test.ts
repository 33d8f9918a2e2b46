/*
 * Plays the tutorial against a sample battle and checks what it does to the fight. A test sets the
 * tutorial's progress with `beAt`, starts a fight with `attackCity`, and then reads the orders,
 * the play rate or the recorded events. A rate of 0 means that the guide is holding the fight. The
 * last group needs no fight: it calls `showFihgtEndGuide` directly and looks at the guide's
 * progress, the view that pops up and the offers made.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { FunctionOpenConst as Fun } from '#guide/FunctionOpenConst';
import { DUP_CRUSADE_OPEN, DUP_STEP_OPEN, GuideConst, GuideType, INDEX_5, INDEX_7, INDEX_9 } from '#guide/GuideConst';
import { GuideController } from '#guide/GuideController';
import { GuideManager } from '#guide/GuideManager';
import { GuideDupExpeditionView } from '#guide/shared/GuideDupExpeditionView';
import { OrderOpenView } from '#guide/shared/OrderOpenView';
import { PrepFightBattleConst as Kind } from '#protocol';
import { bodyOf, prepareBattle, type SampleFight, sampleFight, stillField, tick, tickUntil } from '#testing/battle';
import { settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { Pupil } from '#testing/tutorial';
import { recordData, recordEvents } from '#testing/watch';
import { AttConst } from '../AttConst';
import { FightManager } from '../FightManager';
import { FightState } from '../FightState';
import { RATE } from '../RATE';
import { SceneManager } from '../SceneManager';
import { FightUI } from '../screens/hud/FightUI';
import { OrderControl } from '../screens/hud/HudControl';
import { CDManager } from './CDManager';
import { showFihgtEndGuide } from './showFihgtEndGuide';

const { SKILL_ID_1 } = GuideConst;
/**
 * Ids of generals, one of each kind: the first stays behind while he has soldiers, the second goes
 * with his men.
 */
const [COMMANDER, WARRIOR] = [1001, 1064];
const guide = () => GuideManager.getInstance();
const fight = () => FightManager.getInstance();
const rate = () => SceneManager.getInstance().rate;

/**
 * Makes a step due by dropping it and all later ones from the unconfirmed set; earlier ones stay.
 * With 3, 5 and 8 in the set and step 5 asked for, only 3 is left.
 */
function beAt(step: number, subStep: number): void {
  for (const done of [...guide().unconfirmedSteps]) if (done >= step) guide().unconfirmedSteps.delete(done);
  guide().guideIndex = subStep;
}

/**
 * `sample` is spread after the default city type and so can replace it; the city id is written
 * last, over whatever the sample holds.
 */
const attackCity = (cityId: number, sample: SampleFight = {}) =>
  stillField(Object.assign(sampleFight({ cityType: Kind.BATTLE_TYPE_NOMAL, ...sample }), { cityId }));

let pupil: Pupil;
beforeEach(async () => {
  await prepareBattle();
  GuideController.getInstance().init();
  pupil = new Pupil();
});

// The soldiers attack in every row, so the general's state alone tells which button was pointed
// at. In the last row a commander gets the order for all because his soldier count is 0.
it.each([
  ['a warrior leads his men', { tid: WARRIOR }, FightState.ATTACK],
  ['a commander sends them ahead', { tid: COMMANDER }, FightState.IDLE],
  ['a commander without men goes himself', { tid: COMMANDER, soldiers: 0 }, FightState.ATTACK],
])('points at the order that fits: %s', async (_, attack, generalState) => {
  beAt(GuideConst.GUIDE_INDEX_9, INDEX_9.index_5);
  await attackCity(104, { attack });
  expect(rate()).toBe(0);
  // If the guide points at nothing, this does nothing and the expectation below fails on the
  // orders. Otherwise the order given also releases the hold, which brings the rate back to 1.
  pupil.stop?.act();
  expect([fight().attackMasterState, fight().attackSoldierState, rate()]).toEqual([generalState, FightState.ATTACK, 1]);
});

it('keeps a new order locked until its icon has landed on it, on a stage of any size', async () => {
  stage.fit(1600, 720);
  const show = vi.spyOn(OrderOpenView, 'show');
  beAt(GuideConst.GUIDE_INDEX_5, INDEX_5.index_5);
  await attackCity(102);
  const button = FightUI.getInstance().getOrderButton(OrderControl.ALL);
  tick();
  // The third argument is the place the icon flies to; it has to match the button on this wider
  // stage.
  expect(show.mock.calls[0][2]).toEqual(button.getStageRect());
  tap(button);
  tickUntil(() => pupil.hole);
  // The tap on the locked button gave no order, and the fight's clock still stands at its full
  // count.
  expect([fight().attackSoldierState, fight().fightTime]).toEqual([FightState.IDLE, FightUI.COUNT_TIME]);
  pupil.stop?.act();
  expect([fight().attackMasterState, rate()]).toEqual([FightState.ATTACK, RATE.X1]);
});

describe('the buttons that a city opens', () => {
  // One row per button: the speed button raises the rate and leaves auto-fight off, the auto-fight
  // button does the opposite.
  it.each([
    [105, RATE.X2, false],
    [307, RATE.X1, true],
  ])('are shown in city %i, and the tap releases the fight', async (cityId, nextRate, isAutoFight) => {
    await attackCity(cityId);
    expect(rate()).toBe(0);
    pupil.stop?.act();
    expect([rate(), fight().isAutoFight, guide().guideType]).toEqual([nextRate, isAutoFight, GuideType.NoGuide]);
  });

  it('hold the fight no longer than the mask stays', async () => {
    await attackCity(307);
    tick();
    // A tap away from the button must not release the fight. The mask goes by itself between 9000
    // and 11000, and auto-fight stays off because its button was never tapped.
    tap({ x: 640, y: 300 });
    await settle(9000);
    expect(rate()).toBe(0);
    await settle(2000);
    expect([rate(), fight().isAutoFight]).toEqual([RATE.X1, false]);
  });

  // Each row starts from a city that would open a button and changes one thing about the fight,
  // which then runs at normal rate with nothing pointed at.
  it.each([
    ['in a later round', 307, { round: 2 }],
    ['in a review', 307, { isReview: 1 }],
    ['in another kind of battle', 105, { cityType: Kind.BATTLE_TYPE_DUP }],
  ])('are not shown %s', async (_, cityId, sample) => {
    await attackCity(cityId, sample);
    expect([rate(), pupil.stop]).toEqual([RATE.X1, undefined]);
  });
});

it.each([
  ['is told when a soldier falls and the skill is ready', SKILL_ID_1, {}, [{ index: 13 }]],
  ['is passed over for a general without the skill', 2121, {}, []],
  ['is passed over while he cannot pay', SKILL_ID_1, { [AttConst.ATTR_MP_NOW]: 0 }, []],
  ['is passed over while he may not cast', SKILL_ID_1, { [AttConst.STATE_CAN_NOT_USE_SKILL]: 1 }, []],
])('the story of the refill %s', async (_, skillId, attrs, told) => {
  beAt(GuideConst.GUIDE_INDEX_7, INDEX_7.index_9);
  const stories = recordData(EventName.SHOW_STORY);
  await attackCity(103, { attack: { skills: [skillId], soldiers: 5, attrs: { [AttConst.ATTR_ARMY_MAX]: 5 } } });
  tickUntil(() => !CDManager.getInstance().isCDing(true, skillId));
  // The skill is ready by now, but the army is still full at 5 of 5, so there is nothing to refill
  // and no story yet.
  expect(stories).toEqual([]);
  for (const [key, value] of Object.entries(attrs)) bodyOf(1).vo.setAtt(Number(key), value);
  // These are ids of soldiers' bodies, not of generals. Two fall, yet one story is expected, since
  // the first already holds the fight.
  for (const id of [1001, 1002]) bodyOf(id).vo.hp = 0;
  expect([stories, rate() === 0]).toEqual([told, told.length > 0]);
});

describe('after the result', () => {
  // Sub-step 0 goes with a finished guide. In the second row the battle's kind does not belong to
  // the function, so its guide stays at the 1 set below.
  it.each([
    [Kind.BATTLE_TYPE_DUP, Fun.FUNOPEN_DUP_MONEY, 'finished', 0],
    [Kind.BATTLE_TYPE_DUP, Fun.FUNOPEN_DUP_STEP, 'runs', 1],
    [Kind.BATTLE_TYPE_DUP_STEP, Fun.FUNOPEN_DUP_STEP, 'runs', DUP_STEP_OPEN.index_5],
    [Kind.BATTLE_TYPE_DUP_CRUSADE, Fun.FUNOPEN_DUP_CRUSADE, 'runs', DUP_CRUSADE_OPEN.index_6],
    [Kind.BATTLE_TYPE_DUP_EXPEDITION, Fun.FUNOPEN_DUP_EXPEDITION, 'finished', 0],
  ])('of kind %i, the guide of function %i %s', (kind, funId, state, subStep) => {
    GameDispatcher.getInstance().emit(EventName.FUNCTION_ADD_ICON, { id: funId, isTween: false });
    guide().guideIndex = 1;
    showFihgtEndGuide(kind);
    expect([guide().checkGuideEndByFunId(funId) ? 'finished' : 'runs', guide().guideIndex]).toEqual([state, subStep]);
    expect(GuideDupExpeditionView.getInstance().isPop).toBe(kind === Kind.BATTLE_TYPE_DUP_EXPEDITION);
  });

  // The award waits while the earlier step is still due, and is offered once only the later one
  // is.
  it.each([
    [GuideConst.GUIDE_INDEX_17, 0],
    [GuideConst.GUIDE_INDEX_18, 1],
  ])('of a city with step %i due, a waiting award is offered %i times', (step, times) => {
    beAt(step, 0);
    ConquerTargetManager.getInstance().id = 1;
    const offers = recordEvents([EventName.OPEN_CONQUER_TARGET_PANEL]);
    showFihgtEndGuide(Kind.BATTLE_TYPE_NOMAL);
    expect(offers).toHaveLength(times);
  });
});
