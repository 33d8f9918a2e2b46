// Rolls along the dice board, by taps.
import { expect, test, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, stage } from '#engine';
import { C_DICE_INDEX, DICE_BOX_TYPE } from '#protocol';
import { isShown, playUntil } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, reconnect, sendGm } from '#testing/property';
import { activityIcon, takeRewards } from '#testing/rewards';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { CheckBox } from '#ui/widgets/CheckBox';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DiceActExchangeManager } from '../ranked/dice/DiceActManager';
import { RankedActPanel } from '../ranked/RankedActPanel';
import { RankedTierItem } from '../ranked/tiers/RankedTierItem';
import { DiceAwardPanel } from './awards/DiceAwardPanel';
import { DicePassView } from './awards/DicePassView';
import { DiceBoxItem } from './board/DiceBoxItem';
import { DicePanel } from './board/DicePanel';
import { DiceController } from './DiceController';
import { DiceManager } from './DiceManager';
import { diceBoard } from './diceBoard';
import { DiceLogCommonPanel } from './log/DiceLogCommonPanel';

const board = () => DiceManager.getInstance();
const button = (picture: string) => buttonPictured(stage, picture);
/**
 * The roll view hides this button from the throw until the roll is over, so its presence means
 * that the board is at rest.
 */
const isRollable = () => shownIn(stage, SimpleButton).some(({ source }) => source.includes('rollBtn'));

/** The squares of the rolls that an open board received, and those that it told the server. */
function watchSteps(): () => { received: number[]; told: number[] } {
  const received: number[] = [];
  board().addEventListener(
    DiceManager.UPDATE_ROLL,
    ({ data }) => {
      // A roll that arrives while the panel is closed isn't played, so its steps are not expected
      // to be told.
      if (isShown(DicePanel)) received.push(...data.stepVoList.map(({ index }) => index));
    },
    received,
  );
  const { mock } = vi.spyOn(SocketProxy.getInstance(), 'send');
  return () => ({
    received: received.splice(0),
    told: mock.calls.splice(0).flatMap(([request]) => (request instanceof C_DICE_INDEX ? [request.pos.value] : [])),
  });
}

/** How often the board was described anew, or a roll came. */
function count(type: typeof DiceManager.UPDATE_INFO | typeof DiceManager.UPDATE_ROLL): () => number {
  let seen = 0;
  board().addEventListener(type as typeof DiceManager.UPDATE_INFO, () => seen++, {});
  return () => seen;
}

async function playRoll(): Promise<void> {
  // Waits for the button to go before waiting for it to return; right after the tap it is still
  // there, and the second wait alone would end at once.
  await playUntil(() => !isRollable());
  await playUntil(isRollable);
}

async function setSquare(square: number): Promise<void> {
  const infos = count(DiceManager.UPDATE_INFO);
  sendGm(`set dice square ${square}`);
  await until(() => infos() > 0);
  await settle();
}

// Goes through the three ways to pay for a roll, then through both ways to reset at the last
// square, and ends with a reward for the score gathered on the way.
test('free, item and gold rolls lead to the last square, a reset and a tier', async () => {
  const player = await enterHud();
  tap(activityIcon(ActivityIconConst.SORT_ID_DICE_ACT));
  await settle();
  const [activity] = shownIn(stage, RankedActPanel);
  tap(buttonLabelled(activity, '積分兌換'));
  await settle();
  await screenshot('dice-tiers');
  const tiers = () => DiceActExchangeManager.getInstance();
  const scoreBefore = tiers().total;
  // Looks for a tier above the present score, whose button leads to the board.
  const goRow = shownIn(activity, RankedTierItem).find(({ data }) => data.target > scoreBefore);
  tap(shownIn(goRow ?? activity, SimpleButton)[0]);
  await until(() => board().startPos > 0);
  await settle();
  expect([isShown(DicePanel), isShown(RankedActPanel)]).toEqual([true, false]);
  await screenshot('dice-board');

  const steps = watchSteps();
  const stock = () => [board().freeCount, board().materialCount];
  // Pairs of free rolls and material left after each roll: the free ones are used up first, then
  // the material.
  for (const left of [
    [1, 2],
    [0, 2],
    [0, 1],
    [0, 0],
  ]) {
    tap(button('rollBtn'));
    await playRoll();
    expect(stock()).toEqual(left);
  }
  // Nothing is left to pay with, so this tap has to bring up the question about gold.
  tap(button('rollBtn'));
  await settle();
  await screenshot('dice-ask');
  expect(textsOf(Alert.getInstance())).toContain('是否花費50元寶擲一次骰子？');
  tap(shownIn(Alert.getInstance(), CheckBox)[0]);
  tap(buttonLabelled(Alert.getInstance(), '確定'));
  await playUntil(() => !isRollable());
  // The pictures follow the timing of the throw: about 600 ms in the die still rolls, after 1200
  // its face stands, and after 2700 the figure is walking.
  await settle(600);
  await screenshot('dice-throw');
  clock.advance(600);
  await screenshot('dice-face');
  clock.advance(1500);
  await screenshot('dice-walk');
  await playUntil(isRollable);
  const { received, told } = steps();
  expect(told).toEqual(received);
  // The figure starts on square 1, so the squares told must run 2, 3, 4 and on without gap or
  // repeat. Rolls of 3 and 2 would give 2 to 6.
  expect(told).toEqual(told.map((_, index) => index + 2));

  const price = () => shownIn(stage, Label).find(({ text }) => text === 'x1')?.htmlText;
  expect([stock(), price()]).toEqual([[0, 0], HtmlUtil.condition('x1', false)]);
  sendGm(`add item ${board().materialTid} 3`);
  await until(() => board().materialCount === 3);
  // The stock changed without a roll, so this checks that the price is redrawn by the change of
  // amount alone.
  expect(price()).toBe(HtmlUtil.condition('x1', true));

  await setSquare(29);
  tap(button('rollBtn'));
  await playUntil(() => isShown(DicePassView));
  await settle();
  await screenshot('dice-passed');
  // One square before the end, a single step is told, whatever the die shows.
  expect(steps().told).toEqual([30]);
  // This button leaves the figure on the last square, where the next tap on the roll button asks
  // for a reset. The second time round the reset is taken from the pass view itself.
  tap(button('okBtn'));
  await settle();
  await screenshot('dice-end');
  tap(button('rollBtn'));
  await until(() => board().startPos === 1);
  await settle();
  await setSquare(29);
  tap(button('rollBtn'));
  await playUntil(() => isShown(DicePassView));
  await settle();
  tap(button('againBtn'));
  await until(() => board().resetCount === 0);
  await settle();
  expect([isShown(DicePassView), board().startPos]).toEqual([false, 1]);
  await expectServerAgrees(player, () => [board().startPos, board().resetCount, tiers().total]);

  shownIn(stage, DicePanel)[0].close();
  tap(activityIcon(ActivityIconConst.SORT_ID_DICE_ACT));
  await settle();
  tap(buttonLabelled(activity, '積分兌換'));
  await settle();
  expect(tiers().total).toBeGreaterThan(scoreBefore);
  tap(button('active_7'));
  await takeRewards();
});

// Closes the board at different moments of a roll and compares the squares told with those
// received. Each time it then opens the board again and plays a whole roll, to show that no lock
// or leftover step remains.
test('left or cut off in any phase, the board tells each step once and can be played again', async () => {
  const player = await enterHud();
  const open = () => diceBoard.links?.[3701]();
  const infos = count(DiceManager.UPDATE_INFO);
  const rolls = count(DiceManager.UPDATE_ROLL);
  const steps = watchSteps();
  // Keeps the gold question from stopping the many rolls below once nothing else is left to pay
  // with.
  board().rollTodayNoTips = true;
  open();
  await until(() => infos() > 0);
  const playedAgain = async () => {
    const before = rolls();
    tap(button('rollBtn'));
    await until(() => rolls() > before);
    await playRoll();
    const { received, told } = steps();
    // The length is checked too, because two empty lists would also be equal.
    expect([told.length > 0, told]).toEqual([true, received]);
  };
  // Before the reply, while the die rolls, before the figure sets out, on its way, and at its rest.
  for (const phase of [-1, 500, 2100, 2700, 3000]) {
    await setSquare(10);
    // Discards what was recorded before, so that the comparison below covers this phase alone.
    steps();
    const [infosBefore, rollsBefore] = [infos(), rolls()];
    tap(button('rollBtn'));
    if (phase >= 0) {
      await until(() => rolls() > rollsBefore);
      clock.advance(phase);
    }
    shownIn(stage, DicePanel)[0].close();
    // For -1 the reply comes only after the board has closed. Waiting for it before opening again
    // makes sure that the board misses it.
    await until(() => rolls() > rollsBefore);
    open();
    await until(() => infos() > infosBefore);
    const { received, told } = steps();
    // With -1 both lists must be empty, otherwise both are filled and equal. The phase is included
    // so that a failure names it.
    expect([phase, received.length > 0, told]).toEqual([phase, phase >= 0, received]);
    await playedAgain();
  }

  await setSquare(10);
  const beforeCut = infos();
  tap(button('rollBtn'));
  await reconnect(player);
  await until(() => infos() > beforeCut);
  // Steps of the roll that was cut off are dropped here; what counts is that the next roll is
  // complete.
  steps();
  await playedAgain();

  sendGm('next day');
  await until(() => board().resetType === 1);
  await settle();
  expect(board().startPos).toBeGreaterThan(10);
  // With a day reset due, the same button resets the board and doesn't roll: the figure is back on
  // 1, two free rolls are there and no step was told.
  tap(button('rollBtn'));
  await until(() => board().resetType === 0);
  expect([board().startPos, board().freeCount, steps().told]).toEqual([1, 2, []]);
});

test('a tip swallows the next tap beside it; awards and log', async () => {
  await enterHud();
  DiceController.getInstance();
  diceBoard.links?.[3701]();
  await until(() => board().startPos > 0 && board().allLogList.length > 0);
  await settle();
  const small = shownIn(stage, DiceBoxItem).find(({ x, y }) => x === 342 && y === 610) ?? expect.unreachable();
  // The picture stands above its square's point, so the tap goes 25 higher than the point to hit
  // it.
  tap({ x: 342, y: 585 });
  await settle(50);
  await screenshot('dice-tip');
  // The bubble is open, so this tap must close it and not reach the button: the button is still
  // shown, as no roll began, and the box has no text left.
  tap(button('rollBtn'));
  await settle();
  expect([isRollable(), textsOf(small)]).toEqual([true, []]);

  tap(button('awardBtn'));
  await settle();
  await screenshot('dice-awards');
  expect(textsOf(shownIn(stage, DiceAwardPanel)[0]).filter((it) => it.endsWith('寶箱'))).toEqual([
    '大寶箱',
    '中寶箱',
    '小寶箱',
  ]);
  // Squares without a box have no award list, not even an empty one.
  expect(board().getAwardListByType(DICE_BOX_TYPE.EMPTY_BOX)).toBeUndefined();
  shownIn(stage, DiceAwardPanel)[0].close();

  tap(button('logBtn'));
  await settle();
  await screenshot('dice-log');
  expect(textsOf(shownIn(stage, DiceLogCommonPanel)[0]).some((it) => it.startsWith('<SS>小霸王獲得'))).toBe(true);
  // A tap beside the log closes it.
  tap({ x: 900, y: 200 });
  await settle();
  expect(isShown(DiceLogCommonPanel)).toBe(false);
  await settle();
  await screenshot('dice-ticker');
});
