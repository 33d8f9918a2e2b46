/*
 * Gives the country war's report list its pictures and the rules their text. The result marks, the
 * row card, the frame of a chosen row and the notice for an empty list share one sheet, while the
 * rules are numbered lines under consecutive language ids.
 */
import { line, MAT, rect, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/**
 * Just an outline, in the card's own size, so it can lie over a card without hiding it.
 */
const chosen: Painter = (w, h) => line(rect(2, 2, w - 4, h - 4, 8), MAT.gold.light, 3);

/** The reports and the rules of the country war. */
export const warReports: FeatureContent = {
  pictures: [
    paint.panelTitle('countryWarReport', '國戰戰報'),
    paint.panelTitle('countryWarTips', '國戰規則'),
    ...paint.sheet('countryWarReport', [
      ['1', 110, 62, paint.stamp('勝')],
      ['2', 110, 62, paint.caption('敗', { size: 44, color: '#8a8a92', bold: true })],
      ['4', 426, 113, paint.card()],
      ['5', 426, 113, chosen],
      [
        'none',
        420,
        60,
        paint.layered(paint.veil(80, 0.75), paint.caption('目前沒有戰報', { size: 26, color: UI.cream })),
      ],
    ]),
  ],
  tables: {
    language: {
      764: '1. 征服指定的郡縣後，國戰開啟，所有軍團共同爭奪地圖上的城池。',
      765: '2. 城池分為關隘、郡縣和都城。都城需由團長或副團長先行宣戰，才能進攻。',
      766: '3. 每場城戰分為三路，每支部隊由五名武將組成，部署部隊需要消耗糧草。',
      767: '4. 守軍和防守部隊全部戰敗後，城池歸戰勝的軍團所有，並受到一段時間的保護。',
      768: '5. 陣亡的武將可以使用道具復活，每名武將的復活次數有限。',
      769: '6. 軍團佔領的城池每日產出銀兩、糧草和道具，可在地圖上領取。',
    },
  },
};
