/*
 * Provides two sets of sample mails: one of each kind, and a fuller box whose mails also carry an
 * age and a state. The war report and the guild mail are written once and used in both sets, so an
 * edit to either changes both. The fuller box is put in order by hand, from 1 to 70 hours ago, and
 * nothing here sorts it, so a new mail belongs at the place its age gives.
 */
import { MailState, MailType } from '#protocol';

export interface MailText {
  type: MailType;
  title: string;
  /** Marked-up text, but plain in guild mail, which players write. */
  content: string;
  /**
   * Left out when nothing is attached. It stays on a claimed mail, whose state alone tells that
   * the award was taken.
   */
  award?: readonly { tid: number; num: number }[];
}

const supplies: MailText = {
  type: MailType.System,
  title: '每日補給',
  content: '主公辛苦了。\n隨信附上<font color="#edac00">補給</font>一份，請查收。',
  award: [
    { tid: 100002, num: 20_000 },
    { tid: 110002, num: 5 },
    { tid: 154001, num: 1 },
  ],
};
const warNews: MailText = {
  type: MailType.WarNews,
  title: '戰報：虎牢關',
  content: '我軍在虎牢關擊退來敵，<font color="#05df38">守住</font>了城池。',
  award: [{ tid: 100003, num: 5000 }],
};
/**
 * Has no colour tags, unlike the other two samples.
 */
const guildMail: MailText = { type: MailType.Legion, title: '今晚攻城', content: '今晚八點集合，請各位準時到場。' };

/** What the GM command sends, one mail of each kind. */
export const SAMPLE_MAILS: readonly MailText[] = [supplies, warNews, guildMail];

/** The rich sample's box, the newest first. */
export const RICH_MAILS: readonly (MailText & { hoursAgo: number; state: number })[] = [
  {
    type: MailType.System,
    title: '開服慶典獎勵',
    content:
      '主公：\n　　開服慶典圓滿結束，感謝您一路征戰。隨信奉上慶典獎勵，請在背包留出空位後領取。\n　　<font color="#edac00">願主公旗開得勝，早定天下！</font>',
    award: [
      { tid: 100001, num: 200 },
      { tid: 100002, num: 50_000 },
      { tid: 110003, num: 10 },
      { tid: 154001, num: 1 },
      { tid: 155003, num: 1 },
      { tid: 131001, num: 2 },
    ],
    hoursAgo: 1,
    state: MailState.UNREAD,
  },
  { ...warNews, hoursAgo: 5, state: MailState.UNREAD },
  { ...guildMail, hoursAgo: 8, state: MailState.UNREAD },
  {
    type: MailType.System,
    title: '維護公告',
    content:
      '各位主公：\n　　伺服器將於明日凌晨三點進行例行維護，預計兩小時。維護期間無法登入遊戲，請提前安排好征戰與內政。\n　　本次維護內容：\n　　一、修正部分武將的技能說明；\n　　二、優化國戰地圖的載入速度；\n　　三、調整軍團任務的刷新規則；\n　　四、提升長時間遊戲時的穩定性。\n　　維護結束後，所有主公都會收到補償。若有其他問題，請在「設定」中聯絡客服，我們會盡快為您處理。',
    hoursAgo: 20,
    state: MailState.READ,
  },
  {
    type: MailType.System,
    title: '維護補償',
    content: '維護已經結束，這是給主公的補償。',
    award: [{ tid: 100002, num: 10_000 }],
    hoursAgo: 30,
    state: MailState.CLAIMED,
  },
  {
    type: MailType.Legion,
    title: '軍團公告',
    content: '本週貢獻前三名可優先挑選軍團任務。',
    hoursAgo: 70,
    state: MailState.READ,
  },
];
