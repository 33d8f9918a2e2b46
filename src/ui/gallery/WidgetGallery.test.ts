/*
 * Opens the whole gallery in two ways: once through all its tabs, to see that nothing keeps
 * running, and once through the buttons of its first page, to see that each puts something on a
 * layer. The sample content is loaded before each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { LayerManager } from '#core/app/LayerManager';
import { resources } from '#engine';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { tap } from '#testing/screen';
import { ZorPopMenuController } from '../menu/ZorPopMenuController';
import { SimpleButton } from '../widgets/SimpleButton';
import { WidgetGallery } from './WidgetGallery';

beforeEach(loadSampleContent);

test('its pages leave nothing running', async () => {
  const gallery = WidgetGallery.getInstance();
  await expectNoLeftovers(async () => {
    gallery.showPanel();
    for (const tab of gallery.gTabBtns.getTabBtns()) {
      tap(tab);
      expect(gallery.gCurPage).toBe(tab.page);
      // Lets each page finish loading before the next tab is tapped.
      await resources.idle();
    }
    return gallery;
  });
}, 30_000);

test('every button of the first page opens something', () => {
  // One button opens its menu only by emitting an event, so the controller must be listening
  // before that button is tapped.
  ZorPopMenuController.getInstance().init();
  const gallery = WidgetGallery.getInstance();
  gallery.showPanel();
  const { popLayer, subPopLayer, topPopLayer, alertLayer, msgLayer } = LayerManager;
  const buttons = shownIn(gallery.currentView ?? gallery, SimpleButton);
  // With no buttons found, the loop below would check nothing and the test would still pass.
  expect(buttons.length).toBeGreaterThan(10);
  for (const button of buttons) {
    tap(button);
    const opened = [popLayer, subPopLayer, topPopLayer, alertLayer, msgLayer]
      .flatMap((layer) => layer.children)
      .filter((box) => box !== gallery);
    expect(opened.length, button.label).toBeGreaterThan(0);
    // Clears the layers, or the next button would pass on what this one opened. The filtered list
    // is a copy, so removing boxes does not disturb the loop.
    for (const box of opened) box.removeFromParent();
  }
});
