/*
 * Plays the emergencies through the real HUD against a test server: the three states of a stage,
 * the countdown, the upkeep of cards and icon, and the awards after a win. The tests wait for the
 * first emergency to arrive before they press its icon, except the last, which builds its win
 * panel directly.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { ActivityIconManager } from '#city/ActivityIconManager';
import { GameManager } from '#core/app/GameManager';
import { stage } from '#engine';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import { M_BATTLE_CALC, PrepFightBattleConst } from '#protocol';
import { playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { reconnect } from '#testing/property';
import { activityIcon } from '#testing/rewards';
import { selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { SuddenDupItem } from './SuddenDupItem';
import { SuddenFightWinPanel } from './SuddenFightWinPanel';
import { SuddenItem } from './SuddenItem';
import { SuddenManager } from './SuddenManager';
import { word } from './suddenTexts';

const { SORT_ID_SUDDEN } = ActivityIconConst;

const manager = () => SuddenManager.getInstance();
/**
 * A function and not a value, so that playUntil sees the list as it is at each check.
 */
const types = () =>
  manager()
    .getSuddenVoList()
    .map(({ type }) => type);

test('a stage is passed, open or waits for the one before it', async () => {
  await enterHud();
  const notices = watchNotices();
  await playUntil(() => types().length > 0);
  await press(activityIcon(SORT_ID_SUDDEN));
  await press(shownIn(stage, SuddenItem)[0]);
  const buttons = shownIn(stage, SuddenDupItem).map(({ fightButton }) => fightButton);
  // In order: passed, with its button hidden; open, with a bubble; and waiting, gray but visible.
  expect(buttons.map(({ visible, gray, hasBubble }) => [visible, gray, hasBubble])).toEqual([
    [false, false, false],
    [true, false, true],
    [true, true, false],
  ]);
  // The gray button must still answer, with a notice and without opening the selection.
  await press(buttons[2]);
  expect([notices(), selection.isOpen]).toEqual([[word('earlierFirst')], false]);
});

test('cards count down to their last second; cards and icon follow the server', async () => {
  const player = await enterHud();
  await playUntil(() => types().length > 0);
  await press(activityIcon(SORT_ID_SUDDEN));
  const [card] = shownIn(stage, SuddenItem);
  const [first] = manager().getSuddenVoList();
  // The card is already on the stage, so this also checks that setData restarts the countdown
  // there and draws it at once.
  card.setData({ ...first, time: GameManager.getInstance().clientTime + 3 });
  const atStart = textsOf(card);
  await settle(6000);
  // Takes the last number of each text. Six seconds are more than the three given, so the second
  // reading shows that the countdown rests at 1 and does not go on to 0.
  expect([atStart, textsOf(card)].map(([text]) => text.match(/\d+/g)?.map(Number).at(-1))).toEqual([3, 1]);

  // Moving the server's clock on by an hour brings the emergency of type 3, and the open panel
  // must gain its card without being opened again.
  await player.control({ do: 'advanceClock', seconds: 3600 });
  await playUntil(() => types().includes(3));
  expect([types(), shownIn(stage, SuddenItem).length]).toEqual([[1, 3], 2]);

  // Emptying the list by hand must take the icon away at once; the reconnect then has to fetch
  // both emergencies again and bring it back.
  manager().setEmergencies([]);
  expect(ActivityIconManager.getInstance().getRightUpIconByIndex(SORT_ID_SUDDEN)).toBeUndefined();
  await reconnect(player);
  await playUntil(() => types().length === 2);
  expect(activityIcon(SORT_ID_SUDDEN).onStage).toBe(true);
});

test('the awards of a win are shown again when its panel closes', async () => {
  await enterHud();
  // Covers a win without awards too, after which no reward panel may appear.
  for (const award of [[], [{ tid: 130004, count: 2 }]]) {
    const panel = new SuddenFightWinPanel();
    panel.show(M_BATTLE_CALC.of({ cityType: PrepFightBattleConst.BATTLE_TYPE_SUDDEN, award }));
    await settle(4000);
    panel.close();
    expect([panel.isPop, Boolean(ShowRewardPropPanel.getInstance().isShowPop)]).toEqual([false, award.length > 0]);
  }
});
