/*
 * Caches what the server sends about one viewed player and answers lookups by id, type or serving
 * general. The light lists choose the player: the sub-general list fills its map silently, then
 * the general list fills the other and raises the ready event. Detailed records are accepted for
 * that same player alone and are written into the objects already held. The single-general answer
 * takes another path: it builds a separate general and hands it out with its event, leaving both
 * maps as they were.
 */
import type { Int64 } from '#core/codec/index';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type {
  M_OTHER_GENERAL_PRE_INFO,
  M_OTHER_SINGLE_GENERAL,
  M_OTHER_SINGLE_GENERAL_INFO,
  M_OTHER_SINGLE_SUB_GENERAL_INFO,
  M_OTHER_SUB_GENERAL_PRE_INFO,
} from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { MasterVo } from './MasterVo';
import { compareGenerals, listByType } from './ordering';

/** The generals and sub-generals of the player who is being looked at. Full records complete light ones in place. */
export class OtherPlayerManager extends Emitter {
  /** The list of generals has arrived; the sub-generals, asked for first, are there already. */
  static readonly OTHER_PLAYER_READY = eventType('OTHER_PLAYER_READY');
  /** The answer to `SEND_OTHER_MASTER_INFO`: one general of any player, which is not kept here. */
  static readonly OTHER_MASTER_READY = eventType<MasterVo>('OTHER_MASTER_READY');
  static readonly UPDATE_OTHER_PALYER_MASTER = eventType<{ masterId: number }>('UPDATE_OTHER_PALYER_MASTER');
  static readonly UPDATE_OTHER_PALYER_SUB_MASTER = eventType<{ id: number }>('UPDATE_OTHER_PALYER_SUB_MASTER');

  /**
   * The id as text, so that ids are compared by value. While it is empty no detailed record is
   * accepted, since no player's id matches it.
   */
  private playerId = '';
  private readonly generals = new Map<number, MasterVo>();
  private readonly subGenerals = new Map<number, SubMasterVo>();

  static getInstance(): OtherPlayerManager {
    return singleton(OtherPlayerManager);
  }

  /** Empty before anybody was looked at. */
  get curPlayerId(): string {
    return this.playerId;
  }

  /**
   * This is the live map, not a copy: it is emptied and refilled when the next list arrives.
   */
  getMasterDic(): ReadonlyMap<number, MasterVo> {
    return this.generals;
  }

  getMasterVoById(id: number): MasterVo | undefined {
    return this.generals.get(id);
  }

  getMasterListByType(type: number): MasterVo[] {
    return listByType(this.generals.values(), type).sort(compareGenerals);
  }

  getSubMasterDic(): ReadonlyMap<number, SubMasterVo> {
    return this.subGenerals;
  }

  getSubMasterVoById(id: number): SubMasterVo | undefined {
    return this.subGenerals.get(id);
  }

  getSubMasterListByType(type: number): SubMasterVo[] {
    const order = SubMasterManager.getInstance();
    return listByType(this.subGenerals.values(), type).sort((a, b) => order.sortSubMaster(a, b));
  }

  /** Free sub-generals serve the general 0, which is also the id of every preview: they are nobody's. */
  getSubMasterVoByGeneralId(generalId: number): SubMasterVo | undefined {
    return generalId > 0 ? [...this.subGenerals.values()].find(({ generald }) => generald === generalId) : undefined;
  }

  parseOtherPlayerPreInfoMsg({ playerId, generalList }: M_OTHER_GENERAL_PRE_INFO): void {
    this.turnTo(playerId);
    // Needed even for the same player, for whom `turnTo` clears nothing: generals gone from the
    // new list would otherwise stay. Details loaded earlier go too, so each general is a summary
    // again.
    this.generals.clear();
    for (const info of generalList) this.generals.set(info.id, MasterVo.fromPreData(info, false));
    this.emit(OtherPlayerManager.OTHER_PLAYER_READY);
  }

  parseOtherPlayerDetailInfoMsg({ playerId, generalList }: M_OTHER_SINGLE_GENERAL_INFO): void {
    // An answer that arrives after the view has moved to another player is dropped here.
    if (playerId.toString() !== this.playerId) return;
    for (const info of generalList) {
      const general = this.generals.get(info.id) ?? new MasterVo();
      general.setData(info, false);
      this.generals.set(info.id, general);
    }
    // Only a message with exactly one general raises the event; with none or, say, three, the
    // records change silently.
    if (generalList.length !== 1) return;
    this.emit(OtherPlayerManager.UPDATE_OTHER_PALYER_MASTER, { masterId: generalList[0].id });
  }

  parseOtherPreSubMasterInfoMsg({ playerId, subGeneralList }: M_OTHER_SUB_GENERAL_PRE_INFO): void {
    this.turnTo(playerId);
    this.subGenerals.clear();
    for (const info of subGeneralList) this.ensureSubMaster(info.id).parsePreData(info, false);
  }

  parseOtherDetailSubMasterInfoMsg({ playerId, subGeneralList }: M_OTHER_SINGLE_SUB_GENERAL_INFO): void {
    if (playerId.toString() !== this.playerId) return;
    for (const info of subGeneralList) this.ensureSubMaster(info.id).parseData(info, false);
    if (subGeneralList.length !== 1) return;
    this.emit(OtherPlayerManager.UPDATE_OTHER_PALYER_SUB_MASTER, { id: subGeneralList[0].id });
  }

  parseOtherSingleMasterMsg({ playerId, generalInfo }: M_OTHER_SINGLE_GENERAL): void {
    const general = MasterVo.fromData(generalInfo, false);
    // `fromData` got no sub-general record, so the link is filled from the map, which holds the
    // viewed player's alone. For other players it stays undefined.
    if (playerId.toString() === this.playerId) general.subMasterVo = this.getSubMasterVoByGeneralId(general.id);
    this.emit(OtherPlayerManager.OTHER_MASTER_READY, general);
  }

  /** Two players' records never mix. */
  private turnTo(playerId: Int64): void {
    if (playerId.toString() === this.playerId) return;
    this.playerId = playerId.toString();
    this.generals.clear();
    this.subGenerals.clear();
  }

  /**
   * An id already held keeps its object, so details reach whoever holds the summary.
   */
  private ensureSubMaster(id: number): SubMasterVo {
    const subGeneral = this.subGenerals.get(id) ?? new SubMasterVo();
    this.subGenerals.set(id, subGeneral);
    return subGeneral;
  }
}
