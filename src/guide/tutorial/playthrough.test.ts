/*
 * Plays the opening tutorial against a server, with a `Pupil` who acts at each stop and notes its
 * name in a trail. The tables at the top give the names expected for each step, and the tests
 * compare the trail with them. `playTo` carries a player to a step, while the other helpers cut
 * connections, move the army or check that nothing guides him any more. The cases run the whole
 * way once, then resume from saved stages, fail attacks on purpose, and end with players who need
 * little or no guiding.
 */
import { describe, expect, it, vi } from 'vitest';
import { FightManager } from '#battle/FightManager';
import { RATE } from '#battle/RATE';
import { SceneManager } from '#battle/SceneManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { ChangeNamePanel } from '#city/player/info/ChangeNamePanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { allAnswered } from '#core/app/openScreen';
import { log } from '#core/lib/log';
import { CreateRoleView } from '#core/login/CreateRoleView';
import { SocketProxy } from '#core/net/SocketProxy';
import { clock, resources, stage } from '#engine';
import { MasterPanel } from '#generals/panel/MasterPanel';
import { BagPanel } from '#items/bag/BagPanel';
import { C_BATTLE_GO_FIGHT, C_BATTLE_ROUND_START, C_GM_COMMAND, PrepFightBattleConst } from '#protocol';
import { bodyOf } from '#testing/battle';
import { buttonLabelled, shownIn } from '#testing/find';
import { enterWorld, newPlayer, startGame, type TestPlayer, until, untilInWorld } from '#testing/game';
import { enterHud, hudIcon, settle } from '#testing/hud';
import { tap } from '#testing/screen';
import { dueStep, Pupil, type Stop } from '#testing/tutorial';
import { recordEvents } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { SevenDayPanel } from '#welfare/sevenDay/SevenDayPanel';
import { GuideConst, GuideType } from '../GuideConst';
import { GuideManager } from '../GuideManager';

const { ICON_BAG, ICON_ROLE, ICON_CITY_MAP } = ActivityIconConst;
const guides = () => GuideManager.getInstance();
const panels = () => PopPanelManager.getInstance().openPanels;
const bus = () => GameDispatcher.getInstance();
/**
 * `holes(4, 0, 3)` gives `hole 4.0` and `hole 4.3`.
 */
const holes = (step: number, ...subSteps: number[]) => subSteps.map((subStep) => `hole ${step}.${subStep}`);
const RETREAT_ORDER = { x: 1226, y: 60 };
const RETREAT_BUTTON = { x: 640, y: 625 };
/**
 * The step due once the tutorial is over. `playTo(FREE)` therefore waits until step 18 needs no
 * guiding.
 */
const FREE = GuideConst.GUIDE_INDEX_19;

const NAMING = ['story 3', 'name', ...holes(4, 0, 3), 'success'];
/** Home, the tavern, its Top pub and the draw; the result's button, and the way back to the map. */
const FIRST_DRAW = ['story 6', ...holes(6, 1, 2, 3, 4), 'hole 7.0'];
const LEVELLING = ['story 4', ...holes(8, 2, 3, 4)];
/** By the step: the arrows on the map, in the selection, on the round panel and in the fight, and the result. */
const ATTACK = {
  2: [...holes(2, 1, 2, 3, 4, 5, 7), 'won 101'],
  5: [...holes(5, 1, 2, 3, 4, 5, 6), 'won 102'],
  7: [...holes(7, 1, 2, 4, 5, 8, 9), 'story 13', 'hole 7.10', 'story 14', 'won 103'],
  9: [...holes(9, 1, 2, 3, 5, 6), 'won 104'],
  12: [...holes(12, 1, 2, 4, 6, 7), 'story 16', 'won 105'],
  15: [...holes(15, 1, 2, 3, 4, 5), 'won 106'],
  17: [...holes(17, 1, 2, 3, 4, 5, 6), 'won 107'],
};
const FIRST_AWARDS = [...holes(13, 0, 2), 'hole 14.1'];
/** The tap on the tracker claims the task, and the next one leads the attack. */
const TAKEN_UNSEEN = ['slot', 'hole 15.1', 'success', 'hole 15.2'];
/**
 * Compared for equality, so a new, dropped or reordered stop in the tutorial has to be entered
 * here or in the lists it is built from.
 */
const WHOLE_WAY = [
  ...['story 44', 'story 7', 'story 1', ...ATTACK[2], ...NAMING, 'story 10', ...ATTACK[5], ...FIRST_DRAW],
  ...[...ATTACK[7], ...LEVELLING, ...ATTACK[9], ...ATTACK[12], ...FIRST_AWARDS, ...ATTACK[15]],
  ...['slot', 'general', 'hole 16.1', ...ATTACK[17]],
];

/** Each goes through its next fight. */
const STARTS: [sample: string, stops: string[], nextStep: number][] = [
  ['new', ['story 44', 'story 7'], 1],
  ['new~steps0', ['story 1', ...ATTACK[2]], 3],
  ['new~steps0-2', [...NAMING, 'story 10', ...ATTACK[5]], 6],
  ['new~steps0-5', [...FIRST_DRAW, ...ATTACK[7]], 8],
  // A lost connection closes the general panel, which finishes step 8.
  ['new~steps0-7', [...LEVELLING.slice(0, -1), ...ATTACK[9]], 12],
  ['new~steps0-9', ATTACK[12], 13],
  ['new~steps0-12', [...FIRST_AWARDS, ...ATTACK[15], 'slot', 'general', 'hole 16.1', ...ATTACK[17]], FREE],
  ['new~steps0-13', ['hole 14.1'], 15],
  ['new~steps0-15', ['hole 16.1', ...ATTACK[17]], FREE],
];

/**
 * Walks a reversed copy, so panels that vanish while closing do not upset the loop. One without a
 * close button gets a tap near the stage corner instead.
 */
async function closePanels(): Promise<void> {
  for (const { gBtnClose } of panels().toReversed()) tap(gBtnClose ?? { x: 5, y: 5 });
  await settle();
}

/**
 * The seed is set before the world is entered, so that every run starts from the same one.
 */
async function enter(sample: string): Promise<[Pupil, TestPlayer]> {
  const [pupil, player] = [new Pupil(), newPlayer(sample)];
  await player.control({ do: 'setSeed', seed: 1 });
  return [pupil, await enterWorld(player)];
}

/** Plays until the step is reached, with no battle on the screen. */
async function playTo(step: number, pupil: Pupil, onArrival?: (stop: Stop) => unknown): Promise<void> {
  // A step counts as reached when the one before it needs no guiding: `playTo(6)` looks at step 5.
  // The battle check keeps the next part of a test from starting in the middle of a fight.
  const isThere = () => !guides().needToGuide(step - 1) && !guides().isBattleRunning();
  // Having levelled a general or claimed a login day, he is left to close the panel himself.
  const isLeftInPanel = () =>
    !pupil.stop && panels().some((panel) => panel instanceof MasterPanel || panel instanceof SevenDayPanel);
  // `follow` returns on arrival or when the player is stuck in a panel with no stop to act on.
  // Only the second case closes panels and goes round again, since the tutorial does not go on by
  // itself there.
  do {
    await pupil.follow(() => isThere() || isLeftInPanel(), onArrival);
    if (isLeftInPanel()) await closePanels();
  } while (!isThere());
}

/**
 * The pause gives a late guide time to appear before anything is tapped. Each icon must then open
 * its own panel and nothing else, with no stop on the screen.
 */
async function expectFree(pupil: Pupil): Promise<void> {
  await settle(5000);
  await closePanels();
  for (const [icon, panel] of [
    [ICON_BAG, BagPanel],
    [ICON_ROLE, MasterPanel],
  ] as const) {
    tap(hudIcon(icon));
    await settle();
    expect([panels().map((it) => it.constructor.name), pupil.stop?.name]).toEqual([[panel.name], undefined]);
    await closePanels();
  }
  // Two trips must show both maps. A set makes it irrelevant which of them the player starts on.
  const maps = new Set<MAP_TYPE>();
  for (let trip = 0; trip < 2; trip++) {
    tap(hudIcon(ICON_CITY_MAP));
    await settle(2000);
    await settle(2000);
    maps.add(MainUIManager.getInstance().curMapType);
    expect(pupil.stop?.name).toBeUndefined();
  }
  expect(maps).toEqual(new Set([MAP_TYPE.MAIN_CITY, MAP_TYPE.CITY_MAP]));
}

/**
 * Sends the move as a game-master command, so the server changes the city without a battle. The
 * wait ends only when the client has learned of it.
 */
async function moveArmyTo(cityId: number): Promise<void> {
  SocketProxy.getInstance().send(C_GM_COMMAND.of({ command: `set city ${cityId}` }));
  await until(() => CityMapManager.getInstance().currCityId === cityId);
  await settle(2000);
}

/**
 * Recording starts before the cut, or a quick return could be missed. A failed reconnection ends
 * the wait too, because `untilInWorld` then sees the player back in either way. `cut` can be
 * replaced where something else has to trigger the loss.
 */
async function loseConnection(player: TestPlayer, cut: () => unknown = () => player.control({ do: 'cut' })) {
  const returns = recordEvents([EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]);
  await cut();
  clock.unfreeze();
  await until(() => returns.length > 0);
  await untilInWorld(player);
}

it('leads a player who taps elsewhere and waits through the opening tutorial to its end', {
  timeout: 300_000,
}, async () => {
  const complaints = [vi.spyOn(log, 'warn'), vi.spyOn(log, 'error')];
  const [pupil] = await enter('new');
  // The callback runs at each stop and tries to disturb it: stray taps near both upper edges, then
  // twelve seconds of waiting. The stop must still be there afterwards.
  await playTo(FREE, pupil, async ({ name }) => {
    // The awards of his last claim may come only now, over the next stop.
    await allAnswered();
    // The stop met first is now covered by the award show, so the checks below would compare the
    // wrong name.
    if (name !== 'success' && pupil.stop?.name === 'success') return;
    // Taken before the taps and the wait. An equal value afterwards shows that the fight stood
    // still while the guide was waiting.
    const { fightTime } = FightManager.getInstance();
    // Any tap moves a story or a show on.
    const strayTaps = /hole|name/.test(name) ? [40, stage.width - 60] : [];
    for (const x of strayTaps) tap({ x, y: 30 });
    if (name !== 'success') await settle(12_000);
    expect([pupil.stop?.name, FightManager.getInstance().fightTime]).toEqual([name, fightTime]);
  });
  expect([[...pupil.trail], dueStep()]).toEqual([WHOLE_WAY, FREE]);
  expect(SceneManager.getInstance().rate).toBe(RATE.X3);
  await expectFree(pupil);
  // A busy machine may let a download time out.
  const lines = complaints.flatMap((spy) => spy.mock.calls.map(String)).filter((line) => !line.includes('No answer'));
  // Warnings fail the test just as errors do, and so does any picture or text that was found
  // missing on the way.
  expect([...lines, ...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
});

it.each(STARTS)(
  'takes %s up, and leads on though the connection is lost at every stop',
  async (sample, stops, step) => {
    const [pupil, player] = await enter(sample);
    // The connection is cut on arrival, before the pupil acts, so each stop has to survive or come
    // back after a new login.
    await playTo(step, pupil, () => loseConnection(player));
    // A step that starts anew may show a control under another number.
    expect([...pupil.trail]).toEqual(expect.arrayContaining(stops));
    // A cut may repeat or renumber stops, but it must not cost the player a battle.
    expect([...pupil.trail].filter((name) => name.startsWith('lost'))).toEqual([]);
  },
);

// The gap in the sample's steps is 3 and 4, which `NAMING` covers. After that step 18 is due, yet
// no stop may appear for it.
it('lets a player go who has only the name and the bag left', async () => {
  const [pupil] = await enter('new~steps0-2,5-17');
  await pupil.follow(() => !pupil.stop && dueStep() === GuideConst.GUIDE_INDEX_18);
  expect([...pupil.trail]).toEqual(NAMING);
  await expectFree(pupil);
});

describe('an attack that fails is led again', () => {
  // Ends the session before cutting the line, so the fight cannot be taken up again: from `hole
  // 9.6` the player is led back to `hole 9.1`. A cut at the round start, in contrast, resumes at
  // `hole 9.5`.
  const loseSession = async (player: TestPlayer) => {
    await player.control({ do: 'endSession' });
    await loseConnection(player);
  };
  // Only arms the cut; the pupil's own tap then sends the round start that sets it off. Passing
  // that tap as `cut` makes sure that the recording is already running.
  const cutAtRoundStart = async (player: TestPlayer, pupil: Pupil) => {
    await player.control({ do: 'cutAt', at: C_BATTLE_ROUND_START.CMD });
    await loseConnection(player, () => pupil.stop?.act());
  };
  // The stop is acted on first to let the fight run on; only then does the general lose his last
  // health.
  const fall = (_: TestPlayer, pupil: Pupil) => {
    pupil.stop?.act();
    bodyOf(1).vo.hp = 0;
  };
  const flee = (_: TestPlayer, pupil: Pupil) => {
    pupil.stop?.act();
    tap(RETREAT_ORDER);
  };
  // The arrow is closed first, as the player here goes against it. The confirming button is looked
  // up after the pause, once the question is on the screen.
  const retreat = async () => {
    bus().emit(EventName.CLOSE_GUIDE);
    tap(RETREAT_BUTTON);
    await settle();
    tap(buttonLabelled(stage, '撤退'));
  };

  // The columns are the title, the sample, the stop where the mishap strikes, the mishap, the
  // first stops expected after it, and the step that must still be reached.
  it.each([
    ['the general falls', 'new~steps0-1', 'hole 2.7', fall, ['lost 101', 'hole 2.1'], 3],
    ['the army flees', 'new~steps0-11', 'hole 12.7', flee, ['lost 105', 'hole 12.1'], 13],
    ['a retreat on the round panel', 'new~steps0-4', 'hole 5.5', retreat, ['hole 5.1'], 6],
    ['the start of the round is lost', 'new~steps0-8', 'hole 9.5', cutAtRoundStart, ['hole 9.5', 'hole 9.6'], 12],
    ['the session ends under an arrow', 'new~steps0-8', 'hole 9.6', loseSession, ['hole 9.1'], 12],
    ['the server has taken the city unseen', 'new~steps0-4', 'hole 5.1', () => moveArmyTo(103), ['hole 5.1'], 6],
    ["the tracker's attack is lost", 'new~steps0-14', 'hole 15.5', flee, ['lost 106', 'hole 15.1'], 16],
    ["the tracker's city is taken unseen", 'new~steps0-14', 'hole 15.1', () => moveArmyTo(107), TAKEN_UNSEEN, 16],
    ['the session ends under a story', 'new', 'story 7', loseSession, ['story 44', 'story 7'], 1],
  ])('%s', async (_, sample, stop, mishap, nextStops, nextStep) => {
    const [pupil, player] = await enter(sample);
    await pupil.follow(() => pupil.stop?.name === stop);
    await mishap(player, pupil);
    // Drops the stops from before the mishap; otherwise a stop met a second time could not be told
    // from the first.
    pupil.trail.clear();
    await playTo(nextStep, pupil);
    // Only the beginning is compared, because the trail goes on to the end of the attack.
    expect([...pupil.trail].slice(0, nextStops.length)).toEqual(nextStops);
  });
});

it.each([
  [202, GuideConst.GUIDE_HUAXIONG_STEP_1],
  [206, GuideConst.GUIDE_HUAXIONG_STEP_2],
])('follows the battle for city %i with the special guide %i', async (cityId, guideId) => {
  const pupil = new Pupil();
  await enterHud();
  await moveArmyTo(cityId);
  bus().emit(EventName.OPEN_CITY_MAP);
  await settle(2000);
  // Lets the battle run without taps, since no main step guides this player through it.
  FightManager.getInstance().isAutoFight = true;
  const cityType = PrepFightBattleConst.BATTLE_TYPE_NOMAL;
  SocketProxy.getInstance().send(C_BATTLE_GO_FIGHT.of({ cityType, cityId, masterId: [GuideConst.MASTER_TID_2] }));
  // More than one entry means that a guide has followed the victory. Waiting for the general panel
  // as well shows that its first arrow was obeyed.
  await pupil.follow(() => pupil.trail.size > 1 && shownIn(stage, MasterPanel).length > 0);
  expect([...pupil.trail]).toEqual([`won ${cityId}`, `hole ${guideId}.1`]);
});

it('meets a freshly made role with the opening story and the scripted battle', async () => {
  const pupil = new Pupil();
  const player = newPlayer('norole');
  await startGame(player);
  await until(() => shownIn(stage, CreateRoleView).length > 0);
  await resources.idle();
  const [form] = shownIn(stage, CreateRoleView);
  // Part of a random UUID keeps the name from clashing with a role made in an earlier run.
  form.nameInput.text = `將${crypto.randomUUID().slice(0, 5)}`;
  tap(form.createButton);
  await untilInWorld(player);
  await pupil.follow(() => FightManager.getInstance().isFighting);
  expect([...pupil.trail]).toEqual(['story 44']);
});

it('leads on a player who declines a new name', async () => {
  const pupil = new Pupil();
  await enterWorld('new~steps0-2');
  await pupil.follow(() => shownIn(stage, ChangeNamePanel).length > 0);
  await closePanels();
  // Closing the panel without a name counts as an answer: the arrow that follows the naming comes
  // all the same.
  expect(pupil.stop?.name).toBe('hole 4.0');
});

it('keeps the arrow for the campaign map while the player is at home', async () => {
  const pupil = new Pupil();
  await enterWorld('new~steps0-4');
  await pupil.follow(() => pupil.hole);
  bus().emit(EventName.CLOSE_GUIDE);
  bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
  // Ending story 10 would normally bring the first arrow of step 5. At home its target is not on
  // the screen, so no guide may start until the campaign map opens.
  bus().emit(EventName.CLOSE_STORY, 10);
  expect(guides().guideType).toBe(GuideType.NoGuide);
  bus().emit(EventName.OPEN_CITY_MAP);
  await pupil.follow(() => pupil.hole);
  expect(pupil.stop?.name).toBe('hole 5.1');
});

it('starts no guide for a veteran, at login or after a lost connection', async () => {
  const pupil = new Pupil();
  // Recording begins before the login, so a guide that flashes up during it is caught as well.
  const shown = recordEvents([EventName.SHOW_GUIDE, EventName.SHOW_STORY]);
  await loseConnection(await enterWorld('rich'));
  // `expectFree` taps this icon, which has to be back on the stage after the reconnection.
  await until(() => MainUIManager.getInstance().getIcon(ICON_BAG)?.onStage);
  await expectFree(pupil);
  expect([shown, guides().nomalGuideId, guides().specialGuideId]).toEqual([[], 0, 0]);
});
