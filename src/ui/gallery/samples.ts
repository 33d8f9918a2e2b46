/*
 * Holds the gallery's wording in one constant, with plain strings beside small functions that
 * insert a number or a label. Markup is built through HtmlUtil, partly when the module loads and
 * partly on each call. The labels of the windows page also serve as keys of its tables, so they
 * must differ within a table.
 */
import { ColorUtil } from '../util/ColorUtil';
import { HtmlUtil } from '../util/HtmlUtil';

const RULES = [
  `每日可免費挑戰${HtmlUtil.green('5次')}，次數於零時重置。`,
  '挑戰勝利即與對手交換名次，挑戰失敗則名次不變，但同樣消耗一次挑戰機會。',
  `每晚${HtmlUtil.green('21:00')}依名次發放獎勵，請至郵件領取。`,
];

/** The words of the gallery's frame and of its pages of windows and texts. */
export const SAMPLE = {
  tabs: { windows: '視窗', texts: '文字', controls: '操作', displays: '顯示', items: '道具' },

  fullScreen: '全屏面板',
  dialog: '對話面板',
  textTitle: '文字標題',
  tabbed: '分頁面板',
  success: '成功面板',
  notice: '通知',
  question: '詢問',
  withCheck: '不再提示',
  countdown: '倒數確認',
  queue: '連續三則',
  shortfall: '補足材料',
  message: '浮動訊息',
  burst: '連發訊息',
  received: '獲得道具',
  bubble: '文字氣泡',
  card: '資訊卡片',
  help: '規則說明',
  popMenu: '玩家視窗',
  downMenu: '玩家選單',

  body: '糧草已備，三軍待發。\n請主公下令。',
  noticeText: '今日的挑戰次數已用完。',
  questionText: `是否花費${HtmlUtil.green('50元寶')}購買一次挑戰機會？`,
  checkLabel: '本次登入不再提示',
  accepted: '已確定',
  refused: '已取消',
  ticked: '已勾選',
  numbered: (number: number) => `第${number}則訊息`,
  // Used for a tapped link as well as for an entry of the drop-down selector.
  chosen: (label: string) => `已選擇：${label}`,
  bubbleText: RULES[0],
  cardTitle: '虎符',
  cardText: '調兵的信物：左半在將，右半在朝。兩半相合，方可點兵出征。',
  helpText: Array.from({ length: 18 }, (_, index) => `${index + 1}. ${RULES[index % RULES.length]}`).join('\n'),
  filters: ['全部', '武力', '智力', '統帥', '君主'],
  hubTabs: [
    '累計儲值',
    '每日儲值',
    '累計消費',
    '七日目標',
    '登入有禮',
    '限時兌換',
    '名將招募',
    '群英排行',
    '遠征犒賞',
    '節慶活動',
  ],
  reward: '犒賞三軍',

  markup: [
    [1, 2, 3, 4, 5, 6].map((quality) => HtmlUtil.quality(`${quality}品`, quality)).join('  '),
    `${HtmlUtil.bold('粗體')}  ${HtmlUtil.u('底線')}  ${HtmlUtil.sizeColor('大字', ColorUtil.ORANGE_STR, 34)}`,
    `${HtmlUtil.hrefAndU('點我前往', '連結', ColorUtil.BLUE_STR)}  ${HtmlUtil.escape('<b>玩家寫的標籤</b>')}`,
    '長句會依寬度自動換行，標點不會落在行首；English words 與 12,345 也不會被拆開。',
  ].join('\n'),
  outlined: '描邊文字',
  chatLine: `@01${HtmlUtil.green('霍明霜')}：今晚攻城`,
  prompts: { name: '請輸入名字（最多六字）', digits: '只能輸入數字' },
  row: (number: number) => `第 ${number} 營`,
  // Contains markup, so it belongs in htmlText, whereas the row title above is plain text. The
  // count is made a string before it is coloured.
  troops: (count: number) => `兵力 ${HtmlUtil.green(String(count))}`,
  replay: '播放',
};
