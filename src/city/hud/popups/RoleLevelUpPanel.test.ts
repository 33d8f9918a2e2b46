/*
 * Follows the level-up panel from the event that asks for it to the notice that it has closed. The
 * harder cases are level-ups that arrive while the panel is closing, during a battle result or in
 * the tutorial. Awards and added levels that wait are held by MainUIManager, so the tests check
 * its fields as well as the panel on the stage.
 */
import { expect, it, vi } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { clock, stage } from '#engine';
import { GuideManager } from '#guide/GuideManager';
import { PropsVo } from '#items/PropsVo';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MainUIManager } from '../../MainUIManager';
import { RoleLevelUpPanel } from './RoleLevelUpPanel';
import { WorldAddTipPanel } from './WorldAddTipPanel';

const bus = () => GameDispatcher.getInstance();
const hud = () => MainUIManager.getInstance();
/**
 * Undefined when no panel is on the stage, which the tests use as the sign that it is closed.
 */
const panel = () => shownIn(stage, RoleLevelUpPanel)[0];
const cellPlaces = () => shownIn(panel(), PropsGrid).map((cell) => cell.x);
const collect = () => tap(shownIn(panel(), SimpleButton)[0]);
/**
 * Goes through money types 1 to 3 in turn, so five awards are of types 1, 2, 3, 1, 2.
 */
const awards = (length: number) =>
  Array.from({ length }, (_, index) => new PropsVo(MoneyUtil.getMoneyTidByType((index % 3) + 1), 500));
const levelUp = (count: number, addLv = 1) => bus().emit(EventName.OPEN_LEVEL_UP_PANEL, { list: awards(count), addLv });

it('shows both levels and the awards, and closes only by its button, 1100 ms later', async () => {
  await enterHud();
  stage.fit(1560, 720);
  const events = [recordEvents([EventName.SHOW_MAIN_UI]), recordEvents([EventName.CLOSE_LEVEL_UP_PANEL])];
  levelUp(5, 2);
  await settle();
  await screenshot('level-up');
  expect(cellPlaces()).toEqual([4, 129, 254, 379, 504]);
  expect(textsOf(panel()).slice(0, 2).join()).toMatch(/88級,90級/);
  // A tap beside the button: had it closed the panel at once, the check at 1050 ms would already
  // find the close event.
  tap({ x: 50, y: 400 });
  collect();
  clock.advance(1050);
  expect(events.flat()).toEqual(['SHOW_MAIN_UI']);
  clock.advance(100);
  expect([panel(), events.flat()]).toEqual([undefined, ['SHOW_MAIN_UI', 'CLOSE_LEVEL_UP_PANEL']]);
});

it('stays for a level-up that arrives while the last one is collected', async () => {
  await enterHud();
  levelUp(3);
  await settle();
  collect();
  // Within the 1100 ms of closing, so the new level-up has to call off the pending close.
  // Afterwards only its single award is shown, not the three collected ones.
  clock.advance(600);
  levelUp(1);
  clock.advance(3000);
  expect(cellPlaces()).toEqual([193.5]);
});

it('waits for the end of a battle result with the later level-up, and clears only what it has shown', async () => {
  await enterHud();
  levelUp(1);
  await settle();
  collect();
  FightManager.getInstance().isShowResultOver = false;
  // Both arrive while the result is up, and the later replaces the earlier: addLv is 4, and two
  // cells appear instead of three or five.
  levelUp(3);
  levelUp(2, 4);
  // Long enough for the first panel to finish closing, which must leave the waiting level-up
  // untouched.
  clock.advance(1200);
  expect([panel(), hud().addLv]).toEqual([undefined, 4]);
  bus().emit(EventName.FIGHT_RESULT_OVER);
  // Two cells, 125 apart, share the middle of 193.5 at which a single cell stands.
  expect(cellPlaces()).toEqual([131, 256]);

  // What waits for it must go on even when the game closes it.
  const closed = recordEvents([EventName.CLOSE_LEVEL_UP_PANEL]);
  PopPanelManager.getInstance().closeAll();
  expect([hud().lvUpAwardList, hud().addLv, closed.length]).toEqual([null, 0, 1]);
});

it('is shown neither now nor later during the opening tutorial', async () => {
  await enterHud();
  vi.spyOn(GuideManager.getInstance(), 'needToGuide').mockImplementation((step) => step === 18);
  FightManager.getInstance().isShowResultOver = false;
  levelUp(1);
  // This event would bring up a waiting level-up; the null list shows that none was kept.
  bus().emit(EventName.FIGHT_RESULT_OVER);
  expect([panel(), hud().lvUpAwardList]).toEqual([undefined, null]);
});

it('leaves nothing running, and neither does the world-level tip', async () => {
  await enterHud();
  // The panel is closed through its button here, so the delayed close is covered too.
  await expectNoLeftovers(() => {
    levelUp(2);
    return panel();
  }, collect);
  const tip = new WorldAddTipPanel();
  await expectNoLeftovers(() => {
    tip.open();
    return tip;
  });
});
