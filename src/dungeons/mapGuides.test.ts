/*
 * Plays the expedition and crusade guides from their first arrow to their end, through real
 * battles. A pupil follows the arrows, and `followIntoBattle` takes over where they stop, at the
 * army selection. The first two tests take the straight road; the others lose a battle, leave a
 * panel early or run out of fights. In each of them the guide must end and leave no hole behind or
 * not start again, since a guide that hangs would lock the player's screen.
 */
import { expect, test, vi } from 'vitest';
import { SocketProxy } from '#core/net/SocketProxy';
import { MasterPanel } from '#generals/panel/MasterPanel';
import { GuideManager } from '#guide/GuideManager';
import { BattleSide, C_BATTLE_ROUND_CALC, DupConst } from '#protocol';
import { beginGuideAt, isGuideOver, isShown, leaveResult, playToResult, playUntil, recordOf } from '#testing/dungeons';
import { firstShown } from '#testing/generals';
import { settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { selection } from '#testing/selection';
import type { Pupil } from '#testing/tutorial';
import { DupCruSadeStagePanel } from './crusade/DupCruSadeStagePanel';
import { DupCruSadeView } from './crusade/DupCruSadeView';
import { DupExpeditionView } from './expedition/DupExpeditionView';
import { dupGuides } from './guides/dupGuides';

/**
 * Four minutes for each test, as whole battles are played.
 */
const LONG = { timeout: 240_000 };
const LEVELS = { expedition: 38, crusade: 39 };

/** No arrow points into the army selection of these kinds, and no mask may lie over it. */
async function followIntoBattle(pupil: Pupil): Promise<void> {
  await pupil.follow(() => selection.isOpen);
  // Confirming must wait until the selection holds a general.
  await playUntil(() => selection.chosen.length > 0);
  expect(pupil.hole).toBeUndefined();
  selection.confirm();
  await playToResult();
  await leaveResult();
}

/**
 * Looks again after a pause, so a guide that starts anew a little later is caught too.
 */
async function expectGuideStaysOver(): Promise<void> {
  await settle(3000);
  expect(isGuideOver()).toBe(true);
}

function reportDefeats(): void {
  const socket = SocketProxy.getInstance();
  // Bound before the spy takes its place; otherwise the mock would call itself without end.
  const send = socket.send.bind(socket);
  vi.spyOn(socket, 'send').mockImplementation((message) =>
    send(
      message instanceof C_BATTLE_ROUND_CALC
        ? C_BATTLE_ROUND_CALC.of({ ...message, result: BattleSide.DEFENSE })
        : message,
    ),
  );
}

test('the expedition guide leads to its fight button, and nothing follows it', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.expedition);
  await followIntoBattle(pupil);
  await playUntil(() => isShown(DupExpeditionView));
  // The first stage is passed, and a guide id of 0 means that no further one is waiting.
  expect([recordOf(DupConst.TYPE_EXPEDITION).maxId, GuideManager.getInstance().finishNomalGuideId]).toEqual([8001, 0]);
  await expectGuideStaysOver();
});

test('the crusade guide leads through a city, a step-up and the second city', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.crusade);
  await followIntoBattle(pupil);
  // The second call also follows the arrows through the step-up that lies between the two cities.
  await followIntoBattle(pupil);
  const stops = ['hole .4', 'hole .5', 'hole .9', 'success', 'hole .10', 'hole .14', 'hole .15'];
  // Checks that each stop was made, not in which order.
  expect([...pupil.trail]).toEqual(expect.arrayContaining(stops));
  await playUntil(() => isShown(DupCruSadeView));
  expect(recordOf(DupConst.TYPE_CRUSADE).maxId).toBe(15002);
  await expectGuideStaysOver();
});

test('after a lost first battle the crusade guide still comes to an end', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.crusade);
  reportDefeats();
  await followIntoBattle(pupil);
  // The defeat left no city passed, yet the guide goes on to the general panel.
  expect(recordOf(DupConst.TYPE_CRUSADE).maxId).toBe(0);
  await pupil.follow(() => isShown(MasterPanel));
  await pupil.follow(isGuideOver);
  await expectGuideStaysOver();
});

test('leaving the general panel before the step-up ends the crusade guide', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.crusade);
  await followIntoBattle(pupil);
  // Also stops if the guide ends too soon, so the next check fails at once instead of the pupil
  // waiting on.
  await pupil.follow(() => isGuideOver() || isShown(MasterPanel));
  expect(dupGuides.crusade.runs()).toBe(true);
  firstShown(MasterPanel).onClickCloseHandler();
  await settle(3000);
  // The task tracker's light pointer may come back; it locks nothing.
  expect([dupGuides.crusade.runs(), pupil.hole]).toEqual([false, undefined]);
});

test('a refusal under the hole on the city’s button ends the crusade guide', LONG, async () => {
  const { pupil } = await beginGuideAt(LEVELS.crusade);
  await pupil.follow(() => isShown(DupCruSadeStagePanel));
  const notices = watchNotices();
  // Taken away with the panel already open, so the refusal comes at the guided press itself.
  recordOf(DupConst.TYPE_CRUSADE).passTimes = 0;
  await pupil.follow(isGuideOver);
  expect(notices()).toEqual(['今日挑戰次數已用完']);
  await expectGuideStaysOver();
});
