import type { FeatureContent } from '../types';
import { arenaClips, arenaPictures } from './arenaPictures';
import { arenaAwardRows, arenaRankAwardRows } from './arenaTables';

/** The arena, and the hub in front of it and the martial contest. */
export const arena: FeatureContent = {
  pictures: arenaPictures,
  clips: arenaClips,
  tables: {
    arena_award: arenaAwardRows,
    arena_rank_award: arenaRankAwardRows,
    effect: {
      10047: { src: 'pvp/10047', delay: 68, loop: true, blend: 'add' },
      10048: { src: 'pvp/10048', delay: 68, loop: true, blend: 'add' },
    },
    language: {
      631: '排名獎勵每日21:00發放',
      749: '名',
      985: '用榮譽兌換寶物',
      100012: '每日依名次發放獎勵',
      100014: '獎勵',
      100015: '名次獎勵',
      100016: '未上榜',
      100019: '榮譽',
      100020: '戰力',
      100021: '暫無排名',
      100022: '暫無戰報',
      100023: '{0} 您挑戰了{1}，取得勝利，名次不變',
      100024: '{0} 您挑戰了{1}，取得勝利，名次升至第{2}名',
      100025: '{0} 您挑戰了{1}，遺憾落敗',
      100026: '{0} {1}向您挑戰，被您擊退',
      100027: '{0} {1}向您挑戰，您不敵落敗，名次不變',
      100028: '{0} {1}向您挑戰，您不敵落敗，名次降至第{2}名',
      100051: '換一批',
      100055: '挑戰次數已滿，無需購買',
      100056: '今日的購買次數已用完',
      100057: '是否花費{0}元寶購買1次挑戰？',
      100058: "剩餘挑戰：<font color='{0}'>{1}</font>/{2}",
      100059: '挑戰次數已用完',
    },
  },
};
