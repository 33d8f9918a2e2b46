export enum LanguageType {
  SAMPLE_CHINESE = 0,
}

/** Read them with `startWord`. */
export const START_TEXTS = {
  noConnection: [1, '無法連接伺服器，請檢查網路'],
  reconnecting: [2, '正在重新連接伺服器'],
  ok: [3, '確定'],
  connectionLost: [4, '與伺服器連接丟失，將重新與伺服器建立連接'],
  loggedInElsewhere: [5, '您的帳號在其他地方登入，請保護帳號安全'],
  maintenance: [6, '伺服器正在維護中...'],
  payFailed: [7, '請求儲值失敗'],
  feedbackFailed: [8, '反饋失敗'],
} as const;

const GAME_TEXTS: Record<number, string> = Object.fromEntries(Object.values(START_TEXTS));

/** The texts that are there before any table is loaded. */
export class StaticTxt_SampleChinese {
  /** @param ownTexts where a program words them differently */
  constructor(private readonly ownTexts: Record<number, string> = {}) {}

  getTxt(id: number): string {
    return this.ownTexts[id] ?? GAME_TEXTS[id] ?? '';
  }
}
