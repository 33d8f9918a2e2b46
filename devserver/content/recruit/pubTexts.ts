/** The language ids with which the server refuses a request to a pub. */
export const PUB_HINTS = { tooFewItems: 170, alreadyClaimed: 438, scoreTooLow: 439 } as const;

/**
 * Numbers the lines from 1 and joins them for display: two lines a and b give `1. a<br>2. b`.
 */
const rules = (...lines: string[]) => lines.map((line, index) => `${index + 1}. ${line}`).join('<br>');
const FREE = '每日可免費招募一次。';
const SCORE = '每次招募獲得10點積分，達標可領取獎勵。';
const topRules = (who: string) => rules(FREE, `每招募十次，必得橙色或以上的${who}。`, SCORE);
const superRules = (who: string) =>
  rules(`選擇${who}類型後招募，每次獲得五份獎勵。`, '每次招募獲得10點積分，可在各類型的積分商店兌換。');

/**
 * Keyed by language id. The first three keys come from `PUB_HINTS`, so the id of a refusal and its
 * text stay together; `{0}` marks where a value is filled in.
 */
export const pubTexts = {
  [PUB_HINTS.tooFewItems]: '所需道具不足',
  [PUB_HINTS.alreadyClaimed]: '已經領取過了',
  [PUB_HINTS.scoreTooLow]: '積分不足',
  581: '獲得了',
  609: rules(FREE, '全部招募會用掉持有的招募道具。', SCORE),
  610: topRules('武將'),
  708: '無',
  1540: superRules('武將'),
  1616: topRules('副將'),
  1617: superRules('副將'),
  1618: '招募積分達到{0}，可領取橙將萬能碎片',
  1619: '招募積分達到{0}，可領取副將印',
  101286: '確定花費積分兌換{0}嗎？',
  101438: '確定花費副將積分兌換{0}嗎？',
  101439: '積分：',
  101440: '兌換',
  101441: '積分：',
  101442: '請先選擇一種類型',
};
