/*
 * Plays real sounds in the browser, once from a clip decoded ahead and once from a stream, and
 * expects both to behave alike. Each test loads a served WAV file, opens `audioGate` with a click
 * and compares the channel from `play` with Howler's own `Howl`. The engine's clock is frozen
 * meanwhile, though Howler plays on in real time.
 */
import { Howler } from 'howler';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { AudioChannel, clock, resources } from '#engine';
import { serveFiles, wavFile } from '#testing/files';
import { audioGate } from './audioGate';

const touchPage = () => window.dispatchEvent(new Event('click'));
const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const ended = (channel: AudioChannel) => new Promise((resolve) => channel.once(AudioChannel.END, resolve));

// The gate is one object shared by the whole module and stays open after a touch, so it is closed
// again for the next test.
afterEach(() => {
  audioGate.isOpen = false;
});

// `AudioClip.decode` streams from 262,144 bytes on, so these lengths and rates must keep the two
// files on either side of that.
describe.each([
  ['decoded', 1, 8000],
  ['streamed', 6, 48_000],
])('a %s sound', (way, seconds, sampleRate) => {
  async function load() {
    serveFiles({ 'a.mp3': wavFile(seconds, sampleRate) });
    const clip = await resources.load('a.mp3', 'sound');
    // Howler suspends its context after 30 idle seconds. Resumed in the midst of that, it would stay silent for good.
    Howler.autoSuspend = false;
    await expect.poll(() => Reflect.get(Howler, 'state')).not.toBe('suspending');
    await Howler.ctx.resume();
    clock.freeze();
    expect([clip.length, clip._streamed]).toEqual([expect.closeTo(seconds), way === 'streamed']);
    return clip;
  }

  it('before the first touch: an effect ends unheard, music starts with the touch', { retry: 2 }, async () => {
    audioGate.isOpen = false;
    const clip = await load();
    const music = clip.play(0, 0);
    clip.play(0, 0).stop();
    await ended(clip.play());
    expect(clip._howl.playing()).toBe(false);
    const play = vi.spyOn(clip._howl, 'play');
    touchPage();
    // `play()` without arguments starts a new sound. Two endless channels were made and one was
    // stopped, so one start is left for the touch.
    expect(play.mock.calls.filter((args) => args.length === 0)).toHaveLength(1);
    await expect.poll(() => music.position, { timeout: 40_000 }).toBeGreaterThan(0);
  });

  it('goes round, and without the listener in which Howler may throw', async () => {
    const clip = await load();
    touchPage();
    const listen = vi.spyOn(EventTarget.prototype, 'addEventListener');
    const music = clip.play(0, 0);
    await new Promise((resolve) => clip._howl.once('end', resolve));
    const endListeners = listen.mock.calls.filter(([type]) => type === 'ended');
    expect([endListeners, clip._channels.has(music)]).toEqual([[], true]);
    music.stop();
  });

  it('plays from its start at its volume, and ends', async () => {
    const clip = await load();
    touchPage();
    const volume = vi.spyOn(clip._howl, 'volume');
    const channel = Object.assign(clip.play(seconds - 0.3), { volume: 0.25 });
    const howlerEnd = new Promise((resolve) => clip._howl.once('end', resolve));
    await Promise.all([ended(channel), howlerEnd]);
    expect(volume.mock.calls.flat()).toContain(0.25);
    expect([channel.position, clip._howl.playing()]).toEqual([0, false]);
  });

  it('ends even if the browser never begins it', async () => {
    const clip = await load();
    touchPage();
    // No sound has the id -1, so no end comes from Howler and the channel must finish by the
    // engine's clock: within 2100 ms for the short sound, 7100 ms for the long one.
    vi.spyOn(clip._howl, 'play').mockReturnValue(-1);
    const onEnd = vi.fn();
    clip.play().once(AudioChannel.END, onEnd);
    clock.advance(seconds * 1000 + 1100);
    expect(onEnd).toHaveBeenCalledOnce();
  });

  it('without end goes round to the very beginning', async () => {
    const clip = await load();
    touchPage();
    // Starts at 0.8 or 5.8 s, above the polled range, so a position between 0.05 and 0.7 proves
    // that the sound has gone round.
    const channel = clip.play(seconds - 0.2, 0);
    await expect.poll(() => channel.position > 0.05 && channel.position < 0.7, { timeout: 40_000 }).toBe(true);
    resources.release('a.mp3');
    expect([channel.position, clip._howl.playing()]).toEqual([0, false]);
  });

  it('stays silent when stopped before the browser has begun it', async () => {
    const clip = await load();
    touchPage();
    clip.play(0, 0).stop();
    // `playing()` may be false just because the sound has not begun yet. Without this wait the
    // poll could pass before a late start shows.
    await pause(300);
    await expect.poll(() => clip._howl.playing(), { timeout: 3000 }).toBe(false);
  });
});
