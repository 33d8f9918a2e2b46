/*
 * Plays the crusade and cut-area maps through their real screens, with a short table test of the
 * stage layouts before them. The tests enter the game, open a screen by event or jump code, press
 * its buttons and read back texts, bubbles, notices and the hub's dot. Some states are reached by
 * handing the client a record or a claimed list directly. Where claims or fights have really been
 * made, `expectServerAgrees` compares the two sides, so in the tier tests it stands before any
 * list is set by hand.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { RoleManager } from '#core/role/RoleManager';
import { Box, stage } from '#engine';
import { DupConst } from '#protocol';
import { giveRecord, giveRecords, isShown, press, recordOf } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { doubleTap, tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { Effect } from '#ui/effect/Effect';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { DupChallengeMainManager } from '../challenge/DupChallengeMainManager';
import { DupCruSadeConst } from '../crusade/DupCruSadeConst';
import { DupCruSadeManager } from '../crusade/DupCruSadeManager';
import { DupCruSadeStagePanel } from '../crusade/DupCruSadeStagePanel';
import { DupCruSadeView } from '../crusade/DupCruSadeView';
import { DupCutAreaAwardItem } from '../cutArea/DupCutAreaAwardItem';
import { DupCutAreaChapterView } from '../cutArea/DupCutAreaChapterView';
import { DupCutAreaConst } from '../cutArea/DupCutAreaConst';
import { DupCutAreaManager } from '../cutArea/DupCutAreaManager';
import { DupExpeditionConst } from '../expedition/DupExpeditionConst';
import { DupExpeditionPropGrid } from './DupExpeditionPropGrid';
import { DupSourceItemBase } from './DupSourceItemBase';

const { TYPE_CRUSADE, TYPE_CUTAREA } = DupConst;
const SWORDS = 10028;
const [STEP_TALLY, REFINE_STONE] = [130004, 131003];

/**
 * The hub's dot for a kind: 1 when lit, 0 when not, as `reportDot` hands it over.
 */
const dotOf = (type: number) => DupChallengeMainManager.getInstance().getFlagValue(type);

/**
 * The screen is looked at only after the replies have come and the display has settled; sooner, it
 * could still lack its data.
 */
async function open(event: typeof EventName.OPEN_DUP_CRUSADE_PANEL): Promise<void> {
  GameDispatcher.getInstance().emit(event);
  await allAnswered();
  await settle();
}

async function openCrusade() {
  const player = await enterHud();
  await open(EventName.OPEN_DUP_CRUSADE_PANEL);
  return { player, view: firstShown(DupCruSadeView), notices: watchNotices() };
}

/**
 * The places, from 0, of the markers that carry the swords effect: [2] means the third city alone.
 * The empty array drops a marker from the result.
 */
const swordsOn = ({ markers }: DupCruSadeView) =>
  markers.cells.flatMap((marker, place) =>
    shownIn(marker, Box).some((it) => it instanceof Effect && it.effectId === SWORDS) ? place : [],
  );

// Each row holds a kind's layouts, a chapter number, a stage's `sort` and the x and y expected for
// it.
test.each([
  [DupExpeditionConst, 1, 1, 152, 275],
  [DupExpeditionConst, 6, 10, 1000, 245],
  [DupCruSadeConst, 5, 8, 860, 90],
  [DupCutAreaConst, 4, 10, 1050, 65],
])('the layouts take turns: %#', (layouts, number, sort, x, y) => {
  expect(layouts.getBuildPos(number, sort)).toEqual({ x, y });
});

test('the crusade’s markers, arrows and refusals follow the record and the level', async () => {
  const { view, notices } = await openCrusade();
  const look = () => [view.leftArrow.visible, view.rightArrow.visible, swordsOn(view)];
  // The first chapter has no page to its left, and the third city is the current one.
  expect(look()).toEqual([false, true, [2]]);
  // The fourth city lies behind the current one, so this press brings the first of the two notices
  // checked further down.
  await press(view.markers.cells[3].gFace);
  await press(view.rightArrow);
  expect(look()).toEqual([true, true, []]);

  // Neither one record nor the whole list, which comes after a lost connection, turns the page.
  const inLastChapter = { type: TYPE_CRUSADE, curlDup: 15033, maxDup: 15032 };
  // The current city now lies in chapter 5, yet the view must stay on chapter 2 after either kind
  // of message.
  for (const give of [giveRecord, giveRecords]) {
    give(inLastChapter);
    expect(textsOf(view)).toContain('第2章');
  }
  // Three taps, for chapters 2, 3 and 4, lead to the fifth and last, where the right arrow goes
  // out.
  for (let chapter = 2; chapter < 5; chapter++) tap(view.rightArrow);
  // City 15033 is current, but below level 200 its chapter is closed, so no marker carries swords.
  expect(look()).toEqual([true, false, []]);
  expect(textsOf(view)).toEqual(expect.arrayContaining(['第5章', '200級開啟本章']));
  await press(view.markers.cells[0].gFace);
  expect(notices()).toEqual(['請先通過前面的關卡', '主公達到200級後方可進入']);

  // With the level reached and the same record given again, the chapter's first city gets the
  // swords it lacked before.
  RoleManager.getInstance().roleInfo.playerLvl = 200;
  giveRecord(inLastChapter);
  await settle();
  expect(swordsOn(view)).toEqual([0]);
  // A current id of 0 with 15040 passed leaves no city to fight: the swords go, and the page
  // stays.
  giveRecords({ type: TYPE_CRUSADE, curlDup: 0, maxDup: 15040 });
  expect(look()).toEqual([true, false, []]);
  // Both taps must count, turning from chapter 5 to chapter 3.
  doubleTap(view.leftArrow);
  expect(textsOf(view)).toContain('第3章');
});

test('a passed city is swept, the current one fought, and neither without fights left', async () => {
  const { player, view, notices } = await openCrusade();
  // Gathers what the event carries from here on, so the last check can tell how many fights were
  // prepared.
  const openings = recordData(EventName.OPEN_PREP_FIGHT_SELECT_PANEL);
  await press(view.markers.cells[0].gFace);
  const panel = firstShown(DupCruSadeStagePanel);
  // A passed city shows two prizes; the current one, opened below, shows three.
  expect(shownIn(panel, DupExpeditionPropGrid)).toHaveLength(2);
  await press(panel.fightButton);
  // A sweep goes through the army selection as well, and uses up one fight: 4 are left, and the
  // purchase makes it 5.
  selection.confirm();
  await takeRewards();
  expect(textsOf(panel)).toContain('剩餘次數：4');
  await press(panel.buyButton);
  await selection.answer('確定');
  await allAnswered();
  expect(textsOf(panel)).toContain('剩餘次數：5');

  panel.close();
  await press(view.markers.cells[2].gFace);
  expect(shownIn(panel, DupExpeditionPropGrid)).toHaveLength(3);
  // Reads off the notices so far, so that the check below sees the refusal alone.
  notices();
  // Set on the client's record only, which is enough for the button to refuse.
  recordOf(TYPE_CRUSADE).passTimes = 0;
  await press(panel.fightButton);
  expect(notices()).toEqual(['今日挑戰次數已用完']);
  // Only the sweep of the first city got as far as the army selection; the refused fight added no
  // second entry.
  expect(openings).toEqual([{ cityId: 15001, battleType: 10, isSweep: true }]);
  await expectServerAgrees(player);
});

test('a crusade tier is claimed once, and the next takes its place', async () => {
  const { player, view, notices } = await openCrusade();
  const manager = DupCruSadeManager.getInstance();
  // The id of the tier on show, the button's bubble and the hub's dot, which must change together.
  const state = () => [manager.curAwardBaseVo?.id, view.awardButton.hasBubble, dotOf(TYPE_CRUSADE)];
  expect(state()).toEqual([1, true, 1]);
  await press(view.awardButton);
  await takeRewards();
  expect(state()).toEqual([2, false, 0]);
  // Tier 2 is on show but not earned, so this press yields the first of the two refusals checked
  // at the end.
  await press(view.awardButton);
  await expectServerAgrees(player, () => manager.awardGainIdList);
  // With all six claimed the last tier stays on show, and pressing it tells that it has been
  // claimed.
  manager.setClaimed([1, 2, 3, 4, 5, 6]);
  await press(view.awardButton);
  expect([state(), notices()]).toEqual([[6, false, 0], expect.arrayContaining(['尚未達到領取條件', '已領取'])]);
});

test('the cut-area counts and claims by the land on show', async () => {
  const player = await enterHud();
  await open(EventName.OPEN_DUP_CUTAREA_PANEL);
  const [view, manager, notices] = [firstShown(DupCutAreaChapterView), DupCutAreaManager.getInstance(), watchNotices()];
  // The count against the tier's goal, the bubble for a claimable tier, and the stamp for a land
  // with all its tiers claimed.
  const box = () => [
    textsOf(view).find((text) => /^\d+\/\d+$/.test(text)),
    view.awardBox.hasBubble,
    view.claimedStamp.visible,
  ];
  expect([box(), dotOf(TYPE_CUTAREA)]).toEqual([['2/2', true, false], 1]);
  await press(view.awardBox);
  const rows = shownIn(stage, DupCutAreaAwardItem);
  // The second tier asks for 10 cities and only 2 are passed.
  await press(rows[1].button);
  expect(notices()).toEqual(['尚未達成，無法領取']);
  await press(rows[0].button);
  await takeRewards();
  // The first tier gives way to the second, so the same 2 cities now count against 10.
  expect([box(), rows[0].button.visible, dotOf(TYPE_CUTAREA)]).toEqual([['2/10', false, false], false, 0]);
  await expectServerAgrees(player, () => manager.awardGainIdList);

  // Chapter 3 opens the next land, whose count starts anew: none of the 2 cities its first tier
  // asks for.
  manager.curShowChapter = 3;
  expect([box(), textsOf(view).includes('益州·第1章')]).toEqual([['0/2', false, false], true]);
  giveRecord({ type: TYPE_CUTAREA, curlDup: 21025, maxDup: 21024 });
  manager.curShowChapter = 1;
  // The count is not capped at the goal: 20 cities passed show as 20/10 while the tier for 10 is
  // unclaimed.
  expect(box()).toEqual(['20/10', true, false]);
  manager.setClaimed([11, 12, 13, 14]);
  // The second land's first tier keeps the hub's dot.
  expect([box(), dotOf(TYPE_CUTAREA)]).toEqual([['20/20', false, true], 1]);
});

// A jump code, an item, the ids of the first sources in order, and whether each has its button.
// The last row is an item that no cut-area city yields, so its list is empty.
test.each([
  [OpenLinkUtil.CODE_DUP_CRUSADE_MATERIAL, STEP_TALLY, [15001, 15002, 15005], [true, true, false]],
  [OpenLinkUtil.CODE_DUP_CUTAREA_MATERIAL, REFINE_STONE, [21001, 21003, 21005], [true, true, false]],
  [OpenLinkUtil.CODE_DUP_CUTAREA_MATERIAL, STEP_TALLY, [], []],
])('jump code %i lists the sources of item %i', async (code, tid, ids, haveButtons) => {
  await enterHud();
  OpenLinkUtil.open(code, { tid });
  await settle();
  const rows = shownIn(stage, DupSourceItemBase).slice(0, 3);
  expect([rows.map(({ data }) => data.id), rows.map(({ button }) => button.visible)]).toEqual([ids, haveButtons]);
  // The button leads on to a city's panel, known by its prize grids; with no row to press, none
  // may show.
  if (rows.length > 0) await press(rows[0].button);
  expect(isShown(DupExpeditionPropGrid)).toBe(rows.length > 0);
});
