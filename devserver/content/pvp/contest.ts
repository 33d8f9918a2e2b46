import type { FeatureContent } from '../types';
import { contestClips, contestPictures } from './contestPictures';
import { CONTEST_HINTS, dayAwardRows, seasonAwardRows } from './contestTables';

/** The martial contest. */
export const contest: FeatureContent = {
  pictures: contestPictures,
  clips: contestClips,
  tables: {
    wudao_day_award: dayAwardRows,
    wudao_season_award: seasonAwardRows,
    effect: { 10088: { src: 'pvp/10088', delay: 68, loop: false, blend: 'add' } },
    language: {
      680: '等級：',
      1274: '積分：',
      1275: '排名：',
      [CONTEST_HINTS.noChallengeLeft]: '今日的挑戰次數已用完',
      1278: '是否挑戰第{0}名的{1}？',
      1279: '是否挑戰{0}？',
      1286: '換一批',
      1288: '今日挑戰：',
      1290:
        '1. 賽季期間，每日可挑戰5次，次數用去後可用元寶購回。\n' +
        '2. 雙方各出五名武將，逐場對決，先勝三場者獲勝。\n' +
        '3. 獲勝增加積分，落敗則扣除積分；被他人擊敗同樣會扣除積分。\n' +
        '4. 每場比武均可獲得武道幣，用於積分商店。\n' +
        '5. 賽季結束時，依積分排名發放獎勵。',
      1291: '挑戰次數未曾使用，無需購買',
      1292: '今日的購買次數已用完',
      1293: '是否花費{0}元寶購買1次挑戰？',
      1294: '積分',
      1295: '我的積分：',
      1382: '武道幣',
      100074: '對手的陣容不足五人，無法比武',
      100076: '當前積分：',
      100077: '獲得',
      100079: '請{0}秒後再刷新',
      [CONTEST_HINTS.noSeason]: '活動尚未開啟',
      100081: '賽季已結束',
      100082: '賽季剩餘：{0}',
      100083: '賽季結束後，獎勵以郵件發放',
      101226: '暫無',
      101461: '請先選滿{0}名武將',
      101462: '回放',
      101463: '您挑戰{0}獲勝，積分{1}，升至{2}',
      101464: '您挑戰{0}落敗，積分仍為{1}',
      101465: '您挑戰{0}落敗，積分{1}，降至{2}',
      101466: '{0}擊敗了您，積分{1}，降至{2}',
      101467: '{0}向您挑戰，被您擊退，積分仍為{1}',
      [CONTEST_HINTS.noRival]: '對手已離開，請重新選擇',
      [CONTEST_HINTS.noLog]: '該場比武的記錄已不存在',
    },
  },
};
