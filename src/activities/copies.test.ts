import { expect, test, vi } from 'vitest';
import { FeatureRegistry } from '#core/app/FeatureRegistry';
import { GameManager } from '#core/app/GameManager';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { OPENATION_ACTIVITY_TYPE, repliesByMsg } from '#protocol';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { HubFlagManagerBase } from './HubFlagManagerBase';
import { NATIONAL_YUNYING_ACT_TYPE } from './holiday/HolidayTabType';
import { DoubleTwelveYunYingActManager, NationalYunYingActManager } from './holiday/NationalYunYingActManager';
import * as kaifu from './kaifu/KaifuDailyPayManager';
import { OperationActivityManager } from './operation/OperationActivityManager';
import type { TierBaseManager } from './tiers/TierBaseManager';
import * as tier from './tiers/TierManager';

/** A copy by its screen: its state, the numbers of its info message and of its claim, and the hub's tab that it marks. */
interface Copy {
  screen: string;
  state(): unknown;
  info: number;
  fields: object;
  claim: number;
  flag?: [hub: { getInstance(): HubFlagManagerBase }, tab: number];
}

const { TOTAL_PAY, TOTAL_CONSUME } = OPENATION_ACTIVITY_TYPE;
const HOLIDAY = NATIONAL_YUNYING_ACT_TYPE;

const endTime = () => GameManager.getInstance().clientTime + 5000;
const payTier = { payAccId: 9, targetPay: 0 };
const paidTotal = () => ({ endTime: endTime(), totalPay: 77, pacAccAwardList: [payTier] });
const paidToday = () => ({ endTime: endTime(), todayPay: 77, pacAccAwardList: [payTier] });
const kaifuToday = () => ({ endTime: endTime(), awardList: [payTier] });
const spentTotal = () => ({
  endTime: endTime(),
  totalConsume: 77,
  consumeAccAwardList: [{ consumeAccId: 9, targetConsume: 0 }],
});

const tiers = (
  screen: string,
  Manager: { getInstance(): TierBaseManager },
  info: number,
  fields: () => object,
  flag?: Copy['flag'],
): Copy => ({
  screen,
  state: () => [Manager.getInstance().endTime, Manager.getInstance().tiers.map(({ id }) => id)],
  info,
  // The claim has the number after that of the info message.
  claim: info + 1,
  get fields() {
    return fields();
  },
  flag,
});

const COPIES: readonly Copy[] = [
  tiers('dailyPay', tier.DailyPayManager, 24034, paidToday),
  tiers('operationTotalPay', tier.TotalPayManager, 24064, paidTotal, [OperationActivityManager, TOTAL_PAY]),
  tiers('operationConsume', tier.TotalConsumeManager, 24067, spentTotal, [OperationActivityManager, TOTAL_CONSUME]),
  tiers('nationalDailyPay', tier.NationalDailyPayManager, 24334, paidToday, [
    NationalYunYingActManager,
    HOLIDAY.DAILY_PAY,
  ]),
  tiers('nationalTotalPay', tier.NationalTotalPayManager, 24340, paidTotal, [
    NationalYunYingActManager,
    HOLIDAY.TOTAL_PAY,
  ]),
  tiers('doubleTwelveDailyPay', tier.DoubleTwelveDailyPayManager, 24478, paidToday, [
    DoubleTwelveYunYingActManager,
    HOLIDAY.DAILY_PAY,
  ]),
  tiers('doubleTwelveTotalPay', tier.DoubleTwelveTotalPayManager, 24484, paidTotal, [
    DoubleTwelveYunYingActManager,
    HOLIDAY.TOTAL_PAY,
  ]),
  tiers('kaifuDailyPay', kaifu.KaifuDailyPayManager, 24075, kaifuToday),
  tiers('kaifuDailyPay_2', kaifu.KaifuDailyPayManager_2, 24179, kaifuToday),
  tiers('kaifuDailyPay_3', kaifu.KaifuDailyPayManager_3, 24228, kaifuToday),
  tiers('kaifuDailyPay_4', kaifu.KaifuDailyPayManager_4, 24249, kaifuToday),
  tiers('kaifuDailyPay_5', kaifu.KaifuDailyPayManager_5, 24288, kaifuToday),
  tiers('kaifuDailyPay_6', kaifu.KaifuDailyPayManager_6, 24385, kaifuToday),
  tiers('kaifuDailyPay_7', kaifu.KaifuDailyPayManager_7, 24448, kaifuToday),
  tiers('kaifuDailyPay_8', kaifu.KaifuDailyPayManager_8, 24521, kaifuToday),
  tiers('kaifuDailyPay_9', kaifu.KaifuDailyPayManager_9, 24577, kaifuToday),
  tiers('kaifuDailyPay_10', kaifu.KaifuDailyPayManager_10, 24633, kaifuToday),
];

const HUBS = [OperationActivityManager, NationalYunYingActManager, DoubleTwelveYunYingActManager];

/** The claim button that lies on top. */
const claimButton = () => {
  const buttons = shownIn(stage, SimpleButton).filter(({ source }) => source.includes('btn_rec_'));
  return buttons.at(0) ?? expect.unreachable('Nothing can be claimed');
};

test('each copy hears its own messages, marks its own hub, and claims with its own request', async () => {
  await enterHud();
  const sent = vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const flags: [hub: unknown, tab: number][] = [];
  for (const Hub of HUBS) {
    Hub.getInstance().addEventListener(
      HubFlagManagerBase.FLAG_CHANGE,
      ({ data }) => flags.push([Hub, data.type]),
      flags,
    );
  }
  const states = () => COPIES.map((copy) => JSON.stringify(copy.state()));
  for (const copy of COPIES) {
    const before = states();
    copy.flag?.[0].getInstance().setFlag(copy.flag[1], false);
    flags.length = 0;
    const Info = repliesByMsg.get(copy.info);
    SocketProxy.getInstance().receiveMsg(copy.info, Info?.of(copy.fields));
    const changed = states().flatMap((state, index) => (state === before[index] ? [] : COPIES[index].screen));
    expect([changed, flags]).toEqual([[copy.screen], copy.flag ? [copy.flag] : []]);

    const screen = FeatureRegistry.getInstance().screen(copy.screen);
    if (typeof screen === 'function') screen();
    await settle(500);
    sent.mockClear();
    tap(claimButton());
    expect([copy.screen, sent.mock.calls.map(([request]) => request.CMD)]).toEqual([copy.screen, [copy.claim]]);
    PopPanelManager.getInstance().closeAll();
    clock.advance(500);
  }
});
