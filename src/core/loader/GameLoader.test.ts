/*
 * Runs the login loader, its views and the handover to the main program with real pictures but
 * invented services. `startLoader` puts the page's globals and a fake `fetch` in place, starts the
 * loader and returns what the tests inspect. From there they tap points or labels on the stage and
 * turn the clock by hand, so a list refresh happens only when a test advances the time. The last
 * tests take single views without the loader.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box, clock, resources, Stage, stage, TextBox } from '#engine';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { SoundUtil } from '../lib/SoundUtil';
import { BulletinManager } from './BulletinManager';
import { BulletinView } from './BulletinView';
import { ChannelListView } from './ChannelListView';
import { GameLoader } from './GameLoader';
import { LoadingView } from './LoadingView';
import { LOADER_SHEET } from './LoginConst';
import { LoginManager } from './LoginManager';
import { LoginView } from './LoginView';
import { readServerList } from './serverList';

const AT = {
  outside: { x: 60, y: 400 },
  serverBox: { x: 640, y: 480 },
  start: { x: 640, y: 594 },
  sound: { x: 1220, y: 70 },
};

const server = (id: number, more = {}) => ({
  srv_id: id,
  open_time: id,
  srv_name: `s${id}`,
  status: 1,
  domain: `host${id}`,
  client_port: 80,
  cdn: `c${id}`,
  ...more,
});

/**
 * Collects the labels in tree order and leaves out a hidden box with everything in it, so the
 * result is what a player could read.
 */
function labels(box: Box = stage): TextBox[] {
  if (!box.visible) return [];
  return box instanceof TextBox ? [box] : box.children.flatMap((child) => labels(child));
}

const texts = () => labels().map((label) => label.text);
/**
 * The last match lies furthest on top when a view below shows the same text. A missing label fails
 * the test.
 */
const tapText = (text: string) => tap(labels().findLast((label) => label.text === text) ?? expect.unreachable(text));

beforeEach(async () => {
  resources.mapUrl = (path) => `/${path}`;
  await resources.loadManifest('resource/gameloader.res.json', 'resource/');
  await resources.loadGroup('gameloader');
  // The music plays on after a view has closed, and a hand-turned clock would time out the sounds' loads.
  vi.spyOn(SoundUtil, 'playBgMusic').mockReturnValue();
  vi.spyOn(SoundUtil, 'playEffectSound').mockReturnValue();
}, 60_000);

/** Runs the loader up to its login view against made-up services, whose `list` a test may change. */
async function startLoader(list: { srv_list: object[]; my_srv_player_info?: object }, more = {}) {
  const page = {
    parameters: { cdn_url: '/', getPfSrvListUrl: '/list', getBulletinUrl: '/bulletin', ...more },
    loadFileTime: vi.fn(),
    hideLoading: vi.fn(),
  };
  for (const [name, value] of Object.entries(page)) vi.stubGlobal(name, value);
  const asked: URL[] = [];
  const realFetch = window.fetch;
  vi.spyOn(window, 'fetch').mockImplementation(async (request, init) => {
    const url = new URL(new Request(request).url);
    // The pictures come from the real files; only requests to the services are recorded and
    // answered here.
    if (url.pathname.startsWith('/resource/')) return realFetch(request, init);
    asked.push(url);
    return Response.json({ status: 1, data: url.pathname === '/list' ? list : { title: 't', content: 'c' } });
  });
  // Frozen before the start, so that the loader's timers run on the hand-turned clock.
  clock.freeze();
  await GameLoader.start(document.body);
  await expect.poll(() => page.hideLoading.mock.calls.length, { timeout: 20_000 }).toBe(1);
  await resources.idle();
  // A tap beside a dialog closes it, which leaves the login view free for the taps that follow.
  tap(AT.outside);
  return { ...page, asked };
}

test('the pick survives a refresh, and start hands it to the main program and ends the refresh', async () => {
  const list = { srv_list: [server(1), server(2, { is_grayscale: 'g' })] };
  const { parameters, loadFileTime, asked } = await startLoader(list, { game_cdn: 'x/{0}/{0}' });
  // Nothing has been picked yet, and the request already carries the mark of server 2, the later
  // of the two.
  expect(asked[1].searchParams.get('data')).toMatch(/&is_grayscale=g$/);
  tap(AT.serverBox);
  await resources.idle();
  tapText('1-s1');

  // Neither open nor in maintenance: it cannot be picked, but it can be started.
  list.srv_list[0] = server(1, { status: 2, srv_name: 'renamed' });
  clock.advance(30_500);
  // The new name shows that the refreshed entry reached the server picked before, and that the
  // pick did not fall back to server 2.
  await expect.poll(texts).toContain('1-renamed');
  tap(AT.start);
  // -1 stands for no sound choice, as nobody touched the sound button.
  expect(parameters).toMatchObject({ ip: 'host1', port: 80, serverID: 1, serverName: 'renamed', presetSound: -1 });
  // Both placeholders take the `cdn` of the picked server, c1.
  expect(loadFileTime.mock.calls).toEqual([['x/c1/c1']]);
  clock.advance(31_000);
  // Two requests at the start and one refresh; a running refresh would have added a fourth after
  // another 31 seconds.
  expect(asked).toHaveLength(3);
}, 30_000);

test('a character that plays without sound starts silent, and a tap makes the choice that is handed over', async () => {
  // Keyed by server, then by character.
  const my_srv_player_info = { 1: { 9: { playerName: '<b>x', level: 3, sound_volume: 0 } } };
  const { parameters } = await startLoader({ srv_list: [server(1)], my_srv_player_info });
  expect([SoundUtil.musicSoundVolume, SoundUtil.effectSoundVolume]).toEqual([0, 0]);
  tap(AT.sound);
  tap(AT.serverBox);
  await resources.idle();
  // The tags appear as plain text, so the name was escaped before it became markup.
  tapText('<b>x  3級');
  // Picking the server of the silent character does not undo the sound that the player has just
  // switched on.
  expect(SoundUtil.musicSoundVolume).toBe(1);
  tap(AT.start);
  expect(parameters).toMatchObject({ presetSound: 1 });
}, 30_000);

test('an empty list starts nothing', async () => {
  const { loadFileTime } = await startLoader({ srv_list: [] });
  tap(AT.start);
  expect(texts()).toContain('伺服器正在維護中...');
  expect(loadFileTime).not.toHaveBeenCalled();
}, 30_000);

test('the main program starts below the loading view, can uncover itself, and takes over once', async () => {
  await startLoader({ srv_list: [server(1)] });
  tap(AT.start);
  class Main extends Box {}
  // The loader looks for the main program under this global name.
  vi.stubGlobal('Main', Main);
  GameLoader.finish();
  // The lowest child of the stage, so the loading view still covers it.
  expect(stage.children[0]).toBeInstanceOf(Main);

  // Tells whether a touch at that point would land on the loading view.
  const hit = () => LoadingView.view.contains(stage.fingers.targetAt(640, 300));
  GameLoader.setCovered(true);
  GameLoader.showProgress(0.6);
  expect(hit()).toBe(false);
  GameLoader.setCovered(false);
  expect([hit(), LoadingView.view.value]).toEqual([true, 0.2]);

  // Cleared, so that only music started from here on counts.
  const [music, resume] = [vi.mocked(SoundUtil.playBgMusic).mockClear(), vi.spyOn(SoundUtil, 'startSound')];
  stage.emit(Stage.DEACTIVATE);
  GameLoader.enterGame();
  // The second call and the late progress must neither start the music again nor bring the loading
  // view back.
  GameLoader.enterGame();
  GameLoader.showProgress(1);
  stage.emit(Stage.ACTIVATE);
  expect([LoadingView.view.onStage, music.mock.calls.length, resume.mock.calls.length]).toEqual([false, 1, 1]);
}, 30_000);

test('the bar takes 200 ms for a per cent, never goes back, and starts anew after it was hidden', () => {
  clock.freeze();
  LoadingView.show(0.2);
  clock.advance(2010);
  LoadingView.show(0.1);
  // 2010 ms give ten steps of 200 ms; the lower goal of 0.1 changes nothing.
  expect(texts()).toEqual(['資源加載中，請稍後…10%']);
  LoadingView.show(7);
  // A new goal moves the bar straight to the former one, 0.2. A goal of 7 counts as full, which
  // leaves 80 per cent or 16,000 ms.
  expect(LoadingView.view.value).toBe(0.2);
  clock.advance(16_010);
  expect(texts()).toEqual(['資源加載中，請稍後…100%']);
  LoadingView.hide();
  LoadingView.show(0.1);
  expect(LoadingView.view.value).toBe(0);
});

test('the bulletin shows the first change at once and the next when it is opened again', () => {
  const view = stage.addChild(new BulletinView(LOADER_SHEET));
  BulletinManager.getInstance().setData('<b>one</b>', 'a<br>b');
  // The view listens for one update only, so this text stays unseen until the view is added again.
  BulletinManager.getInstance().setData('two', '');
  expect(texts()).toEqual(expect.arrayContaining(['one', 'a\nb']));
  view.close();
  stage.addChild(view);
  expect(texts()).toContain('two');
});

// The rows hold functions because a view can be built only after `beforeEach` has loaded the
// pictures.
test.each([
  ['LoginView', () => new LoginView()],
  ['ChannelListView', () => new ChannelListView()],
  ['LoadingView', () => LoadingView.view],
])(
  '%s leaves nothing behind',
  async (_, make) => {
    // Gives the views a server to show.
    LoginManager.getInstance().paraseChannelData(readServerList({ srv_list: [server(1)] }));
    await expectNoLeftovers(() => stage.addChild<Box>(make()));
  },
  30_000,
);
