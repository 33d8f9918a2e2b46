/*
 * Paints the lucky wheel's page, arrow and discount tag, and sets the system parameters for the
 * wheel of each copy. The prices and the item come from WHEEL_COSTS and WHEEL_ITEM, so all copies
 * charge alike. Each row of PARAMETERS lists the ids for refresh, item and ten draws in that
 * order, which the destructuring relies on: 1156, 1159 and 1157 for the first copy, then 6431 to
 * 6433 for the second and so on up to 6445.
 */
import * as kit from '../art';
import { at, each, fill, form, glow, line, MAT, oval, range, UI } from '../art';
import { plate, sheet } from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { headline, scene, tableTop } from '../welfare/offers/poster';
import { clockNotch } from './rankedPictures';
import { WHEEL_COSTS, WHEEL_ITEM } from './wheelGoods';

/**
 * Centre of the wheel and of the light behind it, so both move together. The tables around it have
 * fixed places and do not follow.
 */
const HUB = { x: 249, y: 262 };
/**
 * The wheel spans 35 to 463 across and 48 to 476 down, just clear of the tables at 490 and 488.
 * The tinted fields are drawn with a fixed radius of 199 to fit inside RIM - 14 = 200, so a new
 * rim needs a new path there.
 */
const RIM = 214;

/** Eight fields for the prizes. */
const wheel =
  glow(0, 0, RIM + 40, UI.lamp, 0.5) +
  form(oval(0, 0, RIM), 'bronze', { shade: 10 }) +
  fill(oval(0, 0, RIM - 14), MAT.vermilion.shade) +
  each(range(8), (i) =>
    kit.transformed(
      `rotate(${45 * i})`,
      (i % 2 ? fill('M0,0L-76,-184A199,199 0 0 1 76,-184Z', MAT.vermilion.body, 'opacity=".55"') : '') +
        kit.transformed(
          'rotate(22.5)',
          line(`M0,-50V${14 - RIM}`, MAT.gold.body, 2.5) + fill(oval(0, 7 - RIM, 5), UI.gold),
        ),
    ),
  ) +
  line(oval(0, 0, RIM - 14), MAT.gold.body, 3);

/** The wheel on the left, the log and the draws on the right. */
const ground: Painter = (w, h) =>
  scene(w, h, { tint: 'jade', sun: [HUB.x, HUB.y], seed: 17 }) +
  clockNotch() +
  tableTop(14, 14, 128, 34) +
  at(HUB.x, HUB.y, wheel) +
  at(686, 92, headline('幸運轉盤', '轉動轉盤 好禮不斷', 50)) +
  kit.text(692, 199, '獲獎記錄', { size: 22, carved: true, align: 'middle', color: '#fff0cf' }) +
  tableTop(490, 212, 392, 176) +
  tableTop(434, 394, 448, h - 414) +
  tableTop(10, 488, 410, h - 508);

/** Points up from its hub. */
const arrow: Painter = (w) =>
  form(`M${w / 2},4L${w / 2 + 24},62L${w / 2 + 12},58V96H${w / 2 - 12}V58L${w / 2 - 24},62Z`, 'gold', { shade: 6 }) +
  form(oval(w / 2, 110, 36), 'bronze', { shade: 9 }) +
  form(oval(w / 2, 110, 23), 'gold', { shade: 6 });

/**
 * The tag counts tenths of the full price, and ten draws cost `tenDraws` items instead of ten, so
 * the same number serves for both: 9 reads as nine tenths.
 */
const discount: Painter = (w, h) =>
  plate('vermilion')(w, h) +
  kit.text(w / 2, h / 2, `${WHEEL_COSTS.tenDraws}折`, { size: 20, carved: true, align: 'middle' });

/** The first copy's parameters are numbered apart from those of the others. */
const PARAMETERS = [[1156, 1159, 1157], ...range(5).map((copy) => range(3).map((it) => 6431 + 3 * copy + it))];

/** The wheels of the journeys' activities. */
export const travelWheel: FeatureContent = {
  pictures: [
    ['image/activity/travelBg_6.jpg', 890, 610, ground],
    ...sheet('travelActivity', [
      ['arrow', 90, 150, arrow],
      ['zhe', 52, 32, discount],
    ]),
  ],
  tables: {
    sys_param: Object.fromEntries(
      PARAMETERS.flatMap(([refresh, item, ten]) => [
        [refresh, { num: WHEEL_COSTS.refresh }],
        [item, { num: WHEEL_ITEM }],
        [ten, { num: WHEEL_COSTS.tenDraws }],
      ]),
    ),
    language: {
      1110: '跳過動畫',
      100689: '換一批',
      101079: '是否花費{0}元寶刷新轉盤獎勵？',
      101083: '{0}獲得{1}',
      101092: '轉動一次',
      101093: '轉動十次',
      101095: '我的積分：',
      101096: '下次免費：',
    },
  },
};
