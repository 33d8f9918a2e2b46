/*
 * Taps the attack and defence buttons of both wars' battlefield HUDs and compares what each tap
 * leads to, then checks which entries a city's menu offers. Each HUD case tells the war's manager
 * of its cities, fills a new field vo from a protocol message and hands a fresh HUD to one shared
 * helper, which reads the outcomes. The player's guild and post are set again before each test,
 * since the answers depend on them and the menu test changes both.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import {
  BattleSide,
  CityState,
  CountryWarBaseSocketVo,
  M_COUNTRY_WAR_BATTLE_FIELD,
  M_PLAYER_GUILD,
  M_WAR_PALACE_BATTLE_FIELD,
  PalaceCitySocketVo,
} from '#protocol';
import { GuildManager } from '#social/GuildManager';
import { shownIn } from '#testing/find';
import { loadSampleContent } from '#testing/game';
import { settle } from '#testing/hud';
import { watchNotices } from '#testing/notices';
import { tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { Alert } from '#ui/base/Alert';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { FightSceneUIBase } from '../../common/lanes/FightSceneUIBase';
import { RoyalBattleFightSceneUI } from '../../royal/battle/field/RoyalBattleFightSceneUI';
import { RoyalBattleFightVo } from '../../royal/battle/RoyalBattleFightVo';
import { RoyalBattleManager } from '../../royal/RoyalBattleManager';
import { CountryWarManager } from '../CountryWarManager';
import { menuOf } from '../map/CityMenu';
import { CityMenuBtnType } from '../map/CityMenuBtnType';
import { FightSceneUI } from './FightSceneUI';
import { FightVo } from './FightVo';

/**
 * Guild ids are decimal text. '0' serves both for a city that nobody holds and for a player
 * without a guild.
 */
const [OWN, OTHER, NOBODY] = ['7', '8', '0'];
const [GATE, CAPITAL] = [8, 7];
const { ATTACK, DEFENSE } = BattleSide;
const [LEADER, MEMBER] = [0, 2];

const joinGuild = (guildId: string, guildJob = LEADER) =>
  GuildManager.getInstance().parseMsgGuildInfo(M_PLAYER_GUILD.of({ guildId, guildJob }));

beforeEach(async () => {
  await loadSampleContent();
  joinGuild(OWN);
});

/**
 * Places among the HUD's shown SimpleButtons, counted from 0. A button shown or hidden ahead of
 * them shifts both.
 */
const BUTTONS = { attack: 2, defence: 4 };

/** What a tap on each side's button leads to: an army selection, a question or a message. */
async function outcomesOf(hud: FightSceneUIBase): Promise<unknown[]> {
  // Both watchers start before the HUD is on its layer and tapped, so that no outcome is missed.
  const notices = watchNotices();
  const selections = recordData(EventName.OPEN_PREP_FIGHT_SELECT_PANEL);
  LayerManager.mainUILayer.addChild(hud);
  await settle();
  return [BUTTONS.attack, BUTTONS.defence].map((place) => {
    tap(shownIn(hud, SimpleButton)[place]);
    // Only a text longer than four characters counts as the question, which passes over short
    // labels in the same window.
    const [question] = Alert.getInstance().parent ? textsOf(Alert.getInstance()).filter((text) => text.length > 4) : [];
    // Left open, the question of the attack tap would still be found after the defence tap.
    Alert.close();
    // A selection goes before a notice, and a notice before a question. `splice(0)` empties the
    // record, so the second tap cannot read the selection of the first.
    return selections.splice(0)[0]?.battleType ?? notices()[0] ?? question;
  });
}

const OWN_CITY = '這是貴軍團的城池，不能進攻';
const STRIKE = '黃巾正要攻打此城，此時不能參與進攻';
const LEAVE_DEFENCE = '確定撤回在此城防守的部隊嗎？';
const LEAVE_ATTACK = '確定撤回在此城進攻的部隊嗎？';
const FOREIGN = '只有佔領或宣戰的軍團才能在都城部署部隊';
const DECLARER = '貴軍團已對此城宣戰，不能參與防守';

// A number is the `battleType` of the selection that opens, a text the notice or question. With
// side ATTACK, for example, the attack button opens 1002, while the defence button asks whether to
// withdraw the attacking armies. What a row sets beyond the named fields, such as `strikeTime`,
// goes into the city through `...city`.
test.each([
  { name: 'a free city', cityId: GATE, attack: 1002, defence: 1003 },
  { name: 'his own city', cityId: GATE, guildId: OWN, attack: OWN_CITY, defence: 1003 },
  { name: 'a city that is struck', cityId: GATE, strikeTime: 9, attack: STRIKE, defence: 1003 },
  { name: 'a battle that he attacks in', cityId: GATE, side: ATTACK, attack: 1002, defence: LEAVE_ATTACK },
  { name: 'a battle that he defends in', cityId: GATE, side: DEFENSE, attack: LEAVE_DEFENCE, defence: 1003 },
  { name: 'a foreign capital', cityId: CAPITAL, guildId: OTHER, attack: FOREIGN, defence: FOREIGN },
  { name: 'a capital under his declaration', cityId: CAPITAL, declareGuild: OWN, attack: 1002, defence: DECLARER },
])('$name in the country war', async ({ cityId, guildId = NOBODY, side = 0, attack, defence, ...city }) => {
  const war = CountryWarManager.getInstance();
  war.updateCities([CountryWarBaseSocketVo.of({ cityId, guildId, strikeName: '黃巾', ...city })]);
  war.fightVo = new FightVo();
  war.fightVo.setData(M_COUNTRY_WAR_BATTLE_FIELD.of({ cityId, guildId, side }));
  expect(await outcomesOf(new FightSceneUI())).toEqual([attack, defence]);
});

const OBSERVER = '貴軍團沒有城池，只能觀戰';
const OUT_OF_REACH = '此城不與貴軍團的城池相鄰';

// `held` is the one city of the player's guild; 0 matches none of the ids 1 to 5, so he may only
// watch. Holding 2, he reaches city 1 but not city 4.
test.each([
  { name: 'without a city', held: 0, cityId: 1, attack: OBSERVER, defence: OBSERVER },
  { name: 'in his own city', held: 2, cityId: 2, attack: LEAVE_DEFENCE, defence: 1007 },
  { name: 'in a linked city', held: 2, cityId: 1, attack: 1006, defence: LEAVE_ATTACK },
  { name: 'out of reach', held: 2, cityId: 4, attack: OUT_OF_REACH, defence: LEAVE_DEFENCE },
])('$name in the royal battle', async ({ held, cityId, attack, defence }) => {
  const war = RoyalBattleManager.getInstance();
  // All five cities are told, not just the one tapped, because the answer depends on what the
  // guild holds elsewhere.
  war.updateCities(
    [1, 2, 3, 4, 5].map((id) => PalaceCitySocketVo.of({ cityId: id, guildId: id === held ? OWN : NOBODY })),
  );
  war.fightVo = new RoyalBattleFightVo();
  war.fightVo.setData(M_WAR_PALACE_BATTLE_FIELD.of({ cityId }));
  expect(await outcomesOf(new RoyalBattleFightSceneUI())).toEqual([attack, defence]);
});

test("a city's menu follows its kind, its holder and the player's post", () => {
  const { INFO, DECLARE, FIGHT, SIGN } = CityMenuBtnType;
  const war = CountryWarManager.getInstance();
  // Each call tells the city anew before reading its menu, so the calls must not share an earlier
  // result. A city the manager does not know gives undefined and fails the comparison.
  const menu = (cityId: number, guildId: string, cityState: number) => {
    war.updateCities([CountryWarBaseSocketVo.of({ cityId, guildId, cityState })]);
    const city = war.getCityVo(cityId);
    return city && menuOf(city);
  };
  // Another guild's capital offers DECLARE in place of FIGHT until its state is FIGHTING; the gate
  // offers FIGHT even when SAFE.
  expect([
    menu(GATE, OTHER, CityState.SAFE),
    menu(CAPITAL, OWN, CityState.SAFE),
    menu(CAPITAL, OTHER, CityState.SAFE),
    menu(CAPITAL, OTHER, CityState.FIGHTING),
  ]).toEqual([
    [INFO, FIGHT, SIGN],
    [INFO, FIGHT, SIGN],
    [INFO, DECLARE, SIGN],
    [INFO, FIGHT, SIGN],
  ]);
  // The same gate loses SIGN once the player's post is 2 instead of 0.
  joinGuild(OWN, MEMBER);
  expect(menu(GATE, OTHER, CityState.SAFE)).toEqual([INFO, FIGHT]);
  // Player and city now both have guild '0'. Equal ids alone must not make the city his.
  joinGuild(NOBODY);
  expect([menu(GATE, NOBODY, CityState.SAFE), war.getCityVo(GATE)?.isMyCity]).toEqual([[INFO, FIGHT], false]);
});
