/*
 * Joins the pictures, effects, VIP rows, gift packages and texts of the pay pages into one
 * feature. The effect rows point at the clips by path, and the packages come as two tables whose
 * ids must not meet: the VIP gifts take 25101 to 25115 and 25121 to 25135, the follow gift 25150.
 */
import { at, each, rays, twinkle } from '../../art';
import type { ClipRow, FeatureContent } from '../../types';
import { payPictures } from './pictures';
import { VIP_HINTS, vipGifts, vipRows } from './vip';

/**
 * Used twice below, as the parameter that names the package and as the package's own key, so both
 * move together.
 */
const FOLLOW_GIFT = 25_150;

const clips: ClipRow[] = [
  // Over a pay button, and behind the player's VIP level.
  {
    path: 'effect/welfare/10020',
    width: 200,
    height: 84,
    frames: 16,
    // The height shifts the phase by 0.14 and 0.7, so the two rows sparkle at different moments;
    // the remainder keeps the time below 1.
    draw: (t) => each([14, 70], (y) => at(100, y, twinkle((t + y / 100) % 1, 200, 28, 4))),
  },
  { path: 'effect/welfare/10021', width: 180, height: 180, frames: 16, draw: (t) => at(90, 90, rays(t, 90)) },
];

/** Paying, VIP, the platform's pages, and the frame of the hubs. */
export const pay: FeatureContent = {
  pictures: payPictures,
  clips,
  tables: {
    vip: vipRows,
    effect: {
      10020: { src: 'welfare/10020', delay: 68, loop: true, blend: 'add' },
      10021: { src: 'welfare/10021', delay: 68, loop: true, blend: 'add' },
    },
    sys_param: { 1234: { num: FOLLOW_GIFT }, 1235: { num: 'fengdeng-kefu' }, 1236: { num: 12 } },
    award_package: [
      vipGifts,
      {
        [FOLLOW_GIFT]: {
          awardList: [
            { tid: 100001, num: 200 },
            { tid: 133007, num: 3 },
            { tid: 110002, num: 10 },
          ],
        },
      },
    ],
    language: {
      208: '原價',
      209: '現價',
      210: '免費禮包',
      211: '專享禮包',
      [VIP_HINTS.hadGift]: '已經領取過這個禮包',
      214: 'VIP等級不足，需要VIP',
      587: '{0}元',
      588: '另贈<font color="#05DF38">{0}</font>元寶',
      593: '<font color="#EDAC00">{0}</font>即可升至',
      801: '再儲值',
      1659: '搜尋並關注公眾號，回覆「禮包」即可取得兌換碼',
      1660: '<font color="#EDAC00">專人服務</font>：專屬客服一對一，隨時為主公排憂解難。',
      1661: '<font color="#EDAC00">搶先得知</font>：新武將、新活動的消息，第一時間送到。',
      1662: '<font color="#EDAC00">節慶好禮</font>：生辰與佳節，另有專屬禮包相贈。',
      1663: '烽燈錄軍情處',
      [VIP_HINTS.levelTooLow]: 'VIP等級不足',
    },
  },
};
