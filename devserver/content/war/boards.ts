/*
 * Draws the world cards and supplies the pictures and texts of the country war's boards. Small
 * functions return pieces of SVG that are joined as text, so whatever comes later covers what came
 * before. Scenes such as `siege` work in fractions of the size they are given, and `worldCard`
 * turns them into framed painters. Other drawings use fixed coordinates and depend on the size in
 * their row.
 */
import * as kit from '../art';
import { at, each, fill, glow, line, MAT, rect, UI, wash } from '../art';
import * as paint from '../art/painters';
import type { FeatureContent, Painter } from '../types';

/**
 * The order counts: the position gives the number in `officer_1` to `officer_4`, and the last tier
 * gets the wider picture.
 */
const OFFICER_TIERS = ['縣', '郡', '州', '國'];

/** An evening plain under a fortress: the ground of a world card. */
const plain = (w: number, h: number) =>
  fill(rect(0, 0, w, h), UI.well) +
  kit.sky(w, h * 0.6) +
  kit.ridge(w, h * 0.44, 90, 41, '#6b3f4e', '#c46d52', h * 0.3) +
  kit.tower(w * 0.74, h * 0.58, h * 0.22, 3) +
  kit.ridge(w, h * 0.6, 50, 46, '#3a2620', '#8a5a3a', h) +
  wash(rect(0, h * 0.6, w, h * 0.4), [
    [0, UI.well, 0.1],
    [1, UI.well, 0.9],
  ]);

/**
 * Draws the frame at full size, then the subject 7 further in on every side. A card of 278 by 486
 * leaves the subject 264 by 472, and the clip cuts off whatever passes that area's rounded
 * corners.
 */
const worldCard =
  (subject: (w: number, h: number) => string): Painter =>
  (w, h) =>
    paint.frame('panel')(w, h) + at(7, 7, kit.clip(rect(0, 0, w - 14, h - 14, 6), subject(w - 14, h - 14)));

/**
 * On a subject of 264 by 472 the fighter stands near (190, 340) and the rider near (90, 378). The
 * rider comes last and covers the fighter where they meet.
 */
const siege = (w: number, h: number) =>
  plain(w, h) +
  at(
    w * 0.72,
    h * 0.72,
    kit.mirrored(() => kit.fighter({ pose: 'raise', coat: 'silk' })),
    1.3,
  ) +
  at(w * 0.34, h * 0.8, kit.rider({ pose: 'strike' }), 1.5);

/**
 * Reuses the plain under a layer of 72 percent opacity, so it still shows faintly. The clouds
 * follow that layer, and the middle one starts further right to break up the column.
 */
const unknownLand = (w: number, h: number) =>
  plain(w, h) +
  fill(rect(0, 0, w, h), UI.night, 'opacity=".72"') +
  kit.translucent(
    0.4,
    each([0.24, 0.55, 0.82], (share, row) => kit.cloud(row === 1 ? w * 0.3 : w * 0.05, h * share, w * 0.6, '#8a93a8')),
  );

/**
 * At 84 by 100 the shackle's legs end at 46, under the body that starts at 44, so their ends stay
 * hidden. The keyhole keeps its size in pixels; only its place follows the picture's size.
 */
const padlock: Painter = (w, h) =>
  line(
    `M${w * 0.28},${h * 0.46}V${h * 0.3}a${w * 0.22},${h * 0.22} 0 0 1 ${w * 0.44},0V${h * 0.46}`,
    MAT.steel.light,
    9,
  ) +
  kit.form(rect(w * 0.14, h * 0.44, w * 0.72, h * 0.5, 8), 'bronze', { shade: 5 }) +
  fill(kit.oval(w / 2, h * 0.64, 6), UI.ink) +
  fill(rect(w / 2 - 3, h * 0.64, 6, 16), UI.ink);

/** Headings by the middle of their column. */
const columnHeads =
  (headings: Readonly<Record<number, string>>): Painter =>
  (w, h) =>
    paint.strip('#3f241b')(w, h) +
    each(Object.entries(headings), ([x, words]) =>
      kit.text(Number(x), h / 2, words, { size: 20, align: 'middle', color: UI.cream }),
    );

/** The lines from the highest post to its deputies, and from each of them to the three below. */
const hierarchy: Painter = () => {
  // Fixed to the 718 by 192 of `lineBg`, as the painter ignores the size it gets. On the left, a
  // drop at 139 meets a bar from 0 to 276, with ends at 0, 138 and 276 for the three posts.
  const branches =
    'M206,62H291M425,62H511M139,160V182M0,191V182H276V191M138,182V191M578,160V182M441,191V182H717V191M579,182V191';
  // The same path at 7 and then at 3 leaves a dark edge of 2 along both sides.
  return line(branches, MAT.bronze.line, 7) + line(branches, MAT.gold.light, 3);
};

const courtGround: Painter = (w, h) =>
  paint.panelGround('#8a3a22', 5)(w, h) + glow(w / 2, 150, 260, UI.lamp, 0.28, 130);

/**
 * With a margin, it calls itself once with margin 0 at the reduced width and shifts the result
 * right, leaving the left strip empty.
 */
const tierFace = (words: string, margin: number): Painter =>
  margin === 0
    ? paint.layered(paint.card('umber'), paint.caption(words, { size: 24, carved: true, color: UI.cream }))
    : (w, h) => at(margin, 0, tierFace(words, 0)(w - margin, h));

const unknownHolder: Painter = (w, h) =>
  fill(rect(0, 0, w, h, 6), UI.well, 'opacity=".8"') +
  kit.text(w / 2, h / 2, '?', { size: h * 0.6, align: 'middle', carved: true, color: UI.dim });

/** The world panel, and the boards of the country war: its rankings, specialties and posts. */
export const warBoards: FeatureContent = {
  pictures: [
    paint.panelTitle('meleWorld', '逐鹿天下'),
    ['image/melee/enterBg_bg_0.png', 278, 486, worldCard(unknownLand)],
    ['image/melee/enterBg_bg_1.png', 278, 486, worldCard(siege)],
    ['image/melee/enterName_name_1.png', 190, 54, paint.title('國戰')],
    ['image/melee/worldLock.png', 84, 100, padlock],

    paint.panelTitle('warScoreRank', '積分排行'),
    paint.panelTitle('warScoreAward', '積分獎勵'),
    paint.panelTitle('killRank', '擊殺排行'),
    paint.panelTitle('killAward', '擊殺獎勵'),
    ...paint.sheet('warScoreAward', [['scoreAward_1', 524, 30, paint.ribbon(120, MAT.vermilion.shade, 0.9)]]),
    ...paint.sheet('countryWarKillRankSkin', [
      ['title', 733, 34, columnHeads({ 50: '名次', 195: '玩家', 383: '軍團', 553: '擊敗部隊', 680: '獎勵' })],
      ['box', 50, 48, paint.emblem('chest', 'gold')],
    ]),

    paint.panelTitle('countryWarSpecialty', '城池特產'),
    ...paint.sheet('specialtySkin', [['specialty_3', 420, 60, paint.title('距離特產上市還有')]]),
    ...paint.sheet('royalPalaceSkin', [['royalPalace_10', 28, 28, paint.emblem('flag', 'vermilion')]]),

    paint.panelTitle('guildOfficer', '軍團官職'),
    ['image/guild/officerBg.png', 860, 536, courtGround],
    ...paint.sheet('guildOfficer', [
      ...OFFICER_TIERS.map((tier, index): [string, number, number, Painter] => {
        // The last tier's picture is 131 wide, but taking off the margin of 9 keeps its face at
        // 122, like the others.
        const margin = index === OFFICER_TIERS.length - 1 ? 9 : 0;
        return [`officer_${index + 1}`, 122 + margin, 60, tierFace(`${tier}級官職`, margin)];
      }),
      ['sel', 128, 66, paint.selection],
      ['wen', 80, 80, unknownHolder],
      ['lineBg', 718, 192, hierarchy],
    ]),
  ],
  tables: {
    language: {
      720: '我的積分：{0}',
      721: '已達成，將於結算時發放',
      722: '積分達到{0}可獲得',
      728: '此級官職已生效',
      729: '軍團已超越此級官職',
      730: '佔領{0}座城池後生效',
      731: '官職詳情',
      732: '官職：',
      733: '任職：',
      734: '加成：',
      735: '軍團尚未達到此級，官職未生效',
      736: '軍團已達到更高一級，官職不再生效',
      737: '暫無',
      778: '已達到最高的積分獎勵',
      1566: '每隔一段時間，部分城池會出產特產。\n佔領這些城池的軍團，在攻守獲勝時可得到特產。',
      100333: '積分不足，還沒有獎勵',
      100357: '排行獎勵',
      100358: '您還沒有上榜',
      100359: '我的名次：',
      100360: '擊敗部隊：',
      100392: '特產將於{0}後結束',
    },
  },
};
