import type { MeleeFightSocketVo } from '#protocol';

/** A general in the fight at a city. */
export class MeleeFightVo {
  generalId: number;
  /** His template. */
  generalTid: number;
  /** Decimal text. */
  playerId: string;
  playerName: string;
  country: number;
  /** A `MeleeGeneralState`. */
  state: number;
  level: number;
  upgrade: number;
  awake: number;
  /** 1 for the copy of a divided general. */
  isDivide: number;
  /** The player's title. */
  title: number;

  constructor(fighter: MeleeFightSocketVo) {
    this.generalId = fighter.generalId;
    this.generalTid = fighter.generalTid;
    this.playerId = fighter.playerId.toString();
    this.playerName = fighter.playerName;
    this.country = fighter.country.value;
    this.state = fighter.state.value;
    this.level = fighter.level.value;
    this.upgrade = fighter.upgrade.value;
    this.awake = fighter.awake.value;
    this.isDivide = fighter.isDivide.value;
    this.title = fighter.playerTitle;
  }
}
