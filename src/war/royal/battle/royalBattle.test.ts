/*
 * Plays a royal battle through the interface against a running server: in from the icon, onto a
 * seat, an army sent to a city, and rounds ended by sendGm until the final ranking shows. It is
 * one long test because each step builds on the state that the step before has left, so the order
 * matters. Waits are tied to the manager's state or to what is on screen, and screenshots are
 * taken along the way.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { expectServerAgrees, sendGm } from '#testing/property';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { Alert } from '#ui/base/Alert';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { Army } from '../../common/lanes/Army';
import { RoyalBattleManager } from '../RoyalBattleManager';
import { RoyalBattleFightSceneUI } from './field/RoyalBattleFightSceneUI';
import { RoyalBattleCityItem } from './map/RoyalBattleCityItem';
import { RoyalBattleSceneUI } from './map/RoyalBattleSceneUI';
import { RoyalBattleRankPanel } from './panels/RoyalBattleRankPanel';
import { RoyalBattleResultPanel } from './panels/RoyalBattleResultPanel';
import { roundText } from './roundText';

/** Linked to the city that the player's guild holds. */
const PALACE = 1;
/**
 * Pressed to dismiss whatever pop-up is open, be it a reward or a result.
 */
const BESIDE = { x: 60, y: 400 };

const war = () => RoyalBattleManager.getInstance();
/**
 * Finds a button by its picture. The dot and the ending pin down the whole name, or fightMap_3
 * would match fightMap_31 as well.
 */
const pressPicture = (name: string) =>
  press(shownIn(stage, SimpleButton).filter(({ source }) => source.includes(`.${name}_png`))[0]);

test('from the icon through a seat, an army and two rounds to the final ranking', async () => {
  const player = await enterHud();
  const icon = () => ActivityIconManager.getInstance().getRightUpIconByIndex(ActivityIconConst.SORT_ID_ROYAL_BATTLE);
  await playUntil(icon);
  const countryWar = FunctionOpenManager.getInstance().getFunctionOpenVo(FunctionOpenConst.FUNOPEN_COUNTRY_WAR);
  // Switches the function by hand and emits the event on which the icon is worked out again, then
  // tells whether it is there.
  const hasIconWhen = (isOpened: boolean) => {
    Object.assign(countryWar ?? {}, { isOpened });
    GameDispatcher.getInstance().emit(EventName.FUNCTION_ADD, FunctionOpenConst.FUNOPEN_COUNTRY_WAR);
    return icon() !== undefined;
  };
  // Ends with true, as the next step presses the icon.
  expect([hasIconWhen(false), hasIconWhen(true)]).toEqual([false, true]);
  await press(icon() ?? stage);
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.ROYAL_BATTLE);
  await settle(2000);
  // Seat 1 with nobody in it yet.
  await press(buttonLabelled(firstShown(RoyalBattleSceneUI), '觀戰1（0）'));
  await playUntil(() => war().obId === 1);
  await screenshot('royal-map');

  const palace = shownIn(stage, RoyalBattleCityItem).filter(({ vo }) => vo.cityId === PALACE)[0];
  await press(palace.localToStage(-170, -160));
  await playUntil(() => isShown(RoyalBattleFightSceneUI));
  await pressPicture('fightMap_3');
  selection.pick(...FIVE);
  selection.confirm();
  // One state for each general picked shows that the army has been accepted.
  await playUntil(() => war().generalStateList.length === FIVE.length);
  sendGm('royal next');
  await playUntil(() => war().roundState === 1);
  // Moves the clock on by 10 seconds in all, in steps, so that the client can keep up with what
  // happens in between.
  for (let step = 0; step < 5; step++) {
    await player.control({ do: 'advanceClock', seconds: 2 });
    await settle(2000);
  }
  expect(shownIn(stage, Army).length).toBeGreaterThan(1);
  await screenshot('royal-battle');

  // Leaves an alert open, so that the end of the round has to close it together with the view of
  // the battle.
  await pressPicture('fightMap_5');
  expect(isShown(Alert)).toBe(true);
  sendGm('royal next');
  await playUntil(() => isShown(RoyalBattleResultPanel));
  expect([isShown(Alert), isShown(RoyalBattleFightSceneUI)]).toEqual([false, false]);
  expect([war().fightVo, war().generalStateList]).toEqual([undefined, []]);
  await screenshot('royal-result');
  // Rewards may lie over the result. They are pressed away first, and the press after the loop is
  // for the result.
  while (isShown(ShowRewardPropPanel)) await press(BESIDE);
  await press(BESIDE);
  sendGm('royal next');
  await playUntil(() => war().roundState === 1);
  sendGm('royal next');
  await playUntil(() => isShown(RoyalBattleResultPanel));
  // Closing the final result leads on to the ranking, however many rewards have to be dismissed
  // before it.
  while (!isShown(RoyalBattleRankPanel)) await press(BESIDE);
  await settle();
  await screenshot('royal-ranking');
  // The next round is the first of another battle.
  expect(roundText()).toMatch('第1回合');
  // Emptied, so that the last wait cannot be met by the seats known before and passes only once
  // they have come anew.
  war().seats = new Map();
  await expectServerAgrees(player);
  // The player has taken his seat again.
  await playUntil(() => war().seats.get(1) === 1);
});
