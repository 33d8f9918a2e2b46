/*
 * Plays the draw results on a clock that the tests drive by hand, and checks when cards turn, when
 * the buttons come and what goes to the server. `beforeEach` swaps sending and sound effects for
 * recorders; `draw` opens a panel, `play` advances it, and small readers such as `turnFrames` and
 * `hasButtons` look at what was recorded or is on the stage. `sent`, `sounds` and `frame` are
 * shared, and tests empty the first two to count afresh. Panels are singletons, so what one draw
 * leaves behind would show in the next.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { EventName } from '#core/app/EventName';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { MovieClipDataManager } from '#core/lib/MovieClipDataManager';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { SocketProxy } from '#core/net/SocketProxy';
import { DupGeneralManager } from '#dungeons/general/DupGeneralManager';
import { clock, resources, Scroller, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { BagManager } from '#items/BagManager';
import { RosterLimitUtil } from '#items/RosterLimitUtil';
import { C_PUB_DRAW, C_PUB_DRAW_END, C_REQ_SUPER_DRAW, ColorType, PubType } from '#protocol';
import { changeBag, fillBag } from '#testing/bag';
import { shownIn } from '#testing/find';
import { enterHud } from '#testing/hud';
import { watchLeftovers } from '#testing/leftovers';
import { watchNotices } from '#testing/notices';
import { tap } from '#testing/screen';
import { recordEvents, textsOf } from '#testing/watch';
import { ZorScroller } from '#ui/base/ZorScroller';
import { PubManager } from '../data/PubManager';
import { SuperPubManager } from '../data/SuperPubManager';
import { DrawSize } from '../PubConst';
import { PubGetDebrisPanel } from '../shared/PubGetDebrisPanel';
import { PubHeadSubView } from '../shared/PubHeadSubView';
import type { DrawHeadItem } from './DrawHeadItem';
import { DrawResultView } from './DrawResultView';
import { DrawEffect } from './drawConst';
import { drawScreens } from './drawScreens';
import { PubAnimateSubView } from './PubAnimateSubView';
import type { PubDrawBasePanel } from './PubDrawBasePanel';
import { PubOneDrawPanel } from './PubOneDrawPanel';
import { PubTenDrawPanel } from './PubTenDrawPanel';
import { SpecialCardView } from './SpecialCardView';

const [BLUE, ORANGE] = [1005, 1010];
const NO_ROW = 987_654;
/**
 * Ten seconds at 30 frames a second, after which a result shows even without its effects. Tests
 * that must outlast it wait some frames more.
 */
const FALLBACK_FRAMES = 300;
const CONFIRM = { x: 493, y: 654 };
const AGAIN = { x: 786, y: 654 };

let sent: unknown[];
let sounds: { name: string; frame: number }[];
let frame: number;

const blues = (count: number) => Array<number>(count).fill(BLUE);
const drawEnds = () => sent.filter((message) => message instanceof C_PUB_DRAW_END).length;
/**
 * A card's turn is read from its sound, stamped with the frame in which it played; differences of
 * these numbers are the gaps between cards.
 */
const turnFrames = () => sounds.filter(({ name }) => name === 'high_general_get').map((sound) => sound.frame);
const hasButtons = () => shownIn(stage, DrawResultView).some(({ buttons }) => buttons.visible);
const isPresenting = () => shownIn(stage, SpecialCardView).length > 0;
const grid = () => shownIn<ZorScroller<DrawHeadItem>>(singleton(PubTenDrawPanel), ZorScroller)[0];
const topPub = () => PubManager.getInstance().getPubIdByType(PubType.Top);

/** Files arrive between two frames. */
async function play(frames: number, isDone: () => unknown = () => false): Promise<void> {
  // The condition is checked before each frame, so one already met costs no time, and one never
  // met simply ends the wait; the expectation that follows must tell the two apart. `frame` is
  // raised first so that sounds of this step bear its number.
  for (let left = frames; left > 0 && !isDone(); left--) {
    frame++;
    clock.advanceFrames(1);
    await resources.idle();
  }
}

/**
 * Exactly one tid goes to the single panel; any other number, none included, goes to the grid.
 * `times` is the size asked for and may differ from the cards dealt, as with `DrawSize.ALL`. Data
 * is set before the panel opens.
 */
function draw(tids: number[], times: number = tids.length, pubId = topPub()): PubDrawBasePanel {
  const panel = tids.length === 1 ? singleton(PubOneDrawPanel) : singleton(PubTenDrawPanel);
  panel.setData(pubId, times, tids);
  panel.open();
  return panel;
}

beforeEach(async () => {
  await enterHud();
  [sent, sounds, frame] = [[], [], 0];
  // `push` returns the new length, so the mock answers true. It looks `sent` up at every call,
  // which lets tests put a fresh array in its place.
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => sent.push(message) > 0);
  vi.spyOn(SoundUtil, 'playEffectSound').mockImplementation((name) => void sounds.push({ name: String(name), frame }));
  const colours = [BLUE, ORANGE].map((tid) => MasterManager.getInstance().getMasterConfigVo(tid)?.color);
  expect(colours).toEqual([ColorType.BLUE, ColorType.ORANGE]);
});

describe('the reveal', () => {
  // At 30 frames a second the 200 ms are 6 frames, so the step to a new row is 8 + 6 = 14. With 12
  // cards in rows of five, the 5th gap leads to the 6th card and so opens the second row; the 10th
  // gap opens the third. The gap after that shrinks to 3.
  test('turns a card every 8th frame, waits 200 ms before a row, and hurries from the 11th', async () => {
    for (const [count, gaps, x, scrollV] of [
      [3, [8, 8], 430, 0],
      [10, [8, 8, 8, 8, 14, 8, 8, 8, 8], 290, 0],
      [12, [8, 8, 8, 8, 14, 8, 8, 8, 8, 14, 3], 290, 145],
      [0, [], 625, 0],
    ] as const) {
      [sent, sounds] = [[], []];
      draw(blues(count), DrawSize.ALL);
      // Stops with one card to go, when nothing may be finished yet. For 0 cards the target is -1,
      // so the full wait runs.
      await play(FALLBACK_FRAMES, () => turnFrames().length === count - 1);
      if (count > 0) expect([hasButtons(), drawEnds(), grid().touchable]).toEqual([false, 0, false]);
      await play(FALLBACK_FRAMES + 30);
      const turns = turnFrames();
      // A row's tween ends between two frames, which may move its first card by one.
      const slack = (i: number) => Number(i >= 4 && (i % 5 === 4 || i % 5 === 0));
      const misses = gaps.filter((gap, i) => Math.abs(turns[i + 1] - turns[i] - gap) > slack(i));
      expect([turns.length, misses, hasButtons(), drawEnds()]).toEqual([count, [], true, 1]);
      expect(grid()).toMatchObject({ x, scrollV, touchable: true });
      tap(CONFIRM);
    }
  });

  test('shows one general after its chain of effects, with the sound of the pub', async () => {
    draw([ORANGE], DrawSize.ONE, PubManager.getInstance().getPubIdByType(PubType.Normal));
    await play(60);
    expect([shownIn(stage, PubHeadSubView), hasButtons(), drawEnds()]).toEqual([[], false, 0]);
    await play(50);
    expect([shownIn(stage, PubHeadSubView)[0].getData()?.tid, hasButtons(), drawEnds()]).toEqual([ORANGE, true, 1]);
    await play(FALLBACK_FRAMES);
    expect([drawEnds(), sounds.map(({ name }) => name)]).toEqual([1, ['normal_recruit']]);
  });

  test('holds at a rare card for as long as the player likes, and presents each once', async () => {
    // Of these 17 tids, 16 are expected to sound: `NO_ROW` is the one that is neither blue nor
    // orange. The first stop comes at 2 sounds, the second at 16, when the end has already been
    // sent.
    draw([BLUE, ORANGE, NO_ROW, ...blues(13), ORANGE]);
    await play(FALLBACK_FRAMES, isPresenting);
    await play(30);
    // A tap 30 frames in does not yet dismiss the card, and neither do the 600 frames after it;
    // the next tap does.
    tap(CONFIRM);
    await play(2 * FALLBACK_FRAMES);
    expect([isPresenting(), turnFrames().length, drawEnds()]).toEqual([true, 2, 0]);
    tap(CONFIRM);
    await play(FALLBACK_FRAMES, isPresenting);
    expect([turnFrames().length, drawEnds()]).toEqual([16, 1]);
    await play(40);
    tap(CONFIRM);
    // Going to the start and then to 290, the offset for a fourth row at 145 a row, brings both
    // rare cards into view again, which must not present them anew.
    for (const scrollV of [0, 290]) grid().scrollV = scrollV;
    await play(40);
    expect([isPresenting(), hasButtons(), turnFrames().length, drawEnds()]).toEqual([false, true, 16, 1]);
  });

  test('goes no further once it is closed, in whatever state', async () => {
    const leftovers = watchLeftovers();
    const turned = (count: number) => () => turnFrames().length === count;
    // Moments at which a reveal is still under way. Ten frames after the 10th turn falls inside
    // the 14-frame step to the third row.
    const states: [tids: number[], frames: number, isThere?: () => unknown, moreFrames?: number][] = [
      ...[3, 20, 50, 66, 80].map((frames): [number[], number] => [[ORANGE], frames]),
      [blues(10), 55],
      [blues(10), 200, turned(3)],
      [blues(12), 300, turned(10), 10],
      [[ORANGE, ...blues(9)], 200, isPresenting],
    ];
    for (const [tids, frames, isThere, moreFrames = 0] of states) {
      const panel = draw(tids);
      await play(frames, isThere);
      await play(moreFrames);
      panel.close();
      sounds = [];
      // Advanced in one go, past the fallback: a timer that survived the closing would send or
      // sound now. `sent` is not emptied between states, so the count of 0 covers the earlier ones
      // too.
      clock.advanceFrames(FALLBACK_FRAMES + 30);
      expect([tids.length, frames, drawEnds(), sounds]).toEqual([tids.length, frames, 0, []]);
    }
    expect(leftovers()).toEqual([]);
    draw(blues(10));
    await play(100);
    expect([isPresenting(), grid().scrollV]).toEqual([false, 0]);
  });

  test.each(['fail', 'come late'])('shows its result after ten seconds when the effects %s, and once', async (way) => {
    const sheets = MovieClipDataManager.getInstance();
    const lookup = vi.spyOn(sheets, 'getMovieClipData').mockReturnValue(undefined);
    const load = vi.spyOn(sheets, 'loadMovieClipData').mockImplementation((name) => {
      // The error is sent after the call has returned, as from a real load. In the other case the
      // load does not answer at all.
      if (way === 'fail') queueMicrotask(() => sheets.emit(MovieClipDataManager.MOVIECLIP_DATA_ERROR, name));
    });
    for (const count of [1, 10, 12]) {
      sent = [];
      draw(blues(count));
      await play(FALLBACK_FRAMES - 30);
      expect(hasButtons()).toBe(false);
      await play(50);
      expect(hasButtons()).toBe(true);
      // The mocks are lifted in the last round only, as earlier rounds still need them. The effect
      // then arrives while the result is up, and must not end the draw a second time.
      if (count === 12 && way === 'come late') {
        for (const spy of [lookup, load]) spy.mockRestore();
        sheets.loadMovieClipData(UrlManager.getEffectURL(`pub/${DrawEffect.BOWLS}`));
      }
      await play(FALLBACK_FRAMES + 30);
      expect([count, drawEnds()]).toEqual([count, 1]);
      tap(CONFIRM);
    }
  });
});

// An owned general counts as new only through `isFirst`, a stranger even without it. The news of
// chapters goes before the full roster, and a new general with no chapters shows neither tip,
// though `room` is 0.
test('one general tells of his chapters if he is new, and else of a roster that is full', async () => {
  const roster = MasterManager.getInstance();
  const owned = roster.getMasterList()[0].tid;
  const stranger = [...roster.getAllMasterConfigVo().keys()].find((tid) => !roster.getIdListByTid(tid).length) ?? 0;
  const panel = singleton(PubOneDrawPanel);
  for (const [tid, isFirst, chapters, room, expected] of [
    [owned, true, 2, 0, ['chapters']],
    [owned, false, 2, 0, ['full']],
    [stranger, false, 2, 0, ['chapters']],
    [stranger, false, 0, 0, []],
    [owned, false, 2, 1, []],
  ] as const) {
    vi.spyOn(DupGeneralManager.getInstance(), 'getChapterNumByGeneralTid').mockReturnValue(chapters);
    vi.spyOn(RosterLimitUtil, 'maxMasters', 'get').mockReturnValue(roster.masterListLen + room);
    panel.setData(topPub(), DrawSize.ONE, [tid], isFirst);
    panel.open();
    await play(FALLBACK_FRAMES, hasButtons);
    const [result] = shownIn(panel, DrawResultView);
    const name = roster.getMasterConfigVo(tid)?.name ?? '';
    const tips = [
      ...textsOf(result).flatMap((text) => (text.includes(name) ? 'chapters' : [])),
      ...shownIn(result, Image).flatMap(({ source }) => (source === 'pubSkin_json.tip_png' ? 'full' : [])),
    ];
    expect([tid, isFirst, room, tips]).toEqual([tid, isFirst, room, expected]);
    tap(CONFIRM);
  }
});

test('drawing again shows its cost as the bag changes, asks with the same size, and closes', async () => {
  const notices = watchNotices();
  const pub = PubManager.getInstance().getPubConfig()[0];
  const panel = draw(blues(2), DrawSize.ALL, pub.id);
  await play(FALLBACK_FRAMES, hasButtons);
  expect(textsOf(panel)).toContain(`x${BagManager.getInstance().getPropsCountByTid(pub.material)}`);
  fillBag([]);
  changeBag([{ id: 1, tid: pub.material, count: 3 }]);
  expect(textsOf(panel)).toContain('x3');
  tap(AGAIN);
  // Two cards were dealt, yet the message repeats `DrawSize.ALL`: the size asked for counts, not
  // the number of cards.
  expect([panel.isPop, sent.at(-1)]).toEqual([false, C_PUB_DRAW.of({ pubId: pub.id, buyTimes: DrawSize.ALL })]);

  const [{ material, onceNum, type }] = SuperPubManager.getInstance().getConfigList();
  for (const count of [onceNum, onceNum - 1]) {
    fillBag(count ? [{ id: 1, tid: material, count }] : []);
    drawScreens.drawSuper();
    // Presented cards must be tapped away before the buttons can be used; the bound of 20 keeps a
    // reveal that does not end from hanging the test.
    for (let taps = 0; taps < 20 && (!hasButtons() || isPresenting()); taps++) {
      await play(40);
      if (isPresenting()) tap({ x: 20, y: 20 });
    }
    sent = [];
    tap(AGAIN);
    const expected = count === onceNum ? [[C_REQ_SUPER_DRAW.of({ superType: type })], 0] : [[], 1];
    expect([sent, notices().length]).toEqual(expected);
  }
});

describe('the panel of obtained generals', () => {
  function show(pubId: number, tids: number[], onClosed?: () => void): PubGetDebrisPanel {
    const panel = singleton(PubGetDebrisPanel);
    panel.open();
    panel.setPubData(pubId, tids, false, onClosed);
    return panel;
  }

  test('has no buttons without a pub, and carries the special guide and its caller on', async () => {
    const onClosed = vi.fn();
    const events = recordEvents([EventName.GUIDE_FIRST_GET_ZHAOYUN, EventName.GUIDE_FIRST_GET_MACHAO]);
    const panel = show(PubGetDebrisPanel.NO_PUB, [ORANGE], onClosed);
    tap(CONFIRM);
    await play(40);
    expect([shownIn(panel, PubHeadSubView).length, hasButtons()]).toEqual([1, false]);
    GuideManager.getInstance().setSpecialGuide(GuideConst.GUIDE_MACHAO_UP);
    tap({ x: 640, y: 330 });
    // The guide's event goes out at the tap itself, while the caller is told only within the next
    // 300 ms.
    expect([panel.isPop, events, onClosed.mock.calls.length]).toEqual([false, [EventName.GUIDE_FIRST_GET_MACHAO], 0]);
    clock.advance(300);
    expect(onClosed).toHaveBeenCalledOnce();
  });

  test("cannot be closed while a pub's ring spins, and deals several generals into a grid", async () => {
    const panel = show(topPub(), [ORANGE]);
    await play(40);
    tap({ x: 20, y: 700 });
    // The ring's 8 children are there at frame 40 and gone by frame 100, when the buttons have
    // come.
    expect([panel.isPop, hasButtons(), shownIn(panel, PubAnimateSubView)[0].children.length]).toEqual([true, false, 8]);
    await play(60);
    expect([hasButtons(), shownIn(panel, PubAnimateSubView)[0].children.length]).toEqual([true, 0]);
    expect(textsOf(panel)).toContain('本次免費');
    show(topPub(), blues(11));
    await play(70);
    const heads = shownIn(panel, MasterHeadGrid);
    expect([shownIn(panel, PubHeadSubView), heads.length, textsOf(panel).at(0)]).toEqual([[], 11, 'x9']);
    expect(shownIn(panel, Scroller)[0].scrollV).toBe(150);
  });
});
