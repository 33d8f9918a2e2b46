/** Harmless stand-ins for the operator's list: English, Chinese and sign words, all in lower case. */
export const bannedWords = [
  'badword',
  'cheat',
  'cheater',
  '外掛',
  '外掛程式',
  '代練',
  '笨蛋',
  '88gold',
  '加q群',
  'a.b.c',
];
