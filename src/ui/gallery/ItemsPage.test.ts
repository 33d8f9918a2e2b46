/*
 * Checks that showing the page of item cells leaves nothing running, then takes a screenshot of
 * it. The server time and an active privilege are set before the page exists, because its cells
 * read both when they are drawn.
 */
import { test } from 'vitest';
import { GameManager } from '#core/app/GameManager';
import { clock, resources, stage } from '#engine';
import { PRIVILEGE_STATE, PRIVILEGE_TYPE, PrivilegeListSocketVo } from '#protocol';
import { loadSampleContent } from '#testing/game';
import { expectNoLeftovers } from '#testing/leftovers';
import { screenshot } from '#testing/screen';
import { PrivilegeManager } from '#welfare/privilege/PrivilegeManager';
import { ItemsPage } from './ItemsPage';

test('the page of item cells leaves nothing running', async () => {
  await loadSampleContent();
  GameManager.getInstance().setServerTime(1_700_000_000);
  PrivilegeManager.getInstance().updatePanelData([
    PrivilegeListSocketVo.of({ type: PRIVILEGE_TYPE.PLAYER, state: PRIVILEGE_STATE.ACTIVE }),
  ]);
  const page = new ItemsPage();
  await expectNoLeftovers(() => stage.add(page, { x: 90, y: 60 }));
  stage.add(page);
  // Pictures must have loaded before the screenshot, and the fixed step of the clock brings
  // animations to the same point on each run.
  await resources.idle();
  clock.advance(300);
  await screenshot('items-page');
});
