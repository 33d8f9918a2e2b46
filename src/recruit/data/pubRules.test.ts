/*
 * Checks the rules of the generals' pubs through their managers, with sample content loaded before
 * each test. The decision cases drive `checkIsCanDraw` with a faked bag and mall, and read the
 * result from what was sent, offered or shown. The others feed in server messages, or plain scores
 * for `scoreLadder`, and compare what can be read afterwards. The first group shares `decide`,
 * which sets up a situation and hands back a late reading of the outcome, so that a test can
 * accept an offer in between.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { log } from '#core/lib/log';
import { MallManager } from '#economy/mall/MallManager';
import type { MallVo } from '#economy/mall/MallVo';
import { BagManager } from '#items/BagManager';
import {
  M_PUB_DATA,
  M_PUB_DETAIL,
  M_PUB_LOG_UPDATE,
  M_PUB_SUPER_LOG_UPDATE,
  M_PUB_SUPER_PANEL,
  MoneyType,
  PubType,
} from '#protocol';
import { loadSampleContent } from '#testing/game';
import { watchNotices } from '#testing/notices';
import { recordData } from '#testing/watch';
import { BuyByMoneyTipPanel } from '#ui/base/BuyByMoneyTipPanel';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { GENERAL_PUBS } from '../PubFamily';
import { scoreLadder } from '../score/scoreLadder';

const { Normal, Top } = PubType;
/**
 * A function, so that the manager is looked up when a test runs, after the sample content is
 * loaded, and not at import.
 */
const pubs = () => GENERAL_PUBS.manager;
const superPub = () => GENERAL_PUBS.superManager;

beforeEach(() => loadSampleContent());

describe('the draw decision', () => {
  const ON_SALE = { price: 280, payType: MoneyType.GOLD_COIN, isSoldOut: false, isOpen: () => true };

  // Plays one request to draw. `held` is the count that the bag reports for whatever item is asked
  // about, and `goods` overrides parts of the mall's entry.
  function decide(pubId: number, times: number, held: number, freeTimes: number, goods: Partial<typeof ON_SALE> = {}) {
    vi.spyOn(BagManager.getInstance(), 'getPropsCountByTid').mockReturnValue(held);
    vi.spyOn(MallManager.getInstance(), 'getMallVoByTid').mockReturnValue({ ...ON_SALE, ...goods } as MallVo);
    const offers = vi.spyOn(BuyByMoneyTipPanel.getInstance(), 'offer').mockImplementation(() => {}).mock.calls;
    const [draws, notices] = [recordData(EventName.REQ_PUB_DRAW), watchNotices()];
    pubs().updatePubData(M_PUB_DATA.of({ pubInfo: [{ pubId, freeTimes }] }));
    // Set beforehand, so that the check below proves that a refusal or an offer clears the flag
    // and a sent draw leaves it set.
    pubs().isSendDraw = true;
    const isAsked = pubs().checkIsCanDraw(pubId, times);
    expect([isAsked, pubs().isSendDraw]).toEqual([draws.length > 0, draws.length > 0]);
    const outcome = () => [
      ...draws.map(({ buyTimes }) => `draw ${buyTimes}`),
      ...offers.map(([{ count, price }]) => `buy ${count} for ${price}`),
      ...notices(),
    ];
    // `splice(0)` empties the recorded offers before the purchase is confirmed, so a later
    // `outcome()` lists only what the acceptance caused.
    return { outcome, accept: () => offers.splice(0)[0][0].onOk?.() };
  }

  const REFUSED = '所需道具不足';
  // In the top pub ten draws take 9 items: 9 held give the draw, 8 held an offer for the 1 missing
  // at 280, and none an offer for 9 x 280 = 2520. A free draw serves a single draw but does not
  // count towards ten. The normal pub makes no offer; there a size of 10 or 0 is sent as 0 as soon
  // as one item is held.
  it.each<[string, Parameters<typeof decide>]>([
    ['draw 0', [Normal, 10, 1, 0]],
    ['draw 0', [Normal, 0, 12, 0]],
    ['draw 1', [Normal, 1, 0, 1]],
    [REFUSED, [Normal, 10, 0, 1]],
    [REFUSED, [Normal, 0, 0, 0]],
    [REFUSED, [Normal, 1, 0, 0]],
    ['draw 1', [Top, 1, 0, 1]],
    ['draw 1', [Top, 1, 1, 0]],
    ['draw 10', [Top, 10, 9, 0]],
    ['buy 1 for 280', [Top, 10, 8, 1]],
    ['buy 9 for 2520', [Top, 10, 0, 0]],
    [REFUSED, [Top, 10, 3, 0, { isSoldOut: true }]],
    [REFUSED, [Top, 1, 0, 0, { isOpen: () => false }]],
    [REFUSED, [77, 1, 5, 1]],
  ])('%s: pub, size, items held and free draws %j', (expected, situation) => {
    expect(decide(...situation).outcome()).toEqual([expected]);
  });

  // With 7 of the 9 items held, 2 are missing, which cost 2 x 280 = 560. A balance of exactly 560
  // draws; one coin less sends nothing and complains once.
  it.each([
    [560, ['draw 10'], 0],
    [559, [], 1],
  ])('an offer for 560 is accepted with %i gold', (balance, expected, complaints) => {
    vi.spyOn(MoneyUtil, 'getMoneyCountByType').mockReturnValue(balance);
    const complain = vi.spyOn(MoneyUtil, 'judgeNeedMoneyCountByType').mockReturnValue(false);
    const { outcome, accept } = decide(Top, 10, 7, 0);
    accept();
    expect([outcome(), complain.mock.calls.length]).toEqual([expected, complaints]);
  });
});

// The scores run from the dearest down, and a rung fills on the way to the one above it: at 350
// the rung of 300 below 500 has (350 - 300) / 200 = 0.25. The top rung stays at 0 even at 600. Two
// equal scores must give 0 and not a division by zero.
it.each([
  [[300, 200, 100], 150, [0, 0, 0.5], 2],
  [[300, 200, 100], 250, [0, 0.5, 1], 1],
  [[500, 300, 100], 350, [0, 0.25, 1], 1],
  [[500, 300, 100], 600, [0, 1, 1], 1],
  [[500, 300, 100], 100, [0, 0, 0], undefined],
  [[100, 100], 100, [0, 0], undefined],
])('the score column of %j at %i', (scores, score, fills, marked) => {
  const ladder = scoreLadder(
    scores.map((it, scoreId) => ({ scoreId, score: it })),
    score,
  );
  const markers = ladder.flatMap((rung, index) => (rung.fill > 0 && rung.isCanShowPointEffect ? index : []));
  expect([ladder.map(({ fill }) => fill), markers]).toEqual([fills, marked === undefined ? [] : [marked]]);
});

// At 300 points the first message leaves a tier to claim and the second claims it. The empty list
// of the third must not take the earlier claims back.
it('keeps claimed tiers for good, and shows the dot while one waits', () => {
  const dots = [[1], [2], []].map((hadGainList) => {
    pubs().updatePubDetailData(M_PUB_DETAIL.of({ pubId: Top, score: 300, hadGainList }));
    return pubs().checkBubble();
  });
  expect(dots).toEqual([true, false, false]);
});

it('merges a log by id, and leaves out what has no row', () => {
  const warn = vi.spyOn(log, 'warn').mockImplementation(() => {});
  const entry = (logId: number, playerName = 'a', generalId = 1001) => ({ logId, playerName, generalId });
  const lines = () =>
    pubs()
      .getLogList(Top)
      .map(({ id, name }) => id + name);
  pubs().updatePubDetailData(M_PUB_DETAIL.of({ pubId: Top, pubLog: [entry(1), entry(3)] }));
  // An update without entries must leave the log and its order untouched.
  pubs().updatePubLog(M_PUB_LOG_UPDATE.of({ pubId: Top }));
  expect(lines()).toEqual(['1a', '3a']);
  // Entry 2 is new, entry 1 takes the place of its older self, and entry 4 names a general without
  // a row, so it is dropped with the one warning. The merged log runs from the highest id down.
  pubs().updatePubLog(M_PUB_LOG_UPDATE.of({ pubId: Top, pubLog: [entry(2), entry(1, 'b'), entry(4, 'a', 77)] }));
  expect([lines(), warn.mock.calls.length]).toEqual([['3a', '2a', '1b'], 1]);
});

it("reads the super pub's score without a sign, and a hundred lines of its log", () => {
  const awardList = [1, 5].map((count) => ({ tid: 133007, count }));
  // The score arrives as -25536, the signed 16-bit reading of 40000.
  superPub().updatePubDetailData(M_PUB_SUPER_PANEL.of({ score: 40_000 - 2 ** 16 }));
  // The ids run from 0 to 149, so the log has to drop 50 of them and begin with 149.
  const pubSuperLog = Array.from({ length: 150 }, (_, logId) => ({ logId, awardList }));
  superPub().updatePubLog(M_PUB_SUPER_LOG_UPDATE.of({ pubSuperLog }));
  const lines = superPub().getLogList();
  expect([superPub().score, lines.length, lines[0].id]).toEqual([40_000, 100, 149]);
  expect(HtmlUtil.removeHtml(lines[0].gains)).toBe('招賢令x1、招賢令x5');
});
