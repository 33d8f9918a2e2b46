/*
 * Plays the gossip dungeon through its real screens. The first test makes a whole run, with wrong
 * door, lost battle, climb, pass and reset, and its steps depend on each other in order. The
 * second feeds states straight into the manager and checks how doors look and take touches. The
 * third covers the ranking and the daily resets. The helpers at the top read doors by their number
 * from 1, as the player sees them.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { stage } from '#engine';
import { DupConst, M_DUP_BAGUA_INFO, M_FAIL_AFTER_RE_SELECT_DOOR } from '#protocol';
import { isShown, leaveResult, openCard, playToResult, playUntil, press } from '#testing/dungeons';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot, tap } from '#testing/screen';
import { selection } from '#testing/selection';
import { recordData, textsOf } from '#testing/watch';
import { TabBar } from '#ui/widgets/TabBar';
import { DupGossipAwardPanel } from './awards/DupGossipAwardPanel';
import { DupGossipPassItem } from './awards/DupGossipPassItem';
import { DupGossipManager } from './DupGossipManager';
import { DupGossipRankItem } from './DupGossipRankItem';
import { DupGossipRankView } from './DupGossipRankView';
import { DupGossipView } from './DupGossipView';
import { word } from './gossipTexts';
import { DupGossipBasePanel } from './results/DupGossipBasePanel';
import { DupGossipFailPanel } from './results/DupGossipFailPanel';
import { DupGossipWinPanel } from './results/DupGossipWinPanel';

/**
 * With this general the fights below are won, and with WEAK the battle is lost.
 */
const STRONG = 1001;
const WEAK = 1046;
/**
 * A point beside the pop-ups; pressing it closes them.
 */
const OUTSIDE = { x: 20, y: 700 };

const manager = () => DupGossipManager.getInstance();
const view = () => firstShown(DupGossipView);
/**
 * Gives the numbers of the doors on which this part is visible, so `[2, 4]` stands for the items
 * at index 1 and 3.
 */
const doorsWith = (part: 'shade' | 'marker' | 'highlight') =>
  view().doors.flatMap((door, index) => (door[part].visible ? [index + 1] : []));
const pressDoor = (door: number) => press(view().doors[door - 1].picture);

async function fightAt(door: number, general = STRONG): Promise<void> {
  await pressDoor(door);
  selection.pick(...selection.chosen, general);
  selection.confirm();
  // The first fight of a run starts the clock, and the game asks for consent before it.
  if (manager().startTime === 0) await selection.answer('確定');
  await playToResult();
  // The pop-up about the door must wait until the player has left the battle result.
  expect(isShown(DupGossipBasePanel)).toBe(false);
  await leaveResult();
  await playUntil(() => isShown(DupGossipView));
}

async function readPopUp(type: typeof DupGossipWinPanel | typeof DupGossipFailPanel): Promise<string[]> {
  const texts = textsOf(firstShown<DupGossipBasePanel>(type));
  await screenshot(`gossip-result-${manager().selectResult}`);
  await press(OUTSIDE);
  expect(isShown(type)).toBe(false);
  return texts;
}

test('a run with a wrong door and a lost battle, to its end', { timeout: 480_000 }, async () => {
  const player = await enterHud();
  // The doors below hold for this seed only: 3, 2 and 8 lead on from floors 1, 2 and 3. Another
  // seed would need other numbers.
  await player.control({ do: 'setSeed', seed: 1 });
  await openCard(DupConst.TYPE_GOSSIP);
  await fightAt(1);
  await readPopUp(DupGossipFailPanel);
  // From floor 1 a wrong door can lead no lower. Four doors are now shaded and four can be chosen.
  expect([manager().floorId, doorsWith('shade')]).toEqual([1, [2, 4, 6, 8]]);

  await fightAt(3, WEAK);
  // A lost battle opens no pop-up and leaves just the door where it was lost lit.
  expect([isShown(DupGossipBasePanel), doorsWith('shade')]).toEqual([false, [1, 2, 4, 5, 6, 7, 8]]);
  // Pressing that lit door leaves it: `floorState` falls to 0 without the selection opening, and
  // the earlier shades return.
  await pressDoor(3);
  await playUntil(() => manager().floorState === 0);
  expect([selection.isOpen, doorsWith('shade')]).toEqual([false, [2, 4, 6, 8]]);

  await fightAt(3);
  expect(await readPopUp(DupGossipWinPanel)).toContain('第1層的出路是傷門');
  // Door 1 was tried in this run, so it keeps its marker.
  expect([manager().selectResult, doorsWith('marker')]).toEqual([4, [1]]);
  await screenshot('gossip-tried');
  await fightAt(2);
  await readPopUp(DupGossipWinPanel);
  await fightAt(8);
  expect((await readPopUp(DupGossipWinPanel)).join()).toContain(word('passTime'));
  // The own rank comes in separately after the pass, so it has to be waited for.
  await playUntil(() => manager().myRankVo);
  expect([manager().isPass, doorsWith('shade').length]).toEqual([true, 8]);

  await press(view().awardButton);
  await press(firstShown(TabBar, firstShown(DupGossipAwardPanel)).getTabBtns()[1]);
  // The page first shows what is already known. The names may be read only once the third floor
  // has its door.
  await playUntil(() => manager().rightDoorList[2].doorId > 0);
  expect(shownIn(stage, DupGossipPassItem).map((row) => textsOf(row).at(-1))).toEqual(['傷門', '生門', '開門']);
  await press(OUTSIDE);
  await press(view().resetButton);
  await selection.answer('確定');
  await playUntil(() => manager().floorId === 1);
  expect([manager().startTime, manager().freeCount]).toEqual([0, 1]);
  await expectServerAgrees(player);
});

test('the states of the doors, and what a finger does on them', async () => {
  await enterHud();
  await openCard(DupConst.TYPE_GOSSIP);
  const notices = watchNotices();
  const openings = recordData(EventName.OPEN_PREP_FIGHT_SELECT_PANEL);
  // Open doors are 1 to 6 and tried ones 2 and 7. A door is lit when it is open and not tried,
  // which leaves 1, 3, 4, 5 and 6 and shades 2, 7 and 8.
  const doorsIn = (state: { floorId?: number; floorState?: number; startTime?: number }) => {
    const doors = { hadOpenList: [1, 2, 3, 4, 5, 6], hadTryList: [2, 7] };
    manager().parseInfoMsg(M_DUP_BAGUA_INFO.of({ floorId: 1, ...doors, ...state }));
    return [doorsWith('shade').join(''), doorsWith('marker').join('')];
  };
  // Floor 4 lies past the last floor, so all doors are shaded, whatever `floorState` says.
  expect(doorsIn({ floorId: 4, floorState: 3 })).toEqual(['12345678', '']);
  // `floorState` holds the number of the door where the battle was lost: at 2, only door 2 is lit,
  // although it was tried.
  expect(doorsIn({ floorState: 2 })).toEqual(['1345678', '']);
  const doorsAfterLeaving = (newFloor: number) => {
    doorsIn({ floorState: 2 });
    manager().parseReselectMsg(M_FAIL_AFTER_RE_SELECT_DOOR.of({ newFloor }));
    return doorsWith('shade').join('');
  };
  // Sent back to floor 1, the same floor, the player finds the old lists in force. On floor 2 they
  // no longer count, and all doors are shaded.
  expect([1, 2].map(doorsAfterLeaving)).toEqual(['278', '12345678']);
  // A closed maze keeps its shades and markers. Of the two presses that follow, only the one on
  // the lit door 1 gives a notice.
  expect(doorsIn({ startTime: -1 })).toEqual(['278', '2']);
  await pressDoor(2);
  await pressDoor(1);
  expect(notices()).toEqual([word('doorsClosed')]);

  doorsIn({});
  stage.fingers.press(620, 200);
  // A small slip of 4 keeps the door highlighted. Sliding off it clears the highlight, and letting
  // go there opens nothing.
  stage.fingers.move(624, 204);
  expect(doorsWith('highlight')).toEqual([1]);
  stage.fingers.move(620, 380);
  expect(doorsWith('highlight')).toEqual([]);
  stage.fingers.release(620, 380);
  // A clear corner of door 4's picture, then one of it that lies over door 3.
  tap({ x: 865, y: 620 });
  tap({ x: 860, y: 425 });
  // One opening in all: the clear corner of door 4 takes no tap, and where it overlaps door 3 the
  // tap goes through to door 3.
  expect(openings.map(({ cityId }) => cityId)).toEqual([3]);
});

test('the ranking is filled up to ten rows, and falls back on the best time; a new day brings new resets', async () => {
  await enterHud();
  await openCard(DupConst.TYPE_GOSSIP);
  const ranking = firstShown(DupGossipRankView);
  expect(textsOf(ranking).slice(-2)).toEqual(['我的排名：無', '無']);
  // Three entries still have to give ten rows, and 95 seconds have to read as 00:01:35.
  Object.assign(manager(), { myPassTime: 95, rankList: manager().rankList.slice(0, 3) });
  manager().emit(DupGossipManager.UPDATE_RANK);
  expect([shownIn(ranking, DupGossipRankItem).length, textsOf(ranking).at(-1)]).toEqual([10, '00:01:35']);
  await settle(5000);
  // The list was cut to three above, so more than ten entries prove that a new one has come.
  await playUntil(() => manager().rankList.length > 10);
  // Set to 0 so that the wait below can end only when a new count has arrived.
  manager().freeCount = 0;
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  await playUntil(() => manager().freeCount > 0);
});
