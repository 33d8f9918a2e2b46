/*
 * Drives the battle HUD as a player would, with taps and presses on a prepared field, and checks
 * pictures, texts, messages and emitted events. Most cases enter through `enterFight`, then change
 * the units or managers directly and advance the battle tick by tick. The fight, scene and HUD are
 * singletons, fetched anew through short helpers.
 */
import { describe, expect, test, vi } from 'vitest';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, clock, resources, Shape, stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { SkillTips } from '#items/shared/SkillTips';
import { M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { bodyOf, prepareBattle, type SampleFight, stillField, tick, tickUntil } from '#testing/battle';
import { shownIn } from '#testing/find';
import { layoutFaults, STAGE_SIZES } from '#testing/layout';
import { expectNoLeftovers } from '#testing/leftovers';
import { doubleTap, screenshot, tap } from '#testing/screen';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Message } from '#ui/base/Message';
import { ImageFront } from '#ui/widgets/ImageFront';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AttConst } from '../../AttConst';
import { CDManager } from '../../control/CDManager';
import { FightController } from '../../FightController';
import { FightManager } from '../../FightManager';
import { FightState } from '../../FightState';
import { LivethingVo } from '../../field/LivethingVo';
import { PrepFightSelectManager } from '../../prebattle/round/PrepFightSelectManager';
import { RATE } from '../../RATE';
import { SceneManager } from '../../SceneManager';
import { SkillUtil } from '../../SkillUtil';
import { BuffTips } from '../../shared/BuffTips';
import { SimulateServerBuffManager } from '../../simulation/buffs/SimulateServerBuffManager';
import { FightResult } from '../result/FightResult';
import { AutoFightImage } from './AutoFightImage';
import { FightBottomSideView } from './bottom/FightBottomSideView';
import { FightBuffItem } from './bottom/FightBuffItem';
import { FightSkipCover } from './FightSkipCover';
import { FightUI } from './FightUI';
import { HudControl, OrderControl } from './HudControl';
import { FightOperatingBtn } from './orders/FightOperatingBtn';
import { FightSkillItem2 } from './skills/FightSkillItem2';

const { BATTLE_TYPE_ARENA, BATTLE_TYPE_DUP_MILITARY } = PrepFightBattleConst;
const [CLEAVE, CHARGE] = [2121, 2123];
const fight = () => FightManager.getInstance();
const scene = () => SceneManager.getInstance();
const bus = () => GameDispatcher.getInstance();
const hud = () => FightUI.getInstance();
/**
 * Finds a shown button by a part of its picture's name; undefined when no such button is on show.
 */
const button = (picture: string) => shownIn(hud(), SimpleButton).find(({ source }) => source.includes(picture));
const skipButton = () => button('tiaoguo') as SimpleButton;

/**
 * The city is set before the field starts, since the buttons on offer depend on it. Waiting for
 * the resources lets the pictures finish loading before anything is checked.
 */
async function enterFight(sample: SampleFight = {}, cityId = 400): Promise<void> {
  await prepareBattle();
  CityMapManager.getInstance().currCityId = cityId;
  await stillField({ attack: { skills: [CLEAVE, CHARGE] }, ...sample });
  await resources.idle();
}

/** What a tap makes the floating message say. */
function saysTo(target: Box): unknown {
  // Spying again on a spied method returns the same spy, so the calls of earlier taps are cleared
  // first. The result is undefined when the tap says nothing.
  const show = vi.spyOn(Message, 'show').mockClear();
  tap(target);
  return show.mock.calls[0]?.[0];
}

test.each([
  ['a campaign fight', {}, 400, 1, ['x1', 'btn_auto', 'btn1_']],
  ['an early one', {}, 104, 1, ['btn1_']],
  ['the arena', { cityType: BATTLE_TYPE_ARENA }, 400, BATTLE_TYPE_ARENA, ['x1', 'tiaoguo']],
  ['a review after an arena fight', { isReview: 1 }, 400, BATTLE_TYPE_ARENA, ['btnSkin_json.btn_1']],
])('the buttons of %s', async (_, sample: SampleFight, cityId, lastKind, expected) => {
  // The kind of the last prepared fight. In the review row it is still the arena, yet the arena's
  // speed and skip buttons must not appear.
  PrepFightSelectManager.getInstance().currType = lastKind;
  await enterFight(sample, cityId);
  expect(['x1', 'btn_auto', 'tiaoguo', 'btn1_', 'btnSkin_json.btn_1'].filter(button)).toEqual(expected);
  // The review row has `isReview` 1 and so expects the auto-fight words once; the other rows
  // expect none.
  expect(shownIn(hud(), AutoFightImage)).toHaveLength(sample.isReview ?? 0);
});

test('the clock stands in a pause and ends the fight once, at its 3637th call', async () => {
  await enterFight({ attack: { soldiers: 0 }, defense: { soldiers: 0 } });
  const timeOuts = recordEvents([EventName.FIGHT_TIME_OUT]);
  // The ticks the clock has already used while the field was set up, at 0.033 seconds each. A full
  // run needs 120 / 0.033 = 3636.4 ticks: after 3636 there are 0.012 seconds left, and the next
  // one reaches 0.
  const calls = Math.round((FightUI.COUNT_TIME - fight().fightTime) / 0.033);
  scene().suspend(timeOuts);
  tick(60);
  // Had the clock run, these 60 ticks would have taken off 1.98 seconds and the text would have
  // changed.
  expect(textsOf(hud())).toContain('02:00');
  scene().restore(timeOuts);
  expect(calls + tickUntil(() => timeOuts.length)).toBe(3637);
  // Further ticks show that the event is not sent again.
  tick(10);
  expect([timeOuts.length, textsOf(hud()).includes('00:00')]).toEqual([1, true]);
});

test('speed and auto-fight show their state, and come when the tutorial brings them', async () => {
  await enterFight({}, 101);
  // In this early city the two buttons are missing until these events bring them.
  for (const type of [HudControl.SPEED, HudControl.AUTO_FIGHT])
    bus().emit(EventName.SHOW_HIDE_SPEED_BTN, { type, state: 1 });
  tap(hud().speedButton);
  tap(hud().autoButton);
  expect([scene().rate, fight().isAutoFight]).toEqual([RATE.X2, true]);
  expect([button('x2'), button('btn_auto_2')]).toEqual([hud().speedButton, hud().autoButton]);
  // While the fight plays itself, orders and skills both refuse the tap with the same message.
  expect(saysTo(hud().getOrderButton(OrderControl.ALL))).toBe('自動戰鬥中，無法手動操作');
  expect(saysTo(hud().getSkillButton(0))).toBe('自動戰鬥中，無法手動操作');
});

test.each([
  ['the banner', () => FightResult.show(true)],
  ['a reset', () => FightController.getInstance().reset()],
  [
    'the server closes the battle',
    () => SocketProxy.getInstance().receiveMsg(M_BATTLE_CALC.MSG, M_BATTLE_CALC.of({ result: 1 })),
  ],
])('a skip races behind its cover until %s, and leaves the settings as they were', async (_, end) => {
  PrepFightSelectManager.getInstance().currType = BATTLE_TYPE_DUP_MILITARY;
  await enterFight();
  // A rate other than the skip's X10, so that the check at the end can tell whether it was put
  // back.
  scene().rate = RATE.X2;
  const state = () => [scene().rate, fight().isAutoFight, fight().isPassFight, singleton(FightSkipCover).onStage];
  tap(skipButton());
  expect(state()).toEqual([RATE.X10, true, true, true]);
  // The buttons go on showing the player's own settings, although the fight now runs at X10 and by
  // itself.
  expect([button('x2'), button('btn_auto_1')]).not.toContain(undefined);
  end();
  expect(state()).toEqual([RATE.X2, false, false, false]);
});

test('a fight that is decided cannot be skipped: nothing would lift the cover', async () => {
  PrepFightSelectManager.getInstance().currType = BATTLE_TYPE_DUP_MILITARY;
  await enterFight();
  // The time-out decides the fight, so the tap on skip comes too late.
  bus().emit(EventName.FIGHT_TIME_OUT);
  tap(skipButton());
  expect(singleton(FightSkipCover).onStage).toBe(false);
});

describe('the orders', () => {
  // Sorted from left to right: hero, soldiers, all, retreat.
  const row = () => shownIn(hud(), FightOperatingBtn).sort((a, b) => a.x - b.x);
  // The types of the lit buttons, told by the `_2_` in their picture; the empty array drops the
  // others.
  const inForce = () => row().flatMap((it) => (shownIn(it, SimpleButton)[0].source.includes('_2_') ? it.type : []));

  test('each button gives its order, shows it and lifts it', async () => {
    await enterFight();
    const [hero, soldiers, all, retreat] = row();
    const { IDLE, ATTACK, BACK } = FightState;
    // Each row starts from the state the row before it left. After "all" both attack and three
    // buttons are lit; pressing "soldiers" then lifts only their half, so "all" goes dark as well
    // and the hero stays lit.
    for (const [pressed, states, lit] of [
      [hero, [ATTACK, IDLE], [1]],
      [all, [ATTACK, ATTACK], [1, 2, 3]],
      [soldiers, [ATTACK, IDLE], [1]],
      [hero, [IDLE, IDLE], []],
      [soldiers, [IDLE, ATTACK], [2]],
      [retreat, [BACK, BACK], [4]],
      [retreat, [IDLE, IDLE], []],
    ] as const) {
      tap(pressed);
      expect([[fight().attackMasterState, fight().attackSoldierState], inForce()]).toEqual([states, lit]);
    }
    // The first tap gives the order and the second lifts it, so nothing stays lit.
    doubleTap(hero);
    expect(inForce()).toEqual([]);
  });

  test('in the tutorial only the next to open names its city; once opened it shows the order it missed', async () => {
    // Only the guide of step 5 counts as still needed.
    vi.spyOn(GuideManager.getInstance(), 'checkNeedGuide').mockImplementation((step) => step === 5);
    await enterFight();
    const city = CityMapManager.getInstance().getCityMapBaseVoById(103)?.name;
    expect(row().map((it) => textsOf(it).join())).toEqual(['', `${city}\n攻克開啟`, '', '']);
    // A button that is not open yet takes no order.
    tap(hud().getOrderButton(OrderControl.HERO));
    expect(fight().attackMasterState).toBe(FightState.IDLE);
    tap(hud().getOrderButton(OrderControl.ALL));
    // The order reaches hero and soldiers alike, but their own buttons are not open and stay unlit
    // until the event below opens the hero's.
    expect(inForce()).toEqual([3]);
    bus().emit(EventName.SHOW_HIDE_FIGHT_OPERAT_BTN, { type: OrderControl.HERO, state: 1 });
    expect(inForce()).toEqual([1, 3]);
  });
});

describe('the skill buttons', () => {
  /** Whether the upper left and the upper right of the disc are dark. */
  function shadeOf(item: Box): boolean[] {
    // Both sample points are given in the shade's own coordinates and turned into stage
    // coordinates, which the hit test is called with.
    const [shade] = shownIn(item, Shape);
    return [30, 64].map((x) => shade.localToStage(x, 30)).map(({ x, y }) => shade.hitTestPoint(x, y));
  }

  test('a tap casts, or says the first thing that is in the way', async () => {
    await enterFight();
    const casts = recordData(EventName.USE_SKILL);
    const { vo } = bodyOf(1);
    const second = hud().getSkillButton(1);
    // All obstacles are set up at once and then removed one by one. That pins their order: skill
    // not learned, state that forbids skills, too little mana, cooldown.
    vo.skillList[1].hasStudyLv = 0;
    vo.setAtt(AttConst.STATE_CAN_NOT_USE_SKILL, 1);
    vo.mp = 0;
    expect(saysTo(second)).toBe('武將10級解鎖此技能');
    vo.skillList[1].hasStudyLv = 1;
    expect(saysTo(second)).toBe('當前狀態無法施放技能');
    vo.setAtt(AttConst.STATE_CAN_NOT_USE_SKILL, 0);
    expect(saysTo(second)).toBe('技力不足');
    vo.mp = 100;
    expect(saysTo(second)).toBe('技能冷卻中');
    CDManager.getInstance().clearCD(true);
    // The unit has two skills, so the third button is empty: it says nothing and casts nothing.
    expect([saysTo(hud().getSkillButton(2)), casts]).toEqual([undefined, []]);
    expect([saysTo(second), casts.map(({ id }) => id)]).toEqual([undefined, [CHARGE]]);
  });

  test('a long press explains the skill and casts nothing', async () => {
    await enterFight();
    CDManager.getInstance().clearCD(true);
    const casts = recordData(EventName.USE_SKILL);
    const { x, y } = hud().getSkillButton(0).getStageRect().center;
    stage.fingers.press(x, y);
    // Long enough for the press to count as a long one; releasing it must close the tip without
    // casting.
    clock.advance(600);
    expect(textsOf(SkillTips.getInstance())).toContain('破陣斬');
    stage.fingers.release(x, y);
    clock.advance(400);
    expect([SkillTips.getInstance().onStage, casts]).toEqual([false, []]);
    // A short tap afterwards casts once, so the long press has not blocked the button.
    tap({ x, y });
    expect(casts).toHaveLength(1);
  });

  test('the sweep clears clockwise, and goes on when mana comes back in the middle of it', async () => {
    await enterFight();
    const [first, { vo }] = [hud().getSkillButton(0), bodyOf(1)];
    const cooldowns = CDManager.getInstance();
    // Waits until less than half of the cooldown is left. The sweep has then passed the upper
    // right and not yet the upper left.
    tickUntil(() => (cooldowns.getOddCdTime(CLEAVE) ?? 0) < vo.skillList[0].cd / 2);
    expect(shadeOf(first)).toEqual([true, false]);
    // Without mana the whole disc is dark, whatever the cooldown; with mana back, the sweep must
    // stand where it was and not start over.
    vo.mp = 0;
    expect(shadeOf(first)).toEqual([true, true]);
    vo.mp = 100;
    expect(shadeOf(first)).toEqual([true, false]);
    tickUntil(() => !cooldowns.isCDing(true, CLEAVE));
    // One more tick lets the disc follow the end of the cooldown.
    tick();
    expect(shadeOf(first)).toEqual([false, false]);
  });

  test('a review from the defender shows his skills, and they cannot be cast', async () => {
    await enterFight({ isReview: 2, defense: { skills: [CHARGE] } });
    const casts = recordData(EventName.USE_SKILL);
    // Clears the defender's cooldowns, so that they are not what keeps the skill from being cast.
    CDManager.getInstance().clearCD(false);
    expect(textsOf(hud().getSkillButton(0))).toContain('單騎突襲');
    expect([saysTo(hud().getSkillButton(0)), casts]).toEqual([undefined, []]);
  });

  test("a sub-general's button follows his own cooldown and goes dark when he falls", async () => {
    await enterFight();
    const casts = recordData(EventName.SUBMASTER_USE_SKILL);
    const { vo } = bodyOf(1001);
    // Put first in his list and free of cost, so only the cooldown can stand in the way.
    vo.skillList.unshift(Object.assign(SkillUtil.makeSkill(CLEAVE), { costValue: 0 }));
    // Must be set before the event, which brings up the button for him.
    scene().attackerSubMaster = vo;
    bus().emit(EventName.SHOW_HIDE_FIGHT_SKILL_ITEM);
    const [item] = shownIn(hud(), FightSkillItem2);
    CDManager.getInstance().startSingleSkillCD(vo.id, CLEAVE, 100);
    expect(saysTo(item)).toBe('技能冷卻中');
    // Five ticks outlast the short cooldown, and the button takes taps again.
    tick(5);
    expect([shadeOf(item), saysTo(item), casts.length]).toEqual([[false, false], undefined, 1]);
    vo.hp = 0;
    expect(shadeOf(item)).toEqual([true, true]);
  });
});

test('the bottom bar follows health, attributes and soldiers', async () => {
  await enterFight();
  // The second side view belongs to the defender, whose general is unit 2.
  const [, right] = shownIn(hud(), FightBottomSideView);
  const hpBar = shownIn(right, Image).find(({ source }) => source.endsWith('.hp_png'));
  const { vo } = bodyOf(2);
  vo.hp = 1500;
  vo.setAtt(AttConst.ATTR_INTELLECT_INC, 5000);
  bodyOf(100001).vo.hp = 0;
  // The health text changes at once, while the bar is still full; a few ticks later it has come
  // down to 1500 / 6000 = 0.25.
  expect([textsOf(right).includes('1500/6000'), hpBar?.scaleX]).toEqual([true, 1]);
  tick(4);
  expect([textsOf(right).slice(-3), hpBar?.scaleX]).toEqual([['600', '400', '39'], 0.25]);
});

test("buffs line up from their edge, the advisers' too, close their gaps and explain themselves", async () => {
  const ADVISER_SKILL = 2405;
  await enterFight({ defense: { adviserSkill: ADVISER_SKILL } });
  const buffs = SimulateServerBuffManager.getInstance();
  const { vo } = bodyOf(2);
  // Items in the right half of a stage 1280 wide, which are the defender's.
  const row = () => shownIn(hud(), FightBuffItem).filter(({ x }) => x > 640);
  buffs.addBuff(vo, undefined, 101, 1);
  buffs.addBuff(vo, undefined, 104, 1);
  // A second addition of the same buff makes no new item; the one item shows the number 3.
  buffs.addBuff(vo, undefined, 104, 1, undefined, 2);
  buffs.disposeBuff(vo, 101);
  // The row runs inwards from the right edge in steps of 46, from 1232 to 1186. Buff 104 has moved
  // into the place that 101 left.
  expect(row().map((item) => [item.id, item.x, item.y, shownIn(item, ImageFront)[0].glyphKeys])).toEqual([
    [ADVISER_SKILL, 1232, 514, []],
    [104, 1186, 514, ['front_vip_json.3_png']],
  ]);
  doubleTap(row()[0]);
  const tip = BuffTips.getInstance();
  // The tip ends flush with the right edge of the stage and, at 491, above the row at 514.
  expect([tip.onStage, tip.x + tip.width, tip.y + tip.height]).toEqual([true, 1280, 491]);
  tap({ x: 640, y: 300 });
  expect(tip.onStage).toBe(false);
  FightController.getInstance().reset();
  // After the reset the unit no longer holds the listeners that fed the HUD.
  expect([vo.hasEventListener(LivethingVo.BUFF_ADD), vo.hasEventListener(LivethingVo.UPDATE_ATTR)]).not.toContain(true);
});

test('the HUD is tidy on every stage and leaves nothing running', async () => {
  await enterFight();
  for (const [width, height] of STAGE_SIZES) {
    stage.fit(width, height);
    await screenshot(`fight-hud-${width}x${height}`);
    expect(layoutFaults(hud())).toEqual([]);
  }
  fight().isAutoFight = true;
  scene().suspend(hud());
  // Read before the removal, as the HUD has no parent afterwards.
  const layer = hud().parent as Box;
  hud().removeFromParent();
  await expectNoLeftovers(() => layer.add(hud()));
});
