// The stages of the expedition, the crusade, the cut-area and the trial, as the tables and the rules both need them.
import type { Amount } from '../../../game/inventory';
import { amounts } from '../../awards';
import { MATERIAL } from '../../generals/rows';

export interface SampleStage {
  id: number;
  name: string;
  /** Its place in the chapter, from 1. */
  sort: number;
  guards: number[];
  guardLevel: number;
  food: number;
  award: Amount[];
  firstAward: Amount[];
  playerExp: number;
  generalExp: number;
}

export interface SampleChapter {
  name: string;
  /** Of its defenders; in the crusade also what it asks of the player. */
  level: number;
  stages: SampleStage[];
}

const [EXPEDITION_COIN, HORSE_ESSENCE, SOUL, SPAR, IRON] = [100011, 100012, 100009, 100010, 130001];
const GUARDS = [1005, 1013, 1016, 1017, 1011, 1008, 1012, 1014, 1015, 1009, 1006];

/** What a stage of the chapter at a place from 0 counts in the expedition's activity. */
export const scoreOfChapter = (place: number) => 10 * (place + 1);

type Drops = (chapter: number, sort: number) => Pick<SampleStage, 'award' | 'firstAward' | 'food'>;

/** Each row names a chapter, its level and its stages. The ids run on from `firstId` without a gap. */
function chaptersOf(firstId: number, drops: Drops, rows: [string, number, string][]): SampleChapter[] {
  let nextId = firstId;
  return rows.map(([name, level, names], index) => ({
    name,
    level,
    stages: names.split(' ').map((stageName, place) => {
      const id = nextId++;
      const guardCount = Math.min(1 + index + Math.floor((place + 1) / 3), 5);
      return {
        id,
        name: stageName,
        sort: place + 1,
        guards: Array.from({ length: guardCount }, (_, slot) => GUARDS[(id + slot) % GUARDS.length]),
        guardLevel: level,
        playerExp: 100 * (index + 1),
        generalExp: 200 * (index + 1),
        ...drops(index + 1, place + 1),
      };
    }),
  }));
}

export const EXPEDITION = chaptersOf(
  8001,
  (chapter, sort) => ({
    food: 10 * chapter,
    award: amounts({ [EXPEDITION_COIN]: 40 * chapter + 5 * sort, [HORSE_ESSENCE]: 10 * chapter }),
    firstAward: amounts({ [MATERIAL.gold]: 10 * chapter }),
  }),
  [
    ['西出陽關', 38, '天水 隴西 金城 武威 張掖 酒泉 敦煌 陽關 玉門關 樓蘭'],
    ['南渡瀘水', 60, '江州 犍為 邛都 瀘水 建寧 雲南 永昌 西洱河 盤蛇谷 銀坑洞'],
    ['北征烏桓', 80, '易縣 無終 徐無山 盧龍塞 白檀 平岡 白狼山 柳城 碣石 襄平'],
  ],
);

/** The first city features what a general's first step-up takes, which the guide leads to. */
const FEATURED = [MATERIAL.step, MATERIAL.step, MATERIAL.quality, MATERIAL.breakThrough];

export const CRUSADE = chaptersOf(
  15001,
  (chapter, sort) => ({
    food: 10 * chapter,
    award: [
      { tid: FEATURED[(sort - 1) % FEATURED.length], num: chapter + 1 },
      ...amounts({ [MATERIAL.silver]: 2000 * chapter }),
    ],
    firstAward: amounts({ [MATERIAL.gold]: 10 * chapter }),
  }),
  [
    ['平定黃巾', 39, '涿郡 青州 陽翟 長社 宛城 曲陽 鉅鹿 廣宗'],
    ['討伐董卓', 50, '陳留 酸棗 成皋 汜水關 虎牢關 洛陽 函谷關 潼關'],
    ['征討袁術', 60, '封丘 匡亭 襄邑 寧陵 苦縣 九江 合肥 壽春'],
    ['決戰官渡', 70, '白馬 延津 陽武 烏巢 官渡 倉亭 黎陽 鄴城'],
    ['北伐中原', 200, '漢中 箕谷 街亭 陳倉 武都 祁山 五丈原 長安'],
  ],
);

export const LANDS = ['荊州', '益州'];
export const CHAPTERS_IN_LAND = 2;

export const CUT_AREA = chaptersOf(
  21001,
  (chapter, sort) => ({
    food: 10 * chapter,
    award: amounts({ [sort % 2 ? MATERIAL.refine : IRON]: chapter + 1, [SPAR]: 20 * chapter }),
    firstAward: amounts({ [MATERIAL.gold]: 10 * chapter }),
  }),
  [
    ['荊北', 45, '新野 博望 樊城 宜城 當陽 麥城 江夏 烏林 江陵 襄陽'],
    ['荊南', 55, '公安 孱陵 武陵 益陽 臨湘 攸縣 零陵 桂陽 耒陽 長沙'],
    ['東川', 65, '白帝 臨江 墊江 宕渠 瓦口 葭萌 白水 陽平 定軍山 南鄭'],
    ['西川', 75, '劍閣 梓潼 江油 涪城 綿竹 落鳳坡 雒城 廣漢 郫縣 成都'],
  ],
);

export const TRIAL = chaptersOf(
  23001,
  (chapter, sort) => ({
    food: 0,
    award: amounts({ [MATERIAL.silver]: 5000 * chapter, [SOUL]: 10 * sort, [MATERIAL.trainingCard]: chapter }),
    firstAward: [],
  }),
  [
    ['初試', 45, '初試·礪鋒 初試·破陣 初試·奪旗 初試·斬將'],
    ['再試', 55, '再試·涉險 再試·摧堅 再試·陷陣 再試·登鋒'],
    ['終試', 70, '終試·孤軍 終試·死戰 終試·無雙 終試·問鼎'],
  ],
);

export const stagesOf = (chapters: readonly SampleChapter[]) => chapters.flatMap(({ stages }) => stages);

/** What is claimed once, when the stage `stageId` is passed. */
export interface SampleTier {
  id: number;
  stageId: number;
  award: Amount[];
}

const tierAward = (size: number, tid: number) => amounts({ [MATERIAL.gold]: 50 * size, [tid]: 5 * size });

export const CRUSADE_TIERS: SampleTier[] = [2, 8, 16, 24, 32, 40].map((count, index) => ({
  id: index + 1,
  stageId: stagesOf(CRUSADE)[count - 1].id,
  award: tierAward(index + 1, MATERIAL.step),
}));

export const CUT_AREA_TIERS = LANDS.flatMap((_, land) =>
  [2, 10, 15, 20].map((count, index) => ({
    id: 10 * (land + 1) + index + 1,
    land: land + 1,
    count,
    stageId: CUT_AREA[land * CHAPTERS_IN_LAND].stages[0].id + count - 1,
    award: tierAward(index + 1, MATERIAL.highRefine),
  })),
);

/** A box has the id of its chapter's last stage. */
export const TRIAL_BOXES: SampleTier[] = TRIAL.map(({ stages }, index) => {
  const { id } = stages[stages.length - 1];
  return { id, stageId: id, award: amounts({ [MATERIAL.trainingCard]: 10 * (index + 1) }) };
});
