/*
 * Checks where text tips and cards are placed and which touches close them. Text tips go through
 * the one instance that `getInstance` gives, so a later `setContent` acts on the tip of an earlier
 * one, while cards are made with `new`. Time passes only by `clock.advance`, which lets a test
 * stop in the middle of opening or closing.
 */
import { beforeEach, expect, test } from 'vitest';
import { Box, clock, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { AlignType } from './AlignType';
import { BaseTips } from './BaseTips';
import { HelpTipView } from './HelpTipView';
import { RequestTipBaseView } from './RequestTipBaseView';

beforeEach(async () => {
  await loadSampleContent();
  clock.advance(0);
});

// The first three rows are anchors too near an edge or centred on the point. With a width of 300,
// x = 1200 is pulled back to 1280 - 300 = 980, x = 100 would give 100 - 150 = -50 and becomes 0,
// and x = 600 gives 450.
test.each([
  { align: AlignType.Custom, at: [1200, 700], edges: { x: 980, bottom: 720 } },
  { align: AlignType.Top, at: [100, 50], edges: { x: 0, y: 50 } },
  { align: AlignType.Bottom, at: [600, 400], edges: { x: 450, bottom: 400 } },
  { align: AlignType.Right, at: [600, 0], edges: { right: 600, y: 0 } },
])('a text tip with anchor $align at $at has the edges $edges', ({ align, at, edges }) => {
  RequestTipBaseView.setContent('text', at[0], at[1], 300, align);
  expect(RequestTipBaseView.getInstance().getStageRect()).toMatchObject(edges);
});

// The point counts from a 1280 by 720 window in the middle of the stage. A width of 1560 adds
// (1560 - 1280) / 2 = 140 to x, and a height of 800 adds 40 to y.
test.each([
  { size: [1280, 720], at: { x: 855, y: 90 } },
  { size: [1560, 720], at: { x: 995, y: 90 } },
  { size: [1280, 800], at: { x: 855, y: 130 } },
])('a text tip keeps its place in a centred window on a stage of $size', ({ size: [width, height], at }) => {
  stage.fit(width, height);
  RequestTipBaseView.setWindowContent('text', 855, 90);
  expect(RequestTipBaseView.getInstance().getStageRect()).toMatchObject(at);
});

test('a finger coming down even on the text tip closes it, unless it has only just opened', () => {
  const tip = RequestTipBaseView.getInstance();
  RequestTipBaseView.setContent('text', 100, 100);
  clock.advance(100);
  stage.fingers.press(130, 135);
  clock.advance(320);
  expect(tip.onStage).toBe(true);
  stage.fingers.press(130, 135);
  clock.advance(200);
  // New content arrives 200 ms after the press that closes the tip. The tip must end up fully
  // visible, not be taken away by the closing already under way.
  RequestTipBaseView.setContent('other', 100, 100);
  clock.advance(400);
  expect([tip.onStage, tip.alpha]).toEqual([true, 1]);
  stage.fingers.press(130, 135);
  clock.advance(320);
  expect(tip.onStage).toBe(false);
});

test('a card stays centred with all its parts, stays visible when refilled, and closes from outside only', () => {
  const card = new BaseTips();
  card.add(new Box(), { width: 400, height: 300 });
  card.setTip(1);
  clock.advance(320);
  card.setTip(2);
  card.add(new Box(), { x: 400, width: 140, height: 60 });
  stage.fit(1560, 720);
  tap({ x: 700, y: 360 });
  clock.advance(320);
  // The two boxes together measure 540 by 300, so on the wider stage the card lies at (1560 - 540)
  // / 2 = 510 and (720 - 300) / 2 = 210. The tap at 700, 360 falls inside that area.
  expect([card.x, card.y, card.alpha, card.onStage]).toEqual([510, 210, 1, true]);
  tap({ x: 1555, y: 5 });
  clock.advance(320);
  expect(card.onStage).toBe(false);
});

test('the tips leave nothing running', async () => {
  await expectNoLeftovers(() => {
    RequestTipBaseView.setContent('text');
    return RequestTipBaseView.getInstance();
  }, RequestTipBaseView.close);
  await expectNoLeftovers(() => {
    HelpTipView.show('text');
    return HelpTipView.getInstance();
  });
});
