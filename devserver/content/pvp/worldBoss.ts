/*
 * Turns the boss templates into the content of the world boss: his rows, award packages, effect
 * and texts. Each template first becomes an entry of `BOSSES` with its id, its neighbours and its
 * awards. Rows and packages are both derived from those entries, so the package ids that a row
 * names are the ones that the package table defines.
 */
import { amounts } from '../awards';
import { MATERIAL } from '../generals/rows';
import type { FeatureContent } from '../types';
import { worldBossClips, worldBossPictures } from './worldBossPictures';
import { bossTemplates } from './worldBossTemplates';

/**
 * Each boss takes a block of ten ids from here: 23200 to 23205 for the first, 23210 to 23215 for
 * the second. Three fixed awards leave room for seven rank bands before blocks overlap.
 */
const FIRST_PACKAGE = 23_200;

/** By the last rank of each band. */
const RANK_AWARDS = {
  1: { [MATERIAL.gold]: 200, [MATERIAL.step]: 10, [MATERIAL.quality]: 2 },
  3: { [MATERIAL.gold]: 120, [MATERIAL.step]: 6, [MATERIAL.quality]: 1 },
  10: { [MATERIAL.gold]: 60, [MATERIAL.step]: 3 },
};

/** What the boss of this number gives; a later one gives more. */
function awardsOf(place: number) {
  const first = FIRST_PACKAGE + 10 * place;
  // The first boss has a factor of 1, the second 1.5: his challenge gives 30,000 silver instead of
  // 20,000. Only some amounts are multiplied; the rank awards are the same for every boss. Half
  // steps need even base amounts to stay whole.
  const more = 1 + place / 2;
  return {
    challenge: { id: first, award: amounts({ [MATERIAL.silver]: 20_000 * more, [MATERIAL.adviser]: 2 }) },
    lastShot: { id: first + 1, award: amounts({ [MATERIAL.gold]: 100 * more, [MATERIAL.breakThrough]: 5 }) },
    kill: { id: first + 2, award: amounts({ [MATERIAL.silver]: 50_000 * more, [MATERIAL.refine]: 3 }) },
    ranks: Object.entries(RANK_AWARDS).map(([end, counts], index) => ({
      end,
      id: first + 3 + index,
      award: amounts(counts),
    })),
  };
}

/** The bosses follow each other in a ring. */
export const BOSSES = bossTemplates.map((template, place) => ({
  id: place + 1,
  nextId: ((place + 1) % bossTemplates.length) + 1,
  previousId: ((place + bossTemplates.length - 1) % bossTemplates.length) + 1,
  template,
  awards: awardsOf(place),
}));

/**
 * The packages of one boss, keyed by id. The feature passes on a list with one such table per
 * boss, not a merged one.
 */
const packagesOf = ({ awards: { challenge, lastShot, kill, ranks } }: (typeof BOSSES)[number]) =>
  Object.fromEntries([challenge, lastShot, kill, ...ranks].map(({ id, award }) => [id, { awardList: award }]));

/**
 * Awards are named by package id, except `kill_show`, which holds the goods themselves.
 * `rank_award` is keyed by the last rank of a band: for the first boss 1, 3 and 10 lead to 23203,
 * 23204 and 23205.
 */
const bossRows = Object.fromEntries(
  BOSSES.map(({ id, nextId, previousId, template, awards }) => [
    id,
    {
      boss_id: template.tid,
      boss_lv: template.level,
      boss_name: template.name,
      pre_boss: previousId,
      next_boss: nextId,
      battle_award: awards.challenge.id,
      last_shot: awards.lastShot.id,
      kill_award: awards.kill.id,
      kill_show: awards.kill.award,
      rank_award: Object.fromEntries(awards.ranks.map((rank) => [rank.end, { tid: rank.id }])),
    },
  ]),
);

/** The world boss and his screens. */
export const worldBoss: FeatureContent = {
  pictures: worldBossPictures,
  clips: worldBossClips,
  tables: {
    world_boss: bossRows,
    generals_derived: Object.fromEntries(bossTemplates.map(({ tid, baseTid }) => [tid, { tid: baseTid }])),
    award_package: BOSSES.map(packagesOf),
    effect: { 10058: { src: 'pvp/10058', delay: 68, loop: true, blend: 'add' } },
    language: {
      290: '整軍倒計時：{0}',
      293: '剩餘{0}次',
      294: '大軍正與{0}交戰……',
      295: '最後一擊：',
      296: '{0}後，{1}即將來襲',
      297: '剩餘時間：{0}',
      298: '活動已結束',
      299: '是否花費{0}元寶，立即再次挑戰？',
      301: '今日購買次數已用完',
      302: '請先編排出戰的陣容',
      303: '傷害獎勵',
      304: '首領獎勵',
      305: '我的排名：',
      307: '我的傷害：',
      308: '總傷害：{0}',
      317: '第{0}名',
      318: '傷害{0}',
      673:
        '1. 首領由天下諸侯合力討伐，每次挑戰造成的傷害都會累計。\n' +
        '2. 挑戰之後須整軍，也可花費元寶立即再戰。\n' +
        '3. 首領倒下後，按傷害排名發放獎勵，給予最後一擊者另有重賞。',
    },
  },
};
