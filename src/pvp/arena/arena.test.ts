/*
 * Plays the arena from end to end through the real panels: presses go to what is shown on the
 * stage, and the expectations read both the texts and ArenaManager. One test cuts off sending to
 * tell apart what is known beforehand from what the answer brings. The others let the server reply
 * and use sendGm to set the player's rank. Within a test the steps build on each other, since each
 * fight or purchase changes the state that the next expectation reads.
 */
import { expect, test, vi } from 'vitest';
import { PrepFightSelectPanel } from '#battle/prebattle/round/PrepFightSelectPanel';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, resources, stage } from '#engine';
import { GuideConst, GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { isShown, leaveResult, playToResult, playUntil, press, pressBuilding } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { NumberSlotMachine } from '#ui/widgets/NumberSlotMachine';
import { HonorShopArenaItem } from '../honorShop/HonorShopArenaItem';
import { HonorShopManager } from '../honorShop/HonorShopManager';
import { PveItem } from '../pve/PveItem';
import { ArenaEnemyItem } from './ArenaEnemyItem';
import { ArenaFightResultWinView } from './ArenaFightResultWinView';
import { ArenaManager } from './ArenaManager';
import { ArenaPanel } from './ArenaPanel';
import { ArenaRankResultPanel } from './ArenaRankResultPanel';
import { ArenaReportItem } from './ArenaReportItem';

const guide = () => GuideManager.getInstance();
const manager = () => ArenaManager.getInstance();
/**
 * Finds a button by its picture, as these buttons carry no text. If none matches, the panel itself
 * is returned, so a wrong name throws nothing here.
 */
const buttonWith = (name: string) => {
  const panel = firstShown(ArenaPanel);
  return panel.children.find((it) => 'source' in it && it.source === `arenaSkin_json.${name}_png`) ?? panel;
};

test('from the city: the defence team, a win with its rolling rank and its best rank, a bought challenge, the report', async () => {
  const player = await enterHud();
  const notices = watchNotices();
  await pressBuilding(MainCityBuildId.Arena);
  await press(firstShown(PveItem));
  const panel = firstShown(ArenaPanel);
  // The starting point for the numbers below: rank 120 with four opponents on offer.
  expect([manager().myRank, panel.enemies.items.length]).toEqual([120, 4]);

  await press(buttonWith('arena_defence'));
  // The defence button opens the selection with the saved team already in it, unlike the fight
  // further down, which starts empty.
  expect(selection.chosen).toEqual(manager().defMasterIdList);
  await press(selection.slots[0]);
  // Taken before confirming, so that the saved list can be compared with what was chosen on
  // screen.
  const team = selection.chosen;
  selection.confirm();
  await press({ x: 640, y: 40 });
  expect(manager().defMasterIdList).toEqual(team);

  await press(shownIn(stage, ArenaEnemyItem)[3]);
  expect(selection.chosen).toEqual([]);
  selection.pick(FIVE[0]);
  selection.confirm();
  await playToResult();
  await screenshot('arena-win');
  const [rank] = shownIn(firstShown(ArenaFightResultWinView), NumberSlotMachine);
  // The win view already rolls to 119 while the manager still holds 120; the manager's rank
  // changes after the result has been left.
  expect([rank.value, manager().myRank]).toEqual([119, 120]);
  await leaveResult();

  await playUntil(() => isShown(ArenaRankResultPanel));
  await screenshot('arena-best');
  // From 120 to 119 is a rise of one place, which the panel's first two texts tell.
  expect([manager().myRank, textsOf(firstShown(ArenaRankResultPanel)).slice(0, 2)]).toEqual([119, ['第119名', '1名']]);
  // A press low on the screen closes the celebration and must leave the arena panel open behind
  // it.
  await press({ x: 640, y: 690 });
  expect([isShown(ArenaRankResultPanel), isShown(ArenaPanel)]).toEqual([false, true]);

  await press(panel.buyButton);
  await selection.answer('確定');
  await playUntil(() => manager().leftChallenge === 5);
  // The count now stands at its full 5, so this press brings a notice instead of another purchase.
  await press(panel.buyButton);
  expect([notices().at(-1), manager().leftChallenge, manager().leftBuyChallenge]).toEqual([
    '挑戰次數已滿，無需購買',
    5,
    4,
  ]);

  await press(buttonWith('arena_report'));
  expect(textsOf(shownIn(stage, ArenaReportItem)[0])[0]).toContain('名次升至第119名');
  // Checked at the end, when the panels above have been shown and have asked for their pictures.
  expect([...resources.missingPictures]).toEqual([]);
  const state = () => [manager().myRank, manager().leftChallenge, manager().defMasterIdList];
  await expectServerAgrees(player, state);
});

test('all that is known since the start shows at once; the arrow at an opponent waits for the answer', async () => {
  await enterHud();
  // From here on nothing is sent and so nothing is answered; what the panel shows must come from
  // the manager. The stub follows enterHud, so entering the game still talks to the server.
  vi.spyOn(SocketProxy.getInstance(), 'send').mockReturnValue(true);
  const open = () => GameDispatcher.getInstance().emit(EventName.OPEN_ARENA_PANEL);
  open();
  const panel = firstShown(ArenaPanel);
  // True as long as the wording for no rank is not among the panel's texts.
  const hasRank = () => !textsOf(panel).includes(LanguageUtil.getLanguage(100016));
  expect([hasRank(), panel.enemies.items.length, textsOf(panel).join()]).toEqual([
    true,
    4,
    expect.stringContaining(`${manager().leftChallenge}/${manager().maxChallengeTime}`),
  ]);
  // Stops in the middle of the slide, to see whether an answer arriving then disturbs it.
  clock.advance(100);
  const [sliding] = panel.enemies.cells[0].children;
  const { x } = sliding;
  manager().emit(ArenaManager.EVENT_INFO_UPDATE);
  // The row is still on its way (x above 0), and the redraw has left it where it was: the slide is
  // neither cut short nor started again.
  expect([x > 0, sliding.x]).toEqual([true, x]);
  await settle();
  await screenshot('arena-known');
  panel.close();
  // Makes the player unranked by hand, the condition under which the arrow may appear.
  manager().myRank = 0;
  open();
  // The panel shows no rank at once, yet there is no arrow, since opening only draws what is
  // known.
  expect([hasRank(), manager().isGuideIng]).toEqual([false, false]);
  // Stands in for the server's answer; this event alone brings the arrow.
  manager().emit(ArenaManager.EVENT_INFO_UPDATE);
  expect(manager().isGuideIng).toBe(true);
});

test("an unranked player's first win leads him to a purchase in the honour shop", async () => {
  await enterHud();
  // Sent before the arena is opened, so that the first info already describes a player without a
  // rank.
  sendGm('set arena rank 0');
  await pressBuilding(MainCityBuildId.Arena);
  await press(firstShown(PveItem));
  expect([manager().myRank, manager().isGuideIng, guide().guideType]).toEqual([0, true, GuideType.UnLockGuide]);
  await screenshot('arena-newcomer');
  await press(shownIn(stage, ArenaEnemyItem)[3]);
  // Choosing an opponent also ends the arrow that pointed at one.
  expect(manager().isGuideIng).toBe(false);
  selection.pick(FIVE[0]);
  selection.confirm();
  await playToResult();
  await leaveResult();
  await playUntil(() => isShown(ArenaRankResultPanel));
  // A first win enters the ranking at 5001, the rank for which the result panel sets the guide on
  // closing.
  expect(manager().myRank).toBe(5001);
  await press({ x: 640, y: 690 });
  await screenshot('arena-toShop');
  // Closing the celebration has set the guide to the honour shop and locked it; it stays locked
  // until the purchase below.
  expect([guide().specialGuideId, guide().guideType]).toEqual([GuideConst.GUIDE_HONOR_SHOP, GuideType.LockGuide]);

  await press(firstShown(ArenaPanel).shopButton);
  await screenshot('arena-toGoods');
  expect(guide().guideType).toBe(GuideType.LockGuide);
  await press(firstShown(HonorShopArenaItem).buyButton);
  // The purchase is what ends the guide; opening the shop alone left it locked.
  expect([guide().specialGuideId, guide().guideType]).toEqual([0, GuideType.NoGuide]);
  expect(HonorShopManager.getInstance().getHonorShopVo(1)?.hasBuy).toBe(1);
});

test('an opponent who has moved on is not fought, and the offer comes anew', async () => {
  await enterHud();
  const notices = watchNotices();
  await pressBuilding(MainCityBuildId.Arena);
  await press(firstShown(PveItem));
  await press(shownIn(stage, ArenaEnemyItem)[3]);
  selection.pick(FIVE[0]);
  // Moves the player after the opponent was picked but before the fight is sent, so the choice
  // rests on ranks that no longer hold.
  sendGm('set arena rank 90');
  await press(selection.panel.gBtnFight);
  await playUntil(() => manager().myRank === 90);
  // The fight is refused with a notice, and the selection closes so that the player can choose
  // from the new offer.
  expect([notices().at(-1), isShown(PrepFightSelectPanel)]).toEqual(['對手的名次已有變化，請重新選擇', false]);
});
