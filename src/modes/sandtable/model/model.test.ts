/*
 * Checks the sand table's rules on small hand-made data: tile geometry, path finding, the choice
 * of a march, menus, guards, records and the cutting of tile sets. `mapFile` makes the grid and
 * `place` the buildings; both end up in the one `SandTableManager`, from which `SandTableUtils`
 * reads them. A test for marches therefore needs both.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { RoleManager } from '#core/role/RoleManager';
import { resources } from '#engine';
import { M_DEF_GENERAL_LIST, M_SAND_TABLE_DATA, M_SANDTABLE_MON_ADD, SandtableSceneBuildInfoSocketVo } from '#protocol';
import { testBitmap } from '#testing/screen';
import { buildingState } from '../panels/buildingState';
import { SandFightManager } from '../SandFightManager';
import { SandTableManager } from '../SandTableManager';
import { FindPathUtils, type TilePath } from './FindPathUtils';
import { SandTableUtils } from './SandTableUtils';
import { TilesetVo } from './TilesetVo';

/**
 * Both ids lie above 2 ** 53, where a number can't hold every integer: as numbers they would
 * become 9007199254740992 and 9007199254740996. An id that passes through a number on its way no
 * longer matches.
 */
const ME = '9007199254740993';
const OTHER = '9007199254740995';

beforeEach(() => {
  // Ownership is decided by comparing with this id, so it must be set before any march is looked
  // for.
  RoleManager.getInstance().roleInfo.playerID = ME;
});

const manager = () => SandTableManager.getInstance();
const elementOf = (xml: string) => new DOMParser().parseFromString(xml, 'text/xml').documentElement;

/** A map file in which the tiles of `#` are blocked and lie under fog. */
function mapFile(rows: readonly string[], layers = ['ground', 'block', 'fog']): Element {
  const [height, width] = [rows.length, rows[0].length];
  // The inner arrays turn into comma-separated text as well, so the rows '.#' and '..' give one
  // flat list, 0,1,0,0. All layers get the same list.
  const gids = rows.map((row) => [...row].map((letter) => Number(letter === '#'))).join();
  const data = layers.map((name) => `<layer name="${name}"><data encoding="csv">${gids}</data></layer>`).join('');
  const tileset = '<tileset firstgid="1" tilecount="1"/>';
  return elementOf(`<map width="${width}" height="${height}" tilewidth="256" tileheight="128">${tileset}${data}</map>`);
}

/** Buildings by id: tile, whose it is, who holds it. */
function place(buildings: Record<number, readonly [x: number, y: number, belongId?: string, ownerId?: string]>): void {
  // Number-like keys are walked in ascending order, whatever the order in the literal, so
  // buildings come in by id.
  const rows = Object.entries(buildings).map(([id, [x, y]]) => [id, { scene: 1, position_x: x, position_y: y }]);
  manager().parseBuildingData(Object.fromEntries(rows));
  // Matches the `scene: 1` of the rows above and is set before the server's list comes in.
  manager().currSceneTid = 1;
  const buildList = Object.entries(buildings).map(([id, [, , belongId = '0', ownerId = '0']]) => {
    return { id: Number(id), belongId, ownerId };
  });
  manager().setSceneData(M_SAND_TABLE_DATA.of({ buildList }));
}

test('a tile of a map of 5 rows and 3 columns has its place in pixels, and each middle leads back to it', () => {
  manager().parseTMXData(mapFile(['...', '...', '...', '...', '...']));
  const corners = [
    [0, 0],
    [2, 0],
    [0, 4],
    [2, 4],
  ].map(([x, y]) => SandTableUtils.tileToPixelCoords(x, y));
  // With 5 rows, tile (2, 4) starts at (2 - 4 + 5 - 1) * 256 / 2 + 128 = 384 across and (2 + 4) *
  // 128 / 2 + 64 = 448 down.
  expect(corners).toEqual([
    { x: 640, y: 64 },
    { x: 896, y: 192 },
    { x: 128, y: 320 },
    { x: 384, y: 448 },
  ]);
  // Runs one tile past each edge, where the results must be -1 or the size itself and not be
  // clamped or rounded towards zero.
  for (let x = -1; x <= 3; x++) {
    for (let y = -1; y <= 5; y++) {
      const [middle] = SandTableUtils.tilePathToPixelPath([[x, y]]);
      expect(SandTableUtils.pixelToTileCoords(middle.x, middle.y)).toEqual({ x, y });
      // A little inside the right corner, and over the edge.
      expect(SandTableUtils.pixelToTileCoords(middle.x + 126, middle.y)).toEqual({ x, y });
      // Half a tile is 128 pixels wide. From the middle, 130 pixels add 130 / 256 = 0.508 to the
      // column's x + 0.5 and take it from the row's y + 0.5, so both cross into the next tile; 126
      // pixels add only 0.492.
      expect(SandTableUtils.pixelToTileCoords(middle.x + 130, middle.y)).toEqual({ x: x + 1, y: y - 1 });
    }
  }
  // A tile beyond the last column or above the first row counts as fogged.
  expect([manager().isMask(2, 4), manager().isMask(3, 4), manager().isMask(0, -1)]).toEqual([false, true, true]);
});

// In the open 3 by 3 grid every step towards the end keeps the value at 4, so only the order of
// opening decides. Right is tried before down, and (2, 0) is taken before (1, 1), so it is (2, 0)
// that opens (2, 1), and the way follows the top row.
test.each<[string, string[], [number, number, number, number], TilePath]>([
  [
    'to where it starts',
    ['..'],
    [1, 0, 1, 0],
    [
      [1, 0],
      [1, 0],
    ],
  ],
  [
    'among ways of equal length goes by the order in which the tiles were opened',
    ['...', '...', '...'],
    [0, 0, 2, 2],
    [
      [0, 0],
      [1, 0],
      [2, 0],
      [2, 1],
      [2, 2],
    ],
  ],
  [
    'back to the upper left starts upwards only when the left is no better',
    ['...', '...', '...'],
    [2, 2, 0, 0],
    [
      [2, 2],
      [1, 2],
      [0, 2],
      [0, 1],
      [0, 0],
    ],
  ],
  [
    'uses the top row and the first column',
    ['...', '.#.', '##.'],
    [0, 1, 2, 2],
    [
      [0, 1],
      [0, 0],
      [1, 0],
      [2, 0],
      [2, 1],
      [2, 2],
    ],
  ],
  ['to a walled-in end', ['..#.', '..##'], [0, 0, 3, 0], []],
  ['onto an obstacle', ['.#'], [0, 0, 1, 0], []],
  ['off the map', ['..'], [0, 0, 0, 1], []],
])('the way %s', (_, rows, tiles, path) => {
  const grid = rows.map((row) => [...row].map((letter) => Number(letter === '#')));
  expect(FindPathUtils.find(grid, ...tiles)).toEqual(path);
});

test('a march sets out from the nearest of the player’s buildings that has a way, the first of two equally near', () => {
  manager().parseTMXData(mapFile(['.......', '####.##', '.......']));
  // What counts is `belongId`, the third entry: building 2 may send a march though another player
  // holds it, and building 3 may not though the player holds it.
  place({
    1: [0, 2, ME],
    2: [6, 0, ME, OTHER],
    3: [0, 0, OTHER, ME],
    4: [2, 0, ME],
    5: [4, 0],
  });
  const from = (id: number) => SandTableUtils.getMyNearestBuilding(id)?.building.id;
  // Buildings 2 and 4 are both two steps from 5, and 2 comes first. Building 4 is its own nearest,
  // as a way to where it starts has two points and not none.
  expect([from(5), from(3), from(4), from(99)]).toEqual([2, 4, 4, undefined]);
  // The new wall at (3, 0) shuts in building 4 on the upper left. It still reaches 3, while 1 and
  // 2 come earlier in the order but have no way there and must be passed over.
  manager().parseTMXData(mapFile(['...#...', '####.##', '.......']));
  expect([from(3), from(5)]).toEqual([4, 2]);
  place({ 1: [0, 2, ME], 3: [0, 0] });
  expect(from(3)).toBeUndefined();
});

// A `searched` of 2 is not a 1, so `hadSearch` stays false: that is why the last row offers
// `search` where the row before it offers `details`.
test.each<[belongs: string, holder: string, searched: number, menu: string, main: string, shown: string]>([
  ['0', '0', 1, 'details', '', ''],
  ['0', '0', 0, 'search', '', ''],
  ['0', OTHER, 0, 'search', 'attack', 'food occupier'],
  [ME, ME, 0, 'guard retreat details', 'guard', 'claim'],
  [OTHER, ME, 1, 'guard retreat details', 'guard', 'claim'],
  [ME, OTHER, 0, 'attackBack details', 'takeBack', 'food occupier'],
  [ME, '0', 2, 'attackBack details', 'takeBack', 'food'],
  [OTHER, OTHER, 1, 'attack details', 'attack', 'food occupier'],
  [OTHER, '0', 2, 'attack search', 'attack', 'food'],
])(
  'of %s, held by %s, searched %i: the menu has "%s", the panel "%s"',
  (belongId, ownerId, hadSearch, menu, main, shown) => {
    place({ 1: [0, 0] });
    const building = manager().getTileDataById(1);
    if (!building) throw new Error('No building');
    // Changes the same record that `place` made, as a message from the server would.
    building.update(SandtableSceneBuildInfoSocketVo.of({ id: 1, belongId, ownerId, hadSearch }));
    const state = buildingState(building, ME);
    const parts = { claim: state.canClaim, food: state.showsFood, occupier: state.showsOccupier };
    const shownParts = Object.entries(parts).flatMap(([part, isShown]) => (isShown ? part : []));
    expect([
      SandFightManager.getInstance().getTypeList(building).join(' '),
      state.main ?? '',
      shownParts.join(' '),
    ]).toEqual([menu, main, shown]);
  },
);

test('a general guards the lowest of his buildings, until a new list comes', () => {
  const fights = SandFightManager.getInstance();
  const tell = (...defGeneral: { buildId: number; generalId: number[] }[]) =>
    fights.parseDefMasterMsg(M_DEF_GENERAL_LIST.of({ defGeneral }));
  // General 5 stands in two lists, the higher building first, so the expected 3 can't come from
  // mere order of arrival. The list of building 8 still names him.
  tell({ buildId: 8, generalId: [5, 6] }, { buildId: 3, generalId: [5] });
  expect([fights.getMasterPostion(5), fights.getDefMasterList(8), fights.getMasterIsGuard(7)]).toEqual([
    3,
    [5, 6],
    false,
  ]);
  tell();
  expect([fights.getMasterPostion(5), fights.getMasterIsGuard(5)]).toEqual([0, false]);
});

test('records come, go and are told by their tiles', () => {
  manager().parseBanditData({ 1: { name: 'a' }, 2: { name: 'b' } });
  place({ 4: [1, 1], 2: [0, 1] });
  const told: string[] = [];
  manager().addEventListener(
    SandTableManager.TILE_UPDATE,
    ({ data }) => told.push(`${data.tileX},${data.tileY}`),
    told,
  );
  const camp = (id: number, tid: number, x: number) => ({ id, tid, pos: { x, y: 0 } });
  // Kind 9 has no bandit row, so camp 1002 is left out. The other two arrive with the higher id
  // first but are listed by id.
  const news = M_SANDTABLE_MON_ADD.of({ monList: [camp(1001, 1, 3), camp(1000, 2, 4), camp(1002, 9, 5)] });
  manager().addMonsters(news.monList);
  expect(manager().tileDataByPos.map(({ id }) => id)).toEqual([2, 4, 1000, 1001]);
  // A building is no camp.
  manager().removeMonsters([1001, 2]);
  // The new scene data names building 4 alone, so camp 1000 goes too and its tile is told a second
  // time.
  place({ 4: [1, 1] });
  expect([told, manager().tileDataByPos.map(({ id }) => id)]).toEqual([
    ['3,0', '4,0', '3,0', '0,1', '4,0', '1,1', '1,1'],
    [4],
  ]);
});

// Without columns or a count there is nothing to cut: a missing attribute reads as NaN, which is
// not above 0. The sheet is then empty, but SHEET_READY still comes.
test.each<[string, string, number[]]>([
  ['10 tiles in rows of 4', 'tilecount="10" columns="4"', [21, 29, 30]],
  ['no columns', 'tilecount="10" columns="0"', []],
  ['no count', 'columns="4"', []],
])('a tile set with %s is cut once its picture is in', async (_, attributes, found) => {
  // The picture has room for 4 columns of 256 and 3 rows of 128 pixels.
  vi.spyOn(resources, 'load').mockResolvedValue(testBitmap(1024, 384, 'red'));
  const size = 'firstgid="21" tilewidth="256" tileheight="128"';
  const tileset = new TilesetVo(elementOf(`<tileset ${size} ${attributes}><image source="a.png"/></tileset>`));
  const ready = vi.fn();
  tileset.addEventListener(TilesetVo.SHEET_READY, ready);
  // This read is what starts the loading; without it SHEET_READY would never come.
  expect(tileset.getTextureByGid(21)).toBeUndefined();
  await vi.waitFor(() => expect(ready).toHaveBeenCalledOnce());
  // Ten tiles from 21 on end at 30, so 20 and 31 lie just outside.
  expect([20, 21, 29, 30, 31].filter((gid) => tileset.getTextureByGid(gid))).toEqual(found);
  // The last one is the second of the third row.
  if (found.length > 0) expect(tileset.getTextureByGid(30)?.origin.frame).toMatchObject({ x: 256, y: 256 });
});

test.each([
  ['a layer is missing', mapFile(['..'], ['ground', 'block'])],
  ['a layer has too few tiles', elementOf('<map width="9" height="9" tilewidth="1" tileheight="1"/>')],
  ['it has no size', elementOf('<root/>')],
])('a file is no map when %s, and the old one stays', (_, root) => {
  // A good map of 5 columns goes in first; finding 5 again afterwards shows that the failed parse
  // has not replaced it.
  manager().parseTMXData(mapFile(['.....']));
  expect(() => manager().parseTMXData(root)).toThrow('tile map');
  expect(manager().mapCols).toBe(5);
});
