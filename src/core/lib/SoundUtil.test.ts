/*
 * Checks the sound code from request to running channel, with three generated files and a clock
 * that stands still until a test moves it. The wrapped `AudioClip.play` enters a started channel
 * in `open`, and stopping the channel takes it out again. `playing()` therefore names the running
 * sounds by their seconds: 10 and 11 are music, 1 is the effect. A sound can start only after its
 * file has come, so the tests wait for `resources.idle()` before they look.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { type AudioChannel, AudioClip, clock, resources, Stage, stage } from '#engine';
import { AttrShortSocketVo, M_SETTING, SettingType } from '#protocol';
import { serveFiles, wavFile } from '#testing/files';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { UrlManager } from '../app/UrlManager';
import { LoginManager } from '../loader/LoginManager';
import { SystemManager } from '../role/SystemManager';
import { SoundController } from './SoundController';
import { SoundDataManager } from './SoundDataManager';
import { SoundManager } from './SoundManager';
import { SoundUtil } from './SoundUtil';

const url = UrlManager.getSoundUrl;
/** The channels that were started and not stopped, each with the seconds of its sound. */
const open = new Map<AudioChannel, number>();
const playing = () => [...open.values()];

beforeEach(() => {
  clock.freeze();
  open.clear();
  serveFiles({ [url('1003')]: wavFile(10), [url('1002')]: wavFile(11), [url('hit')]: wavFile(1) });
  // Taken before the spy goes in, so that the wrapper calls the method it replaces and not itself.
  const { play } = AudioClip.prototype;
  vi.spyOn(AudioClip.prototype, 'play').mockImplementation(function (this: AudioClip, start) {
    // Endless, since any other would end at once on a page that nobody has touched.
    const channel = play.call(this, start, 0);
    // Bound before `stop` is overwritten below; otherwise the new `stop` would call itself.
    const stop = channel.stop.bind(channel);
    open.set(channel, Math.round(this.length));
    // `delete` gives false for a channel that is already out of the map, so a second `stop` does
    // nothing.
    return Object.assign(channel, { stop: () => open.delete(channel) && stop() });
  });
});

it('plays one music, the one asked for last, and none while it is off or the page is away', async () => {
  SoundController.getInstance().init();
  SoundUtil.playBgMusic('1003');
  GameDispatcher.getInstance().emit(EventName.ENTER_NEW_MAP, { mapType: 2 });
  await resources.idle();
  SoundUtil.playBgMusic('1002');
  // One call in all: 1003 gives way to the map change before its file has come, so only the 11
  // second music starts, and asking for 1002 does not start it over.
  expect([playing(), vi.mocked(AudioClip.prototype.play).mock.calls]).toEqual([[11], [[0, 0]]]);

  // A made-up position, so that the resumed channel can be told from one that starts at 0.
  vi.spyOn([...open.keys()][0], 'position', 'get').mockReturnValue(4);
  stage.emit(Stage.DEACTIVATE);
  // While the page is away an effect is dropped, and a new volume is kept without starting the
  // music.
  SoundUtil.playEffectSound('hit');
  SoundUtil.musicSoundVolume = 0.5;
  await resources.idle();
  expect(playing()).toEqual([]);
  stage.emit(Stage.ACTIVATE);
  // The music comes back at second 4 with the volume that was set in the meantime.
  expect([...open.keys()].map(({ position, volume }) => [position, volume])).toEqual([[4, 0.5]]);
  SoundUtil.musicSoundVolume = 0;
  expect(playing()).toEqual([]);
});

describe('an effect', () => {
  // A row gives what happens between the request and the arrival of the file, then the lengths
  // that play afterwards.
  it.each([
    ['plays once when its file comes', () => {}, [1]],
    ['is dropped when its file is late', () => clock.advance(1500), []],
    ['can be stopped while it loads', () => SoundUtil.stopEffectSound('hit'), []],
  ])('%s', async (_, meanwhile, expected) => {
    SoundUtil.playEffectSound('hit');
    // A second request during the load adds no second playing: the first row expects [1], not [1,
    // 1].
    SoundUtil.playEffectSound('hit');
    meanwhile();
    await resources.idle();
    expect(playing()).toEqual(expected);
  });

  it('plays the file of its row, overlaps three times at most and is stopped by name', async () => {
    // Two names share one file, so stopping by name cannot go by the file.
    SoundManager.getInstance().parseConfigData({ sword: { files: ['hit'] }, spear: { files: ['hit'] } });
    SoundUtil.playEffectSound('spear');
    await resources.idle();
    for (let i = 0; i < 9; i++) SoundUtil.playEffectSound('sword');
    // Three of the nine swords and the one spear make 4; stopping the sword leaves the spear.
    expect(playing()).toHaveLength(4);
    SoundUtil.stopEffectSound('sword');
    expect(playing()).toHaveLength(1);
  });
});

it('releases idle music after two minutes and effects after five, but nothing that plays', async () => {
  const sounds = SoundDataManager.getInstance();
  const urls = ['1002', '1003', 'hit'].map((name) => url(name));
  for (const each of urls) sounds.loadSound(each);
  await resources.idle();
  // Keeps 1002 in use, which must save it from the release that takes 1003 at the same age.
  sounds.play(urls[0], 0, 0);
  const loadedAfter = (ms: number) => {
    clock.advance(ms);
    return urls.filter((each) => sounds.isSoundReady(each) && resources.peek(each)).length;
  };
  // The steps add up to 119, 120, 299 and 300 seconds: 1003 goes at 120, the effect at 300, and
  // 1002 stays because it plays.
  expect([119_000, 1000, 179_000, 1000].map(loadedAfter)).toEqual([3, 2, 2, 1]);
  expect(sounds.play(urls[1])).toBeUndefined();
});

describe('the settings', () => {
  const { music_control, sound_control } = SettingType;
  const volumes = () => [SoundUtil.musicSoundVolume, SoundUtil.effectSoundVolume];

  /** A server that answers every save with its settings. `answer` runs until nothing more is saved. */
  function connect(stored: Map<number, number>, keepsValues = true) {
    const bus = GameDispatcher.getInstance();
    const saves: { type: number; value: number }[] = [];
    // Saves are queued and not answered inside the event, so a test decides when the server
    // replies.
    bus.addEventListener(EventName.SAVE_SYSTEM_SETTING_INFO, ({ data }) => saves.push(data));
    SoundController.getInstance().init();
    const tell = () => {
      const settingList = [...stored].map(([key, value]) => AttrShortSocketVo.of({ key, value }));
      SystemManager.getInstance().parseSettingMsg(M_SETTING.of({ settingList }));
      bus.emit(EventName.SYSTEM_SETTING_INFO);
    };
    const answer = () => {
      for (let count = 0, save = saves.shift(); save; save = saves.shift()) {
        // An answer may cause another save. The limit turns an endless exchange into a failure.
        expect(++count).toBeLessThan(20);
        // Without this the reply repeats the old settings, as from a server that ignores the save.
        if (keepsValues) stored.set(save.type, save.value);
        tell();
      }
    };
    tell();
    return { bus, answer };
  }

  it('give the volumes, the default where none is stored', () => {
    connect(new Map([[music_control, 40]]));
    // A stored 40 becomes 0.4; the effects have no stored value and get 1.
    expect(volumes()).toEqual([0.4, 1]);
  });

  it.each([true, false])('take the login choice, and the saving ends (server keeps values: %s)', (keepsValues) => {
    LoginManager.getInstance().presetSound = 0;
    const stored = new Map<number, number>();
    connect(stored, keepsValues).answer();
    expect([volumes(), [...stored.values()]]).toEqual([[0, 0], keepsValues ? [0, 0] : []]);
  });

  it('never undo what the player sets afterwards', () => {
    LoginManager.getInstance().presetSound = 0;
    const { bus, answer } = connect(new Map());
    // Queued behind the saves that `connect` has caused, so the 100 is the last value stored for
    // the effects.
    bus.emit(EventName.SAVE_SYSTEM_SETTING_INFO, { type: sound_control, value: 100 });
    answer();
    expect(volumes()).toEqual([0, 1]);
  });
});
