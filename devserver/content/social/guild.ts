/*
 * Joins the guild's pictures with the texts, task rows and parameters kept in the neighbouring
 * modules. The table heads are drawn from records that map each word to the left edge and width of
 * its column, so 等級 at [202, 92] is centred on x 248. Columns may leave gaps, and the words are
 * the keys, so one head can't hold the same word twice. The flags ignore the size they are given
 * and are drawn for 92 by 104, while mailGround follows the width but keeps its heights fixed.
 */
import { at, carved, each, form, glow, type Material, rect, text, UI } from '../art';
import { card, frame, inset, layered, nothing, panelTitle, sheet, star, strip } from '../art/painters';
import type { FeatureContent, Painter } from '../types';
import { guildHintTexts } from './guildHints';
import { guildShopTexts } from './guildShop';
import { guildParamRows } from './guildTables';
import { guildTaskRows, guildTaskTexts } from './guildTasks';
import { guildTexts } from './guildTexts';

/** The head of a table; each word stands over the middle of its column. */
const headings =
  (columns: Record<string, readonly [x: number, width: number]>): Painter =>
  (w, h) =>
    strip('#3f241b')(w, h) +
    each(Object.entries(columns), ([word, [x, width]]) =>
      text(x + width / 2, h / 2, word, { size: 20, align: 'middle', color: UI.gold, outline: 2 }),
    );

/**
 * One painter serves the rows of three tables, since it gets the size at each use; a change here
 * shows in list_bg, apply_kuang and member_kuang alike. The first two are exactly as wide as their
 * heads, 989 and 730, so keep each pair in step when a width changes. member_kuang is 10 wider
 * than memberbg.
 */
const row: Painter = inset(2, card('umber'));

/** A banner on its pole, with the country's name. */
const flag =
  (word: string, material: Material): Painter =>
  () =>
    form(rect(10, 4, 7, 96, 3), 'wood', { shade: 2 }) +
    form('M17,10H86L76,37L86,64H17Z', material, { shade: 5 }) +
    carved(46, 37, word, 34);

/** The fields of a mail: its title, and below it the content. */
const mailGround: Painter = (w) =>
  text(34, 53, '標題', { size: 24, color: UI.dim, outline: 0 }) +
  at(108, 28, frame('field')(568, 50)) +
  at(34, 102, frame('field')(w - 68, 250));

/** The guild's windows. */
export const guild: FeatureContent = {
  pictures: [
    panelTitle('guild', '軍團'),
    panelTitle('guild_list', '軍團列表'),
    panelTitle('guild_create', '創建軍團'),
    panelTitle('guild_apply', '入團申請'),
    panelTitle('guild_invite', '軍團邀請'),
    panelTitle('guild_notice', '軍團公告'),
    panelTitle('guild_task', '派遣武將'),
    ...sheet('guildSkin', [
      [
        'title',
        989,
        40,
        headings({
          國家: [0, 90],
          等級: [90, 90],
          軍團: [180, 190],
          軍團長: [370, 190],
          成員: [560, 110],
          戰力: [670, 140],
        }),
      ],
      ['apply_title', 730, 40, headings({ 玩家: [0, 202], 等級: [202, 92], 戰力: [294, 190], 操作: [500, 214] })],
      [
        'invite_title',
        986,
        40,
        headings({ 等級: [0, 113], 軍團: [113, 192], 軍團長: [305, 220], 戰力: [525, 172], 操作: [704, 272] }),
      ],
      [
        'memberbg',
        740,
        40,
        headings({
          玩家: [0, 170],
          職位: [170, 100],
          等級: [270, 70],
          戰力: [340, 130],
          貢獻: [470, 120],
          狀態: [590, 150],
        }),
      ],
      ['list_bg', 989, 57, row],
      ['apply_kuang', 730, 56, row],
      ['member_kuang', 750, 51, row],
      ['noListIcon', 402, 220, nothing('flag', '暫無軍團', 10, 190)],
      ['mailbg', 740, 520, mailGround],
      ['notice_bg', 572, 168, frame('field')],
      ['task_star', 30, 30, star()],
      ['goods', 228, 206, layered(card(), () => glow(52, 92, 64, UI.lamp, 0.22))],
      ['country_1', 92, 104, flag('魏', 'silk')],
      ['country_2', 92, 104, flag('蜀', 'jade')],
      ['country_3', 92, 104, flag('吳', 'vermilion')],
    ]),
  ],
  tables: {
    language: [guildTexts, guildHintTexts, guildTaskTexts, guildShopTexts],
    guild_task: guildTaskRows,
    sys_param: guildParamRows,
  },
};
