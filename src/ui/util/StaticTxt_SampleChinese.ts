export enum LanguageType {
  SAMPLE_CHINESE = 0,
}

const GAME_TEXTS: Record<number, string> = {
  1: '無法連接伺服器，請檢查網路',
  2: '正在重新連接伺服器',
  3: '確定',
  4: '與伺服器連接丟失，將重新與伺服器建立連接',
  5: '您的帳號在其他地方登入，請保護帳號安全',
  6: '伺服器正在維護中...',
  7: '請求儲值失敗',
  8: '反饋失敗',
};

/** The texts that are there before any table is loaded. */
export class StaticTxt_SampleChinese {
  /** @param ownTexts where a program words them differently */
  constructor(private readonly ownTexts: Record<number, string> = {}) {}

  getTxt(id: number): string {
    return this.ownTexts[id] ?? GAME_TEXTS[id] ?? '';
  }
}
