/*
 * Drives the army selections of many battle kinds through the real screens and checks what goes to
 * the server, what the player is told and whether the panel closes. Kinds are opened by number
 * through the selection helper, generals are picked by id, and recorded messages and events are
 * compared. The recordings are live arrays: splice(0) takes out what has come so far, so that the
 * next comparison sees only what follows. Tables cover kinds that behave alike, and single stories
 * cover the questions, the guides, the advisers, the world boss and the march.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import { DupCruSadeManager } from '#dungeons/crusade/DupCruSadeManager';
import { DupCutAreaManager } from '#dungeons/cutArea/DupCutAreaManager';
import { DupGossipManager } from '#dungeons/gossip/DupGossipManager';
import { DupMainManager } from '#dungeons/main/DupMainManager';
import { stage } from '#engine';
import { AdviserManager } from '#generals/data/growth/AdviserManager';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import {
  C_BATTLE_DEFUAL_GENERAL,
  C_BATTLE_GO_FIGHT,
  C_SELECT_COUNSELLOR_SKILL,
  C_SELECT_GENERAL,
  M_BATTLE_DEFUAL_GENERAL,
} from '#protocol';
import { ArenaManager } from '#pvp/arena/ArenaManager';
import { BossPanelData } from '#pvp/worldBoss/BossPanelData';
import { WorldBossManager } from '#pvp/worldBoss/WorldBossManager';
import { shownIn } from '#testing/find';
import { settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { enterForSelection, FIVE, selection } from '#testing/selection';
import { recordData, recordEvents, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { DownMenu } from '#ui/menu/DownMenu';
import { CheckBox } from '#ui/widgets/CheckBox';
import { ChoseAdviserItem } from '../../shared/ChoseAdviserItem';
import { prepWord } from '../prepTexts';
import { PrepFightDupHeroManager } from './dungeons/PrepFightDupHeroManager';
import { kindWord } from './kindTexts';
import { PreFightWorldBossManager } from './pvp/PreFightWorldBossManager';

const [FIRST, SECOND] = FIVE;
const fightOf = (cityType: number, cityId: number, masterId: number[]) =>
  C_BATTLE_GO_FIGHT.of({ cityType, cityId, masterId });

test('a battle kind asks for its default team, refuses an empty army and starts its own battle', async () => {
  const { sent, told } = await enterForSelection();
  // A gossip run that has already begun starts its fight without a question, so kind 16 fits the
  // common table.
  DupGossipManager.getInstance().startTime = 1;
  for (const cityType of [2, 6, 7, 9, 10, 11, 13, 14, 15, 16, 20, 22]) {
    await selection.open(cityType, { cityId: 7 });
    // Confirmed while empty: this accounts for the one refusal expected below, and the panel has
    // to stay open for the picks.
    selection.confirm();
    // Picked in reverse, so that the request proves to keep the order of picking.
    selection.pick(SECOND, FIRST);
    selection.confirm();
    expect([sent.splice(0), told.splice(0), selection.isOpen]).toEqual([
      [C_BATTLE_DEFUAL_GENERAL.of({ cityType, cityId: 7 }), fightOf(cityType, 7, [SECOND, FIRST])],
      [prepWord('nobodyChosen')],
      false,
    ]);
  }
  // Opened with an army already given, this kind asks for no default team and sends its fight at
  // once, leaving no panel open.
  await selection.open(19, { cityId: 12, masterIdList: [SECOND] });
  expect([sent, selection.isOpen]).toEqual([[fightOf(19, 12, [SECOND])], false]);
});

test('each dungeon sweeps in its own terms, whatever the food', async () => {
  const { sent, told } = await enterForSelection();
  const sweeps: object[] = [];
  DupMainManager.getInstance().addEventListener(DupMainManager.SAO_DANG_CLICK, ({ data }) => sweeps.push(data), null);
  // Whatever id is asked for, the first dungeon of type 6 answers, so the made-up id 7 finds a
  // record.
  vi.spyOn(DupMainManager.getInstance(), 'getBaseVoById').mockReturnValue(
    DupMainManager.getInstance().getListByType(6)[0],
  );
  // One more than the player owns: a fight of this dungeon would be refused, yet its sweep must go
  // through.
  PrepFightDupHeroManager.getInstance().costFood = RoleManager.getInstance().roleInfo.foodGrass + 1;
  // Each row pairs the kind opened with the sweep it must announce. Some pass on the number of
  // times and some leave it out; kind 22 reports dungeon 0 and one time, whatever it was opened
  // with.
  for (const [kind, sweep] of [
    [2, { type: 6, dupId: 7, times: 3 }],
    [6, { type: 9, dupId: 7 }],
    [7, { type: 10, dupId: 7, times: 3 }],
    [9, { type: 14, dupId: 7 }],
    [10, { type: 15, dupId: 7, times: 3 }],
    [13, { type: 18, dupId: 7 }],
    [20, { type: 21, dupId: 7, times: 3 }],
    [22, { type: 23, dupId: 0, times: 1 }],
  ] as const) {
    await selection.open(kind, { cityId: 7, isSweep: true, times: 3 });
    selection.confirm();
    selection.pick(FIRST);
    selection.confirm();
    expect([sweeps.splice(0), told.splice(0), selection.isOpen]).toEqual([
      [{ ...sweep, generalList: [FIRST] }],
      [prepWord('nobodyChosen')],
      false,
    ]);
  }
  // Other requests may go out, but a sweep must never turn into a fight.
  expect(sent.filter((message) => message instanceof C_BATTLE_GO_FIGHT)).toEqual([]);
});

test('a stage shows its food for all sweeps, and a fight needs it once', async () => {
  const { told } = await enterForSelection();
  PrepFightDupHeroManager.getInstance().costFood = 20;
  const [crusade, cutArea] = [DupCruSadeManager.getInstance(), DupCutAreaManager.getInstance()];
  // The next two lines give the crusade and the cut area a fixed stage each, so that their prices
  // don't depend on the id 7.
  vi.spyOn(crusade, 'getBaseListVoById').mockReturnValue(crusade.baseData[2].pageList[0]);
  vi.spyOn(cutArea, 'getBaseListVoById').mockReturnValue(cutArea.baseData[3].pageList[0]);
  const { roleInfo } = RoleManager.getInstance();
  for (const [kind, cost] of [
    [7, 20],
    [10, 30],
    [20, 40],
  ]) {
    await selection.open(kind, { cityId: 7, isSweep: true, times: 3 });
    // Three sweeps at 20 show 60, while the fight opened next is measured against 20 alone.
    expect(textsOf(selection.panel)).toContain(`消耗糧草：${cost * 3}`);
    selection.close();
    await selection.open(kind, { cityId: 7 });
    selection.pick(FIRST);
    // One short is refused and leaves the panel open; the exact price is enough. For a cost of 20
    // these are 19 and 20, hence the single message below.
    for (const food of [cost - 1, cost]) {
      roleInfo.foodGrass = food;
      selection.confirm();
    }
    expect([told.splice(0), selection.isOpen]).toEqual([[prepWord('tooLittleFood')], false]);
  }
});

test('the fight that starts a gossip run goes out only after a yes', async () => {
  const { sent } = await enterForSelection();
  // Zero stands for a run that has not begun, which is what brings up the question.
  DupGossipManager.getInstance().startTime = 0;
  await selection.open(16, { cityId: 2 });
  selection.pick(FIRST);
  // The first answer cancels and the second agrees. The panel must survive the refusal for the
  // second confirm to ask again.
  for (const answer of ['取消', '確定']) {
    selection.confirm();
    await selection.answer(answer);
  }
  // The first message is the request for the default team. One fight after two confirms shows that
  // the cancelled one sent nothing.
  expect(sent.slice(1)).toEqual([fightOf(16, 2, [FIRST])]);
});

test("a dungeon's guide points at the fight button at its own sub-steps only; the step dungeon's last one ends it", async () => {
  await enterForSelection();
  const guides = GuideManager.getInstance();
  const running = vi.spyOn(guides, 'checkGuideByFunId');
  const events = recordEvents([EventName.SHOW_GUIDE, EventName.CLOSE_GUIDE, EventName.SEND_NOMAL_GUIDE_ID]);
  const [show, close, end] = [EventName.SHOW_GUIDE, EventName.CLOSE_GUIDE, EventName.SEND_NOMAL_GUIDE_ID];
  // Each row gives the kind, the function whose guide is running, its sub-step and the events
  // expected in order. Kind 6 stays silent under the hero's guide, and kind 7 at sub-step 3 closes
  // the guide without having pointed at the button.
  for (const [kind, funId, subStep, raised] of [
    [2, FunctionOpenConst.FUNOPEN_DUP_DAN, 3, [show, close]],
    [6, FunctionOpenConst.FUNOPEN_DUP_GENERAL, 5, [show, close]],
    [6, FunctionOpenConst.FUNOPEN_DUP_HERO, 5, []],
    [7, FunctionOpenConst.FUNOPEN_DUP_HERO, 3, [close]],
    [7, FunctionOpenConst.FUNOPEN_DUP_HERO, 4, [show, close]],
    [9, FunctionOpenConst.FUNOPEN_DUP_STEP, 4, [show, close]],
    [9, FunctionOpenConst.FUNOPEN_DUP_STEP, 13, [show, close, end]],
  ] as const) {
    // The end of a guide sets the counter back.
    running.mockImplementation((id) => id === funId && guides.guideIndex > 0);
    // Set before the opening, since the faked check above counts a guide as running only while
    // this is over zero.
    guides.guideIndex = subStep;
    await selection.open(kind, { cityId: 1 });
    const team = M_BATTLE_DEFUAL_GENERAL.of({ cityType: kind, cityId: 1, masterId: [FIRST] });
    // The default team arrives as if from the server, so the army is filled without a pick that
    // could raise events of its own.
    SocketProxy.getInstance().receiveMsg(team.MSG, team);
    selection.confirm();
    expect([kind, subStep, events.splice(0), selection.isOpen]).toEqual([kind, subStep, raised, false]);
  }
});

test("the arena's defence team, the guards, the melee and the underground team keep their adviser on the client", async () => {
  const { sent } = await enterForSelection();
  // Emptied, so that a stored defence team doesn't mix with the adviser in the comparisons below.
  ArenaManager.getInstance().defMasterIdList = [];
  for (const kind of [5, 1001, 1009, 1010]) {
    await selection.open(kind, { cityId: 0 });
    selection.tapAdviser();
    await settle();
    const [row] = shownIn(stage, ChoseAdviserItem);
    tap(row.gBtnChose);
    expect(selection.chosen).toEqual([row.data.masterVo.id]);
    // A second tap on the adviser takes him out again instead of opening the list.
    selection.tapAdviser();
    expect(selection.chosen).toEqual([]);
    // A general is needed for the confirm to be accepted before the next kind opens.
    selection.pick(FIRST);
    selection.confirm();
  }
  expect(sent.filter((request) => request instanceof C_SELECT_COUNSELLOR_SKILL)).toEqual([]);
});

test('the world boss hears of every pick, and is challenged with the army that the server holds', async () => {
  const { sent, told } = await enterForSelection();
  const boss = WorldBossManager.getInstance();
  // Spied on but not yet replaced, so the real list answers until the value is set further down.
  const stored = vi.spyOn(boss, 'getFightMasterList');
  vi.spyOn(boss, 'getBossPanelData').mockReturnValue(Object.assign(new BossPanelData(), { bossId: 3 }));
  await selection.open(8, { isChallengeAfterClose: false });
  const everyone = selection.listed;
  // The second menu narrows the list by camp, which is why fewer generals are left than before.
  shownIn(stage, DownMenu)[1].index = 1;
  const [ofWei] = selection.listed;
  expect(selection.listed.length).toBeLessThan(everyone.length);
  selection.pick(ofWei);
  selection.confirm();
  const picked = C_SELECT_GENERAL.of({ generalId: [ofWei] });
  // The pick was reported, yet the confirm is refused, because what counts is the army held by the
  // boss's manager and not the selection on the screen. The list is back to everyone by then.
  expect([sent.splice(0), told, selection.listed]).toEqual([[picked], [kindWord('noBossArmy')], everyone]);
  stored.mockReturnValue([SECOND]);
  // Clearing the reminder shows in the last value of the comparison below. This confirm sends
  // nothing, since the panel was opened without a challenge to follow.
  tap(shownIn(stage, CheckBox)[0]);
  selection.confirm();
  expect([sent, selection.isOpen, PreFightWorldBossManager.getInstance().isRemind]).toEqual([[], false, false]);

  await selection.open(8, { isChallengeAfterClose: true });
  GameDispatcher.getInstance().emit(AdviserManager.CHANGE_ADVISER, { battleType: 8, adviserId: FIVE[2] });
  selection.pick(FIRST);
  // The stored general was there from the opening, the adviser stands in front, and the new pick
  // comes last.
  expect([boss.adviserId, selection.chosen]).toEqual([FIVE[2], [FIVE[2], SECOND, FIRST]]);
  // The adviser is left out of the army reported to the server.
  const army = C_SELECT_GENERAL.of({ generalId: [SECOND, FIRST] });
  expect(sent.splice(0)).toEqual([army]);
  GameDispatcher.getInstance().emit(EventName.SOCKET_RECONNECT);
  // After a reconnect the army is told again, perhaps among other requests, so only its presence
  // is checked.
  expect(sent.splice(0)).toContainEqual(army);
  selection.confirm();
  // The fight carries the stored list, still fixed to one general, and not the three on the
  // screen. Its city id is the boss's id, 3.
  expect(sent).toEqual([fightOf(8, 3, [SECOND])]);
});

test('a march asks about guards and its food until told not to, and is given up by closing', async () => {
  const { told } = await enterForSelection();
  // Every general counts as a guard, so each pick asks until the player has ticked the question
  // away.
  vi.spyOn(SandFightManager.getInstance(), 'getMasterIsGuard').mockReturnValue(true);
  const [attacks, givenUp] = [recordData(EventName.SEND_BUILD_ATTACK), recordEvents([EventName.SEND_GIVE_UP_ATTACK])];
  const path = Array.from({ length: 5 }, (_, x) => [x, 0] as const);
  const { roleInfo } = RoleManager.getInstance();
  // Waits for the alert to come up, ticks its box so that it isn't asked again, and then agrees.
  const agreeForGood = async () => {
    await settle();
    tap(shownIn(Alert.getInstance(), CheckBox)[0]);
    await selection.answer('確定');
  };
  await selection.open(4, { cityId: 9, path });
  selection.pick(FIRST);
  await selection.answer('取消');
  // The cancelled pick left the army empty, which gives the first of the two messages below.
  selection.confirm();
  selection.pick(SECOND);
  await agreeForGood();
  // No answer follows, as the question about guards was ticked away with the pick before.
  selection.pick(FIRST);
  // One less than the 30 that the march costs. The question about the price still comes first, and
  // the shortage is told only after the yes.
  roleInfo.foodGrass = 29;
  selection.confirm();
  expect(textsOf(Alert.getInstance())).toContain(kindWord('askMarch', 30));
  await agreeForGood();
  expect([selection.chosen, told]).toEqual([
    [SECOND, FIRST],
    [prepWord('nobodyChosen'), prepWord('tooLittleFood')],
  ]);
  roleInfo.foodGrass = 30;
  selection.confirm();
  // With exactly 30 the march goes out unasked, and the closing that comes with it does not count
  // as giving up.
  expect([attacks, givenUp]).toEqual([[{ cityId: 9, path }], []]);
  await selection.open(4, { cityId: 9, path });
  selection.close();
  // Closed without a confirm, the second march is given up and the count of attacks stays at one.
  expect([attacks.length, givenUp.length]).toEqual([1, 1]);
});
