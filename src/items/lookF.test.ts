/*
 * Opens each listed screen in a well-stocked world, takes a screenshot and leaves it again; the
 * pictures are for viewing, with no expectations here.
 */
import { test } from 'vitest';
import { openScreen } from '#core/app/openScreen';
import { enterWorld } from '#testing/game';
import { screenshot } from '#testing/screen';
import { allScreens } from '#testing/screenList';
import { leave, passTime, watchChanges } from '#testing/screenTests';

const NAMES = ['subMasterTips','generalExclusive','growthTraining','growthStepSuccess','generalAdviser','horseFlyUp','horseFlyUpSuccess','horseBook','godEquip','godEquipTips','godClothTips','book','bookGodEquip','horseTips','bagEquip','generalFetters'];

test('look', { timeout: 500_000 }, async () => {
  await enterWorld('rich');
  // Names without a matching screen are passed over silently.
  for (const entry of allScreens.filter(({ name }) => NAMES.includes(name))) {
    // Watching begins before the screen opens, so its own changes are included.
    const changes = watchChanges();
    openScreen(entry.screen);
    await passTime();
    await screenshot(`lookF-${entry.name}`);
    await leave(entry.screen, changes);
  }
});
