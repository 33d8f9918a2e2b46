/*
 * Taps cells on the stage and compares what opens and what sounds, in order, with an expected log.
 * `watchTips` puts recorders in place of the tooltip cards and the effect sound, and `cellOf`
 * gives a filled cell. The last two tests look at the pixels of an icon snapshot and at the width
 * of a label item.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { SoundUtil } from '#core/lib/SoundUtil';
import { GameTouch, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { ItemTips } from '../util/ItemTips';
import { PropsGrid } from './PropsGrid';
import { PropsLabelItem } from './PropsLabelItem';

beforeEach(loadSampleContent);

/** Registers every card, and lists what is opened and what sounds. */
function watchTips(): string[] {
  const log: string[] = [];
  for (const kind of ['props', 'equip', 'horse', 'godEquip', 'godCloth', 'master', 'subMaster'] as const) {
    ItemTips.register({
      // Whatever follows the item is joined on: a call with an extra `false` logs `props 110001
      // false`, one with the item alone `equip 154001`.
      [kind]: ({ tid }: { tid: number }, ...more: unknown[]) => log.push([kind, tid, ...more].join(' ')),
    });
  }
  vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation((name) => void log.push(name));
  return log;
}

function cellOf(tid: number): PropsGrid {
  const cell = stage.add(new PropsGrid(), { x: 100, y: 100 });
  cell.setData(tid, 1);
  return cell;
}

test.each([
  [110001, 'props 110001 false'],
  [154001, 'equip 154001'],
  [190001, 'equip 190001'],
  [160001, 'horse 160001'],
  [170001, 'godEquip 170001'],
  [180001, 'godCloth 180001'],
  [211010, 'master 1010'],
  [213001, 'subMaster 3001'],
])('a tap on item %i opens %s', (tid, opened) => {
  const log = watchTips();
  tap(cellOf(tid).set({ isShowLink: false }));
  expect(log).toEqual([opened, '2003']);
});

test("over the rewards panel a general's card is explained as an item", () => {
  const log = watchTips();
  // With this answer the two cards that otherwise open as `master` and `subMaster` open as
  // `props`, under the full item id. The `true` in the log is the cell's default `isShowLink`.
  ItemTips.registerRewardPanel(() => true);
  tap(cellOf(211010));
  tap(cellOf(213001));
  expect(log).toEqual(['props 211010 true', '2003', 'props 213001 true', '2003']);
});

test("a tap reaches a screen's listener on the content and goes no further; an empty cell is silent", () => {
  const log = watchTips();
  const cell = new PropsGrid();
  cell.contentGp.addEventListener(GameTouch.TAP, () => log.push('selected'));
  cell.addEventListener(GameTouch.TAP, () => log.push('bubbled'));
  // Entering the stage adds the cell's own tap listener, so 'selected' has to be registered before
  // this. The cell holds no item, hence no '2003' in the log.
  tap(stage.add(cell));
  expect(log).toEqual(['selected']);
});

test('the snapshot holds the icon alone', async () => {
  const cell = cellOf(211010);
  await resources.idle();
  const bitmap = cell.imageSnapshot;
  expect([bitmap.width, bitmap.height, bitmap.alphaAt(8, 56), bitmap.alphaAt(14, 56) > 0]).toEqual([112, 112, 0, true]);
  // A cell that never showed an item has no face yet, and the getter makes an empty one for the
  // bitmap.
  expect(new PropsGrid().imageSnapshot.alphaAt(56, 56)).toBe(0);
});

test('a label item fits its icon and text, and keeps its tooltip when only text is left', async () => {
  const log = watchTips();
  const line = new PropsLabelItem();
  line.setContent('村釀');
  const textOnly = line.width;
  tap(stage.add(line));
  line.setTid(110001, '村釀');
  await resources.idle();
  // The text is the same, so only the icon adds width: 91 at half scale is 45.5.
  expect(line.width).toBe(textOnly + 91 / 2);
  line.setContent('村釀');
  expect(line.width).toBe(textOnly);
  tap(line);
  expect(log).toEqual(['props 110001 true']);
  await expectNoLeftovers(() => stage.add(line));
});
