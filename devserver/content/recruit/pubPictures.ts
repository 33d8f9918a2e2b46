/*
 * Lists the pictures of the pub pages as rows of name, width, height and painter. Booths and rooms
 * come from `pubScenes`, buttons and plates from the painters, and the guests' looks from the two
 * rosters. Both families share `twins`, `typeCards` and `PUBS`, which are combined by position, so
 * the order of these lists matters.
 */
import { at, type Look, type Material, text, UI } from '../art';
import * as paint from '../art/painters';
import { roster } from '../generals/roster';
import { subRoster } from '../subgenerals/roster';
import type { Painter, PictureRow } from '../types';
import { type Booth, backRoom, booth, taproom } from './pubScenes';
import { TYPE_NAMES } from './pubTables';

/**
 * Searches the generals first, then the sub-generals, and keeps the order asked for: a booth seats
 * the first in front. An unknown tid adds nothing, so those after it move up.
 */
const looks = (...tids: number[]): Look[] =>
  tids.flatMap((tid) => [...roster, ...subRoster].find((it) => it.tid === tid)?.look ?? []);

/**
 * The position gives the picture its number (`pub_1`, `pub_type_1`) and picks the row of
 * `SUB_PUB_GUESTS`. The second and third are also reused for the `pub_total_type` pictures.
 */
const PUBS: Booth[] = [
  { name: '普通招募', material: 'lacquer', guests: looks(1005), motto: '市井藏龍，草莽臥虎' },
  { name: '高級招募', material: 'jade', guests: looks(1002, 1003, 1011), motto: '十連招募，必得橙將' },
  { name: '至尊招募', material: 'vermilion', guests: looks(1001, 1008, 1004), motto: '量才而求，名將雲集' },
];
const SUB_PUB_GUESTS = [looks(3001), looks(3002), looks(3003, 3001, 3002)];

/**
 * In the order of `TYPE_NAMES`, whose index picks the card. A fourth type without a card here
 * would fail when `card[who]` is read.
 */
const TYPE_CARDS = [
  { material: 'vermilion', token: 'sword', general: 1004, subGeneral: 3001, motto: '衝鋒陷陣' },
  { material: 'jade', token: 'fan', general: 1002, subGeneral: 3002, motto: '運籌帷幄' },
  { material: 'silk', token: 'tally', general: 1001, subGeneral: 3003, motto: '號令三軍' },
] as const;

/**
 * The two families differ in height, which changes how large `booth` draws the guest. At 440 the
 * width limits the scale (300 / 210 = 1.43); at 350 the height does ((286 - 70) / 205 = 1.05).
 */
const typeCards = (who: 'general' | 'subGeneral', height: number) =>
  [...TYPE_NAMES].map(([type, name], index): PictureRow => {
    const card = TYPE_CARDS[index];
    return [`card_${type}`, 300, height, booth({ ...card, name: `${name}型`, guests: looks(card[who]) }, 64)];
  });

/**
 * `countdown` reckons 22 for each character to find where its first text starts, so it must change
 * together with `size`. For two characters and a gap at 89 that start is 89 - 24 - 44 = 21.
 */
const WORDS = { size: 22, color: UI.cream, carved: true };
const band = paint.veil(40, 0.8);
const notice = (words: string) => paint.layered(band, paint.caption(words, WORDS));

/** Leaves a gap around `gapX` for the number. */
const countdown =
  (before: string, after: string, gapX: number): Painter =>
  (w, h) =>
    band(w, h) +
    text(gapX - 24 - before.length * 22, h / 2, before, { ...WORDS, align: 'start' }) +
    text(gapX + 24, h / 2, after, { ...WORDS, align: 'start' });

/**
 * The label is set upright, one character to a line: the four stand at y 54, 78, 102 and 126,
 * within the height of 150.
 */
const logHandle =
  (towards: 'left' | 'right'): Painter =>
  (w, h) =>
    paint.card()(w, h) +
    at(10, 14, paint.arrow(towards)(16, 20)) +
    [...'招募記錄'].map((word, i) => text(w / 2, 54 + i * 24, word, { ...WORDS, size: 20, align: 'middle' })).join('');

/** What both families have under one name. */
const twins = (material: Material, jar: [width: number, height: number]): PictureRow[] => [
  ['other_1', 185, 106, paint.layered(paint.card(), (w) => at(10, 10, paint.plate(material, '招募積分')(w - 20, 46)))],
  ['other_2', 76, 94, paint.tool('scroll', '預覽')],
  ['jars', ...jar, paint.emblem('jar', material)],
  ['btn_buy_one', 165, 68, paint.button('second', '招募一次')],
  ['btn_buy_ten', 165, 68, paint.button('primary', '招募十次')],
  ['btn_zhaomu', 165, 68, paint.button('primary', '招募')],
];

/**
 * Names such as `tip_1` and `jars` occur in both sheets with different sizes, so a picture is told
 * apart by its sheet and name together. The sub-generals' booths spread a pub first and then
 * override its guests and motto.
 */
export const pubPictures: PictureRow[] = [
  paint.panelTitle('pub', '酒館'),
  paint.panelTitle('sub_pub', '副將酒館'),
  paint.panelTitle('sub_pub_top', '副將招募'),
  paint.panelTitle('sub_pub_super', '副將至尊招募'),
  paint.panelTitle('score_recruit', '積分獎勵'),
  paint.panelTitle('sub_score_recruit', '副將積分獎勵'),
  paint.panelTitle('pub_score_shop', '積分兌換'),
  paint.panelTitle('pub_pool', '招募預覽'),
  ...PUBS.map((pub, index): PictureRow => [`image/pub/pub_${index + 1}.png`, 357, 560, booth(pub)]),
  ['subMaster_json.awakenMaterial_png', 90, 90, paint.emblem('helmet', 'steel')],
  ['btnTxtSkin_json.btn_rec_gray_png', 130, 61, paint.button('plain', '領取')],
  ...paint.sheet('pubSkin', [
    ...twins('vermilion', [28, 30]),
    ...typeCards('general', 440),
    ['bg', 1280, 656, taproom],
    ['btn_buy_all', 165, 68, paint.button('primary', '全部招募')],
    ['btn_log_1', 37, 150, logHandle('right')],
    ['btn_log_2', 37, 150, logHandle('left')],
    ['tag', 60, 60, paint.layered(paint.flash('jade'), paint.caption('優惠', { ...WORDS, size: 18 }))],
    ['other_3', 44, 44, paint.hollow()],
    ['other_4', 130, 140, paint.card()],
    ['other_5', 24, 33, paint.hollow('#2e1913')],
    ['other_6', 230, 46, paint.plate()],
    ['tip_1', 308, 40, countdown('再招', '次必得橙色武將', 89)],
    ['tip_2', 308, 40, notice('下次招募必得橙色武將')],
    ['tip_3', 560, 40, notice('選擇武將類型，每次招募五名紫色或以上武將')],
  ]),
  ...paint.sheet('subPubSkin', [
    ...twins('jade', [36, 29]),
    ...typeCards('subGeneral', 350),
    ...PUBS.map(
      (pub, index): PictureRow => [
        `pub_type_${index + 1}`,
        357,
        560,
        booth({ ...pub, guests: SUB_PUB_GUESTS[index], motto: '' }),
      ],
    ),
    ['pub_total_type_1', 357, 560, booth({ ...PUBS[2], name: '武將酒館', motto: '煮酒論英雄' })],
    [
      'pub_total_type_2',
      357,
      560,
      booth({ ...PUBS[1], name: '副將酒館', guests: SUB_PUB_GUESTS[2], motto: '良將需良佐' }),
    ],
    ['bg_1', 1280, 545, backRoom(looks(3002, 3001, 3003))],
    ['tip_1', 368, 40, countdown('再招募', '次必得橙色副將', 119)],
    ['tip_2', 368, 40, notice('下次招募必得橙色副將')],
    ['tip_3', 460, 40, notice('選擇副將類型，每次招募五份獎勵')],
  ]),
];
