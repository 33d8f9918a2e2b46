/*
 * Supplies the helper panel of the country war with its painted words and its language rows. Three
 * small painters set the tone: `notice` for what is said when a list is empty, `quiet` for hints
 * and `rowTitle` for headings. Each takes its words first and gives a painter, which gets the size
 * from the row it stands in. In the language rows `{0}` is a placeholder and has to survive any
 * change of the wording.
 */
import { MAT, UI } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/** A sentence on a band that fades out. */
const notice = (words: string): Painter =>
  paint.layered(paint.veil(80, 0.75), paint.caption(words, { size: 24, color: MAT.gold.light }));

/**
 * Has no ground of its own, so the dim color must be readable on whatever lies behind it.
 */
const quiet = (words: string): Painter => paint.caption(words, { size: 19, color: UI.dim });

/**
 * The strip fills the whole row and the caption is laid over it.
 */
const rowTitle = (words: string): Painter =>
  paint.layered(paint.strip('#3a2117'), paint.caption(words, { size: 22, color: UI.cream }));

/** The helper of the country war. */
export const warHelper: FeatureContent = {
  pictures: [
    paint.panelTitle('countryWarFightInfo', '國戰助手'),
    paint.panelTitle('countryWarJB', '來襲情報'),
    ['npcAttack_json.no_png', 420, 60, notice('目前沒有城池遭到來襲')],
    ...paint.sheet('countryWarHelper', [
      ['no_city_tips', 460, 60, notice('目前沒有需要關注的城池')],
      ['no_army_tips', 420, 56, notice('目前沒有進攻的部隊')],
      ['no_army_tips2', 420, 56, notice('目前沒有防守的部隊')],
      ['armytips', 580, 28, quiet('點選部隊可以查看詳細資訊')],
      ['armytips2', 877, 28, quiet('點選部隊可以查看詳細資訊，並前往所在的城池')],
      ['jg_bg', 877, 38, rowTitle('進攻部隊')],
      ['fs_bg', 877, 38, rowTitle('防守部隊')],
      [
        'js_bg',
        147,
        190,
        paint.layered(paint.card(), (w) => paint.caption('軍師', { size: 21, color: UI.cream })(w, 44)),
      ],
      ['czzr', 610, 32, rowTitle('出戰武將')],
      ['wbs', 90, 30, paint.caption('未部署', { size: 22, color: UI.dim })],
      ['sl', 96, 30, paint.caption('戰力：', { size: 24, color: UI.cream })],
    ]),
  ],
  tables: {
    language: {
      1044: '自由爭奪',
      1048: '全部',
      1049: '進攻',
      1050: '防守',
      100340: '前往',
      100369: '城池：',
      100370: '狀態：',
      100371: '戰鬥中',
      100372: '等待中',
      100373: '部隊資訊',
      100374: '{0}的部隊',
      100375: '我方身份：',
      100376: '進攻方',
      100377: '防守方',
      100381: '時間由近到遠',
      100382: '時間由遠到近',
      100383: '城池',
      100384: '部隊',
      100391: '前往',
    },
  },
};
