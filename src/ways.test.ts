/*
 * Walks through the ways that lead to the game's screens and checks that each opens something and
 * can be left again. The tests only collect ways, as pairs of a name and a function: from jump
 * codes, buttons, buildings, activity icons and the icons of the war maps. walk then takes them
 * one after another in the same running game, so each way has to leave the world as it found it.
 */
import { expect, it } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { BOTTOM_BUTTONS, RIGHT_BUTTONS } from '#city/hud/barButtons';
import { HudHeadView } from '#city/hud/head/HudHeadView';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { MainCityBuildItem } from '#city/mainCity/MainCityBuildItem';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { worldAtRest } from '#core/app/openScreen';
import { ConfigPack } from '#core/config/ConfigPack';
import { clock, resources, stage } from '#engine';
import { FunctionId } from '#protocol';
import { playUntil } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { sendGm } from '#testing/property';
import { tap } from '#testing/screen';
import { leave, passTime, watchChanges } from '#testing/screenTests';
import { JumpCodes } from '#ui/util/JumpCodes';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';

const bus = () => GameDispatcher.getInstance();
const hud = () => MainUIManager.getInstance();

/** No screen goes by 2301; the other only names a way to obtain an item. */
const DEAD_CODES = [JumpCodes.CODE_2301, JumpCodes.CODE_RECHARG_ACTIVITY];
/** The fields of the tables that hold a jump code. */
const CODE_FIELDS = ['ui_code', 'uiCode', 'jump_id'];

type Way = readonly [name: string | number, go: () => void];

/**
 * The map being left is read when the event is sent, so the function suits whichever map a way has
 * led to.
 */
const goHome = () => bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY, oldType: hud().curMapType });

/** Takes each way to its screen and back. What fails is listed, so that one run tells of every dead end. */
async function walk(ways: readonly Way[], goBack = goHome): Promise<void> {
  // Waits until the world is quiet before watching starts, so that what was still opening is not
  // credited to the first way.
  await worldAtRest();
  await passTime();
  const notices = watchNotices();
  const deadEnds: string[] = [];
  for (const [name, go] of ways) {
    const changes = watchChanges();
    // Remembered before the way is taken, to tell afterwards whether it has changed the map.
    const map = hud().curMapType;
    // Drops the notices of the way before, so that said holds only those of this one.
    notices();
    go();
    await passTime();
    // A map comes only once its picture has.
    await resources.idle();
    await passTime();
    const said = notices();
    // Views on the message layer do not count, since a notice is no screen.
    const hasOpened = changes.newViews().some((view) => view.parent !== LayerManager.msgLayer);
    if (!hasOpened || said.includes(LanguageUtil.getLanguage(447))) deadEnds.push(`${name} opens nothing: ${said}`);
    // On the same map the way itself is enough to tell leave how the screen was opened. If the map
    // has changed, goBack is given as well to return from it.
    await leave(hud().curMapType === map ? go : { open: go, leave: goBack }, changes);
    // What still differs after leaving is a failure too: it would spoil the ways that follow.
    deadEnds.push(...changes.list().map((change) => `${name}: ${change}`));
  }
  expect(deadEnds).toEqual([]);
}

/**
 * Searches objects and arrays to any depth. From { ui_code: 12, rows: [{ jump_id: 0 }, { jump_id:
 * 7 }] } it gathers [12, 7]: a 0 stands for no code, and numbers in other fields are passed over.
 */
function codesIn(value: unknown): number[] {
  if (typeof value !== 'object' || value === null) return [];
  return Object.entries(value).flatMap(([key, inner]) =>
    typeof inner === 'number' && CODE_FIELDS.includes(key) && inner !== 0 ? [inner] : codesIn(inner),
  );
}

/** The icons whose names begin so. */
const idsOf = (group: string) =>
  Object.entries(ActivityIconConst).flatMap(([name, id]) => (name.startsWith(`${group}_`) ? Number(id) : []));

async function codesOfTables(): Promise<number[]> {
  const codes: number[] = [];
  const pack = new ConfigPack(await resources.load('res_mpt', 'binary'));
  // The codes are gathered by the callback; Array.from only runs the reading to its end, and its
  // result is dropped.
  Array.from(pack.read((_name, table) => codes.push(...codesIn(table))));
  return codes;
}

it('leads to a screen by every jump code of the game and of its tables', async () => {
  await enterHud();
  const named = Object.values(JumpCodes).filter((code) => typeof code === 'number');
  // The same code may be named in the game and in several tables, so doubles are removed. The sort
  // needs its comparison, because the default one orders numbers as text, with 100 before 20.
  const codes = [...new Set([...named, ...(await codesOfTables())])].sort((a, b) => a - b);
  // Compares in both directions: a new code without a screen fails, and so does a listed dead code
  // that has come to life. The order counts, so DEAD_CODES must be ascending.
  expect(codes.filter((code) => !OpenLinkUtil.checkHasOpenCode(code))).toEqual(DEAD_CODES);
  const living = codes.filter((code) => !DEAD_CODES.includes(code));
  await walk(living.map((code) => [code, () => OpenLinkUtil.open(code)]));
});

it('leads to a screen from every building and every button of the main screen', async () => {
  await enterHud();
  const buttonIds = [...BOTTOM_BUTTONS, ...RIGHT_BUTTONS].map(([iconId]) => iconId);
  // The icons are looked up at the moment of the tap, as the HUD may have changed on the ways
  // before. The buttons of the head view are found once and named by their picture.
  await walk([
    ...[...buttonIds, ActivityIconConst.ICON_COUNTRY_WAR].map((id): Way => [id, () => tap(hudIcon(id))]),
    ...shownIn(shownIn(stage, HudHeadView)[0], SimpleButton).map((it): Way => [it.source, () => tap(it)]),
  ]);
  hud().switchUI(false);
  const buildings = shownIn(stage, MainCityBuildItem);
  // An empty list would pass walk without testing anything, so a fair number of buildings is
  // demanded first.
  expect(buildings.length).toBeGreaterThan(9);
  await walk(
    buildings.map((item) => [
      item.getConfigVo().name,
      () => {
        // The building is brought into view before it is tapped. The clock is moved on by 400 so
        // that the movement can run, and only then is the place on the stage worked out.
        bus().emit(EventName.MAINCITY_BUILD_SHOW_TO, { id: item.getConfigVo().id });
        clock.advance(400);
        tap(item.localToStage(0, 10));
      },
    ]),
  );
});

it('leads to a screen from the icon of every activity', async () => {
  await enterHud();
  // Opens each function on the server, since an icon whose function is closed would be missing
  // from the list.
  for (const id of Object.values(FunctionId)) sendGm(`open function ${id}`);
  await worldAtRest();
  await passTime();
  const up = ActivityIconManager.getInstance().getRightUpIconList();
  const isDown = (sortId: number) => up.every((icon) => icon.sortId !== sortId);
  // The totem is bought, and its offer over.
  expect(idsOf('SORT_ID').filter(isDown)).toEqual([ActivityIconConst.SORT_ID_TOTEM_RECHARGE]);
  // It leads out of the game.
  const inside = up.filter(({ sortId }) => sortId !== ActivityIconConst.SORT_ID_FB);
  // Sends the event of a tap instead of tapping, so it does not matter where an icon lies.
  await walk(inside.map(({ sortId }) => [sortId, () => bus().emit(EventName.ACTIVITY_ICON_TAP, sortId)]));
});

it.each([
  ['ICON_WAR', EventName.ENTER_COUNTRY_WAR_SCENE],
  ['ICON_MELEE', EventName.ENTER_MELEE_SCENE],
  ['ICON_DEFENSE', EventName.ENTER_DEFENSE_SCENE],
] as const)('leads to a screen from every %s of a war map', async (group, entry) => {
  await enterHud();
  const enter = () => bus().emit(entry, undefined);
  enter();
  // The icons of a war map come some time after the entry is asked for, so the test waits until
  // the whole group is on the stage.
  await playUntil(() => idsOf(group).every((id) => hud().getIcon(id)?.onStage));
  await settle(2000);
  // A way that leaves the war map has to come back to it and not to the main city, where these
  // icons could not be tapped; hence enter takes the place of goHome.
  await walk(
    idsOf(group).map((id) => [id, () => tap(hudIcon(id))]),
    enter,
  );
});
