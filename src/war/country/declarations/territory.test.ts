/*
 * Plays two long scenarios through the real interface, pressing buttons and waiting for the state
 * of the war to change. Both enter by the guild's card, because that fills the city data that the
 * later steps read. The first gives a city up and then provokes the two refusals; the second marks
 * a capital, declares war on it and finds the declaration in the list. The steps of each test
 * build on one another, so their order matters.
 */
import { expect, test } from 'vitest';
import { MainUIManager } from '#city/MainUIManager';
import { MAP_TYPE } from '#city/MapConst';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { stage } from '#engine';
import { CityState, CityType, GuildConst } from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { isShown, playUntil, press, pressBuilding } from '#testing/dungeons';
import { buttonLabelled, buttonPictured, shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { screenshot } from '#testing/screen';
import { textsOf } from '#testing/watch';
import { Label } from '#ui/widgets/Label';
import { CountryWarManager } from '../CountryWarManager';
import { CountryWarHelperManager } from '../helpers/CountryWarHelperManager';
import { CityInfoTips } from '../map/CityInfoTips';
import { CityMenu } from '../map/CityMenu';
import { WorldMap } from '../worldMap/WorldMap';
import { WorldMapCityItem } from '../worldMap/WorldMapCityItem';
import { WorldMapInfoItem } from '../worldMap/WorldMapInfoItem';
import { WorldMapMenuItem } from '../worldMap/WorldMapMenuItem';
import { WorldMapMenuSubItem } from '../worldMap/WorldMapMenuSubItem';
import { CountryWarDeclareFenceItem } from './CountryWarDeclareFenceItem';
import { CountryWarDeclarePanel } from './CountryWarDeclarePanel';
import { GiveUpCityItem } from './GiveUpCityItem';
import { GiveUpCityPanel } from './GiveUpCityPanel';

/**
 * Vitest counts in milliseconds, so each scenario may take 400 seconds.
 */
const SLOW = 400_000;
const war = () => CountryWarManager.getInstance();
const says = (text: string) => textsOf().some((shown) => shown.includes(text));

const buttonWith = (name: string) => buttonPictured(stage, `_json.${name}_png`);

/**
 * Throws with the text it looked for, so that a missing label is reported by name and not as a
 * failed press on `undefined`.
 */
function labelWith(text: string): Label {
  const label = shownIn(stage, Label).findLast((it) => it.text.includes(text));
  if (!label) throw new Error(`No label says ${text}`);
  return label;
}

async function enterByGuildCard(): Promise<void> {
  await enterHud();
  await pressBuilding(MainCityBuildId.Guild);
  await playUntil(() => says('領地'));
  await press(labelWith('領地'));
  // The change of map is not enough: the tests read `ownCities` straight away, so its data must
  // have arrived too.
  await playUntil(() => MainUIManager.getInstance().curMapType === MAP_TYPE.COUNTRY_WAR && war().ownCities.length > 0);
  // The clouds go.
  await settle(2000);
}

const kindRow = (cityType: CityType) => {
  const row = shownIn(stage, WorldMapMenuItem).find((item) => item.cityType === cityType);
  if (!row) throw new Error(`No row for the kind ${cityType}`);
  return row;
};
/**
 * Counts the cities on the small map whose first child is visible, which the first test expects
 * for the selected city alone.
 */
const litCities = () =>
  firstShown(WorldMap) && shownIn(stage, WorldMapCityItem).filter((item) => item.children[0].visible).length;

test('from the guild card to the small map, on to a city, and to giving one up', { timeout: SLOW }, async () => {
  await enterByGuildCard();
  await screenshot('war-worldmap');
  // Kept as an object, since the test later watches this city's `isMyCity` turn false, when it is
  // no longer in `ownCities`.
  const [gate] = war().ownCities;
  await press(kindRow(CityType.GATE));
  await press(shownIn(stage, WorldMapMenuSubItem)[0]);
  await screenshot('war-worldmap-city');
  expect([litCities(), says(`${gate.cityName}周邊`)]).toEqual([1, true]);
  await press(buttonWith('cccx'));
  await playUntil(() => isShown(WorldMapInfoItem));
  await screenshot('war-yields');
  // Compares ids in order, so a city that is missing, extra or out of place fails the test.
  expect(shownIn(stage, WorldMapInfoItem).map(({ data }) => data.cityId)).toEqual(war().ownCities.map(({ id }) => id));
  await press(buttonWith('fqcc'));
  // Two conditions, because the count and the rows are drawn independently. The starting count of
  // 2 is what makes the later 1 meaningful.
  await playUntil(() => war().giveUpTimes === 2 && isShown(GiveUpCityItem));
  await screenshot('war-giveup');
  await press(buttonLabelled(firstShown(GiveUpCityItem), '放棄'));
  await screenshot('war-giveup-ask');
  // Nothing is sent until this confirmation; the row's button only asks.
  await press(buttonLabelled(stage, '確定'));
  await playUntil(() => !gate.isMyCity);
  // The lists that lie over each other have all lost it.
  expect(shownIn(stage, GiveUpCityItem).map(({ data }) => data.id)).toEqual(war().ownCities.map(({ id }) => id));
  // The selected city was the one given up, so none is lit any more, and the count has gone from 2
  // to 1.
  expect([litCities(), war().giveUpTimes]).toEqual([0, 1]);

  // Watching starts only now, which keeps the notice of the successful attempt out of the list
  // compared below.
  const said = watchNotices();
  // Set only on the client, so the controller refuses without sending anything and the real count
  // remains 1.
  war().giveUpTimes = 0;
  await press(buttonLabelled(firstShown(GiveUpCityItem), '放棄'));
  await press(buttonLabelled(stage, '確定'));
  // With the panel open, a new day makes the controller ask for the count again, and the answer
  // replaces the false 0 with 1.
  GameDispatcher.getInstance().emit(GameManager.CROSS_NEXT_DAY);
  await playUntil(() => war().giveUpTimes === 1);
  // Losing the rank while the panel is open leads to the second notice and also closes the panel,
  // which the last expectation checks.
  GuildManager.getInstance().guildJob = GuildConst.JOB_MEMBER;
  await press(buttonLabelled(firstShown(GiveUpCityItem), '放棄'));
  await press(buttonLabelled(stage, '確定'));
  expect(said()).toEqual(['今日放棄城池的次數已用完', '只有團長和副團長可以這樣做']);
  expect(isShown(GiveUpCityPanel)).toBe(false);
});

test('marks a capital, declares war on it, and lists the declaration', { timeout: SLOW }, async () => {
  await enterByGuildCard();
  // Only a foreign capital at peace will do, as the test later waits for its state to become
  // `READY_TO_FIGHT`.
  const capital = [...war().cityDic.values()].find(
    ({ cityType, isMyCity, state }) => cityType === CityType.CAPITAL && !isMyCity && state === CityState.SAFE,
  );
  if (!capital) throw new Error('The sample has no capital at peace');
  await press(kindRow(CityType.GATE));
  await press(shownIn(stage, WorldMapMenuSubItem)[0]);
  await press(buttonWith('ccxx'));
  await press(buttonLabelled(firstShown(CityInfoTips), '前往'));
  // The map shows the guild's city with its menu.
  expect([isShown(WorldMap), isShown(CityMenu)]).toEqual([false, true]);
  expect(CityMenu.vo).toBe(war().ownCities[0]);
  // Brings up the capital's menu before each press. The menu first belongs to the guild's own
  // city, so the wait for `CityMenu.vo` keeps the press from landing on the wrong one.
  const onCapital = async (button: string) => {
    GameDispatcher.getInstance().emit(EventName.COUNTRY_WAR_FOCUS_TO_CITY_AND_CLICK, capital.id);
    await playUntil(() => CityMenu.vo === capital);
    await settle();
    await press(buttonWith(button));
  };
  await onCapital('biaoji');
  await playUntil(() => capital.isSign);
  await onCapital('xuanzhan');
  await playUntil(() => isShown(CountryWarDeclarePanel));
  await screenshot('war-declare');
  await press(buttonLabelled(firstShown(CountryWarDeclarePanel), '宣戰'));
  // The panel closes before any answer, so the city's state is what shows that the declaration has
  // gone through.
  await playUntil(() => capital.state === CityState.READY_TO_FIGHT);
  GameDispatcher.getInstance().emit(EventName.OPNE_GUILD_DECLARE_PANEL);
  await playUntil(() => isShown(CountryWarDeclareFenceItem));
  await screenshot('war-declarations');
  // The time is matched by its beginning only, because the countdown runs on while the test does.
  expect(textsOf(firstShown(CountryWarDeclareFenceItem))).toEqual([
    capital.cityName,
    '備戰中',
    expect.stringMatching('^00:'),
  ]);
  const helper = CountryWarHelperManager.getInstance();
  // If the helper does not list the capital, the optional chaining yields `undefined` and the
  // comparison fails.
  expect(helper.getData().find(({ cityId }) => cityId === capital.id)?.type).toEqual([2, 0]);
});
