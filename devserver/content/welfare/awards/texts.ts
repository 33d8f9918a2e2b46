/** Language ids of the server's refusals. */
export const AWARD_HINTS = {
  signedToday: 125401,
  unknownCode: 125402,
  usedCode: 125403,
};

/**
 * The refusals take their keys from the hints above, so an id changed there moves its text along.
 * The mark {0} keeps the place of a value.
 */
export const awardTexts = {
  429: '每日簽到',
  430: '簽到成功',
  431: '尚未達成，無法領取',
  491: '進度：',
  500: '累計{0}天',
  501: "本期已簽到 <font color='#05df38'>{0}</font> 天",
  502: '累計簽到{0}天可領取：',
  586: 'V{0}雙倍',
  811: '請輸入禮包碼',
  819: '禮包碼格式不正確',
  982: '禮包碼不能為空',
  1116: '主公達到指定等級後，即可領取對應的禮包。每個禮包只能領取一次。',
  100570: '主公等級不足',
  101456: '禮包兌換',
  101457: '等級禮包',
  101458: '攻城目標',
  101459: '成就獎勵',
  101460: '關注有禮',
  [AWARD_HINTS.signedToday]: '今日已經簽到過了',
  [AWARD_HINTS.unknownCode]: '禮包碼無效',
  [AWARD_HINTS.usedCode]: '這個禮包碼已經使用過了',
};
