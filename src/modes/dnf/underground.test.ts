// Runs through the underground dungeon, by taps. The sample's floors are in `undergroundFloors.ts` of the devserver.
import { expect, test } from 'vitest';
import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { DnfMallPanel } from '#economy/dnfMall/DnfMallPanel';
import { stage } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { DnfTileState } from '#protocol';
import { isShown, leaveResult, playToResult, playUntil, press } from '#testing/dungeons';
import { buttonPictured, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { takeRewards } from '#testing/rewards';
import { screenshot } from '#testing/screen';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { PrivilegePanel } from '#welfare/privilege/PrivilegePanel';
import { GoCityConst } from '../gocity/GoCityConst';
import { GoCityItem } from '../gocity/menu/GoCityItem';
import { DnfManager, DnfSweepState } from './DnfManager';
import { DnfPao } from './map/DnfPao';
import { DnfTileItem } from './map/DnfTileItem';
import { DnfTileLight } from './map/DnfTileLight';
import { DnfFightPanel } from './panels/DnfFightPanel';
import { DnfHeadItem } from './panels/DnfHeadItem';
import { DnfPassView } from './panels/DnfPassView';
import { DnfSceneUIPanel } from './panels/DnfSceneUIPanel';
import { DnfSweepStrip } from './panels/DnfSweepStrip';
import { DnfTeamPanel } from './panels/DnfTeamPanel';

/**
 * Row first, then column, as in `tileAt`; `walk` takes a route as a list of these pairs.
 */
type Place = [row: number, column: number];

/**
 * The outcome of the fights rests on these ids: at row 11, column 14, general 1046 loses and 1001
 * then wins.
 */
const [VETERAN, RECRUIT] = [1001, 1046];

const dungeon = () => DnfManager.getInstance();
const place = () => [dungeon().curTileVo?.row, dungeon().curTileVo?.col];
/**
 * The order matters, because the door test slices off the first two entries to compare floor and
 * place alone.
 */
const progress = () => [dungeon().floor, place(), dungeon().boxCount, dungeon().skillList];

/**
 * Searches only the tiles on the stage, so a floor must be drawn before it is called. A missing
 * tile throws with its coordinates instead of passing undefined on to `press`.
 */
function tileAt(row: number, column: number): DnfTileItem {
  const item = shownIn(stage, DnfTileItem).find(({ vo }) => vo?.row === row && vo.col === column);
  if (!item) throw new Error(`The floor has no tile at ${row}, ${column}`);
  return item;
}

const button = (picture: string) => buttonPictured(stage, picture);

/**
 * Goes the player's way, through the menu at the city gate, and picks the entry by its type, not
 * its position. A floor above 0 is the sign that the dungeon's state is there.
 */
async function openDungeon(): Promise<void> {
  OpenLinkUtil.open(OpenLinkUtil.CODE_GO_CITY);
  await settle();
  await press(shownIn(stage, GoCityItem).filter(({ data }) => data.type === GoCityConst.TYPE_DNF)[0]);
  await playUntil(() => dungeon().floor > 0);
  await settle();
}

/** Taps one tile after the other, and takes the rewards on the way. */
async function walk(...route: Place[]): Promise<void> {
  for (const [row, column] of route) {
    await press(tileAt(row, column));
    // An open reward panel also ends the wait, because the walk can still count as under way until
    // that panel is closed: `showGain` goes on only from there.
    await playUntil(() => !DnfPao.vo && (!dungeon().isDnfIng || isShown(ShowRewardPropPanel)));
    if (isShown(ShowRewardPropPanel)) await takeRewards();
    await settle();
  }
}

/**
 * For a tile whose fight ends in a reward panel without a result screen. It fails by waiting in
 * vain if the fight is lost.
 */
async function beat(row: number, column: number): Promise<void> {
  await press(tileAt(row, column));
  await playUntil(() => isShown(ShowRewardPropPanel));
  await takeRewards();
}

/**
 * Waits for the alert both to come and to go, so that the next tap does not land while the
 * question is still open.
 */
async function answerAt(row: number, column: number, label: string): Promise<void> {
  await press(tileAt(row, column));
  await playUntil(() => isShown(Alert));
  await selection.answer(label);
  await playUntil(() => !isShown(Alert));
  await settle();
}

/** From the open team panel. */
async function choose(generalId: number): Promise<void> {
  await press(firstShown(DnfHeadItem));
  // Slots with a `masterId` above 0 hold a general; they are pressed first so that the former
  // choice does not stay beside the new one.
  for (const slot of shownIn(selection.panel, PrepFightShowItem)) if (slot.masterId > 0) await press(slot);
  selection.pick(generalId);
  selection.confirm();
  // The panel is closed only once the manager lists the general, so a caller can walk at once.
  await playUntil(() => dungeon().fighters.some(({ id }) => id === generalId));
  firstShown(DnfTeamPanel).close();
}

test('gains, the shop, a lost fight and the next general, a quick and a manual victory', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  await openDungeon();
  await press(tileAt(12, 9));
  // A call to `notices` gives what has come since the one before: this text is absent from the
  // next check, though nothing resets the list in between.
  expect(notices()).toEqual(['請選擇一名探險的武將']);
  await choose(RECRUIT);
  await walk([12, 9], [11, 9], [11, 8], [11, 7], [11, 6]);
  // One box has been opened and no skill gained yet, so the count is 1 and the skill list empty.
  expect([notices(), progress()]).toEqual([['獲得進階虎符x2'], [2, [11, 6], 1, []]]);
  await walk([11, 5], [11, 4]);
  await playUntil(() => isShown(DnfMallPanel));
  await settle();
  await press(button('buyBtn'));
  firstShown(DnfMallPanel).close();
  await expectServerAgrees(player, progress);

  // Over tiles that are already empty, in one go.
  await walk([11, 9], [11, 10], [11, 11], [11, 12], [11, 13], [11, 14]);
  // The notice names the buff, while the manager keeps the id of the skill that gives it.
  expect([notices().at(-1), dungeon().skillList]).toEqual(['獲得增益：龍脈', [2802]]);
  await playUntil(() => textsOf(firstShown(DnfFightPanel)).includes('牛二不敵敗退'));
  await screenshot('underground-lost');
  // A lost fight leaves the team one tile short of the enemy, at column 13, and marks the general
  // as dead. That is why the next tap on column 14 asks for a general again.
  expect([place(), dungeon().isGeneralDead(RECRUIT)]).toEqual([[11, 13], true]);
  firstShown(DnfFightPanel).close();
  await press(tileAt(11, 14));
  expect(notices()).toEqual(['請選擇一名探險的武將']);
  await choose(VETERAN);
  await beat(11, 14);

  // Before this press a victory went straight to the rewards; after it the fight at row 9, column
  // 12 is played through to a result screen.
  await press(firstShown(CheckBox, firstShown(DnfSceneUIPanel)));
  await walk([11, 9], [10, 9], [9, 9], [9, 10], [9, 11]);
  await press(tileAt(9, 12));
  await playToResult();
  await leaveResult();
  await playUntil(() => isShown(DnfSceneUIPanel));
  await settle();
  expect([place(), tileAt(9, 12).vo?.state]).toEqual([[9, 12], DnfTileState.GO_GET]);
  await expectServerAgrees(player, progress);
});

test('a door that is declined, then taken; the deepest one ends the run', async () => {
  const player = await enterHud();
  await openDungeon();
  await press(button('teamBtn'));
  await choose(VETERAN);
  await walk([12, 9], [11, 9], [10, 9], [9, 9], [8, 9]);
  await beat(7, 9);
  await answerAt(6, 9, '取消');
  // Declining must change neither floor nor place: the team still stands at row 7, in front of the
  // door at row 6.
  expect(progress().slice(0, 2)).toEqual([2, [7, 9]]);
  await answerAt(6, 9, '確定');
  await playUntil(() => dungeon().floor === 3);
  await settle();
  // The tiles of the last floor serve this one too, and keep none of their lights.
  const open = [...dungeon().tileDic.values()].filter(({ state }) => state === DnfTileState.GO_NO);
  // Expects one light for each side that is not in `maskList`: a tile with one entry adds 3, a
  // tile with four adds none. Lights left over from the floor before would make the stage show
  // more than this sum.
  const closedSides = open.reduce((sum, { maskList }) => sum + 4 - maskList.length, 0);
  expect(shownIn(stage, DnfTileLight)).toHaveLength(closedSides);

  await walk([11, 9]);
  await beat(10, 9);
  await walk([9, 9], [8, 9], [7, 9]);
  await beat(6, 9);
  // Unlike the door at row 6 of the floor above, this one raises no question but leads to the
  // closing view.
  await press(tileAt(5, 9));
  await playUntil(() => isShown(DnfPassView));
  await settle();
  await screenshot('underground-passed');
  await press(button('backBtn'));
  // Leaving the view puts the dungeon back on floor 1, so the wait also proves that the run has
  // ended.
  await playUntil(() => dungeon().floor === 1);
  expect(isShown(DnfPassView)).toBe(false);
  await expectServerAgrees(player, progress);
});

test('a sweep, once the card is bought', async () => {
  const player = await enterHud();
  await openDungeon();
  await press(button('sweepBtn'));
  // Without the card the sweep button leads to the purchase; the same button, pressed again after
  // it, leads to the sweep's own settings.
  await press(button('btn_buy'));
  await takeRewards();
  firstShown(PrivilegePanel).close();
  await press(button('sweepBtn'));
  await press(button('btn_add'));
  expect(textsOf()).toEqual(expect.arrayContaining(['1分鐘', '100']));
  await press(button('okBtn'));
  await playUntil(() => dungeon().sweepState === DnfSweepState.RUNNING);
  // Accepts 00:01:00 to 00:01:09 and 00:00:40 to 00:00:59, so a countdown from one minute may be
  // up to 20 seconds old when it is read.
  expect(textsOf(firstShown(DnfSweepStrip))).toEqual([expect.stringMatching(/^00:0(1:0|0:[45])\d$/)]);
  // Has the server finish the sweep, which spares the test the minute of waiting.
  sendGm('finish outing');
  await playUntil(() => textsOf().includes('掃蕩完成'));
  await press(button('sweepBtn'));
  await screenshot('underground-sweep');
  await press(button('btn_rec'));
  await takeRewards();
  await expectServerAgrees(player, () => dungeon().sweepState);
});
