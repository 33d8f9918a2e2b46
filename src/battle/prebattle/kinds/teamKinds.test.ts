/*
 * Plays the team selections through their panels: it opens one by its battle type, taps generals,
 * confirms or closes, and compares what came out. `enterForSelection` comes first in every test;
 * its `told` gathers the messages shown and its `sent` the requests, both in order. The features'
 * managers are filled or spied on before the opening, because the panels take their starting team
 * from there.
 */
import { expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { DnfManager } from '#modes/dnf/DnfManager';
import { AshramManager } from '#modes/gocity/AshramManager';
import { TravelManager } from '#modes/gocity/TravelManager';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import { C_DUP_UNDERGROUND_SET, C_MELEE_DISPOSE, MeleeGeneralState } from '#protocol';
import { BiWuManager } from '#pvp/biwu/BiWuManager';
import { shownIn } from '#testing/find';
import { tap } from '#testing/screen';
import { enterForSelection, FIVE, selection, TWIN } from '#testing/selection';
import { Pupil } from '#testing/tutorial';
import { recordData, recordEvents } from '#testing/watch';
import { DownMenu } from '#ui/menu/DownMenu';
import { MeleeGeneralVo } from '#war/melee/MeleeGeneralVo';
import { MeleeManager } from '#war/melee/MeleeManager';
import { prepWord } from '../prepTexts';
import { kindWord } from './kindTexts';
import { PreFightAshramManager } from './outings/PreFightAshramManager';
import { PreFightTravelManager } from './outings/PreFightTravelManager';
import { PreFightBiWuManager } from './pvp/PreFightBiWuManager';

const [FIRST, SECOND, THIRD] = FIVE;

test('the guards start from those stored, also after a filter, and one at least must stay', async () => {
  const { told } = await enterForSelection();
  const sand = SandFightManager.getInstance();
  // Building 9 has one stored guard and the others none, so opening building 8 at the end shows
  // that no pick is carried over.
  vi.spyOn(sand, 'getDefMasterList').mockImplementation((buildId) => (buildId === 9 ? [FIRST] : []));
  // FIRST is a guard but already selected, and SECOND guards nothing, so neither tap brings up the
  // question about leaving a building.
  vi.spyOn(sand, 'getMasterIsGuard').mockImplementation((id) => id === FIRST);
  const saved = recordData(EventName.SEND_BUILD_GUARD);
  await selection.open(1001, { cityId: 9 });
  // He is in the team from the start, so this tap takes him out, and the confirmation meets an
  // empty team.
  selection.pick(FIRST);
  selection.confirm();
  // Choosing in the menu lays out a new list, which brings FIRST back. The next pick therefore
  // makes FIRST, SECOND.
  shownIn(stage, DownMenu)[0].index = 0;
  selection.pick(SECOND);
  selection.confirm();
  await selection.open(1001, { cityId: 8 });
  expect([told, saved, selection.chosen]).toEqual([
    [kindWord('noGuardChosen')],
    [{ cityId: 9, list: [FIRST, SECOND] }],
    [],
  ]);
});

test('contest, retreat and journey drop the changes on closing, and hand a confirmed team to their feature', async () => {
  const { sent } = await enterForSelection();
  const [contest, retreat, journey] = [
    PreFightBiWuManager.getInstance(),
    PreFightAshramManager.getInstance(),
    PreFightTravelManager.getInstance(),
  ];
  const { fightVo } = BiWuManager.getInstance();
  // He stands in the second row on purpose: the manager drops rows with id 0, and after the
  // confirmation he is in the first.
  fightVo.attArmyList[1].masterId = SECOND;
  fightVo.attAdviser = THIRD;
  AshramManager.getInstance().generalList = TravelManager.getInstance().generalList = [{ generalId: SECOND }];
  // Both managers build their event type from the same word, so the contest's constant serves for
  // the retreat too. The journey is left out because it calls its feature directly.
  const finished = [contest, retreat].map((team) => recordEvents([PreFightBiWuManager.SELECT_MASTER_FINISH], team));
  for (const [team, confirmed] of [
    [contest, [SECOND, FIRST]],
    [retreat, [SECOND, TWIN, FIRST]],
    [journey, [SECOND, TWIN, FIRST]],
  ] as const) {
    // The contest ends with two because it refuses TWIN; retreat and journey take him and end with
    // three.
    team.updateDefualMaster();
    await selection.open(team.battleType);
    // This takes SECOND out and taps THIRD. Closing undoes it, so the next opening has SECOND in
    // front again.
    selection.pick(SECOND, THIRD);
    selection.close();
    await selection.open(team.battleType);
    selection.pick(TWIN, FIRST);
    selection.confirm();
    expect(team.getSeletedList()).toEqual(confirmed);
  }
  // No request leaves for the server, the two events come once each although every panel was also
  // closed once, and the adviser outlasts both openings.
  expect([sent, finished.map((events) => events.length), contest.adviserId]).toEqual([[], [1, 1], THIRD]);
  expect(fightVo.attArmyList.map(({ masterId }) => masterId)).toEqual([SECOND, FIRST, 0, 0, 0]);
  expect(TravelManager.getInstance().generalList.map(({ generalId }) => generalId)).toEqual([SECOND, TWIN, FIRST]);
});

test('who cannot train, or died underground, is deaf to taps on his cell and leaves by his slot', async () => {
  const { told } = await enterForSelection();
  const isUnfit = (id: number) => id === FIRST || id === SECOND;
  // The same ids serve for `tid` here and for `id` below, so the test relies on the two being
  // equal for these generals.
  vi.spyOn(MasterManager.getInstance(), 'checkCanXiuLian').mockImplementation((tid) => !isUnfit(tid));
  vi.spyOn(DnfManager.getInstance(), 'isGeneralDead').mockImplementation(isUnfit);
  PreFightAshramManager.getInstance().setSeletedList([FIRST]);
  DnfManager.getInstance().generalList = [{ id: FIRST, attDic: new Map() }];
  // 1008 is the retreat and 1010 the underground; both start with FIRST in the team.
  for (const kind of [1008, 1010]) {
    await selection.open(kind);
    selection.pick(FIRST);
    expect(selection.chosen).toEqual([FIRST]);
    // The slot lets him go, and as SECOND is then refused, the confirmation finds nobody.
    tap(selection.slots[0]);
    selection.pick(SECOND);
    selection.confirm();
    selection.close();
  }
  // The first three messages are the retreat's: two refused taps and the empty team. The
  // underground adds only its last one, so it ignores taps on the dead without a word.
  expect(told).toEqual([
    kindWord('cannotTrain'),
    kindWord('cannotTrain'),
    prepWord('nobodyChosen'),
    kindWord('nobodyForUnderground'),
  ]);
});

test('the underground team has one general; a larger one from before needs a yes', async () => {
  const { sent, told } = await enterForSelection();
  await selection.open(1010);
  // FIRST takes the only place, so SECOND gets the message and the confirmation sends FIRST alone.
  selection.pick(FIRST, SECOND);
  selection.confirm();
  expect(told).toEqual([prepWord('teamFull')]);
  DnfManager.getInstance().generalList = [SECOND, FIRST].map((id) => ({ id, attDic: new Map() }));
  await selection.open(1010);
  // The first answer is cancel and the second is OK. Only the second sends the pair, which is why
  // `sent` grows by one and not by two.
  for (const answer of ['取消', '確定']) {
    selection.confirm();
    await selection.answer(answer);
  }
  const saved = (generalList: number[]) => C_DUP_UNDERGROUND_SET.of({ generalId: 0, generalList });
  expect(sent).toEqual([saved([FIRST]), saved([SECOND, FIRST])]);
});

test('the melee holds eight, and lets only idle and healthy generals go', async () => {
  const { sent, told } = await enterForSelection();
  // Idle and at full health, this is a general who may leave; the entries below spoil one or both
  // conditions.
  const idle = { state: MeleeGeneralState.IDLE, nowHp: 9, maxHp: 9, sourceCity: 1 };
  MeleeManager.getInstance().generalList = [
    { ...idle, generalId: FIRST, state: MeleeGeneralState.MOVE, nowHp: 1 },
    { ...idle, generalId: SECOND, nowHp: 8 },
    { ...idle, generalId: THIRD },
  ].map((general) => Object.assign(new MeleeGeneralVo(), general));
  const others = [1002, 1007, 1006, 1056, 1016, 1064];
  await selection.open(1009);
  tap(selection.slots[0]);
  // The team starts with three. SECOND stays because he has 8 of 9 health, THIRD leaves, TWIN is
  // refused, and the six others bring the team from two to eight. The last tap on THIRD then finds
  // no slot.
  selection.pick(SECOND, THIRD, TWIN, ...others, THIRD);
  // Index 7 is the last slot. The general in it was only just picked and is not in the melee's own
  // list, so he goes freely and seven remain.
  tap(selection.slots[7]);
  selection.confirm();
  // FIRST is both moving and wounded, and the busy message alone appears for him, so his state is
  // looked at before his health.
  expect(told).toEqual([
    kindWord('meleeGeneralBusy'),
    kindWord('meleeGeneralWounded'),
    prepWord('twinInArmy'),
    prepWord('slotsTaken'),
  ]);
  expect(sent).toEqual([C_MELEE_DISPOSE.of({ generalId: [FIRST, SECOND, ...others.slice(0, -1)] })]);
});

test('the tutorials of retreat and journey fill every slot, or take all there are, and confirm', async () => {
  await enterForSelection();
  const pupil = new Pupil();
  for (const outing of [AshramManager.getInstance(), TravelManager.getInstance()]) {
    vi.spyOn(outing, 'needToGuide', 'get').mockReturnValue(1);
  }
  const [retreat, journey] = [PreFightAshramManager.getInstance(), PreFightTravelManager.getInstance()];
  // Taken before the lesson starts: the first five shown are the ones it should have the pupil
  // tap, in that order.
  const firstFive = retreat.getMasterShowList().slice(0, 5);
  await selection.open(1008);
  // The pupil does what the lesson points at until the panel has closed, which takes the final tap
  // on the confirm button.
  await pupil.follow(() => !selection.isOpen);
  expect(retreat.getSeletedList()).toEqual(firstFive.map(({ id }) => id));
  // With two generals for five slots the lesson can't reach the full count, and has to go on to
  // the button once both are taken.
  vi.spyOn(MasterManager.getInstance(), 'getMasterList').mockReturnValue(firstFive.slice(0, 2));
  await selection.open(journey.battleType);
  await pupil.follow(() => !selection.isOpen);
  expect(TravelManager.getInstance().generalList).toEqual([{ generalId: FIRST }, { generalId: SECOND }]);
});
