/*
 * Plays the login in a started game, tapping its forms and steering the server through the
 * player's control calls. One test takes a new account past refusals and a cut connection into the
 * world, another does so with the developer login. The rest check the release build, what the two
 * forms leave behind, and the random names.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { type Box, resources } from '#engine';
import { loadSampleContent, newPlayer, startGame, until, untilInWorld } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { Debug } from '../app/Debug';
import { GameManager } from '../app/GameManager';
import { LayerManager } from '../app/LayerManager';
import { RoleManager } from '../role/RoleManager';
import { CreateRoleView } from './CreateRoleView';
import { DebugLoginView } from './DebugLoginView';
import { RandomName } from './RandomName';

/**
 * Waits for the resources as well, so that a screenshot taken next shows the finished view. The
 * layer is searched again afterwards, as the wait gives it time to change.
 */
async function untilShown<V extends Box>(layer: Box, type: new () => V): Promise<V> {
  const find = () => layer.children.find((child) => child instanceof type);
  await until(find);
  await resources.idle();
  return find() as V;
}

/** Role names are unique over all tests. */
const freshName = () => `將${Math.floor(Math.random() * 100_000)}`;

it('lets a new account create its role, through refusals and a lost connection', async () => {
  const [covered, alerts, steps] = [vi.fn(), vi.fn(), vi.fn()];
  vi.stubGlobal('setLoadingCovered', covered).stubGlobal('alert', alerts).stubGlobal('reportStep', steps);
  const player = newPlayer('norole');
  await startGame(player);
  const form = await untilShown(LayerManager.gmLayer, CreateRoleView);
  expect(covered).toHaveBeenLastCalledWith(true);
  await screenshot('create-role');

  // Both names are refused with a message, and the same form is used again: a refusal must not
  // close it.
  for (const [name, refusal] of [
    ['', 101165],
    ['中山靖王', 101166],
  ] as const) {
    form.nameInput.text = name;
    tap(form.createButton);
    await until(() => textsOf(LayerManager.msgLayer).includes(LanguageUtil.getLanguage(refusal)));
  }
  // Spoils just one reply. Without a readable result the controller calls window.alert, which is
  // stubbed above, and the form stays open.
  await player.control({ do: 'failQuery', query: 'createPlayer', how: 'notJson', count: 1 });
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  tap(form.createButton);
  await until(() => alerts.mock.calls.length > 0);

  await player.control({ do: 'cut' });
  const listings = async () => (await player.control({ do: 'status' })).requests.filter((cmd) => cmd === 11003);
  // The second 11003 comes from the reconnect. Waiting for it and for the empty layer makes sure
  // that the form below is one that has outlived the lost connection.
  await until(async () => (await listings()).length === 2 && LayerManager.socketCloseLayer.children.length === 0);

  const playerName = freshName();
  tap(form.nameInput);
  // Real keys, so that the field's limits apply: Control and A select the old name, and the "<"
  // must be dropped, as the name expected below lacks it.
  await userEvent.keyboard(`{Control>}a{/Control}<${playerName}`);
  // The second box stands for sex 2, which comes back as playerJob 2.
  tap(form.sexButtons[1]);
  tap(form.createButton);
  await untilInWorld(player);
  expect(RoleManager.getInstance().roleInfo).toMatchObject({ playerName, playerJob: 2 });
  expect(form.onStage).toBe(false);
  expect(covered).toHaveBeenLastCalledWith(false);
  // Other steps may come between these, and their order is left open.
  expect(steps.mock.calls.map(([step]) => step)).toEqual(
    expect.arrayContaining([50, 51, 120, 130, 190, 200, 201, 210]),
  );
});

it('offers the developer login on a page without parameters, and reconnects without the platform', async () => {
  const player = newPlayer();
  await startGame();
  const form = await untilShown(LayerManager.popLayer, DebugLoginView);
  await screenshot('debug-login');
  form.accountInput.text = player.account;
  tap(form.loginButton);
  await untilInWorld(player);
  expect(form.onStage).toBe(false);
  await player.control({ do: 'cut' });
  await untilInWorld(player);
});

it('offers no login by name alone in a release build', async () => {
  Debug.IS_DEBUG = false;
  // The flag is shared with the other tests, so it is restored even if this one fails.
  onTestFinished(() => {
    Debug.IS_DEBUG = true;
  });
  await startGame();
  // In a debug build the form would open at this moment, so an empty layer proves nothing any
  // earlier.
  await until(() => GameManager.getInstance().isLoadedPreload);
  expect(LayerManager.popLayer.children).toEqual([]);
  expect(textsOf()).toContain('無法連接伺服器，請檢查網路');
});

it.each([CreateRoleView, DebugLoginView])('leaves nothing running behind $name', async (View) => {
  await loadSampleContent();
  await expectNoLeftovers(() => LayerManager.gmLayer.add(new View()));
});

// Fractions are index over 495 surnames: 408 is the first after the single characters, 489 the one
// from the language table. The added half keeps rounding from reaching a neighbour. Sex 0 draws a
// woman's name, like any value but 1.
it.each([
  [0, 1, '趙子昂'],
  [0, 0, '趙婉兒'],
  [408.5 / 495, 1, '上官'],
  [489.5 / 495, 2, '年'],
  [0.9999, 2, '福姝'],
])('draws a random name at %f for sex %i', (fraction, sex, start) => {
  LanguageUtil.putLanguage({ 100546: '年' });
  // The same fraction serves both draws, the surname's and the forename's.
  vi.spyOn(Math, 'random').mockReturnValue(fraction);
  expect(RandomName.getRandomName(sex)).toMatch(new RegExp(`^${start}`));
});
