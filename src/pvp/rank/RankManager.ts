import { singleton } from '#core/lib/singleton';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Emitter, eventType } from '#engine';
import type { M_BE_WORSHIPED, M_HAS_WORSHIPED_PLAYER, M_RANK_LIST, M_RANK_PLAYER, M_WORSHIP_PLAYER } from '#protocol';
import { RankConst } from './RankConst';
import { RankVo } from './RankVo';

/** A row as worship knows it. */
export interface WorshipTarget {
  type: number;
  playerId: string;
  generalId: number;
}

/** The player's own place on a list, 0 for none, and the value that is ranked. */
interface Standing {
  place: number;
  value: number;
}

const UNRANKED: Standing = { place: 0, value: 0 };
const keyOf = ({ type, playerId, generalId }: WorshipTarget) => `${type}_${playerId}_${generalId}`;

/** The leaderboards, the player's place on each, and who has worshipped whom. */
export class RankManager extends Emitter {
  /** For a list, by its type. */
  static readonly RANK_REQ = eventType<number>('RANK_REQ');
  /** For the player's own place on a list. */
  static readonly RANK_SELF_REQ = eventType<number>('RANK_SELF_REQ');
  static readonly MO_BAI_REQ = eventType<WorshipTarget>('MO_BAI_REQ');
  /** A list, a place or a worship has come. */
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');

  /** The list that the panel shows. */
  type: number = RankConst.PAGE_LV;
  /** By whom the player was worshipped and on which list, the oldest first. They wait to be shown. */
  readonly noticeList: { type: number; playerName: string }[] = [];

  private readonly lists = new Map<number, readonly RankVo[]>();
  private readonly stale = new Set<number>();
  private readonly standings = new Map<number, Standing>();
  private worshipped = new Set<string>();

  static getInstance(): RankManager {
    return singleton(RankManager);
  }

  /** The award package for one worship. */
  get moBaiAwardId(): number {
    return SysParamManager.numberOf(SysParamConst.MO_BAI_AWARD);
  }

  getList(type: number): readonly RankVo[] {
    return this.lists.get(type) ?? [];
  }

  /** It was never fetched, or has changed since. */
  needsList(type: number): boolean {
    return !this.lists.has(type) || this.stale.has(type);
  }

  getStanding(type: number): Standing {
    return this.standings.get(type) ?? UNRANKED;
  }

  hasWorshipped(target: WorshipTarget): boolean {
    return this.worshipped.has(keyOf(target));
  }

  parseDataMsg({ type: { value: type }, rankInfoList }: M_RANK_LIST): void {
    const rows = rankInfoList.map((info, index) => new RankVo().parseMsgData(index + 1, info, type));
    this.lists.set(type, rows);
    this.stale.delete(type);
    this.emit(RankManager.UPDATE_DATA);
  }

  parseDataPlayerMsg({ type, id, val }: M_RANK_PLAYER): void {
    this.standings.set(type.value, { place: id, value: val });
    this.emit(RankManager.UPDATE_DATA);
  }

  setUpdateMap(type: number): void {
    this.stale.add(type);
  }

  parseMoBaiListMsg({ worshipInfoList }: M_HAS_WORSHIPED_PLAYER): void {
    const targets = worshipInfoList.flatMap(({ type, playerList }) =>
      playerList.map(({ playerId, genaralId }) =>
        keyOf({ type: type.value, playerId: playerId.toString(), generalId: genaralId }),
      ),
    );
    this.worshipped = new Set(targets);
    this.emit(RankManager.UPDATE_DATA);
  }

  parseMoBaiPlayerMsg({ type, playerId, generalId }: M_WORSHIP_PLAYER): void {
    this.worshipped.add(keyOf({ type: type.value, playerId: playerId.toString(), generalId }));
    this.emit(RankManager.UPDATE_DATA);
  }

  parseMoBaiNoticeMsg({ beWorshipedInfoList }: M_BE_WORSHIPED): void {
    this.noticeList.push(...beWorshipedInfoList.map(({ type, name }) => ({ type: type.value, playerName: name })));
  }
}
