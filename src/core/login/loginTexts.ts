/** The built-in texts of the creation form. */
export enum LoginText {
  CREATE_TITLE = 1001,
  NAME_CAPTION = 1002,
  NAME_PROMPT = 1003,
}

export const loginTexts: Record<LoginText, string> = {
  [LoginText.CREATE_TITLE]: '創建角色',
  [LoginText.NAME_CAPTION]: '敢問主公尊姓大名？',
  [LoginText.NAME_PROMPT]: '最多{0}個字',
};
