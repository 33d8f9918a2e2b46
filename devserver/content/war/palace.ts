/*
 * Paints the royal palace's backgrounds, keys and titles, and the show that announces an opened
 * city, and gives the texts that go with them. The awards and refusal ids are exported, and the
 * refusal texts are keyed by those same constants, so an id changed there takes its text along.
 * The larger painters build their picture from back to front: a scene first, then buildings or
 * boards, then lettering.
 */
import * as kit from '../art';
import { at, clip, each, fill, glow, line, MAT, rect, tray, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { herald, scene } from '../welfare/offers/poster';

/**
 * The same `tid` stands in the helpers of `meleeRows.ts` and `tables.ts`, so a change of the item
 * must be made in all three.
 */
const silver = (num: number) => ({ tid: 100002, num });
const palaceNotes = (num: number) => ({ tid: 100028, num });

/**
 * Each award is a list, so a further item can be added without changing the shape.
 */
export const PALACE_AWARDS = {
  daily: [palaceNotes(300), silver(50_000)],
  worship: [palaceNotes(50), silver(10_000)],
};

/** How the server refuses what is asked for in the palace. */
export const PALACE_HINTS = { kingOnly: 105661, notAllowed: 105662, done: 105663 };

/** The palace at dusk, between lanterns. */
const court: Painter = (w, h) =>
  scene(w, h, { tint: 'vermilion', sun: [w / 2, h * 0.4], seed: 11 }) +
  clip(
    tray(12, 12, w - 24, h - 24, 14),
    at(
      w / 2,
      h * 0.66,
      kit.hall({
        storeys: [
          [92, 44, 34],
          [66, 32, 28],
          [40, 20, 24],
        ],
        material: 'gold',
        rise: 34,
        eave: 14,
        ribs: 15,
        steps: 20,
      }),
      1.15,
    ) +
      each([0.12, 0.88], (share) => glow(w * share, h * 0.6, 80, UI.lamp, 0.5, 80)) +
      each([0.08, 0.8], (share) => at(w * share, h * 0.42, kit.emblem('lantern', 'vermilion'))),
  );

/** The king above the board with his name. */
const statue: Painter = (w, h) =>
  scene(w, h, { tint: 'plum', sun: [w / 2, 240], seed: 23 }) +
  herald('靖安王', w / 2, 84, 2.3, 470) +
  fill(rect(14, 462, w - 28, h - 476), UI.well, 'opacity=".86"') +
  line(`M14,462H${w - 14}`, MAT.gold.body, 3);

/**
 * The sword is faded to 0.16 so that it stays a watermark behind whatever is laid on the panel.
 * The bronze line leaves 70 free on both sides, from x 70 to 490 at the width of 560.
 */
const warrant: Painter = (w, h) =>
  paint.frame('panel')(w, h) +
  kit.translucent(0.16, at(w / 2 - 90, h / 2 - 90, kit.emblem('sword', 'vermilion'), 1.8)) +
  line(`M70,74H${w - 70}`, MAT.bronze.body, 2);

/** A gate at dusk on a framed board between fading banners, with a plate for the city's name. */
const cityOpened: Painter = (w, h) => {
  // The board is 480 wide around x 414, so it spans 174 to 654 of the 825 and leaves the banners
  // visible on both sides. The gate, the plate and the title are placed from `middle` too and move
  // with it; the caption is laid out over the whole width instead.
  const [width, middle] = [480, 414];
  // Built before the picture is put together, in its own coordinates; `at` later sets it on the
  // board's middle line.
  const gate = kit.hall({
    storeys: [
      [70, 28, 30],
      [44, 20, 22],
    ],
    material: 'jade',
  });
  // The ribbon must come first, as the board covers its middle. The dark field starts at y 142 and
  // ends 14 above the bottom, at 326 of 340. The plate at 144, the title at 206 and the caption at
  // 268 all lie on it, one below the other without overlapping.
  return (
    at(0, 140, paint.ribbon(160, MAT.vermilion.shade, 1)(w, 120)) +
    at(
      middle - width / 2,
      0,
      scene(width, h, { tint: 'vermilion', sun: [width / 2, 110], seed: 7 }) +
        fill(rect(14, 142, width - 28, h - 156), UI.well, 'opacity=".8"'),
    ) +
    at(middle, 112, gate) +
    at(middle - 110, 144, kit.plate(220, 46, '', { material: 'lacquer' })) +
    at(middle - 150, 206, paint.title('城池開啟')(300, 50)) +
    at(0, 268, paint.caption('可前往國戰地圖攻打此城', { size: 20, color: UI.cream })(w, 40))
  );
};

/** The royal palace, and the show of a city that has opened. */
export const palace: FeatureContent = {
  pictures: [
    paint.panelTitle('royalPalace', '王宮'),
    paint.panelTitle('royalPalace_shop', '皇宮寶庫'),
    paint.panelTitle('royalPalace_enemy', '指定敵對軍團'),
    paint.panelTitle('royalPalace_sacrifice', '祭祀'),
    paint.panelTitle('royalPalace_chooseCity', '選擇城池'),
    ...paint.sheet('royalPalaceGround', [
      ['court', 854, 350, court],
      ['worship', 965, 661, statue],
      ['enemy', 560, 340, warrant],
    ]),
    ...paint.sheet('royalPalaceSkin', [
      ['daily', 130, 120, paint.tool('chest', '每日獎勵')],
      ['worship', 130, 120, paint.tool('notice', '朝拜國王')],
      ['enemy', 130, 120, paint.tool('sword', '敵對軍團')],
      ['shop', 130, 120, paint.tool('coin', '皇宮寶庫')],
      ['sacrifice', 130, 120, paint.tool('cauldron', '祭祀')],
      ['choose', 130, 61, paint.button('primary', '選擇')],
      ['offer', 130, 61, paint.button('primary', '祭祀')],
      ['chosen', 60, 60, paint.roundKey('tick', 'jade')],
      ['worshipped', 170, 96, paint.stamp('已朝拜')],
    ]),
    ...paint.sheet('counrtyWarCityInfo', [['cityOpen', 825, 340, cityOpened]]),
  ],
  tables: {
    language: {
      1351: '售價：{0}',
      1352: '此商品已售罄',
      1353: '敵對軍團',
      1354: '國王尚未指定敵對軍團。\n指定之後，該軍團的城池會在地圖上標為朝敵。',
      1355: '敵對軍團已經指定，不能更改',
      1356: '國王已指定<font color="#ff5a3c">{0}</font>為敵對軍團，其城池在地圖上標為朝敵。',
      1366: '朝拜',
      1367: '您今日已經朝拜過了',
      1368: '受拜',
      100332: '最多只能選擇三座城池',
      101486: '您選擇的城池不足三座，確定就此祭祀嗎？',
      [PALACE_HINTS.kingOnly]: '只有國王可以這樣做',
      [PALACE_HINTS.notAllowed]: '現在不能這樣做',
      [PALACE_HINTS.done]: '今日已經做過了',
    },
  },
};
