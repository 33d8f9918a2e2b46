/*
 * Adapts the army selection to the modes that use it, by giving them their own panel titles,
 * explanation strips, buttons and texts. Rows outside `paint.sheet` spell out the full picture
 * key, while those inside give a short name below the skin. The texts are plain strings under
 * numeric ids, and nothing here fills in `{0}`, so that mark must survive any rewording. A text
 * needs an id that is not yet in the table, as a later equal key would replace the earlier one.
 */
import { fill, form, MAT, oval, UI } from '../../art';
import * as paint from '../../art/painters';
import type { FeatureContent, Painter, PictureRow } from '../../types';

/**
 * Drawn for a 20 by 27 picture with its tip at (10, 25); it ignores the size it is given. The
 * first 1 in the arc flags picks the long way round, which makes the round head. With 0 there the
 * top would be a shallow cap between x 3 and x 17.
 */
const pin: Painter = () =>
  form('M10,25L3,13A8.5,8.5 0 1 1 17,13Z', 'vermilion', { shade: 2 }) + fill(oval(10, 9, 3), UI.cream);

/** A line between the list and the slots. */
const explanation = (key: string, words: string): PictureRow => [
  key,
  955,
  26,
  paint.layered(paint.veil(200, 0.7), paint.caption(words, { size: 19, color: MAT.gold.light })),
];

/** The army selections of the dungeons, the wars and the other modes. */
export const selectionKinds: FeatureContent = {
  pictures: [
    paint.panelTitle('warFormation', '編排陣容'),
    paint.panelTitle('disposeAtt', '部署進攻'),
    paint.panelTitle('disposeDefen', '部署防守'),
    explanation('countryWarFight_json.relive_info_png', '在本城陣亡的武將，點選後可以復活，再次出戰'),
    explanation('autoWarSkin_json.autoWar_1_png', '每個陣容須有五名武將，自動國戰時依序出戰'),
    explanation('defenseSkin_json.defense_29_png', '每隊須有五名武將；活動開始後，已保存的軍師不能更換'),
    ['autoWarSkin_json.autoWar_7_png', 20, 27, pin],
    ['btnTxtSkin_json.btn_confirm_png', 130, 61, paint.button('primary', '確定')],
    ...paint.sheet('prepFightSkin', [
      ['formationTab', 64, 107, paint.listTab(false)],
      ['formationTabChosen', 64, 107, paint.listTab(true)],
      ['addFormation', 56, 56, paint.roundKey('plus', 'jade')],
      ['remindStrip', 955, 42, paint.ribbon(120, UI.well, 0.7)],
    ]),
  ],
  tables: {
    language: {
      101546: '保存',
      102: '這位武將正在駐守建築，仍要選擇他嗎？',
      106: '此次行軍需要消耗{0}糧草，確定出發嗎？',
      108: '駐守',
      109: '請至少選擇一名駐守的武將',
      1230: '首戰開始後八卦陣便開始計時，確定入陣嗎？',

      1298: '請選擇參加比武的武將',
      1415: '請選擇閉關修煉的武將',
      101548: '這位武將無法修煉',
      101239: '請選擇外出遊歷的武將',
      1581: '請選擇探險的武將',
      1582: '（陣亡後不能再出戰）',
      1583: '出發',
      1584: '請選擇一名探險的武將',
      1585: '所選人數與可出戰的人數不符，仍要出發嗎？',

      611: '沿用此陣容，挑戰前不再詢問',
      612: '請先選擇挑戰首領的武將',

      101550: '紫色及以上品質的武將才能出戰',
      762: '需要五名武將才能出戰',
      763: '糧草不足，無法部署',
      797: '部署完成',
      101557: '這位武將正在出戰，或身在其他城池',
      101558: '皇城爭霸進行中，暫時不能部署',

      101549: '陣容',
      101551: '陣容一',
      101552: '陣容',
      101553: '這位武將已在其他陣容中',
      101554: '{0}不足五名武將，無法保存',
      101555: '保存成功',
      101559: '活動進行中，不能更換軍師',
      101560: '已在',
      101561: '{0}不足五名武將，請補滿或清空後再保存',

      101567: '只有空閒的武將才能換下',
      101568: '這位武將傷勢未癒，不能換下',
    },
  },
};
