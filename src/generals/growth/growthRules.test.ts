/*
 * Checks the pure rules behind the growth tabs on small tables: whether debris can fill a gap in
 * the price, which attribute is trained first, and how a training's change and progress are shown.
 * The sample content is loaded before each test, and the bag, the general or the record is then
 * made up from the table's row.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { AttVo } from '#core/role/AttVo';
import { MasterType } from '#protocol';
import { fillBag } from '#testing/bag';
import { loadSampleContent } from '#testing/game';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { checkDebris } from '../data/growth/materialPrice';
import type { XiuLianPointVo } from '../data/growth/XiuLianPointVo';
import { MasterManager } from '../data/MasterManager';
import { MasterVo } from '../data/MasterVo';
import { changeText, defaultKey, shareOf } from './training/trainingRules';

const { ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER } = AttConst;
const [JADE, PILL, TALLY, ORANGE, RED] = [131002, 131001, 130004, 136013, 136014];

beforeEach(async () => {
  await loadSampleContent();
});

// biome-ignore format: a table
test.each<[string, Record<number, number>, ReturnType<typeof checkDebris>]>([
  ['all is held', { [JADE]: 10, [PILL]: 10, [TALLY]: 10 }, 'enough'],
  ['short by 3, 5 debris', { [JADE]: 7, [PILL]: 10, [TALLY]: 10, [ORANGE]: 5 }, { tid: ORANGE, count: 3 }],
  ['short by 3, 3 debris', { [JADE]: 7, [PILL]: 10, [TALLY]: 10, [ORANGE]: 3 }, { tid: ORANGE, count: 3 }],
  ['short by 3, 2 debris', { [JADE]: 7, [PILL]: 10, [TALLY]: 10, [ORANGE]: 2 }, 'short'],
  ['an item without debris', { [JADE]: 7, [PILL]: 10, [TALLY]: 9, [ORANGE]: 99 }, 'short'],
  ['two short, the last is named', { [JADE]: 7, [PILL]: 6, [TALLY]: 10, [ORANGE]: 3, [RED]: 4 }, { tid: RED, count: 4 }],
  ['the first stays short', { [JADE]: 7, [PILL]: 6, [TALLY]: 10, [ORANGE]: 2, [RED]: 99 }, 'short'],
])('the debris check: %s', (_, held, verdict) => {
  const standIns: Record<number, number> = { [JADE]: ORANGE, [PILL]: RED };
  vi.spyOn(MasterManager.getInstance(), 'getAwakenDebrisTid').mockImplementation((tid) => standIns[tid] ?? 0);
  // Object keys come back as strings, hence the conversion; the running index gives each stack its
  // own id.
  fillBag(Object.entries(held).map(([tid, count], index) => ({ id: index + 1, tid: Number(tid), count })));
  // Each item costs 10. With 7 jades the gap is 3, so 3 orange debris suffice and 2 do not; a
  // larger stock of 5 still reports 3.
  expect(checkDebris([JADE, PILL, TALLY].map((tid) => ({ tid, count: 10 })))).toEqual(verdict);
});

// A lord trains his highest value. Of two equal highest ones the earlier in the order force,
// intellect, commander wins, but three equal values give commander. The first row shows that a
// general of another kind keeps to his own attribute, though his force is higher.
test.each([
  [MasterType.INTELLECT, [300, 100, 200], ATTR_INTELLECT],
  [MasterType.LORD, [100, 100, 100], ATTR_COMMANDER],
  [MasterType.LORD, [100, 100, 90], ATTR_FORCE],
  [MasterType.LORD, [100, 120, 120], ATTR_INTELLECT],
  [MasterType.LORD, [100, 120, 130], ATTR_COMMANDER],
])('a general of kind %i with %j first trains %i', (masterType, values, key) => {
  const general = Object.assign(new MasterVo(), { masterType });
  general.setAttVoList(
    [ATTR_FORCE, ATTR_INTELLECT, ATTR_COMMANDER].map((each, index) => new AttVo(each, values[index])),
  );
  expect(defaultKey(general)).toBe(key);
});

// The share is the value's place in its range: 70 in 50 to 100 gives 20 / 50 = 0.4. A range
// without width, or one whose maximum lies below its minimum, counts as full. After a level-up the
// text shows a gain even where the number fell, as from 70 to 10.
test.each([
  [1, 70, 50, 100, '沒有變化', 0.4],
  [1, 80, 50, 100, '+10', 0.6],
  [1, 60, 50, 100, '-10', 0.2],
  [2, 70, 70, 130, '+60', 0],
  [2, 10, 0, 40, '+60', 0.25],
  [2, 75, 75, 75, '+5', 1],
  [2, 100, 100, 0, '+30', 1],
])('from 70 at level 1 to level %i, %i in %i to %i', (attrlvl, attrValue, minValue, maxValue, text, share) => {
  // Only these four fields are filled in, so the rules under test may read no others.
  const record = { attrlvl, attrValue, minValue, maxValue } as XiuLianPointVo;
  expect([HtmlUtil.removeHtml(changeText({ attrlvl: 1, attrValue: 70 }, record)), shareOf(record)]).toEqual([
    text,
    share,
  ]);
});
