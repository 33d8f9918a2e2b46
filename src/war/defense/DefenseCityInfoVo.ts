import type { MasterVo } from '#generals/data/MasterVo';
import type { M_INQUIRE_DEFENSE_CITY_INFO } from '#protocol';
import { contestMaster } from '#pvp/shared/shownMaster';

/** What the city panel shows of a city. A defender with an id and without a name is hidden from the player. */
export class DefenseCityInfoVo {
  readonly cityId: number;
  readonly country: number;
  /** A `MeleeCityState`. */
  readonly state: number;
  /** The defender's bonus in hundredths of a percent, whole so that it prints exactly. */
  readonly attrVal: number;
  /** "0" for nobody. */
  readonly playerId: string;
  /** Without his server. */
  readonly playerName: string;
  readonly gameId: number;
  /** The server second since which he holds the city. */
  readonly occupyTime: number;
  /** His successful fights. */
  readonly fightSuccTimes: number;
  /** Other than 0: the city has a mark. */
  readonly flag: number;
  /** His adviser, if he has one. */
  readonly counsellorData: MasterVo | undefined;
  /** An unknown template leaves its place empty. */
  readonly generalList: readonly (MasterVo | undefined)[];

  constructor(message: M_INQUIRE_DEFENSE_CITY_INFO) {
    this.cityId = message.cityId.value;
    this.country = message.country.value;
    this.state = message.state.value;
    this.attrVal = message.attrVal;
    this.playerId = message.playerId.toString();
    this.playerName = message.playerName;
    this.gameId = message.gameId;
    this.occupyTime = message.occupyTime;
    this.fightSuccTimes = message.fightSuccTimes.value;
    this.flag = message.flag.value;
    this.counsellorData = message.counsellorData.tid ? contestMaster(message.counsellorData) : undefined;
    this.generalList = message.generalList.map(contestMaster);
  }
}
