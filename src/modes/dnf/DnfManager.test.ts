/*
 * Tests walking, tile changes and the choice of buffs in `DnfManager` on a floor of six tiles.
 * `floorOf` fills the shared manager through the same parser that handles the server's message,
 * and each test begins by calling it.
 */
import { expect, test } from 'vitest';
import { DnfTileState, DnfTileType, M_DUP_UNDERGROUND_CHANGE, M_DUP_UNDERGROUND_INFO } from '#protocol';
import { loadSampleContent } from '#testing/content';
import { recordEvents } from '#testing/watch';
import { DnfManager } from './DnfManager';
import { DnfTileVo } from './DnfTileVo';

const { LOCK, GO_NO, GO_HAS } = DnfTileState;

/** The right ends of two rows, the upper with a gap, and the first tile of the row below. */
const PLACES = [37, 39, 57, 58, 59, 60];

function floorOf(pos: number, skillList: number[] = []): DnfManager {
  // With 20 tiles to a row, 37 and 39 are columns 17 and 19 of one row, 57 to 59 end the next, and
  // 60 is column 0 of the row after. Place 38 is the gap.
  const latticeList = PLACES.map((place) => {
    const type = place === 60 ? DnfTileType.SHOP : DnfTileType.EMPTY;
    return { pos: place, type, state: LOCK };
  });
  const manager = DnfManager.getInstance();
  manager.parsePanelInfoMsg(M_DUP_UNDERGROUND_INFO.of({ pos, skillList, latticeList }));
  return manager;
}

// A road leaves out its start and ends with the target. It runs along the row first and then
// changes rows: from 57 to 39 it passes 58 and 59 before going up. A target that is not on the
// floor, such as 99, gives an empty road.
test.each([
  [57, 57, []],
  [57, 59, [58, 59]],
  [59, 57, [58, 57]],
  [57, 39, [58, 59, 39]],
  // It jumps the gap, and does not run over the end of a row.
  [37, 59, [39, 59]],
  [39, 60, [37, 60]],
  [57, 99, []],
])('the road from %i to %i', (from, to, road) => {
  const manager = floorOf(from);
  manager.setRoadList(to);
  expect(manager.gRoadList.map(({ index }) => index)).toEqual(road);
});

test('a change tells of each new state and each side once, and of a found shop', () => {
  const manager = floorOf(57);
  const tile = manager.getTileVoById(58);
  if (!tile) throw new Error('The tile is missing');
  const told = recordEvents([DnfTileVo.STATE_UPDATE, DnfTileVo.ALPHA_UPDATE], tile);
  const panel = recordEvents([DnfManager.UPDATE_PANEL_INFO], manager);
  const change = (pos: number, state: number, transparentState: number[] = []) =>
    manager.parseTileChangeMsg(M_DUP_UNDERGROUND_CHANGE.of({ latticeList: [{ pos, state, transparentState }] }));
  // The first change reports the state once and sides 2 and 4 once each, despite the repeated 2.
  // The second has the same state, so just side 3 is new. That makes one state event and three for
  // the sides.
  change(58, GO_NO, [2, 2, 4]);
  change(58, GO_NO, [2, 3]);
  change(99, GO_HAS);
  expect([told, tile.maskList]).toEqual([
    ['STATE_UPDATE', 'ALPHA_UPDATE', 'ALPHA_UPDATE', 'ALPHA_UPDATE'],
    [2, 4, 3],
  ]);
  expect([panel, manager.isShowMall]).toEqual([[], false]);
  change(60, GO_HAS);
  // Repeating the change must not announce the shop again.
  change(60, GO_HAS);
  expect([panel.length, manager.isShowMall]).toEqual([1, true]);
});

test('of the buffs of one kind the strongest shows, in the place of the first', async () => {
  await loadSampleContent();
  const [valour, fury, bulwark] = [2801, 2802, 2803];
  const shown = (...skills: number[]) => floorOf(57, skills).getShowBuffList();
  // Fury outdoes valour and takes its place ahead of bulwark, while skill 1, which is not a known
  // buff, drops out. Two furies and a valour leave a single fury.
  expect([shown(), shown(valour, bulwark, fury, 1), shown(fury, fury, valour)]).toEqual([[], [fury, bulwark], [fury]]);
});
