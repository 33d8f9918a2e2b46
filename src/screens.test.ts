/*
 * Opens each screen that the features declare, one test per name, in a freshly entered world. A
 * test passes when something has appeared and no log line above info, missing picture or missing
 * text was recorded.
 */
import { expect, it, vi } from 'vitest';
import { openScreen, worldAtRest } from '#core/app/openScreen';
import { LogLines } from '#core/lib/log';
import { Box, resources, stage } from '#engine';
import { shownIn } from '#testing/find';
import { enterWorld } from '#testing/game';
import { settle } from '#testing/hud';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { features } from './main';

it.each(features.flatMap(({ screens = {} }) => Object.keys(screens)))('?open=%s shows a whole screen', async (name) => {
  const complaints: string[] = [];
  LogLines.getInstance().addEventListener(LogLines.LINE, ({ data }) => {
    if (data.level !== 'info') complaints.push(data.values.join(' '));
  });
  // The log panel is the page's, not the stage's.
  const showDebug = vi.fn();
  vi.stubGlobal('showDebug', showDebug);
  resources.missingPictures.clear();
  await enterWorld('rich');
  await worldAtRest();
  // Boxes that are already on the stage must not count as the opened screen.
  const before = new Set(shownIn(stage, Box));

  await openScreen(name);
  const isOpen = () => showDebug.mock.calls.length > 0 || shownIn(stage, Box).some((box) => !before.has(box));
  // Looked at before and after settling, because a screen may appear late or be gone again by
  // then.
  const wasOpenAtOnce = isOpen();
  await settle();

  expect(wasOpenAtOnce || isOpen(), 'something has opened').toBe(true);
  // Joined into one list, so that a failure names every complaint at once.
  expect([...complaints, ...resources.missingPictures, ...LanguageUtil.missingTexts]).toEqual([]);
});
