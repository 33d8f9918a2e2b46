/*
 * Runs the store of files against faked answers. `serveFiles` takes a table from path to content,
 * status or response and returns the list of paths that were asked for, so the tests can check
 * requests as well as results. Pauses and time-outs follow the engine's `clock`, which some tests
 * advance by hand, while `breathe` lets real time pass so that pending promises can move on in
 * between. Some tests make a store of their own; the others share `resources`, and the picture
 * tests take their lost sources out of it again.
 */
import { describe, expect, it, vi } from 'vitest';
import { clock, Picture, Resources, resources, stage } from '#engine';
import { type FakeFile, pngFile, serveFiles } from '#testing/files';
import { pixelAt } from '#testing/screen';

const never = () => new Promise<Response>(() => {});
const breathe = () => new Promise((resolve) => setTimeout(resolve, 20));
/**
 * Notes how a load ends without waiting for it, so a test can look while it is still open. The
 * second handler also keeps a failure from surfacing as an unhandled rejection.
 */
const outcome = (load: Promise<unknown>) => {
  const seen = { state: 'open' };
  load.then(
    () => Object.assign(seen, { state: 'loaded' }),
    () => Object.assign(seen, { state: 'failed' }),
  );
  return seen;
};

/**
 * Built anew on each call, so a test may change its copy. The sheet names its image relative to
 * its own folder, hence `r/ui/flags.png`, and the tune never arrives, so a group that waited for
 * its sounds would hang.
 */
async function content(): Promise<Record<string, FakeFile>> {
  return {
    'r/m.json': {
      groups: { start: ['flags_json', 'note_txt', 'tune_mp3'] },
      resources: {
        flags_json: { url: 'ui/flags.json', kind: 'sheet' },
        note_txt: { url: 'note.txt', kind: 'text' },
        tune_mp3: { url: 'tune.mp3', kind: 'sound' },
      },
    },
    'r/ui/flags.json': { file: 'flags.png', frames: { blue_png: { x: 8, y: 0, w: 8, h: 8 } } },
    'r/ui/flags.png': await pngFile(8, '#f00', '#00f'),
    'r/note.txt': '你好',
    'r/tune.mp3': never,
  };
}

describe('loading', () => {
  // The manifest is not awaited, so the group and the key have to wait for it, while the URL is
  // known at once. Key and URL both lead to the text file `r/note.txt` and share one load.
  // Progress counts to 2, not 3, because the tune is fetched but left out of the count.
  it('sends every file through the hook once, whether asked by group, key or URL, and again after a release', async () => {
    const files = await content();
    const asked = serveFiles(Object.fromEntries(Object.entries(files).map(([path, file]) => [`cdn/${path}`, file])));
    const store = Object.assign(new Resources(), { mapUrl: (path: string) => `cdn/${path}` });
    const progress = vi.fn();
    store.loadManifest('r/m.json', 'r/');
    const loads = [store.loadGroup('start', progress), store.load('note_txt'), store.load('r/note.txt')];
    expect(await Promise.all(loads)).toEqual([undefined, '你好', '你好']);
    expect(progress.mock.calls.join(' ')).toBe('1,2 2,2');
    expect(asked.toSorted()).toEqual(
      Object.keys(files)
        .map((path) => `cdn/${path}`)
        .sort(),
    );
    expect(store.isGroupLoaded('start')).toBe(true);

    store.release('flags_json');
    expect([store.isGroupLoaded('start'), store.peekBitmap('flags_json.blue_png')]).toEqual([false, undefined]);
  });

  // The second attempt asks for the note alone: the sheet is in by then, since a group fails only
  // after its other items have settled, and the tune joins the load that is still open.
  it('fails a group whose item is lost, and loads only the rest when asked again', async () => {
    const files = { ...(await content()), 'r/note.txt': 404 as FakeFile };
    const asked = serveFiles(files);
    const store = new Resources();
    await store.loadManifest('r/m.json', 'r/');
    await expect(store.loadGroup('start')).rejects.toThrow('note.txt');
    await expect(store.loadGroup('other')).rejects.toThrow('other');
    files['r/note.txt'] = 'back';
    asked.length = 0;
    await store.loadGroup('start');
    expect(asked).toEqual(['r/note.txt']);
  });

  it('reads XML and bytes', async () => {
    serveFiles({ 'v.xml': '<root><version>7</version></root>', 'pack.dat': 'AB' });
    expect((await resources.load('v.xml', 'xml')).firstElementChild?.textContent).toBe('7');
    expect([...(await resources.load('pack.dat', 'binary'))]).toEqual([65, 66]);
  });

  // The two sheets fail at different steps: one names no file, the other has a width that is a
  // string. The second needs a real image at `r/x.png`, or it would be refused before its frames
  // are read.
  it.each([
    ['image', '<html>'],
    ['json', '<html>'],
    ['xml', '<a><b></a>'],
    ['sound', '<html>'],
    ['sheet', { frames: {} }],
    ['sheet', { file: 'x.png', frames: { a: { x: 0, y: 0, w: '8', h: 8 } } }],
  ] as const)('refuses a broken %s', async (kind, file) => {
    serveFiles({ 'r/x': file, 'r/x.png': await pngFile(8, '#fff') });
    await expect(resources.load('r/x', kind)).rejects.toThrow();
  });

  // The key is unknown and no manifest is on its way when `load` is called. It yields once before
  // it looks again, and by then the call on the next line has registered the manifest.
  it('finds a key that is asked for just before its manifest', async () => {
    serveFiles(await content());
    const store = new Resources();
    const note = store.load('note_txt');
    store.loadManifest('r/m.json', 'r/');
    expect(await note).toBe('你好');
  });

  // Entry `a` is well formed, yet must not get in: all entries are read before the first is
  // stored.
  it('takes nothing of a malformed manifest', async () => {
    serveFiles({ 'm.json': { groups: {}, resources: { a: { url: 'a', kind: 'text' }, b: { url: 'b', kind: '?' } } } });
    const store = new Resources();
    await expect(store.loadManifest('m.json')).rejects.toThrow('kind');
    expect(store.has('a')).toBe(false);
  });
});

describe('a bad line', () => {
  // A 404 is final, whereas a 503 is tried again until the fifth try. The pauses between tries are
  // 250, 500, 750 and 1000 ms, so each advance by 1000 ms covers even the longest.
  it.each([
    [404, 1],
    [503, 5],
  ])('status %s is tried %s times', async (status, tries) => {
    const asked = serveFiles({ 'a.txt': status });
    const load = outcome(resources.load('a.txt'));
    while (load.state === 'open') {
      clock.advance(1000);
      await breathe();
    }
    expect([load.state, asked.length]).toEqual(['failed', tries]);
  });

  // Nothing advances the clock here, so the pause after the first try would never end by itself;
  // `idle` ends such pauses on a real timer.
  it('does not keep a test with a frozen clock waiting for ever', async () => {
    clock.freeze();
    serveFiles({ 'a.txt': 500 });
    const load = outcome(resources.load('a.txt'));
    await resources.idle();
    expect(load.state).toBe('failed');
  });

  // Five silent files and the slow one take all six places, so the last file has not been asked
  // for yet. After 19,999 ms the silent ones have counted 19 ticks and are still open. The byte
  // sets the slow file's count back to 0, so the next 15 s bring it to 15, while the silent ones
  // reach 20 and fail, which makes room for the last file.
  it('loads six at a time, gives up after 20 s of silence, and keeps a file that trickles in', async () => {
    clock.freeze();
    const { readable, writable } = new TransformStream();
    const line = writable.getWriter();
    const silent = ['1.txt', '2.txt', '3.txt', '4.txt', '5.txt'];
    const asked = serveFiles({
      ...Object.fromEntries(silent.map((name) => [name, never])),
      'slow.txt': () => new Response(readable),
      'last.txt': 'x',
    });
    const loads = [...silent, 'slow.txt', 'last.txt'].map((name) => outcome(resources.load(name)));
    await breathe();
    clock.advance(19_999);
    await line.write(new Uint8Array([65]));
    await breathe();
    expect([asked.length, loads[0].state]).toEqual([6, 'open']);
    clock.advance(15_000);
    await line.close();
    await resources.idle();
    expect(loads.map((load) => load.state)).toEqual([...silent.map(() => 'failed'), 'loaded', 'loaded']);
  });
});

describe('a picture', () => {
  // The width is read inside the listener, which shows that the size is already right when the
  // event is heard.
  function watch(source: string) {
    const picture = stage.add(new Picture(source));
    const heard: string[] = [];
    picture.addEventListener(Picture.READY, () => heard.push(`ready ${picture.width}`));
    picture.addEventListener(Picture.ERROR, () => heard.push('error'));
    return { picture, heard };
  }

  it('waits for the manifest; once loaded it is ready after the setter and before the drawing', async () => {
    serveFiles(await content());
    resources.loadManifest('r/m.json', 'r/');
    const { picture, heard } = watch('flags_json.blue_png');
    await resources.idle();
    expect([heard, pixelAt(4, 4)]).toEqual([['ready 8'], [0, 0, 255]]);

    // The bitmap is in already, but the event must not come from within the setter; it is heard by
    // the time the drawing is done.
    picture.source = 'flags_json.blue_png';
    expect(heard).toHaveLength(1);
    stage.draw();
    expect(heard).toHaveLength(2);
  });

  it('hears only of its latest source', async () => {
    serveFiles({ 'big.png': await pngFile(30, '#fff'), 'small.png': await pngFile(5, '#fff') });
    await resources.load('small.png');
    const { picture, heard } = watch('big.png');
    picture.source = 'lost.png';
    picture.source = 'small.png';
    await resources.idle();
    expect([heard, picture.width]).toEqual([['ready 5'], 5]);
    // The picture ignored this failure, but the shared store still lists the source.
    resources.missingPictures.delete('lost.png');
  });

  // The first is a frame that its sheet lacks, the second a key that no manifest has, the third a
  // URL that answers 404. Only names that are not URLs get a placeholder, and even then `bitmap`
  // stays null.
  it.each([
    ['flags_json.green_png', true],
    ['nothing_png', true],
    ['r/lost.png', false],
  ])('%s raises the error and is listed; placeholder: %s', async (source, hasPlaceholder) => {
    serveFiles(await content());
    await resources.loadManifest('r/m.json', 'r/');
    const { picture, heard } = watch(source);
    // Taken while the load is still open, to tell afterwards whether the failure has drawn
    // anything.
    const empty = pixelAt(2, 2);
    await resources.idle();
    expect([heard, picture.bitmap]).toEqual([['error'], null]);
    expect(String(pixelAt(2, 2)) !== String(empty)).toBe(hasPlaceholder);
    expect(resources.missingPictures.delete(source)).toBe(true);
  });
});
