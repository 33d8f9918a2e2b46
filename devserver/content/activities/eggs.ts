/*
 * Paints the page of the golden eggs and supplies its texts. One material for each kind of egg
 * colours both the whole egg and its shell, and the rows built from them join the title in the
 * sheet `eggSkin`.
 */
import { GOLD_EGG_TYPE } from '#protocol';
import * as kit from '../art';
import { at, form, glow, type Material, UI } from '../art';
import { fitted, sheet, title } from '../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../types';
import { scene, tableTop } from '../welfare/offers/poster';

/**
 * The Record type makes the compiler ask for a material when a kind is added.
 */
const MATERIALS: Record<GOLD_EGG_TYPE, Material> = {
  [GOLD_EGG_TYPE.GOLD]: 'gold',
  [GOLD_EGG_TYPE.SILVER]: 'steel',
  [GOLD_EGG_TYPE.COPPER]: 'russet',
};

/** The lower half of a smashed egg, and a piece beside it. */
const shell = (material: Material): Painter =>
  fitted(80, 92, () =>
    at(
      -10,
      -16,
      form('M12,62L24,70L34,56L46,72L58,58L70,72L78,58L88,62C90,88 72,104 50,104C28,104 10,88 12,62Z', material, {
        shade: 9,
      }) + form('M64,36L82,28L86,48L70,50Z', material, { shade: 3 }),
    ),
  );

/**
 * Gives two rows for each kind, named with the enum's value. Egg and shell share the picture size
 * and the 80 by 92 fit, so one can take the other's place without a jump in scale. This relies on
 * Object.values giving just the kinds: a numeric TypeScript enum would list its member names too,
 * and those have no material.
 */
const eggRows = (Object.values(GOLD_EGG_TYPE) as GOLD_EGG_TYPE[]).flatMap((kind): PictureRow[] => [
  [`egg_${kind}`, 100, 116, fitted(80, 92, () => at(-10, -5, kit.emblem('egg', MATERIALS[kind])))],
  [`shell_${kind}`, 100, 116, shell(MATERIALS[kind])],
]);

/** The hammers stand at the top left, the eggs below them, the log on the right. */
const ground: Painter = (w, h) =>
  scene(w, h, { tint: 'plum', sun: [350, 250], seed: 31 }) +
  glow(356, 260, 260, UI.lamp, 0.3) +
  tableTop(16, 20, 470, 42) +
  tableTop(676, 60, w - 692, 420) +
  at(40, h - 40, kit.translucent(0.2, kit.cloud(300, 0, 240, '#ffdb9b')));

/** The golden eggs. */
export const eggs: FeatureContent = {
  pictures: [
    ['image/activity/kaifuGoldEggBg.jpg', 993, 591, ground],
    ...sheet('eggSkin', [['title', 191, 64, title('砸金蛋')], ...eggRows]),
  ],
  tables: {
    language: {
      1093: '開啟後可隨機獲得以下一種獎勵：',
      1097: '您',
      1561: '用對應的錘子砸開金蛋、銀蛋或銅蛋，即可獲得豐厚獎勵。\n刷新會換上一批新蛋：每小時贈送一次免費刷新，用完後可花費元寶刷新。',
      100929: '刷新失敗',
      101094: '免費刷新：',
      101121: '刷新失敗',
      101123: '獎勵預覽',
      101124: '是否花費',
      101125: '元寶刷新金蛋？',
      101126: '{0}砸蛋獲得{1}',
      101127: '金蛋',
      101128: '銀蛋',
      101129: '銅蛋',
    },
  },
};
