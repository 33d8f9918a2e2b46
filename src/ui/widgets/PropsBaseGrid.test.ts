/*
 * Checks what an item cell shows, by collecting its visible labels, pictures and effects and
 * comparing them with a list or with a fresh cell. The first tests cover single marks: counts,
 * gems, tags and time limits. The later ones cover what outlives one item: refilling, leaving the
 * stage, scaling and the pools. Cells are reused for many items, so a mark left over from the last
 * one is the main thing looked for.
 */
import { beforeEach, expect, test } from 'vitest';
import { OperationActivityBaseManager } from '#activities/operation/OperationActivityBaseManager';
import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { type Box, clock, resources, stage } from '#engine';
import { BagManager } from '#items/BagManager';
import { PropsVo } from '#items/PropsVo';
import { M_OPENING_YUNYING_ACTIVITY, PRIVILEGE_STATE, PRIVILEGE_TYPE, PrivilegeListSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { ThingTipManager } from '../base/ThingTipManager';
import { Effect } from '../effect/Effect';
import { Label } from './Label';
import { PropsBaseGrid } from './PropsBaseGrid';
import { PropsGrid } from './PropsGrid';
import { PropsNameGrid } from './PropsNameGrid';

const WINE = 110001;
const RED_SWORD = 156001;
const NOW = 1_700_000_000;

const itemOf = (tid: number, state: Partial<PropsVo> = {}) => Object.assign(new PropsVo(tid, 1), state);
/**
 * Leaves out an invisible box with all that is in it, so a hidden part counts as absent.
 */
const partsOf = (box: Box): Box[] => box.children.flatMap((it) => (it.visible ? [it, ...partsOf(it)] : []));
const labels = (cell: Box) => partsOf(cell).filter((it) => it instanceof Label);
const texts = (cell: Box) => labels(cell).map((it) => it.text);
const pictures = (cell: Box, key = '') =>
  partsOf(cell)
    .filter((it) => it instanceof Image)
    .filter((it) => it.source.includes(key));
const effects = (cell: Box) => partsOf(cell).flatMap((it) => (it instanceof Effect ? it.effectId : []));

/**
 * The cell goes on the stage first, because effects play only there.
 */
function cellOf(item: PropsVo): PropsBaseGrid {
  const cell = stage.add(new PropsBaseGrid());
  cell.setDataByPropVo(item);
  return cell;
}

beforeEach(loadSampleContent);

test.each([
  [2, 1, []],
  [2, 2, ['x2']],
  [1, 1, ['x1']],
  [0, 50, []],
  [2, 12_345, ['x1.2万']],
])('from a count of %i on, %i reads %j', (showMinCount, count, expected) => {
  const cell = new PropsBaseGrid().set({ showMinCount });
  cell.setData(WINE, count);
  expect(texts(cell)).toEqual(expected);
  // The picture behind the count must come and go with the text: one where a text is expected,
  // else none.
  expect(pictures(cell, 'bg_17').length).toBe(expected.length);
});

test('a need is green when it is met, and a long one widens to the left, but never out of its cell', () => {
  BagManager.getInstance().items.set(1, new PropsVo(WINE, 5));
  const cell = cellOf(itemOf(WINE));
  cell.setCount(1_234_567, true, 2_345_678);
  const [label] = labels(cell);
  expect([label.numLines, label.width > 112]).toEqual([1, true]);
  // The label is wider than the cell's 112 but is shown scaled down: 7 + 105 ends exactly at the
  // cell's right edge.
  expect(label.getStageRect()).toMatchObject({ x: 7, width: expect.closeTo(105) });
  expect(pictures(cell, 'bg_17')).toMatchObject([{ x: 10, width: 90 }]);
  cell.setCount(5, true);
  // Five lie in the bag and five are needed. The label must also return to its normal place after
  // the long text.
  expect(label).toMatchObject({ text: '5/5', textColor: 0x00ec00, x: 10, width: 90 });
  cell.setCount(6, true);
  expect(label).toMatchObject({ text: '5/6', textColor: 0xff0000 });
});

test("the player's experience doubles with the privilege, and again in a holiday exchange", () => {
  GameManager.getInstance().setServerTime(NOW);
  const shown = (tid = 100008) => texts(cellOf(new PropsVo(tid, 5)));
  const listExchange = (activityId: number, endTime: number) =>
    OperationActivityBaseManager.getInstance().updateActivityList(
      M_OPENING_YUNYING_ACTIVITY.of({ yunyingActivityList: [{ activityId, endTime }] }),
    );
  expect(shown()).toEqual(['x5']);
  PrivilegeManager.getInstance().updatePanelData([
    PrivilegeListSocketVo.of({ type: PRIVILEGE_TYPE.PLAYER, state: PRIVILEGE_STATE.ACTIVE }),
  ]);
  // An exchange that ends at this very second no longer counts, so only the privilege doubles the
  // 5.
  listExchange(13, NOW);
  expect(shown()).toEqual(['x10', '特權']);
  for (const activityId of [13, 19]) {
    listExchange(activityId, NOW + 60);
    // The exchange doubles the 10 once more. After the second id is listed it is still 20, not 40.
    expect(shown()).toEqual(['x20', '特權']);
  }
  expect(shown(WINE)).toEqual(['x5']);
});

test('gems stand from the right, the last hole first', () => {
  // Hole 1 is empty, its stone being 0.
  const gemInfoList = [120101, 0, 120301].map((stoneTid, holeId) => ({ holeId, stoneTid }));
  const gems = pictures(cellOf(itemOf(RED_SWORD, { gemInfoList })), 'icon/stone');
  // The gem of hole 2 stands at 83 and that of hole 0 right beside it at 62: the empty hole leaves
  // no gap. The character compared is the one before the four of the file ending.
  expect(gems.map(({ x, source }) => [x, source.at(-5)])).toEqual([
    [83, '3'],
    [62, '1'],
  ]);
});

test.each([
  [211002, ['masterType_icon_2']],
  [141007, ['masterType_icon_4']],
  [213001, ['masterType_icon_1', 'subMasterFlag']],
  [143002, ['masterType_icon_2']],
  [140001, []],
  [254001, []],
])('item %i is tagged %j', (tid, tags) => {
  // Reduces a source to the name after its dot, without the four characters of the ending.
  expect(pictures(cellOf(itemOf(tid)), 'master').map(({ source }) => source.split('.')[1].slice(0, -4))).toEqual(tags);
});

test('a refilled cell looks like a new one, whatever it showed before', () => {
  GameManager.getInstance().setServerTime(NOW);
  const look = (cell: Box) => [texts(cell), pictures(cell).map((it) => it.source), effects(cell)];
  const gemInfoList = [{ holeId: 1, stoneTid: 120101 }];
  const items = [
    itemOf(RED_SWORD, { step: 12, strengthenLv: 3, flyUpLv: 2, gemInfoList, expiredTime: NOW }),
    itemOf(WINE),
    itemOf(213001, { count: 3, expiredTime: NOW + 60 }),
    itemOf(999),
    itemOf(120101),
    itemOf(133013),
  ];
  const cell = cellOf(items[0]);
  expect(texts(cell)).toEqual(['已過期']);
  // Going through the list forwards and then backwards puts each neighbouring pair in both orders,
  // so a mark that only one of the two items has must also be removed.
  for (const item of [...items, ...items.toReversed()]) {
    cell.setDataByPropVo(item);
    expect(look(cell)).toEqual(look(cellOf(item)));
  }
  cell.setDataByPropVo(null);
  expect(look(cell)).toEqual(look(new PropsBaseGrid()));
});

test('a time limit waits for the clock, and then stays until the next drawing', () => {
  const cell = cellOf(itemOf(WINE, { expiredTime: NOW + 10 }));
  const state = () => [pictures(cell, 'limitTime').length, texts(cell)];
  // No server time is set yet, so the cell can't tell whether the item is limited or expired.
  expect(state()).toEqual([0, []]);
  GameManager.getInstance().setServerTime(NOW);
  clock.advance(2000);
  expect(state()).toEqual([1, []]);
  // The item has now expired, but the cell doesn't redraw itself for that. Only the refill below
  // brings up the text.
  clock.advance(20_000);
  expect(state()).toEqual([1, []]);
  cell.setDataByPropVo(cell.propVo);
  expect(state()).toEqual([0, ['已過期']]);
});

test('effects play only on the stage', async () => {
  const cell = new PropsBaseGrid();
  // Filled off the stage, the cell must hold its effects back until it is added.
  cell.setDataByPropVo(itemOf(133013, { expiredTime: NOW }));
  expect(effects(cell)).toEqual([]);
  await expectNoLeftovers(() => stage.add(cell));
  expect(effects(stage.add(cell))).toEqual([10023, 10091]);
  // Switches off only the first of the two effects; the other doesn't depend on this flag.
  cell.showEffect = false;
  expect(effects(cell)).toEqual([10091]);
  cell.setData(100001);
  expect(effects(cell)).toEqual([]);
  cell.setOrangeEffect();
  // An effect asked for directly plays even though `showEffect` is still false.
  expect(effects(cell)).toEqual([10092]);
});

test('the size is that of the box, and the name stands centred below it', async () => {
  const cell = stage.add(new PropsNameGrid());
  cell.setData(RED_SWORD, 1);
  // The sizes are checked once the pictures have loaded.
  await resources.idle();
  const layout = () => [cell.width, cell.height, ...labels(cell).flatMap(({ x, y, size }) => [x, y, size])];
  expect(layout()).toEqual([84, 84, 42, 82, 18]);
  cell.setScaleType(2);
  // The name's `x` is half the cell's width, rounded down: 67.2 / 2 = 33.6 gives 33.
  expect(layout()).toEqual([112 * 0.6, 112 * 0.6, 33, 66, 16]);
  cell.setScaleType(-1);
  expect(layout()).toEqual([112, 112, 56, 110, 20]);
});

test('each class has its own pool, and gets its cells back once and clean', () => {
  // Place, constraint, scale, rotation and alpha are all changed, since the next owner must find
  // none of it.
  const cell = stage.add(PropsNameGrid.getPropsNameGrid(), { x: 5, right: 3, scaleX: 2, rotation: 9, alpha: 0.5 });
  cell.setDataByPropVo(itemOf(RED_SWORD, { count: 4, flyUpLv: 1 }));
  cell.setGridLook(true);
  cell.hideBg();
  cell.dispose();
  cell.dispose();
  // The other two classes must not hand out this cell, although all three are related.
  expect(PropsGrid.getPropGrid()).not.toBe(cell);
  expect(PropsBaseGrid.getPropBaseGrid()).not.toBe(cell);
  expect(PropsNameGrid.getPropsNameGrid()).toBe(cell);
  // Disposed twice, but pooled once: the second request gets another cell.
  expect(PropsNameGrid.getPropsNameGrid()).not.toBe(cell);
  expect(cell).toMatchObject({
    parent: null,
    propVo: null,
    x: 0,
    right: NaN,
    scaleX: 1,
    rotation: 0,
    alpha: 1,
    width: 112,
  });
  // The box picture is back although `hideBg` was called, and nothing of the sword is left.
  expect(partsOf(cell).flatMap((it) => (it instanceof Image ? it.source : []))).toEqual([
    'itemSkin_json.item_box_1_png',
  ]);
  expect(texts(cell)).toEqual([]);

  // The cell was taken out again above and never filled since, so the reset must not depend on
  // there having been an item.
  cell.scaleX = 3;
  cell.dispose();
  expect(cell.scaleX, 'also of a cell that showed nothing').toBe(1);
});

test("a cell from the pool does not wear its last owner's badge", () => {
  const cell = PropsGrid.getPropGrid();
  ThingTipManager.setTipIcon(cell, true);
  cell.dispose();
  // Without the very same cell, the missing badge below would prove nothing.
  expect(PropsGrid.getPropGrid()).toBe(cell);
  expect(pictures(cell, 'icon_red')).toEqual([]);
});
