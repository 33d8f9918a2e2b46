/*
 * Checks the state rules of the city defense without a server. Sent messages are recorded instead
 * of going out, and answers are handed in through receiveMsg(), so a test decides what arrives and
 * in which order; events on the bus take the place of taps. Within a test, steps build on the
 * state that earlier ones left in the managers.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { PrepFightDefenseManager } from '#battle/prebattle/kinds/formations/PrepFightDefenseManager';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { RoleManager } from '#core/role/RoleManager';
import {
  C_DEFENSE_DISPOSE,
  DefenseStateType,
  M_DEFENSE_DISPOSE,
  M_DEFENSE_PLAYER_INFO,
  M_DEFENSE_START,
  M_DEFENSE_TABLE_INFO,
  M_FIGHT_DEFENSE_CITY,
  M_INQUIRE_DEFENSE_CITY_INFO,
} from '#protocol';
import { loadSampleContent } from '#testing/content';
import { watchNotices } from '#testing/notices';
import { FIVE } from '#testing/selection';
import { recordData, recordEvents } from '#testing/watch';
import { DefenseCityController } from './control/DefenseCityController';
import { DefenseController } from './control/DefenseController';
import { DefenseManager } from './DefenseManager';

const ME = '77';
const [CENTER, TOWN, OTHER_TOWN] = [1, 3, 4];
const OWN_COUNTRY = 1;

const bus = () => GameDispatcher.getInstance();
const defense = () => DefenseManager.getInstance();
const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const tellCity = (cityId: number, country: number, playerId: string) =>
  receive(M_DEFENSE_TABLE_INFO.of({ defenseCityList: [{ cityId, country, playerId }] }));
/**
 * With canFightTime at 0 the team is not resting.
 */
const tellTeam = (id: number, canFightTime = 0) =>
  receive(
    M_DEFENSE_PLAYER_INFO.of({ country: OWN_COUNTRY, defenseTeamList: [{ id, generalList: FIVE, canFightTime }] }),
  );
const answerCity = (cityId: number, fightSuccTimes = 0) =>
  receive(M_INQUIRE_DEFENSE_CITY_INFO.of({ cityId, fightSuccTimes, counsellorData: {} }));

let sent: object[];

beforeEach(async () => {
  await loadSampleContent();
  for (const controller of [DefenseController, DefenseCityController]) controller.getInstance().init();
  RoleManager.getInstance().roleInfo.playerID = ME;
  sent = [];
  // push() returns the new length, at least 1, so the mocked send() records the message and
  // reports true.
  vi.spyOn(SocketProxy.getInstance(), 'send').mockImplementation((message) => sent.push(message) > 0);
});

test('a defended city is lost to another country only', () => {
  tellTeam(1);
  const lost: number[] = [];
  defense().addEventListener(DefenseManager.EVENT_DEFENSE_CITY_BEATTACK, ({ data }) => lost.push(data), lost);
  // Of these five changes the fourth alone is a loss: the second hands the city to a countryman,
  // and by the fifth it was no longer the player's.
  for (const [country, playerId] of [
    [OWN_COUNTRY, ME],
    [OWN_COUNTRY, '5'],
    [OWN_COUNTRY, ME],
    [2, '6'],
    [3, '7'],
  ] as const) {
    tellCity(TOWN, country, playerId);
  }
  // News of a city that has not come up before must not count as a loss either.
  tellCity(99, 2, '6');
  expect([lost, defense().getCityVo(TOWN)?.playerId]).toEqual([[TOWN], '7']);
});

test('only a city that the player has asked for opens the city panel', () => {
  // No HUD exists in this test, so the getter would give false, and answers open the panel only
  // while the map is shown.
  const onMap = vi.spyOn(DefenseController.getInstance(), 'isMapShown', 'get').mockReturnValue(true);
  const opened = recordEvents([EventName.OPEN_DEFENSE_CITY_INFO_PANEL]);
  const shown = () => [opened.length, defense().showCityInfoVo?.cityId, defense().showCityInfoVo?.fightSuccTimes];
  const ask = (cityId: number) => bus().emit(EventName.SEND_DEFENSE_CITY_INFO, cityId);
  const asked = recordData(EventName.SEND_DEFENSE_CITY_INFO);
  ask(OTHER_TOWN);
  ask(TOWN);
  // Both requests are out before the first answer. The later one replaced the earlier, so this
  // answer is dropped and the next opens the panel.
  answerCity(OTHER_TOWN);
  answerCity(TOWN, 1);
  expect(shown()).toEqual([1, TOWN, 1]);

  tellCity(TOWN, 2, '6');
  tellCity(CENTER, 2, '6');
  tellCity(OTHER_TOWN, 2, '6');
  // The first two entries are the test's own requests. The shown city is asked for again when it
  // changes and when the centre does, but not for the other town.
  expect(asked.slice(2)).toEqual([TOWN, TOWN]);
  // A refresh replaces the data of the open panel without opening it a second time.
  answerCity(TOWN, 2);
  answerCity(OTHER_TOWN, 3);
  expect(shown()).toEqual([1, TOWN, 2]);
  // With the shown city cleared, a late answer must not bring it back.
  defense().showCityInfoVo = undefined;
  answerCity(TOWN, 4);
  expect(shown()).toEqual([1, undefined, undefined]);

  ask(TOWN);
  onMap.mockReturnValue(false);
  // An answer that arrives while the map is hidden uses up the request, so the next one opens
  // nothing although the map is back.
  answerCity(TOWN);
  onMap.mockReturnValue(true);
  answerCity(TOWN);
  expect(shown()).toEqual([1, undefined, undefined]);
});

test('award tiers stand by what can be done with them, and start afresh after the event', () => {
  const reward = [{ tid: 100002, num: 1 }];
  defense().parseCityAwards({ 1: { dup_num: 10, reward }, 2: { dup_num: 5, reward }, 3: { dup_num: 20, reward } });
  const dots = recordEvents([EventName.THING_TIP_ADD, EventName.THING_TIP_REMOVE]);
  const tell = (fightSuccTimes: number, ...hadGainFightSucc: number[]) => {
    // Emptied in place, so the last entry belongs to the message that follows.
    dots.length = 0;
    receive(M_DEFENSE_PLAYER_INFO.of({ country: OWN_COUNTRY, fightSuccTimes, hadGainFightSucc }));
    return [defense().cityAwardConfigList.map(({ targetTimes }) => targetTimes), dots.at(-1)];
  };
  // Claimable tiers come first, then those not reached, then the claimed. With 12 wins 5 and 10
  // are claimable; with 7 and tier 2 claimed, nothing is, and the dot goes. The third message
  // lists no claims, yet tier 2 stays claimed: claims add up within an event.
  expect([tell(12), tell(7, 2), tell(10)]).toEqual([
    [[5, 10, 20], EventName.THING_TIP_ADD],
    [[10, 20, 5], EventName.THING_TIP_REMOVE],
    [[10, 20, 5], EventName.THING_TIP_ADD],
  ]);
  const { UnOpen, Ready, Start } = DefenseStateType;
  const enter = (state: DefenseStateType) => {
    receive(M_DEFENSE_START.of({ state }));
    return [defense().succTimes, defense().cityAwardIdList];
  };
  expect([enter(Start), enter(UnOpen)]).toEqual([
    [10, [2]],
    [0, []],
  ]);
  // The last battle ends after the event.
  tell(11, 2);
  // Ready clears what came in after the end, so it does not count towards the next event.
  expect(enter(Ready)).toEqual([0, []]);
  tell(12, 1);
  // Start repeated within one event keeps wins and claims.
  expect([enter(Start), enter(Start)]).toEqual(Array(2).fill([12, [1]]));
  // The player was not there when it ended.
  expect(enter(Ready)).toEqual([0, []]);

  tell(12, 1, 2);
  expect(enter(Start)).toEqual([12, [1, 2]]);
  // He sleeps until the next one is under way.
  bus().emit(EventName.SOCKET_CLOSE);
  enter(Start);
  tell(6, 1);
  // Tier 2, claimed before the connection closed, is gone; claims told after the new start add up
  // again.
  expect(defense().cityAwardIdList).toEqual([1]);
  tell(7, 2);
  expect(defense().cityAwardIdList).toEqual([1, 2]);
});

test('a team begins to rest once: not when it is new, and not from rest to rest', () => {
  // Team 1 goes from 0 to 500, which begins a rest, and then to 900, which merely prolongs it.
  // Team 2 is resting when first seen, so it is never reported.
  const begun = [0, 500, 900].map((time, index) => {
    defense().parseDefensePlayerInfoMsg(
      M_DEFENSE_PLAYER_INFO.of({
        defenseTeamList: [
          { id: 1, canFightTime: time },
          { id: 2, canFightTime: 100 + index },
        ],
      }),
    );
    const id = defense().showCdFormationId;
    // Cleared so that the next round reports its own change alone.
    defense().showCdFormationId = 0;
    return id;
  });
  expect(begun).toEqual([0, 1, 0]);
});

test('all three teams are saved, and the saved ones come back after a refusal', () => {
  const said = watchNotices();
  tellTeam(3);
  bus().emit(EventName.DEFENSE_FORMATION_SAVE);
  const empty = { counsellorId: 0, generalList: [] };
  // Teams 1 and 2 were never set, yet they go out as empty rows.
  const defenseTeamList = [
    { teamId: 1, ...empty },
    { teamId: 2, ...empty },
    { teamId: 3, counsellorId: 0, generalList: FIVE },
  ];
  expect(sent).toEqual([C_DEFENSE_DISPOSE.of({ defenseTeamList })]);
  const selection = PrepFightDefenseManager.getInstance();
  // Index 2 is team 3. Emptying it acts as an edit that is not saved, which the result 0 has to
  // undo.
  selection.formationData[2] = [];
  receive(M_DEFENSE_DISPOSE.of({ result: 0 }));
  expect([selection.formationData[2], said()]).toEqual([FIVE, ['隊伍沒有保存，已恢復為原來的編排']]);
});

test('an attack starts with the whole team, if the server and the client know of it', () => {
  const said = watchNotices();
  const battles = recordData(EventName.PREP_FIGHT_SELECT_OVER);
  tellTeam(2);
  // The server refuses the first attack; the second is granted, but the client has no team 3. Each
  // gives a notice, and the third starts the battle.
  for (const [teamId, result] of [
    [2, 0],
    [3, 1],
    [2, 1],
  ]) {
    bus().emit(EventName.SEND_DEFENSE_CITY_FIGHT, { cityId: TOWN, teamId });
    receive(M_FIGHT_DEFENSE_CITY.of({ cityId: TOWN, teamId, result }));
  }
  // A second tap was faster than the first answer.
  receive(M_FIGHT_DEFENSE_CITY.of({ cityId: TOWN, teamId: 2, result: 1 }));
  // The repeated answer has added neither a notice nor a second battle.
  expect(said()).toEqual(Array(2).fill('現在不能進攻這座城池'));
  expect(battles).toEqual([{ cityId: TOWN, battleType: 21, masterIdList: FIVE }]);
});
