/*
 * Checks the auto war at two levels. The first three tests load sample content and feed the
 * managers by hand, to pin down which cities are offered, what a server message may overwrite and
 * when the panel shows its content. The last one plays the whole course through the HUD with a
 * server whose clock it can advance, from saving an army to stopping the war. They all read
 * results from the AutoWarManager singleton as well as from the screen.
 */
import { expect, test } from 'vitest';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { BattleSide, CountryWarBaseSocketVo, CountryWarGeneralSocketVo, M_COUNTRY_WAR_AUTO_INFO } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { isShown, playUntil, press } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { firstShown } from '#testing/generals';
import { enterHud, hudIcon } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { expectServerAgrees } from '#testing/property';
import { screenshot } from '#testing/screen';
import { FIVE, selection } from '#testing/selection';
import { textsOf } from '#testing/watch';
import { CheckBox } from '#ui/widgets/CheckBox';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { CountryWarManager } from '../../country/CountryWarManager';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarAwardPanel } from './AutoWarAwardPanel';
import { AutoWarCityItem } from './AutoWarCityItem';
import { AutoWarFormationInfoView } from './AutoWarFormationInfoView';
import { AutoWarGuildItem } from './AutoWarGuildItem';
import { AutoWarGuildPanel } from './AutoWarGuildPanel';
import { AutoWarGuildVo } from './AutoWarGuildVo';
import { AutoWarNoticeView } from './AutoWarNoticeView';
import { AutoWarPanel } from './AutoWarPanel';
import { AutoWarTag } from './AutoWarTag';

const manager = () => AutoWarManager.getInstance();
const [OWN, RIVAL, OTHER] = ['77', '78', '79'];

/**
 * These buttons carry a picture and no label, so they are found by the picture's name.
 */
const buttonWith = (name: string) => buttonPictured(stage, `autoWarSkin_json.autoWar_${name}_png`);

test('offers the open gates and counties of others, but for those that the player defends', async () => {
  await loadSampleContent();
  const war = CountryWarManager.getInstance();
  GuildManager.getInstance().guildId = OWN;
  const locked = war.getCityVo(13)?.openCity;
  // Closes just the city that city 13 depends on, so 13 drops out of the offer while the others
  // stay reachable.
  CityMapManager.getInstance().getCityIdIsPass = (cityId: number) => cityId !== locked;
  const owners: Record<number, string> = { 1: RIVAL, 2: OWN, 3: '0', 4: OTHER, 5: RIVAL, 7: RIVAL, 13: RIVAL };
  const give = (cityId: number, guildId: string) => CountryWarBaseSocketVo.of({ cityId, guildId, guildName: guildId });
  war.updateCities(Object.entries(owners).map(([cityId, guildId]) => give(Number(cityId), guildId)));
  // Only a defending general takes a city off the offer: 5 disappears, while 4, which is being
  // attacked, stays.
  war.parseGeneralStates([
    CountryWarGeneralSocketVo.of({ cityId: 5, generalId: 1, side: BattleSide.DEFENSE }),
    CountryWarGeneralSocketVo.of({ cityId: 4, generalId: 2, side: BattleSide.ATTACK }),
  ]);
  const listed = () =>
    manager()
      .targetCities.map(({ id }) => id)
      .filter((id) => id in owners);
  // City 2 is the player's own, 5 is defended by the player and 13 is locked. City 3 has no owner
  // and is still offered.
  expect(listed()).toEqual([1, 3, 4]);
  const rivals = AutoWarGuildVo.listRivals([RIVAL]);
  // The rival holds four of these cities but counts three, because listRivals leaves capitals out.
  expect(rivals.map(({ guildId, ownNum, isSelect }) => [guildId, ownNum, isSelect])).toEqual([
    [RIVAL, 3, true],
    [OTHER, 1, false],
  ]);
  manager().selectGuildList = rivals.slice(0, 1);
  // With a guild chosen, the ownerless city 3 and the other guild's city 4 are no longer offered.
  expect(listed()).toEqual([1]);
  // What is out of sight stays chosen, but only what the guild has taken is forgotten.
  manager().cityList = [1, 2, 5];
  // Removes city 2, which is the player's own. City 5 stays in cityList but not in chosenCities,
  // as it is still defended.
  manager().dropOwnCities();
  expect([manager().cityList, manager().chosenCities.map(({ id }) => id)]).toEqual([[1, 5], [1]]);
});

test('takes the options from the first word of the server only', async () => {
  await loadSampleContent();
  const tell = (fields: object) => manager().parseAutoWarInfoMsg(M_COUNTRY_WAR_AUTO_INFO.of(fields));
  tell({ times: 0, setting: [1, 0, 1], cityList: [1] });
  // The message says 0 times, and the manager gives 10 instead.
  expect([manager().times, manager().aideSetting, manager().cityList]).toEqual([10, [1, 0, 1], [1]]);
  tell({ times: 3, setting: [0, 0, 0], cityList: [] });
  // Times and cities follow the second message, while the options keep their first values, so a
  // later message cannot undo the player's ticks.
  expect([manager().times, manager().aideSetting, manager().cityList]).toEqual([3, [1, 0, 1], []]);
});

test('shows only what the server has told, and that at once', async () => {
  await loadSampleContent();
  const panel = new AutoWarPanel();
  const tell = (isFight: number) => manager().parseAutoWarInfoMsg(M_COUNTRY_WAR_AUTO_INFO.of({ isFight }));
  panel.open();
  // No text at all, because the content stays hidden until the first state arrives.
  expect(textsOf(panel)).toEqual([]);
  tell(0);
  expect(textsOf(panel)).toContain('選擇軍團');
  panel.close();
  // Told while the panel is closed, so the stop picture below can only come from the state kept in
  // the manager.
  tell(1);
  const said = watchNotices();
  panel.open();
  expect(buttonPictured(panel, 'autoWar_6')).toBeDefined();
  // Without a city to attack he is told so once, when the answer comes.
  tell(1);
  expect(said()).toHaveLength(1);
});

test('from an army saved by taps to the award for its attacks', { timeout: 400_000 }, async () => {
  const player = await enterHud();
  const said = watchNotices();
  GameDispatcher.getInstance().emit(EventName.OPEN_COUNTRY_WAR_AUTO_WAR, undefined);
  await playUntil(() => isShown(AutoWarCityItem));
  // Pressed too early on purpose, first without a city and then without an army, to get both
  // refusals in their order.
  await press(buttonWith('3'));
  await press(firstShown(AutoWarCityItem));
  await press(buttonWith('3'));
  expect(said()).toEqual(['請選擇要進攻的城池', '請先保存陣容']);
  await press(buttonWith('2'));
  selection.pick(...FIVE);
  selection.confirm();
  await playUntil(() => !selection.isOpen && shownIn(stage, SimpleButton).some(({ label }) => label === '陣容一'));

  // Toggles the first guild in the list: the first call ticks it, the second unticks it again.
  const tickGuild = async () => {
    await press(buttonLabelled(stage, '選擇軍團'));
    await press(firstShown(CheckBox, firstShown(AutoWarGuildItem)));
  };
  const owners = () => new Set(shownIn(stage, AutoWarCityItem).map(({ data }) => data.ownerId));
  await tickGuild();
  await screenshot('auto-war-guilds');
  const [rival] = manager().selectGuildList;
  await press(firstShown(AutoWarGuildPanel).confirmButton);
  expect(owners()).toEqual(new Set([rival.guildId]));
  await tickGuild();
  // Leaves by the close button instead of confirming, which must apply the change just the same.
  await press(firstShown(AutoWarGuildPanel).gBtnClose ?? stage);
  expect(owners().size).toBeGreaterThan(1);
  await press(firstShown(AutoWarCityItem));
  const [target] = manager().chosenCities;
  await screenshot('auto-war-panel');
  await press(buttonWith('3'));
  // The start is complete when the server reports the war and its notice has closed the panel.
  await playUntil(() => manager().isFighting && !isShown(AutoWarPanel));

  const food = () => RoleManager.getInstance().roleInfo.foodGrass;
  const foodBefore = food();
  await player.control({ do: 'advanceClock', seconds: 10 });
  // Ten seconds bring two attacks, so the default of 10 falls to 8, and the food must have dropped
  // by twice the city's cost.
  await playUntil(() => manager().leftTimes === 8);
  expect([foodBefore - food(), isShown(AutoWarTag), isShown(AutoWarNoticeView)]).toEqual([
    2 * target.grassCost,
    true,
    true,
  ]);
  await screenshot('auto-war-running');
  await press(hudIcon(ActivityIconConst.ICON_AUTO_WAR));
  // The attacks have earned something, so the icon leads to the award first and to the setup panel
  // only after that.
  await playUntil(() => isShown(AutoWarAwardPanel));
  await screenshot('auto-war-award');
  await press(buttonWith('again'));
  await playUntil(() => isShown(AutoWarPanel));
  // While the war runs, the army's button opens the view that cannot be edited.
  await press(buttonLabelled(firstShown(AutoWarPanel), '陣容一'));
  expect(isShown(AutoWarFormationInfoView)).toBe(true);
  await screenshot('auto-war-army');
  firstShown(AutoWarFormationInfoView).close();
  await press(buttonWith('6'));
  await press(buttonLabelled(stage, '確定'));
  await playUntil(() => !manager().isFighting);
  await screenshot('auto-war-stopped');
  // Once stopped, the tag is gone and the generals no longer have a state in the auto war.
  expect([isShown(AutoWarTag), manager().getGeneralStateById(FIVE[0])]).toEqual([false, undefined]);
  await expectServerAgrees(player);
});
