// Module 21: the city defense and its guessing game. Countries are 1 to 3 and 4 for no player's; city 1 is the centre;
// `gameId` is a player's server; times are server seconds.

import { Int8, Int16, Int64, question, record, reply, request } from '../core/codec/index';
import { WudaoGeneralInfoSocketVo } from './contest';
import { PropAwardSocketVo } from './items';

export class PlayerTeamInfoSocketVo extends record({
  id: Int16,
  counsellor: Number,
  generalList: [Number],
  /** The city where the team stands; 0: not placed. */
  state: Int16,
  canFightTime: Number,
}) {}

/** `state` is a `MeleeCityState`. */
export class DefenseCityInfoSocketVo extends record({
  cityId: Int16,
  country: Int8,
  playerId: Int64,
  gameId: Number,
  playerName: String,
  state: Int8,
  occupyTime: Number,
}) {}

export class DefenseRankCountrySocketVo extends record({ rank: Int16, occupyNum: Int16, country: Int8 }) {}

export class DefenseRankPlayerSocketVo extends record({
  rank: Int16,
  gameId: Number,
  playerId: Int64,
  playerName: String,
  country: Int8,
  succTime: Int16,
}) {}

export class DefenseDisposeTeamSocketVo extends record({
  teamId: Int16,
  counsellorId: Number,
  generalList: [Number],
}) {}

/** `odds` is the payout factor in hundredths. */
export class GuessOddsSocketVo extends record({ ansId: Int8, odds: Int16 }) {}

export class DefenseGuessInfoSocketVo extends record({
  id: Int16,
  /** The one bet on; 0: no bet yet. */
  answer: Int8,
  score: Number,
  /** Empty until the question is settled. */
  rightAnsList: [Int8],
  gamingOddsList: [GuessOddsSocketVo],
}) {}

export class GuessCityInfoSocketVo extends record({ cityId: Int16, country: Int8 }) {}

export class C_DEFENSE_GUESS_INFO extends question(21250) {}
export class M_DEFENSE_GUESS_INFO extends reply(21251, {
  myScore: Number,
  targetScore: Number,
  country: Int8,
  /** Merged by id. */
  infoList: [DefenseGuessInfoSocketVo],
}) {}

export class C_DEFENSE_GUESS_BATTLE extends question(21252) {}
export class M_DEFENSE_GUESS_BATTLE extends reply(21253, { cityList: [GuessCityInfoSocketVo], logList: [String] }) {}

export class C_DEFENSE_GUESS_ONE extends request(21254, { id: Int16, answer: Int8, score: Number }) {}
export class M_DEFENSE_GUESS_ONE extends reply(21255, { id: Int16, result: Int8 }) {}

export class C_ENTER_DEFENSE_TABLE extends request(21330) {}

export class C_QUIT_DEFENSE_TABLE extends request(21331) {}

export class M_DEFENSE_PLAYER_INFO extends reply(21332, {
  country: Int8,
  defenseTeamList: [PlayerTeamInfoSocketVo],
  fightSuccTimes: Int16,
  /** The award tiers that are claimed. */
  hadGainFightSucc: [Int16],
}) {}

export class M_DEFENSE_TABLE_INFO extends reply(21333, { defenseCityList: [DefenseCityInfoSocketVo] }) {}

export class C_DEFENSE_DISPOSE extends request(21334, { defenseTeamList: [DefenseDisposeTeamSocketVo] }) {}
export class M_DEFENSE_DISPOSE extends reply(21335, { result: Int8 }) {}

export class C_INQUIRE_DEFENSE_CITY_INFO extends question(21336, { cityId: Int16 }) {}
export class M_INQUIRE_DEFENSE_CITY_INFO extends reply(21337, {
  cityId: Int16,
  country: Int8,
  state: Int8,
  /** The city's bonus in ten-thousandths. */
  attrVal: Number,
  playerId: Int64,
  gameId: Number,
  /** Empty beside a `playerId` other than 0: the occupant is hidden. */
  playerName: String,
  occupyTime: Number,
  fightSuccTimes: Int16,
  /** A `tid` of 0 means no adviser. */
  counsellorData: WudaoGeneralInfoSocketVo,
  generalList: [WudaoGeneralInfoSocketVo],
  flag: Int8,
}) {}

export class C_FIGHT_DEFENSE_CITY extends request(21338, { cityId: Int16, teamId: Int16 }) {}
/** `result` 1: the attack may start. */
export class M_FIGHT_DEFENSE_CITY extends reply(21339, { cityId: Int16, teamId: Int16, result: Int8 }) {}

export class C_PROTECT_DEFENSE_CITY extends request(21340, { cityId: Int16, teamId: Int16 }) {}
export class M_PROTECT_DEFENSE_CITY extends reply(21341, { cityId: Int16, teamId: Int16, result: Int8 }) {}

export class C_DEFENSE_RANK extends question(21342) {}
export class M_DEFENSE_RANK extends reply(21343, {
  myOccupyNums: Int16,
  mySuccTime: Int16,
  countryRankList: [DefenseRankCountrySocketVo],
  playerRankList: [DefenseRankPlayerSocketVo],
}) {}

export class M_DEFENSE_START extends reply(21344, {
  /** A `DefenseStateType`, which lasts until `endTime`. */
  state: Int8,
  endTime: Number,
  /** 1: the player fights, 0: he may only guess. */
  isHadQualifications: Int8,
}) {}

export class M_DEFENSE_END extends reply(21345, {
  country: Int8,
  countryRank: Int16,
  playerRank: Int16,
  awardList: [PropAwardSocketVo],
}) {}

export class C_GAIN_FIGHT_SUCC extends request(21346, { id: Int16 }) {}
export class M_GAIN_FIGHT_SUCC extends reply(21347, { id: Int16, awardList: [PropAwardSocketVo] }) {}

export class M_DEFENSE_FIGHT_SUCC extends reply(21348, {
  playerId: Int64,
  gameId: Number,
  playerName: String,
  oldCountry: Int8,
}) {}

/** A kill streak; `killTypes` picks the banner. */
export class M_DEFENSE_SUCC_KILLS extends reply(21349, {
  playerId: Int64,
  gameId: Number,
  playerName: String,
  playerAvatar: Number,
  killTypes: Int8,
}) {}
