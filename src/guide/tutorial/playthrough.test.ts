import { describe, expect, it, vi } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { ChangeNamePanel } from '#city/player/info/ChangeNamePanel';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { log } from '#core/lib/log';
import { CreateRoleView } from '#core/login/CreateRoleView';
import { clock, resources, stage } from '#engine';
import { MasterPanel } from '#generals/panel/MasterPanel';
import { BagPanel } from '#items/bag/BagPanel';
import { shownIn } from '#testing/find';
import { enterWorld, newPlayer, startGame, type TestPlayer, until, untilInWorld } from '#testing/game';
import { hudIcon, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { dueStep, Pupil, type Stop } from '#testing/tutorial';
import { recordEvents } from '#testing/watch';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GuideType } from '../GuideConst';
import { GuideManager } from '../GuideManager';

const { ICON_BAG, ICON_ROLE, ICON_CITY_MAP } = ActivityIconConst;
const guides = () => GuideManager.getInstance();
const panels = () => PopPanelManager.getInstance().openPanels;
const attack = (step: number) => [`hole ${step}.1`, `hole ${step}.2`];
const COMPOSING = ['hole 4.0', 'hole 4.3', 'success'];

type Start = [sample: string, stops: string[], lastDueStep: number];

const LED_STARTS: Start[] = [
  ['new', ['story 44'], 0],
  ['new~steps0', ['story 1', ...attack(2)], 2],
  ['new~steps0-2', ['story 3', 'name', ...COMPOSING, 'story 10', ...attack(5)], 5],
  ['new~steps0-2,5-17', ['story 3', 'name', ...COMPOSING], 18],
  ['new~steps0-5', ['story 6'], 6],
  ['new~steps0-6', attack(7), 7],
  ['new~steps0-7', ['story 4', 'hole 8.2', 'hole 8.3', 'hole 8.4', ...attack(9)], 9],
  ['new~steps0-9', attack(12), 12],
];
const UNLED_STARTS: Start[] = [
  ['new~steps0-12', [], 13],
  ['new~steps0-16', [], 17],
];

async function closePanels(): Promise<void> {
  for (const { gBtnClose } of panels().toReversed()) tap(gBtnClose ?? { x: 5, y: 5 });
  await settle();
}

/** Plays until the player is told that the game goes no further, or the opening tutorial has no step left. */
async function play(sample: string, disturb: (stop: Stop, pupil: Pupil, player: TestPlayer) => Promise<void>) {
  const pupil = new Pupil();
  const notOpen = vi.spyOn(OpenLinkUtil, 'showNotOpen');
  const player = await enterWorld(sample);
  const isOver = () => !pupil.stop && (notOpen.mock.calls.length > 0 || (dueStep() ?? 18) >= 18);
  // Having levelled a general, he is left to close the panel himself.
  const isLeftInPanel = () => !pupil.stop && panels().some((panel) => panel instanceof MasterPanel);
  do {
    await pupil.follow(
      () => isOver() || isLeftInPanel(),
      (stop) => disturb(stop, pupil, player),
    );
    if (isLeftInPanel()) await closePanels();
  } while (!isOver());
  return pupil;
}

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

async function loseConnection(player: TestPlayer): Promise<void> {
  const returns = recordEvents([EventName.SOCKET_RECONNECT, EventName.SOCKET_RECONNECT_FAIL]);
  clock.unfreeze();
  await player.control({ do: 'cut' });
  await until(() => returns.length > 0);
  await untilInWorld(player);
}

describe('a new player is led as far as the game goes, and is then free', () => {
  it.each([...LED_STARTS, ...UNLED_STARTS])('%s, tapping elsewhere and waiting', async (sample, stops, lastStep) => {
    const complaints = [vi.spyOn(log, 'warn'), vi.spyOn(log, 'error')];
    const pupil = await play(sample, async ({ name }, pupil) => {
      await screenshot(`tutorial-${name.replace(' ', '-')}`);
      // Any tap moves a story or a success panel on.
      const strayTaps = /hole|name/.test(name) ? [40, stage.width - 60] : [];
      for (const x of strayTaps) tap({ x, y: 30 });
      if (name !== 'success') await settle(15_000);
      expect(pupil.stop?.name).toBe(name);
    });
    expect([[...pupil.trail], dueStep()]).toEqual([stops, lastStep]);
    await expectFree(pupil);
    // A busy machine may let a download time out.
    const lines = complaints.flatMap((spy) => spy.mock.calls.map(String));
    expect(lines.filter((line) => !line.includes('No answer'))).toEqual([]);
  });

  it.each(LED_STARTS)('%s, losing the connection at every stop', async (sample, _stops, lastStep) => {
    const pupil = await play(sample, (_stop, _pupil, player) => loseConnection(player));
    expect(dueStep()).toBeGreaterThanOrEqual(lastStep);
    await expectFree(pupil);
  });
});

it('meets a freshly made role with the opening story, and then lets it go', async () => {
  const pupil = new Pupil();
  const notOpen = vi.spyOn(OpenLinkUtil, 'showNotOpen');
  const player = newPlayer('norole');
  await startGame(player);
  await until(() => shownIn(stage, CreateRoleView).length > 0);
  await resources.idle();
  const [form] = shownIn(stage, CreateRoleView);
  form.nameInput.text = `將${crypto.randomUUID().slice(0, 5)}`;
  tap(form.createButton);
  await untilInWorld(player);
  await pupil.follow(() => notOpen.mock.calls.length > 0);
  expect([...pupil.trail]).toEqual(['story 44']);
  await expectFree(pupil);
});

it('leads on a player who declines a new name', async () => {
  const pupil = new Pupil();
  await enterWorld('new~steps0-2');
  await pupil.follow(() => shownIn(stage, ChangeNamePanel).length > 0);
  await closePanels();
  expect(pupil.stop?.name).toBe('hole 4.0');
});

it('keeps the arrow for the campaign map while the player is at home', async () => {
  const pupil = new Pupil();
  const bus = GameDispatcher.getInstance();
  await enterWorld('new~steps0-4');
  await pupil.follow(() => pupil.hole);
  bus.emit(EventName.CLOSE_GUIDE);
  bus.emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
  bus.emit(EventName.CLOSE_STORY, 10);
  expect(guides().guideType).toBe(GuideType.NoGuide);
  bus.emit(EventName.OPEN_CITY_MAP);
  await pupil.follow(() => pupil.hole);
  expect(pupil.stop?.name).toBe('hole 5.1');
});

it('starts no guide for a veteran, at login or after a lost connection', async () => {
  const pupil = new Pupil();
  const shown = recordEvents([EventName.SHOW_GUIDE, EventName.SHOW_STORY]);
  await loseConnection(await enterWorld('rich'));
  await until(() => MainUIManager.getInstance().getIcon(ICON_BAG)?.onStage);
  await expectFree(pupil);
  expect([shown, guides().nomalGuideId, guides().specialGuideId]).toEqual([[], 0, 0]);
});
