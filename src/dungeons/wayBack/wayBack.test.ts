/*
 * Checks when the dungeon's screen comes back after a battle. `setOut` plays the player's
 * departure, `startRound` the arrival of the battle's data and `endBattle` the end of its result.
 * The openings are read from the recorded `OPEN_DUP_PANEL` events.
 */
import { expect, test } from 'vitest';
import { FightController } from '#battle/FightController';
import { PrepFightBattleConst as Battle } from '#battle/prebattle/PrepFightBattleConst';
import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { clock } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { DupConst } from '#protocol';
import { type SampleFight, sampleFight } from '#testing/battle';
import { firstShown } from '#testing/generals';
import { enterForSelection } from '#testing/selection';
import { recordData } from '#testing/watch';

const bus = () => GameDispatcher.getInstance();
const setOut = (battleType: number) =>
  bus().emit(EventName.PREP_FIGHT_SELECT_OVER, { battleType, cityId: 702, masterIdList: [1001] });
const startRound = (fight: SampleFight) => FightController.getInstance().onRespPreFightMsgHandler(sampleFight(fight));

function endBattle(): void {
  bus().emit(EventName.FIGHT_RESULT_OVER);
  // The controller looks only on the next frame, so the clock has to move before anything can
  // open.
  clock.advanceFrames(2);
}

// The first case and the last two make the controller drop the outing, and the fifth replaces it.
// The map and the guide are looked at only in `goBack`, once the battle is over.
test.each<[string, () => unknown]>([
  [
    'a link to grow stronger was taken',
    () => bus().emit(EventName.FIGHT_RESULT_PANEL_OVER, { type: Battle.TYPE_MATSER_STAR, id: 702 }),
  ],
  ['the map has changed', () => Object.assign(MainUIManager.getInstance(), { curMapType: MAP_TYPE.CITY_MAP })],
  ['a guide runs', () => Object.assign(GuideManager.getInstance(), { nomalGuideId: 999 })],
  ['a mask is up', () => Object.assign(GuideManager.getInstance(), { guideType: GuideType.LockGuide })],
  ['a battle of another kind came between', () => setOut(Battle.BATTLE_TYPE_NOMAL)],
  ['it never began, and another kind is fought', () => startRound({ cityType: Battle.BATTLE_TYPE_NOMAL })],
  ['it never began, and a replay is watched', () => startRound({ cityType: Battle.BATTLE_TYPE_DUP, isReview: 1 })],
])('the hub stays closed when %s', async (_, disturb) => {
  await enterForSelection();
  const openings = recordData(EventName.OPEN_DUP_PANEL);
  setOut(Battle.BATTLE_TYPE_DUP);
  disturb();
  endBattle();
  expect(openings).toEqual([]);
});

test('the hub opens once, at its kind, when the level-up has been seen', async () => {
  await enterForSelection();
  const openings = recordData(EventName.OPEN_DUP_PANEL);
  setOut(Battle.BATTLE_TYPE_DUP);
  startRound({ cityType: Battle.BATTLE_TYPE_DUP });
  // Even an empty list counts as a pending level-up, because an array is truthy: `goBack` returns
  // early but keeps the outing for the next look.
  MainUIManager.getInstance().lvUpAwardList = [];
  endBattle();
  expect(openings).toEqual([]);
  firstShown(RoleLevelUpPanel).close();
  clock.advanceFrames(2);
  expect(openings).toEqual([DupConst.TYPE_MONEY]);
  // The first return has used up the outing, so a second end of a battle opens nothing.
  endBattle();
  expect(openings).toHaveLength(1);
});
