/*
 * Checks the fight refusals as a table, then runs the three panels in an entered HUD by feeding
 * messages to the manager and reading what is shown. The tests share one DefenseManager, so those
 * that depend on the player's country set it first. After a panel is opened, settle is awaited;
 * later messages are expected to show without a wait.
 */
import { expect, test } from 'vitest';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import type { PlainFields } from '#core/codec/index';
import { RoleManager } from '#core/role/RoleManager';
import { stage } from '#engine';
import { MonsterHeadGrid } from '#generals/shared/MonsterHeadGrid';
import {
  type DefenseCityInfoSocketVo,
  DefenseStateType,
  M_DEFENSE_PLAYER_INFO,
  M_DEFENSE_TABLE_INFO,
  M_INQUIRE_DEFENSE_CITY_INFO,
  MeleeCityState,
} from '#protocol';
import { shownIn } from '#testing/find';
import { firstShown } from '#testing/generals';
import { enterHud, settle } from '#testing/hud';
import { screenshot, tap } from '#testing/screen';
import { recordData, textsOf } from '#testing/watch';
import { DefenseCityInfoVo } from '../DefenseCityInfoVo';
import { DefenseManager } from '../DefenseManager';
import { DefenseCityAwardItem } from './DefenseCityAwardItem';
import { DefenseCityInfoPanel } from './DefenseCityInfoPanel';
import { DefenseSelectCityItem } from './DefenseSelectCityItem';
import { fightRefusal } from './fightRefusal';

/**
 * The player belongs to country 2, so 1 serves as a foreign one.
 */
const [OWN, FOREIGN] = [2, 1];
const [ME, OTHER, NOBODY] = ['77', '5', '0'];
const { Ready, Start } = DefenseStateType;
const { CALM, FIGHT } = MeleeCityState;

const defense = () => DefenseManager.getInstance();
const bus = () => GameDispatcher.getInstance();

// A row gives the state of the event, the city's country, its holder, the city's own state and the
// expected refusal. The second row pairs a foreign country with the player's own id, which shows
// that the holder is checked before the country. In the fifth row FIGHT brings no refusal, as that
// state counts only outside Ready.
test.each([
  [Ready, OWN, ME, FIGHT, 'isOwn'],
  [Start, FOREIGN, ME, FIGHT, 'isOwn'],
  [Ready, OWN, OTHER, FIGHT, 'isCountrys'],
  [Start, OWN, OTHER, FIGHT, 'isCountrys'],
  [Ready, OWN, NOBODY, FIGHT, undefined],
  [Ready, FOREIGN, NOBODY, FIGHT, 'onlyOwnNow'],
  [Ready, FOREIGN, OTHER, CALM, 'onlyOwnNow'],
  [Start, OWN, NOBODY, FIGHT, 'isEmbattled'],
  [Start, OWN, NOBODY, CALM, undefined],
  [Start, FOREIGN, OTHER, FIGHT, 'isEmbattled'],
  [Start, FOREIGN, OTHER, CALM, undefined],
])('in state %i, a city of country %i held by %s in state %i: %s', (actState, country, playerId, state, refusal) => {
  Object.assign(defense(), { actState, country: OWN });
  RoleManager.getInstance().roleInfo.playerID = ME;
  expect(fightRefusal({ country, playerId, state })).toBe(refusal);
});

test('the list of cities names only those holders whom the player may know', async () => {
  await enterHud();
  // Hands the message straight to the manager's parser, without the socket.
  const tell = (...defenseCityList: Partial<PlainFields<DefenseCityInfoSocketVo>>[]) =>
    defense().parseDefenseTabelInfoMsg(M_DEFENSE_TABLE_INFO.of({ defenseCityList }));
  // The tag in the name has to appear as plain text, and gameId 3 as the prefix [3].
  const holder = { playerId: OTHER, gameId: 3, playerName: '<b>甲' };
  defense().country = OWN;
  tell({ cityId: 1, country: 4 }, { cityId: 2, country: FOREIGN, ...holder }, { cityId: 3, country: FOREIGN });
  tell({ cityId: 6, country: OWN, ...holder }, { cityId: 7, country: OWN });
  bus().emit(EventName.OPEN_DEFENSE_CITY_SELECT_PANEL);
  await settle();
  // Pairs the city id of the first five rows with the third text of the row, the holder.
  const rows = () =>
    shownIn(stage, DefenseSelectCityItem)
      .slice(0, 5)
      .map((row) => [row.data.cityId, textsOf(row)[2]]);
  const known = '[3]<b>甲';
  // The centre leads, then come the player's cities 6 and 7, then 2 and 3. City 2 has a holder,
  // but he is not to be known yet, while 3 and 7 have none.
  expect(rows()).toEqual([
    [1, '無'],
    [6, known],
    [7, '無'],
    [2, '???'],
    [3, '無'],
  ]);
  // City 1 passes to the player's country, which also reveals the holder of city 2, though nothing
  // was told about city 2 itself. This holds only if a change of country redraws all rows. The
  // order stays as it was.
  tell({ cityId: 3, country: FOREIGN, ...holder }, { cityId: 1, country: OWN, ...holder });
  expect(rows().map(([, name]) => name)).toEqual([known, known, '無', known, known]);
  await screenshot('defense-cities');
});

test('the city panel shows a known holder with his generals, and keeps a hidden one secret', async () => {
  await enterHud();
  defense().country = OWN;
  const general = { generalId: 9, tid: 1005, level: 40 };
  const show = (holder: object) => {
    // With no name in holder, the id '5' still stands, so the city counts as hidden and not as
    // empty.
    const city = { cityId: 2, country: FOREIGN, counsellorData: {}, playerId: OTHER, ...holder };
    defense().showCityInfoVo = new DefenseCityInfoVo(M_INQUIRE_DEFENSE_CITY_INFO.of(city));
  };
  const occupyTime = GameManager.getInstance().clientTime - 3 * 3600 - 60;
  const details = { attrVal: 150, fightSuccTimes: 6, flag: 1, occupyTime };
  // The entry with the tid 999_999 sits between two good ones, to check that it does not upset its
  // neighbours.
  show({ playerName: '<b>甲', gameId: 3, ...details, generalList: [general, { tid: 999_999 }, general] });
  bus().emit(EventName.OPEN_DEFENSE_CITY_INFO_PANEL);
  await settle();
  await screenshot('defense-city-known');
  const panel = firstShown(DefenseCityInfoPanel);
  expect(textsOf(panel)).toEqual(expect.arrayContaining(['[3]<b>甲', '3小時1分', '取勝6次', '全屬性+1.5%']));
  const asked = recordData(EventName.SEND_OTHER_MASTER_INFO);
  for (const head of shownIn(panel, MonsterHeadGrid)) tap(head);
  // Two requests are expected from three generals and an adviser: neither the middle entry nor the
  // adviser without data may ask for anything.
  expect(asked).toEqual(Array(2).fill({ playerId: OTHER, generalId: general.generalId }));

  // The panel is still open, so the new city has to be drawn in place and the old name has to
  // vanish.
  show({});
  expect(textsOf(panel)).toEqual(expect.arrayContaining(['???', '取勝???次']));
  expect(textsOf(panel).join()).not.toContain('甲');
  panel.close();
  expect(defense().showCityInfoVo).toBeUndefined();
});

test('the open awards follow the wins and claims that the server tells', async () => {
  await enterHud();
  bus().emit(EventName.OPEN_DEFENSE_CITY_AWARD_PANEL);
  await settle();
  const claimable = () => shownIn(stage, DefenseCityAwardItem).map(({ claimButton }) => claimButton.hasBubble);
  const tell = (...hadGainFightSucc: number[]) =>
    defense().parseDefensePlayerInfoMsg(M_DEFENSE_PLAYER_INFO.of({ fightSuccTimes: 1, hadGainFightSucc }));
  tell();
  // One win makes only the first award claimable; once 1 is told as claimed, no bubble is left.
  expect(claimable()).toEqual([true, false, false]);
  tell(1);
  expect(claimable()).toEqual([false, false, false]);
});
