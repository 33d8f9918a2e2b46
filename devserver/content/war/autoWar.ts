/*
 * Holds the auto war's content as one feature: panel titles, the `autoWarSkin` sheet and rows of
 * the table `language`. Two painters are built beforehand and then named in the sheet's rows like
 * the ready-made ones. Texts with `{0}` keep a place for a value, so that mark has to survive a
 * rewording.
 */
import { at, MAT } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/**
 * Twelve characters of size 24 take about 288 of the 520 units in its row, which leaves room at
 * both ends.
 */
const gathered: Painter = paint.caption('自動國戰期間獲得以下獎勵', { size: 24, color: MAT.gold.light });

/**
 * The emblem's painter is made on each call and gets the full size, since the shift is zero.
 */
const horn: Painter = (w, h) => at(0, 0, paint.emblem('horn', 'gold')(w, h));

/** The auto war's panel, its notices and its awards. */
export const autoWarContent: FeatureContent = {
  pictures: [
    paint.panelTitle('autoWar', '自動國戰'),
    paint.panelTitle('autoWarGuild', '選擇軍團'),
    ...paint.sheet('autoWarSkin', [
      ['autoWar_2', 67, 67, paint.roundKey('plus', 'jade')],
      ['autoWar_3', 130, 61, paint.button('primary', '開始')],
      ['autoWar_6', 130, 61, paint.button('gold', '停止')],
      ['autoWar_all', 130, 61, paint.button('second', '全部')],
      ['autoWar_default', 130, 61, paint.button('second', '預設')],
      ['autoWar_confirm', 150, 61, paint.button('second', '確定')],
      ['autoWar_again', 150, 61, paint.button('primary', '再次出戰')],
      ['autoWar_flag', 34, 40, paint.emblem('flag', 'vermilion')],
      ['autoWar_notice', 30, 30, horn],
      ['autoWar_gathered', 520, 34, gathered],
    ]),
  ],
  tables: {
    language: {
      713: '軍團',
      1358: '城池數',
      100304: '最多只能選擇三個軍團',
      101482: '進行中',
      101483: '陣容資訊',
      101609: '開戰前撤回其他城池的部隊',
      101610: '有武將駐留城池',
      101611: '有武將正在交戰',
      101612: '消耗糧草：',
      101613: '選擇軍團',
      101614: '優先進攻無人佔領的城池',
      101615: '避開正在交戰的城池',
      101616: '佔領城池後繼續進攻下一座',
      101617: '自動國戰中',
      101618: '自動國戰正在進行，確定停止嗎？',
      101619: '請選擇要進攻的城池',
      101620: '請先保存陣容',
      101621: '糧草不足，無法進攻所選的城池',
      101623: '剩餘次數：{0}',
      101624: '目前沒有可以進攻的城池',
    },
  },
};
