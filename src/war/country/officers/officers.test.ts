/*
 * Runs the officer panel and its card in the real HUD. The first test goes through the active tier
 * and its neighbours, the second checks which tier the panel selects on opening. Both work on
 * shared singletons, so each step starts from the panel state that the step before it has left.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { M_COUNTRY_WAR_JOB } from '#protocol';
import { shownIn } from '#testing/find';
import { until } from '#testing/game';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { GuildOfficerBtn } from './GuildOfficerBtn';
import { GuildOfficerItem } from './GuildOfficerItem';
import { GuildOfficerManager } from './GuildOfficerManager';
import { GuildOfficerPanel } from './GuildOfficerPanel';
import { GuildOfficerTips } from './GuildOfficerTips';

const manager = () => GuildOfficerManager.getInstance();
const panel = () => singleton(GuildOfficerPanel);
const card = () => singleton(GuildOfficerTips);
const open = (tier?: number) => GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_OFFICER, tier);
/**
 * Gives a list instead of a single tier, so that no selection, or more than one, would fail the
 * comparison.
 */
const shownTier = () => shownIn(panel(), GuildOfficerBtn).flatMap(({ type, selected }) => (selected ? [type] : []));

/**
 * Reads the texts before it closes the card. The selected tier is part of the screenshot's name,
 * which keeps the shots of different tiers apart.
 */
async function openCard(index: number): Promise<string[]> {
  tap(shownIn(panel(), GuildOfficerItem)[index]);
  await settle(400);
  const texts = textsOf(card());
  await screenshot(`war-officer-card-${shownTier()}`);
  card().close();
  return texts;
}

test('shows the tier that the guild has reached with its holders, and every other as out of force', async () => {
  await enterHud();
  open();
  await until(() => manager().activeType === 3);
  await settle();
  await screenshot('war-officers');
  expect(shownTier()).toEqual([3]);
  const texts = textsOf(panel());
  expect(texts).toEqual(expect.arrayContaining(['此級官職已生效', '州督軍']));
  // The active tier has a single vacancy, while tiers 2 and 4 below show all nine posts as vacant.
  expect(texts.filter((text) => text === '--')).toHaveLength(1);
  expect(await openCard(8)).toEqual(expect.arrayContaining(['州斥候', '暫無', '部署部隊所需的糧草減少6%']));

  const states = [];
  for (const tier of [2, 4]) {
    // The buttons stand in the order of the tiers, which count from 1: tier 2 is at index 1.
    tap(shownIn(panel(), GuildOfficerBtn)[tier - 1]);
    const shown = textsOf(panel());
    const vacant = shown.filter((text) => text === '--').length;
    states.push([shownTier(), vacant, shown.filter((text) => /軍團已超越|後生效/.test(text)), await openCard(0)]);
  }
  expect(states).toEqual([
    [[2], 9, ['軍團已超越此級官職'], expect.arrayContaining(['暫無', '軍團已達到更高一級，官職不再生效'])],
    [[4], 9, ['佔領4座城池後生效'], expect.arrayContaining(['暫無', '軍團尚未達到此級，官職未生效'])],
  ]);
  await screenshot('war-officers-closed');
});

test('a tier that was asked for stays; without one the panel goes back to the active tier, or the first', async () => {
  await enterHud();
  // Has to be called before `open`, so that the listener is in place when the data comes.
  const replied = () => new Promise<void>((done) => manager().once(GuildOfficerManager.UPDATE_DATA, () => done()));
  const tiers = [];
  for (const tier of [1, undefined]) {
    const reply = replied();
    open(tier);
    await reply;
    tiers.push(shownTier());
    panel().close();
  }
  // An empty message before and after opening leaves no active tier to go back to, so the panel is
  // expected on tier 1.
  manager().parsePanelInfo(M_COUNTRY_WAR_JOB.of({}));
  open();
  manager().parsePanelInfo(M_COUNTRY_WAR_JOB.of({}));
  tiers.push(shownTier());
  expect(tiers).toEqual([[1], [3], [1]]);
});
