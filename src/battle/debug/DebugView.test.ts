/*
 * Drives the battle launcher in a browser through taps and keys and inspects the message it sends.
 * The controller's handler for a fight's start is stubbed, so the message can be checked without
 * running the battle. The taps aim at fixed places in the view, so a change of layout in
 * `DebugView` or `DebugAttrList` must be matched here.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { resources } from '#engine';
import type { M_BATTLE_ROUND_START } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { FightController } from '../FightController';

beforeEach(async () => {
  await loadSampleContent();
  FightController.getInstance().init();
  // Only the message is of interest here.
  vi.spyOn(FightController.getInstance(), 'onRespPreFightMsgHandler').mockImplementation(() => {});
});

async function openLauncher() {
  GameDispatcher.getInstance().emit(EventName.SHOW_FIGHT_DEBUG_VIEW);
  await resources.idle();
  return LayerManager.subPopLayer.children[0];
}

test('each tap starts a battle of the armies as they were edited', async () => {
  const started: M_BATTLE_ROUND_START[] = [];
  GameDispatcher.getInstance().addEventListener(EventName.START_DEBUG_FIGHT, ({ data }) => started.push(data));
  const view = await openLauncher();
  // The defender's troop, then the life of the attacker's general.
  tap(view.localToStage(1020, 80));
  // The backspace removes the default 1 and the 4 replaces it. The x must be refused by the
  // digits-only field, or the troop would not be 4.
  await userEvent.keyboard('{Backspace}4x');
  tap(view.localToStage(300, 165));
  // Four backspaces empty the default 2880, so attribute 101 drops out of the attacker's general.
  await userEvent.keyboard('{Backspace>4/}');
  tap(view.localToStage(560, 530));
  expect(view.onStage).toBe(false);
  // Nothing is typed this time: the second message equals the first only if the edits outlive the
  // closing of the view.
  tap((await openLauncher()).localToStage(560, 530));

  const [message, second] = started;
  const side = { tid: 1001, formation: { level: { value: 1 }, train: { value: 1 } }, skillList: [], equipList: [] };
  expect(message).toMatchObject({
    randomSeed: 0,
    round: { value: 1 },
    cityId: 101,
    cityType: { value: 1 },
    attack: { ...side, troop: { id: { value: 1 } } },
    defense: { ...side, troop: { id: { value: 4 } } },
  });
  // The attacker's list now begins at 102, while the defender's still begins at 101.
  expect([message.attack, message.defense].map(({ attrList }) => attrList[0].key.value)).toEqual([102, 101]);
  expect(message.attack.soldierAttrList[0]).toMatchObject({ key: { value: 101 }, value: 100 });
  expect(second).toEqual(message);
  expect(second).not.toBe(message);
});

test('the launcher leaves nothing running', () => expectNoLeftovers(openLauncher));
