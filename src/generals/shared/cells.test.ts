/*
 * Checks the small general widgets in a running game: the head cell, the god cloth slot and the
 * portrait. Each test first enters the HUD and puts its widgets on the top pop layer, then reads
 * back which pictures and texts are shown. The cell tests turn on reuse, since one cell serves
 * several modes and returns through a pool, where state from an earlier use could linger. The
 * portrait test follows attributes that arrive later than the first drawing.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { LayerManager } from '#core/app/LayerManager';
import { Image } from '#core/lib/Image';
import { AttVo } from '#core/role/AttVo';
import type { Box } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { general } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Backdrop } from '#ui/base/Backdrop';
import { ThingTipIcon } from '#ui/base/ThingTipIcon';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { MasterManager } from '../data/MasterManager';
import { MasterVo } from '../data/MasterVo';
import { MasterGodClothGrid } from './MasterGodClothGrid';
import { HeadMode, MasterHeadGrid } from './MasterHeadGrid';
import { MasterHeadSubView } from './MasterHeadSubView';

const show = <T extends Box>(box: T, x = 100, y = 100) => {
  box.move(x, y);
  return LayerManager.topPopLayer.addChild(box);
};
/**
 * The result follows the order of this list and not the order of drawing, so the expected arrays
 * below must keep the same order.
 */
const marksOf = (box: Box) =>
  ['masterType', 'camp', 'star', 'Lv', 'qualitySmall'].filter((mark) =>
    shownIn(box, Image).some(({ source }) => source.includes(mark)),
  );

beforeEach(async () => {
  await enterHud();
});

test('a head cell draws the marks of its mode, and none of the mode before', async () => {
  // This one cell goes through all the modes in turn, so a mark left from the mode before would
  // break the exact comparison.
  const reused = new MasterHeadGrid();
  const cases: [mode: number, marks: string[]][] = [
    [HeadMode.OWN_KIND, ['masterType', 'camp', 'star', 'qualitySmall']],
    [HeadMode.OWN_LEVEL, ['star', 'Lv', 'qualitySmall']],
    [HeadMode.OWN_STAR, ['star', 'qualitySmall']],
    [HeadMode.KIND, ['masterType', 'camp']],
    [HeadMode.PLAIN, []],
  ];
  LayerManager.topPopLayer.add(new Backdrop(1));
  for (const [mode, marks] of cases) {
    reused.show(1001, mode, true, true);
    expect(marksOf(reused)).toEqual(marks);
    // A new cell for each mode is left on the layer for the screenshot, 140 apart by the number of
    // the mode.
    show(new MasterHeadGrid(), 140 * mode).show(1001, mode, true, true);
  }
  // Showing 77 after a real general must also clear what was there: neither the id nor a text may
  // remain.
  reused.show(77, HeadMode.OWN_STAR);
  expect([reused.tid, textsOf(reused)]).toEqual([undefined, []]);
  for (const pos of MasterGodClothGrid.POSITIONS) {
    // Positions are counted from 14, so 14 stands at x 0, 15 at 200 and so on.
    const slot = show(new MasterGodClothGrid(pos), 200 * (pos - 14), 400);
    slot.setDataByPropVo(RoleEquipManager.getInstance().getEquipByPos(1001, pos), 1001);
    slot.updateLock(general(1001));
    slot.onUpdateState();
  }
  await settle();
  await screenshot('general-cells');
});

test('a head cell comes back from the pool without its handler', async () => {
  const handler = vi.fn();
  const cell = show(MasterHeadGrid.getMasterHeadGrid());
  cell.show(1001);
  cell.setCall(handler, true);
  tap(cell);
  cell.dispose();
  // Identity matters here: the pool has to return the very cell just disposed of, or the tap below
  // would prove nothing about reuse.
  expect(MasterHeadGrid.getMasterHeadGrid()).toBe(cell);
  tap(show(cell));
  // Two taps were made, one before the disposal and one after; a single call shows that the second
  // found no handler.
  expect(handler).toHaveBeenCalledOnce();
});

test("a head cell keeps a caller's red dot when it is redrawn, and loses it in the pool", () => {
  const cell = show(MasterHeadGrid.getMasterHeadGrid());
  ThingTipManager.showTipIcon(cell);
  cell.show(1001);
  // Taken after the redraw: had `show` removed the dot, this would be undefined and the next line
  // would throw.
  const [dot] = shownIn(cell, ThingTipIcon);
  dot.visible = false;
  cell.dispose();
  expect(dot.parent).toBeNull();
  const next = show(new MasterHeadGrid());
  ThingTipManager.showTipIcon(next);
  // The dot was hidden before its cell was disposed of, so it must come back visible when another
  // cell asks for one.
  expect(shownIn(next, ThingTipIcon)).toEqual([dot]);
});

test("the portrait fetches a template's attributes, and leaves no gap for one that a record lacks", async () => {
  const portrait = show(new MasterHeadSubView());
  const attributes = () => textsOf(portrait).filter((text) => text.includes(':'));
  const config = MasterManager.getInstance().getMasterConfigVo(1008);
  const preview = config ? MasterVo.fromConfig(config) : new MasterVo();
  portrait.setData(preview);
  // Nothing is listed at first, because the template's attributes are still being fetched; the
  // wait below ends when all six are there.
  expect(attributes()).toEqual([]);
  await until(() => attributes().length === 6);
  preview.setAttVoList([new AttVo(AttConst.ATTR_ARMY_MAX, 7), new AttVo(AttConst.ATTR_SHOW_FORCE, 9)]);
  portrait.setData(preview);
  // The list was given with 7 first and 9 second, but is shown the other way round, and the
  // attributes it lacks leave no empty line between.
  expect(attributes()).toEqual(['武力:9', '兵力:7']);
  portrait.removeFromParent();
  await expectNoLeftovers(() => show(portrait));
});
