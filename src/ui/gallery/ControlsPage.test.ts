/*
 * Opens both gallery pages, checks that they clean up after themselves, and takes a picture of
 * each.
 */
import { test } from 'vitest';
import { clock, resources, stage } from '#engine';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot } from '#testing/screen';
import { ControlsPage } from './ControlsPage';
import { DisplaysPage } from './DisplaysPage';

test.each([ControlsPage, DisplaysPage])('the widgets of gallery page %# leave nothing running', async (Page) => {
  await loadSampleContent();
  const page = new Page().set({ x: 90, y: 60 });
  await expectNoLeftovers(() => stage.addChild(page));
  // The page is added once more after the leftover check, so that it is on the stage for the
  // screenshot.
  stage.addChild(page);
  await resources.idle();
  clock.advance(400);
  await screenshot(Page.name);
});
