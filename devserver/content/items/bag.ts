/*
 * Supplies what the bag screens need besides the items themselves: drawn pictures with their
 * sizes, texts by message id, and one system parameter. It holds data only, which the catalog
 * merges with that of the other features.
 */
import { button, caption, layered, panelTitle, ribbon, sheet, veil } from '../art/painters';
import type { FeatureContent, Table } from '../types';

/**
 * These go into the table `language`, which items/index.ts also fills, so an id used here must not
 * get another text there. `{0}` marks the place of a value.
 */
const texts: Table = {
  132: '道具',
  133: '裝備',
  134: '寶石',
  135: '碎片',
  136: '坐騎',
  137: '出售',
  138: '請選擇數量',
  325: '背包已滿，請先整理背包',
  411: '背包中有已過期的物品，是否清除？',
  572: '已開啟{0}的名將副本',
  990: '剩餘碎片不足以再合成一件',
  991: '至少需要{0}個碎片才能合成',
  100036: '背包中沒有這個位置',
  100037: '碎片不足，無法合成',
  100038: '神兵',
  100039: '神裝',
  100046: '請先選擇一件獎勵',
  101256: '該物品已過期',
  101257: '主公等級不足，無法使用',
  101258: '該碎片無法合成',
  101259: '碎片不足，合成需要',
  101260: '背包已滿，無法合成',
  101261: '武將已達上限，最多可擁有',
  101262: '副將已達上限，最多可擁有',
  101283: '開啟後有機會獲得以上物品',
  101284: '開啟後可獲得以上全部物品',
  101285: '開啟後可任選以上一種物品',
  101488: '個',
  // Refusals of the server.
  105101: '所需物品不足',
  105102: '該物品無法直接使用',
};

/**
 * This is the row's id in `sys_param`, not a capacity; the capacity is the 500 in that row.
 */
const BAG_MAX_CAPACITY = 5101;

/** The bag window, its dialogs and the award panels. */
export const bag: FeatureContent = {
  pictures: [
    panelTitle('bagUse', '使用物品'),
    panelTitle('diceAward', '獎勵預覽'),
    ['smeltSkin_json.useBtn_png', 150, 61, button('primary', '使用')],
    ...sheet('btnTxtSkin', [
      ['btn_use', 130, 61, button('primary', '使用')],
      ['btn_getLink', 130, 61, button('second', '獲取')],
    ]),
    ['master_json.tuPoNameBg_png', 170, 92, veil(36, 0.35)],
    ['mainCity_json.buildNameBg_png', 200, 48, ribbon(88, '#140b08', 0.95)], // 90, 10, 20, 28
    [
      'pubSkin_json.tip_png',
      494,
      40,
      layered(veil(90, 0.8), caption('武將已達上限，請先整理麾下武將', { size: 24, color: '#ff8a6b' })),
    ],
  ],
  tables: {
    language: texts,
    sys_param: { [BAG_MAX_CAPACITY]: { num: 500 } },
  },
};
