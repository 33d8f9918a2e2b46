/*
 * Plays the sand table through its real screens and checks the outcome in the views, in the
 * player's food and against the server. The helpers enter the map by the menu, open the overview
 * and go from a row to the building or camp, whose menu the tests then use. Marches lock touches,
 * so the steps after one wait for the lock to go. One test searches and fights, one guards and
 * collects, and the last takes the routes away to see attacks refused.
 */
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { TouchLock } from '#core/app/TouchLock';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { C_QUIT_SANDTABLE } from '#protocol';
import { isShown, leaveResult, playToResult, playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot } from '#testing/screen';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GoCityItem } from '../gocity/menu/GoCityItem';
import { SandFightBuildMenu } from './hud/SandFightBuildMenu';
import { SandFightSceneView } from './hud/SandFightSceneView';
import { SandTableUtils } from './model/SandTableUtils';
import { SandFightCityPanel } from './panels/SandFightCityPanel';
import { SandFightInfoPanel } from './panels/SandFightInfoPanel';
import { SandFightRowBase } from './panels/SandFightRowBase';
import { SandFightManager } from './SandFightManager';
import { SandTableManager } from './SandTableManager';

const CAMP = 1000;
const PASTURE = 2;
/** The player's, but held by another. */
const STOREHOUSE = 3;
const WHITE_SANDS = 7;

const food = () => RoleManager.getInstance().roleInfo.foodGrass;
const map = () => SandTableManager.getInstance();
/**
 * Reduces each record to its id and tile, the part that is compared with the server.
 */
const records = () => map().tileDataByPos.map(({ id, tileX, tileY }) => [id, tileX, tileY]);

/** Presses the last button of a view that shows these words. */
async function pressButton(view: Parameters<typeof firstShown>[0], words: string): Promise<void> {
  // Takes the first shown view of the class but its last matching button, and throws when there is
  // none, so a missing caption is reported by name.
  const button = shownIn(firstShown(view), SimpleButton).findLast((it) => textsOf(it).includes(words));
  if (!button) throw new Error(`No button of ${view.name} says ${words}`);
  await press(button);
}

const marchIsOver = () => playUntil(() => !TouchLock.getInstance().isLocked);

async function enterByMenu(): Promise<void> {
  GameDispatcher.getInstance().emit(EventName.OPEN_GO_CITY_PANEL);
  await settle();
  await press(shownIn(stage, GoCityItem).filter((card) => card.data.name === '沙盤')[0]);
  // The map type has to change first: before the map is entered touches may not be locked yet, and
  // the wait for the lock would end too early.
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.SAND_TABLE);
  await marchIsOver();
}

async function openOverview(tab: string): Promise<void> {
  await press(firstShown(SimpleButton, firstShown(SandFightSceneView)));
  await press(
    firstShown(SandFightInfoPanel)
      .gTabBtns.getTabBtns()
      .filter((it) => it.label === tab)[0],
  );
}

/**
 * Gives undefined when no row of that id is shown, so the overview has to be open on the right
 * tab.
 */
const rowOf = (id: number) => shownIn(stage, SandFightRowBase).filter(({ data }) => data.id === id)[0];

/** From the overview's row to the building or camp itself, whose menu then opens. */
async function goTo(tab: string, id: number): Promise<void> {
  await openOverview(tab);
  // The first button of a row is the one that moves the camera, since the base row adds it before
  // any other.
  await press(shownIn(rowOf(id), SimpleButton)[0]);
  // Leaves the camera time to arrive, after which the menu must belong to the very record that was
  // asked for.
  await settle(1500);
  expect(firstShown(SandFightBuildMenu).buildVo?.id).toBe(id);
}

test('a player searches a mine and beats bandits, each after a march', async () => {
  const player = await enterHud();
  await enterByMenu();
  // Kept to work out the price of the march: 60 for six tiles, or 10 a tile.
  const foodBefore = food();
  await goTo('建築', WHITE_SANDS);
  await pressButton(SandFightBuildMenu, '搜索');
  await selection.answer('確定');
  await settle(500);
  await screenshot('sand-march');
  await marchIsOver();
  await playUntil(() => map().getTileDataById(WHITE_SANDS)?.hadSearch);
  // From (10, 25) to (8, 30) six tiles lie between.
  expect(food()).toBe(foodBefore - 60);

  await goTo('賊寇', CAMP);
  await pressButton(SandFightBuildMenu, '進攻');
  selection.pick(1001, 1004);
  selection.confirm();
  await selection.answer('確定');
  await marchIsOver();
  await playToResult();
  await leaveResult();
  // The beaten camp has to vanish from the records; the test goes on only when that has happened.
  await playUntil(() => !map().getRecord(CAMP));
  // The camera is still there.
  expect(textsOf(firstShown(SandFightSceneView))).toContain('座標 8，30');
  await screenshot('sand-after-battle');

  await openOverview('賊寇');
  const notices = watchNotices();
  // The second button of a camp's row is the search, so this one starts from the overview without
  // the camp's own menu.
  await press(shownIn(rowOf(CAMP + 1), SimpleButton)[1]);
  await selection.answer('確定');
  // The overview has to be gone soon after the answer, while the march is still under way.
  await settle(200);
  expect(isShown(SandFightInfoPanel)).toBe(false);
  await marchIsOver();
  let hasReport = false;
  // Reading the notices uses them up, so the flag keeps a report that has been seen once.
  await playUntil(() => (hasReport ||= notices().some((notice) => notice.startsWith('探子回報'))));
  await expectServerAgrees(player, records);
});

test('a player guards a building, reads of it, collects once, and goes home', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  await enterByMenu();
  await goTo('建築', PASTURE);
  await pressButton(SandFightBuildMenu, '駐守');
  selection.pick(1001, 1004);
  selection.confirm();
  // Waits until the second of the two chosen generals is known to stand in the pasture, for the
  // details opened next must list both.
  await playUntil(() => SandFightManager.getInstance().getMasterPostion(1004) === PASTURE);

  // The camera has stayed on it.
  await press({ x: 640, y: 360 });
  await pressButton(SandFightBuildMenu, '詳情');
  const panel = firstShown(SandFightCityPanel);
  // Compares the order too: the guards appear as they were picked.
  expect(shownIn(panel, MasterHeadGrid).map(({ tid }) => tid)).toEqual([1001, 1004]);
  await screenshot('sand-details');
  const foodBefore = food();
  await pressButton(SandFightCityPanel, '領取');
  await playUntil(() => isShown(ShowRewardPropPanel));
  // The reward window is closed before the second tap on the same claim button.
  firstShown(ShowRewardPropPanel).close();
  await settle();
  await pressButton(SandFightCityPanel, '領取');
  // Two taps bring 2000 once, not 4000, and the second is answered with a notice in place of a
  // reward.
  expect([food() - foodBefore, notices()]).toEqual([2000, ['現在沒有可以領取的產出']]);
  panel.onClickCloseHandler();

  await expectServerAgrees(player, records);
  await press(hudIcon(ActivityIconConst.ICON_COUNTRY_WAR));
  expect([MainUIManager.getInstance().curMapType, isShown(SandFightSceneView)]).toEqual([MAP_TYPE.MAIN_CITY, false]);
  // Going back to the city must also tell the server that the player has left the sand table.
  expect((await player.control({ do: 'status' })).requests).toContain(C_QUIT_SANDTABLE.CMD);
});

test('without a way there is no price, and attacks are refused in words, as is one that the server does not accept', async () => {
  await enterHud();
  await enterByMenu();
  // Stands in for a map on which no march can reach its goal, whatever the building.
  vi.spyOn(SandTableUtils, 'getNearestMarch').mockReturnValue(undefined);
  const notices = watchNotices();
  await goTo('建築', STOREHOUSE);
  await pressButton(SandFightBuildMenu, '奪回');
  await press({ x: 640, y: 360 });
  await pressButton(SandFightBuildMenu, '詳情');
  expect(textsOf(firstShown(SandFightCityPanel)).filter((words) => words.startsWith('消耗'))).toEqual([]);
  await pressButton(SandFightCityPanel, '奪回');
  // The menu and the panel have each refused once, hence the same notice twice. The panel is still
  // open, and no selection of generals has begun.
  expect([notices(), isShown(SandFightCityPanel), selection.isOpen]).toEqual([
    ['沒有可以到達那裡的道路', '沒有可以到達那裡的道路'],
    true,
    false,
  ]);
  // Sends the attack straight to the dispatcher with a made-up path, past the checks of the menu
  // and the panel, so that the refusal comes from the server.
  GameDispatcher.getInstance().emit(EventName.SEND_BUILD_ATTACK, {
    cityId: STOREHOUSE,
    path: [
      [0, 0],
      [0, 1],
    ],
  });
  await allAnswered();
  // Only the new notice is listed, as the earlier two have been read. The lock must be off, or a
  // refused attack would leave the player unable to tap.
  expect([notices(), TouchLock.getInstance().isLocked]).toEqual([['現在不能進攻那裡'], false]);
});
