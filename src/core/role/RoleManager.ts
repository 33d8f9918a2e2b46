/*
 * Keeps one player record for the whole run and fills it from the server's messages. Listeners can
 * hold on to the record, since a new login overwrites its fields and never replaces the object.
 * Changes are announced by the record's own setters; a level-up also opens its panel and is
 * reported.
 */
import { Emitter } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type { M_PLAYER_BASE_DATA } from '#protocol';
import { ChangeReportType } from '../app/ChangeReportType';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';
import { RoleVo } from './RoleVo';

/** Holds the record of the player who is logged in. */
export class RoleManager extends Emitter {
  readonly roleInfo = new RoleVo();

  static getInstance(): RoleManager {
    return singleton(RoleManager);
  }

  /** Fields that raise no event come first, so that the listeners of the others find them filled. */
  parseBaseDataMsg(data: M_PLAYER_BASE_DATA): void {
    // `Object.assign` writes the fields in the order given here, and each setter raises its events
    // at once. `satisfies` checks the names and types, which `Object.assign` would let pass.
    Object.assign(this.roleInfo, {
      playerID: data.playerId.toString(),
      serverId: data.gameId,
      isOpenGM: data.gm.value === 1,
      playerJob: data.job.value,
      playerMaxExp: data.maxExp.toString(),
      conveyorStone: data.undergroundStone,
      countryContribution: data.countryContribution,
      playerName: data.playerName,
      playerLvl: data.level.value,
      playerAvatarId: data.avatar,
      playerVipLvl: data.playerVipLvl.value,
      goldCoin: data.goldCoin,
      silverCoin: Number(data.silverCoin.toString()),
      foodGrass: Number(data.foodGrass.toString()),
      playerExp: data.exp.toString(),
      honor: data.honor,
      feats: data.feats,
      soul: data.soul,
      spar: data.spar,
      expedition: data.expedition,
      horseEssence: data.rideEssence,
      playerFight: data.power,
      guildContribution: data.guildContribution,
      tuPo: data.tupo,
      dream: data.mirage,
      royalMoney: data.palaceSilver,
      wuDao: data.wudao,
      ashram: data.trainPoint,
      headFrame: data.frame,
      title: data.title,
    } satisfies Partial<RoleVo>);
  }

  updatePlayerExp(_source: number, curExp: string, _addExp: string): void {
    this.roleInfo.playerExp = curExp;
  }

  updatePlayerLvl(level: number, maxExp: string, awards: PropsVo[]): void {
    // Must be taken before the level is overwritten: from 11 to 13 gives 2, afterwards it would be
    // 0.
    const addLv = level - this.roleInfo.playerLvl;
    this.roleInfo.playerMaxExp = maxExp;
    this.roleInfo.playerLvl = level;
    GameDispatcher.getInstance().emit(EventName.OPEN_LEVEL_UP_PANEL, { list: awards, addLv });
    WebInterfaceUtil.changeReport(ChangeReportType.LEVEL_UP);
  }

  /** "[5]name": a player's id ends in its server's number, which runs 3 ahead where the sixth digit from the end is 1. */
  getSerPlayerName(name: string, playerId: { toString(): string }): string {
    if (!name) return '';
    const id = playerId.toString();
    const number = Number(id.slice(-4));
    // Id 5100010 ends in 0010 and has a 1 as its sixth digit from the end, so 10 - 3 gives
    // "[7]name". Id 5100002 would give -1 and is raised to 1. An id shorter than six digits keeps
    // its number.
    return `[${id.at(-6) === '1' ? Math.max(1, number - 3) : number}]${name}`;
  }
}
