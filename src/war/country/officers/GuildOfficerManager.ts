/*
 * Keeps two sets of data apart: the tiers and their posts from the config table, and the active
 * tier with its holders from the server's message. Each parse replaces its map as a whole.
 * REQ_DATA and UPDATE_DATA are events on this object, the first emitted by the panel and answered
 * by the controller, the second sent when new holders are in.
 */
import { raw } from '#core/config/raw';
import { readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { M_COUNTRY_WAR_JOB } from '#protocol';
import type { GuildOfficerBaseVo, GuildOfficerTypeBaseVo, GuildOfficerVo } from './GuildOfficerVos';

const SHAPE = {
  type: raw.number,
  active: raw.number,
  officerList: raw.list(raw.record({ tid: raw.number, name: raw.text, addDes: raw.text })),
};

/** The posts of a guild in the country war, and their holders. */
export class GuildOfficerManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** Ask the server for tier and holders. */
  static readonly REQ_DATA = eventType('REQ_DATA');

  /** The tier that the player's guild has reached; 0 for none. */
  activeType = 0;
  private tiers: ReadonlyMap<number, GuildOfficerTypeBaseVo> = new Map();
  /**
   * Keyed by the post's tid, which the message calls rank.
   */
  private holders: ReadonlyMap<number, GuildOfficerVo> = new Map();

  static getInstance(): GuildOfficerManager {
    return singleton(GuildOfficerManager);
  }

  parseConfigData(table: unknown): void {
    const tiers = [...readTable(table, SHAPE).values()].map(({ type, active, officerList }) => {
      // Each post gets the type of its tier, so a cell can check for the active tier from the post
      // alone.
      return { type, active, officerList: officerList.map((post) => ({ ...post, type })) };
    });
    this.tiers = new Map(tiers.map((tier) => [tier.type, tier]));
  }

  parsePanelInfo({ type, playerJobList }: M_COUNTRY_WAR_JOB): void {
    this.activeType = type.value;
    this.holders = new Map(
      playerJobList.map(({ rank, playerName, playerAvatar }) => [
        rank.value,
        { tid: rank.value, playerName, playerAvatar },
      ]),
    );
    // Sent last, so listeners read the new tier and holders together.
    this.emit(GuildOfficerManager.UPDATE_DATA);
  }

  getOfficerTypeBaseVoByType(type: number): GuildOfficerTypeBaseVo | undefined {
    return this.tiers.get(type);
  }

  getOfficerListByType(type: number): readonly GuildOfficerBaseVo[] | undefined {
    return this.tiers.get(type)?.officerList;
  }

  /** Nothing for a vacant post. */
  getOfficerVoByTid(tid: number): GuildOfficerVo | undefined {
    return this.holders.get(tid);
  }

  getActiveByType(type: number): boolean {
    // An exact match: a tier below the reached one is not active either.
    return type === this.activeType;
  }
}
