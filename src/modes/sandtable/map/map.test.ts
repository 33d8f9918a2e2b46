/*
 * Plays the sand table in a running client and checks what the stage shows. The first four tests
 * go through `enterMap`, which takes a player to the HUD, emits the entry event and waits until
 * the map is current and touch is free again. The last one spoils the entry beforehand, so it
 * emits the event itself and expects the old map back. Managers are reached through their
 * singletons, so a test changes the same state that the views draw from.
 */
import { expect, test, vi } from 'vitest';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { MainCity } from '#city/mainCity/MainCity';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { TouchLock } from '#core/app/TouchLock';
import { UrlManager } from '#core/app/UrlManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { type Box, resources, stage } from '#engine';
import { C_ENTER_SANDTABLE, M_SANDTABLE_ID } from '#protocol';
import { isShown, playUntil } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { type TestPlayer, untilInWorld } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { drag, pixelAt, screenshot } from '#testing/screen';
import { SandFightBuildMenu } from '../hud/SandFightBuildMenu';
import { SandFightSceneView } from '../hud/SandFightSceneView';
import type { TilePath } from '../model/FindPathUtils';
import { SandTableManager } from '../SandTableManager';
import { SandTableMap } from './SandTableMap';
import { Tile } from './Tile';
import { TileMap } from './TileMap';
import { TilePlate } from './TilePlate';

const MIDDLE = { x: 640, y: 400 };

const map = () => SandTableManager.getInstance();
const enter = () => GameDispatcher.getInstance().emit(EventName.ENTER_SAND_TABLE);
const isThere = () => MainUIManager.getInstance().curMapType === MAP_TYPE.SAND_TABLE;
const isFree = () => !TouchLock.getInstance().isLocked;

async function enterMap() {
  const player = await enterHud();
  enter();
  // The map type alone is not enough: the entry also locks touch, and the map is ready for a test
  // only when that lock is gone.
  await playUntil(() => isThere() && isFree());
  return player;
}

/** All views that the map has made, also those that rest. */
const tilesIn = (box: Box): Tile[] => (box instanceof Tile ? [box] : box.children.flatMap(tilesIn));
const shownTiles = () => shownIn(stage, Tile);

test('after long scrolling and on a wider stage there are no more views than once were in sight, in order', async () => {
  await enterMap();
  let most = 0;
  const tileMap = firstShown(TileMap);
  // Counts at every move of the map, since the peak may fall in the middle of a scroll and not
  // where it comes to rest.
  tileMap.addEventListener(TileMap.POS_CHANGE, () => (most = Math.max(most, shownTiles().length)));
  for (const [dx, dy] of [
    [-500, -200],
    [-400, 250],
    [300, -250],
    [500, 300],
    [450, -100],
    [-300, -280],
  ]) {
    drag(MIDDLE, dx, dy);
    await settle(1500);
  }
  // Compares all views ever made with the peak in sight: one view more would mean that a new one
  // was made while another rested.
  expect(tilesIn(stage)).toHaveLength(most);
  stage.fit(1560, 720);
  await settle();
  // Row first, then column, as one number: tile (36, 2) gives 2036. The set below drops repeats,
  // so two views on one tile fail as well as a wrong order.
  const order = shownTiles().map(({ tileX, tileY }) => tileY * 1000 + tileX);
  expect(order).toEqual([...new Set(order)].sort((a, b) => a - b));
  expect(tilesIn(stage)).toHaveLength(Math.max(most, order.length));
  await screenshot('sand-wide');
  expect(shownIn(stage, TilePlate)).toHaveLength(shownTiles().filter((tile) => tile.tileVo).length);
  // Nothing is awaited after this jump, so the plates must go within the call. `every` is true for
  // an empty list, so the `false` also shows that tiles are in sight.
  firstShown(SandTableMap).moveToTile(36, 2);
  expect([shownTiles().every((tile) => tile.tileVo), shownIn(stage, TilePlate)]).toEqual([false, []]);
});

test('a tile set that comes late draws its tiles then', async () => {
  await enterMap();
  const scene = firstShown(SandTableMap);
  const meadow = { x: 640, y: 150 };
  const green = pixelAt(meadow.x, meadow.y);
  map().parseTMXData(await resources.load(UrlManager.getSandTableMapDataURL(1), 'xml'));
  // Away and back without a pause, so that the tiles are set again before a picture can come in;
  // the spot is still nearly black then.
  scene.moveToTile(5, 3);
  scene.moveToTile(10, 25);
  expect(Math.max(...pixelAt(meadow.x, meadow.y))).toBeLessThan(20);
  await settle();
  expect(pixelAt(meadow.x, meadow.y)).toEqual(green);
});

test('a march takes no touch on its way, also over one tile, and leaves none locked when the map goes', async () => {
  await enterMap();
  const scene = firstShown(SandTableMap);
  const arrived = vi.fn();
  // A path of one tile is no march: touch stays free, and the later list of calls shows that
  // 'none' was never reported.
  scene.showMoveBody([[10, 25]], arrived, null, 'none');
  expect(isFree()).toBe(true);
  const path: TilePath = [
    [10, 25],
    [10, 25],
  ];
  scene.showMoveBody(path, arrived, null, 'there');
  // The length is checked because the march must leave the caller's path as it was; the same array
  // is used again below.
  expect([isFree(), path.length]).toEqual([false, 2]);
  await settle(300);
  expect([isFree(), arrived.mock.calls]).toEqual([true, [['there']]]);
  scene.showMoveBody(path, arrived, null, 'never');
  // The map changes while the third march is under way: its callback must stay silent, yet its
  // touch lock must be released.
  GameDispatcher.getInstance().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
  await settle(2000);
  expect([isFree(), arrived.mock.calls.length, isShown(SandTableMap)]).toEqual([true, 1, false]);
});

test('the menu over a camp closes when the camp goes', async () => {
  await enterMap();
  const scene = firstShown(SandTableMap);
  scene.moveToTile(12, 30, true);
  await settle(1500);
  expect(firstShown(SandFightBuildMenu).buildVo?.id).toBe(1000);
  // Another camp goes first, to show that the menu heeds only its own. Both checks follow without
  // a wait, so it must close during the removal.
  map().removeMonsters([1001]);
  expect(isShown(SandFightBuildMenu)).toBe(true);
  map().removeMonsters([1000]);
  expect(isShown(SandFightBuildMenu)).toBe(false);
});

const MAP_FILE = 'getSandTableMapDataURL';

test.each<[string, (player: TestPlayer) => unknown]>([
  ['is refused', () => SocketProxy.getInstance().receiveMsg(M_SANDTABLE_ID.MSG, M_SANDTABLE_ID.of({ sandtableId: 9 }))],
  ['finds no map file', () => vi.spyOn(UrlManager, MAP_FILE).mockReturnValue('resource/assets/map/sandTable/no.xml')],
  ['finds a file that is no map', () => vi.spyOn(UrlManager, MAP_FILE).mockReturnValue('resource/version.xml')],
  ['loses the connection', ({ control }) => control({ do: 'cutAt', at: C_ENTER_SANDTABLE.CMD })],
])('an entry that %s opens the clouds over the old map', async (_, disturb) => {
  const player = await enterHud();
  // The disturbance has to be in place before the entry starts.
  await disturb(player);
  enter();
  expect(isFree()).toBe(false);
  // A failed entry must also give up its lock, or this wait would not end.
  await playUntil(isFree);
  await untilInWorld(player);
  expect([isThere(), isShown(SandFightSceneView), isShown(MainCity)]).toEqual([false, false, true]);
});
