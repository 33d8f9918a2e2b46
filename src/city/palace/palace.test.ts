/*
 * Plays the palace through its real screens in a running game: first the guided way from upgrade
 * to collecting, then the hall with the tutorial done. Taps go to the shown buttons, and the
 * outcome is read from PalaceManager, the labels and the recorded events. The first test relies on
 * guideStep starting at 0, while the second sets it itself.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { stage } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { GuideManager } from '#guide/GuideManager';
import { buttonLabelled, shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { MainItem } from './MainItem';
import { PalaceMainPanel } from './PalaceMainPanel';
import { PalaceManager } from './PalaceManager';
import { PalaceSearchPanel } from './PalaceSearchPanel';
import { PalaceUpgradePanel } from './PalaceUpgradePanel';
import { SearchItem } from './SearchItem';

/**
 * Makes the palace's guide the current one, with 0 standing for none if it is not found.
 */
function startGuide(): void {
  const guide = GuideManager.getInstance();
  guide.nomalGuideId = guide.getGuideNoamlVoByFunId(FunctionOpenConst.FUNOPEN_PALACE)?.id ?? 0;
  GameDispatcher.getInstance().emit(EventName.CLOSE_GUIDE);
}

test('the tutorial leads through the upgrade and the search, where a full city is collected', async () => {
  await enterHud();
  const manager = PalaceManager.getInstance();
  startGuide();
  OpenLinkUtil.open(OpenLinkUtil.CODE_PALACE);
  await settle();
  // The council comes first and is skipped, so this leans on the order in which the hall adds its
  // items.
  const [, upgradeButton, searchButton] = shownIn(singleton(PalaceMainPanel), MainItem);
  expect([upgradeButton.hasBubble, searchButton.hasBubble]).toEqual([true, true]);
  tap(upgradeButton);
  await settle();
  await screenshot('player-palace-upgrade');
  // Both taps fall before any awaited answer, so the second must be swallowed. The level is still
  // expected to be 4 further down.
  for (let taps = 0; taps < 2; taps++) tap(buttonLabelled(singleton(PalaceUpgradePanel), '升級'));
  await until(() => manager.level === 4);
  singleton(PalaceUpgradePanel).onClickCloseHandler();
  // Opening the hall showed the first step, and closing the upgrade as a player showed the second.
  expect(manager.guideStep).toBe(2);
  await settle(3000);
  tap(searchButton);
  await settle();
  await screenshot('player-palace-search');
  expect([GuideManager.getInstance().nomalGuideId, manager.level]).toEqual([0, 4]);

  const rows = shownIn(singleton(PalaceSearchPanel), SearchItem);
  const asked = recordData(EventName.GET_PALACE_SEARCH_AWARD);
  expect(textsOf(rows[5])).toContain('已滿');
  for (const row of [rows[0], rows[5]]) tap(buttonLabelled(row, '領取'));
  // Of the two tapped rows one sends a request: the full row can be collected, the other has its
  // button disabled.
  expect(asked).toHaveLength(1);
  // The row object found earlier is still good here, because the panel refills its rows in place.
  await until(() => textsOf(rows[5]).includes('0/5'));
});

test('after its two steps the tutorial no longer covers the screen', async () => {
  await enterHud();
  startGuide();
  // Past the last index of the steps, so openComp finds no button to point at.
  PalaceManager.getInstance().guideStep = 2;
  const steps = recordData(EventName.SHOW_GUIDE);
  OpenLinkUtil.open(OpenLinkUtil.CODE_PALACE);
  expect(steps).toEqual([]);
  await settle();
  // Three shapes of screen: 16:9, a wider one and 4:3.
  for (const [width, height] of [
    [1280, 720],
    [1560, 720],
    [1280, 960],
  ]) {
    stage.fit(width, height);
    await settle();
    await screenshot(`player-palace-${width}x${height}`);
  }
});
