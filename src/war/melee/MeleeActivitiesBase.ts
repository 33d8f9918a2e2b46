/*
 * Turns configuration tables and server messages into plain fields and getters for the views of
 * the melee. Tables are kept as parsed rows, and getters combine them with the latest message
 * values whenever they are read, so tables and messages may arrive in either order. The handlers
 * for activeness, strike, center and donation replace their fields and then emit their own event;
 * listeners read the new state from the fields, since the event carries no data.
 */
import { GameManager } from '#core/app/GameManager';
import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import type {
  M_MELEE_ACTIVE_INFO,
  M_MELEE_ACTIVITY_INFO,
  M_MELEE_CENTER_PANEL,
  M_MELEE_DONATE_PANEL,
  M_MELEE_STRIKE_PANEL,
  MeleeActRankSocketVo,
} from '#protocol';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { RankAwardVo } from '../common/map/RankAwardVo';
import { MeleeActivityRankVo } from './MeleeActivityRankVo';
import { MeleeCitiesBase } from './MeleeCitiesBase';
import { MeleeStrikeCityVo } from './MeleeStrikeCityVo';

/** An award box for activeness. */
export interface MeleeBoxVo {
  id: number;
  /** The activeness that it needs. */
  limit: number;
  awardList: readonly PropsVo[];
}

export interface MeleeDonateTargetVo {
  /** The food wanted. */
  grassNum: number;
  awardList: readonly PropsVo[];
}

/** The `type` of a row of rank awards. */
const RANKED = { COUNTRY: 1, PLAYER: 2 };

/**
 * `map` makes a new array, so sorting leaves the message's own list as it was. The lowest rank
 * comes first.
 */
const toRanking = (places: readonly MeleeActRankSocketVo[]) =>
  places.map((place) => new MeleeActivityRankVo(place)).sort((one, other) => one.rank - other.rank);

/** The part of `MeleeManager` that keeps its activities and activeness. Times are server seconds. */
export abstract class MeleeActivitiesBase extends MeleeCitiesBase {
  static readonly EVENT_STRIKE_INFO_UPDATE = eventType('EVENT_STRIKE_INFO_UPDATE');
  static readonly EVENT_CENTER_INFO_UPDATE = eventType('EVENT_CENTER_INFO_UPDATE');
  static readonly EVENT_DONATE_INFO_UPDATE = eventType('EVENT_DONATE_INFO_UPDATE');
  static readonly EVENT_ACTIVE_INFO_UPDATE = eventType('EVENT_ACTIVE_INFO_UPDATE');

  /** The running activity, a `MELEE_ACT_ID`; 0 for none. */
  actId = 0;
  actStartTime = 0;
  actEndTime = 0;

  /** The player's activeness. */
  curlVal = 0;
  /** The highest box that he has claimed; 0 for none. */
  maxBox = 0;
  killVal = 0;
  ownerVal = 0;

  strikeCityList: readonly MeleeStrikeCityVo[] = [];
  strikeCountryRankList: readonly MeleeActivityRankVo[] = [];
  strikePlayerRankList: readonly MeleeActivityRankVo[] = [];

  centerOwnerNation = 0;
  centerDefNum = 0;
  centerEndTime = 0;
  centerCountryRankList: readonly MeleeActivityRankVo[] = [];
  centerPlayerRankList: readonly MeleeActivityRankVo[] = [];

  /** The food given so far, as decimal text, and how many have given. */
  donateGrassNum = '0';
  donateJoinNum = 0;
  donateCountryRankList: readonly MeleeActivityRankVo[] = [];
  donatePlayerRankList: readonly MeleeActivityRankVo[] = [];

  /**
   * Rewards stay as parsed entries here and become items only when a getter is read.
   */
  private boxRows: readonly { id: number; limit: number; reward: readonly AwardEntry[] }[] = [];
  private donateRow: { grass_num: number; reward: readonly AwardEntry[] } | undefined;
  private rankAwards: readonly RankAwardVo[] = [];

  parseBoxConfig(table: unknown): void {
    const rows = readTable(table, { limit: raw.number, reward: readAwards });
    // The order by id is what puts the highest box last in `activeBoxList`.
    this.boxRows = [...rows].map(([id, row]) => ({ id, ...row })).sort((one, other) => one.id - other.id);
  }

  parseDonateConfig(table: unknown): void {
    // Only the first row of the table is used. An empty table leaves the row undefined, and
    // `donateTargetVo` then answers with 0 food and no awards.
    [this.donateRow] = readTable(table, { grass_num: raw.number, reward: readAwards }).values();
  }

  parseRankConfig(table: unknown): void {
    this.rankAwards = [...mapTable(table, (id, row) => new RankAwardVo().parseConfigData(id, row)).values()];
  }

  /** 1 while the melee runs. */
  get actState(): number {
    const now = GameManager.getInstance().clientTime;
    // The start counts and the end does not: from 100 to 200 gives 1 at 100 and at 199, but 0 at
    // 200. Before any message both times are 0, which gives 0.
    return Number(this.actStartTime <= now && now < this.actEndTime);
  }

  /** The highest last. */
  get activeBoxList(): readonly MeleeBoxVo[] {
    // Builds new items at each read, so a caller that needs them repeatedly should hold on to the
    // list.
    return this.boxRows.map(({ id, limit, reward }) => ({ id, limit, awardList: AwardUtil.toItems(reward) }));
  }

  /** The activeness that the last box needs. */
  get maxLimit(): number {
    // The leading 0 is the answer for an empty table, where `Math.max` alone would give -Infinity.
    return Math.max(0, ...this.boxRows.map(({ limit }) => limit));
  }

  get activeBoxHasAward(): boolean {
    // Claims are tracked by the highest id alone, so a box at or below `maxBox` counts as claimed.
    // With `maxBox` 2 and activeness 60, box 3 with limit 50 gives true, while box 4 with limit 80
    // would not.
    return this.boxRows.some(({ id, limit }) => id > this.maxBox && limit <= this.curlVal);
  }

  /** What all countries together are to give. */
  get donateTargetVo(): MeleeDonateTargetVo {
    const { grass_num: grassNum, reward } = this.donateRow ?? { grass_num: 0, reward: [] };
    return { grassNum, awardList: AwardUtil.toItems(reward) };
  }

  get donateCountryAwardList(): readonly RankAwardVo[] {
    // Both award lists come from one table and are told apart by `type` alone; a row of another
    // type appears in neither.
    return this.rankAwards.filter(({ type }) => type === RANKED.COUNTRY);
  }

  get donatePlayerAwardList(): readonly RankAwardVo[] {
    return this.rankAwards.filter(({ type }) => type === RANKED.PLAYER);
  }

  /**
   * Emits nothing, unlike the other message handlers, so a view gets no news of these fields from
   * here.
   */
  parseMeleeActivityInfoMsg({ actId, startTime, endTime }: M_MELEE_ACTIVITY_INFO): void {
    this.actId = actId.value;
    this.actStartTime = startTime;
    this.actEndTime = endTime;
  }

  parseMeleeActiveInfoMsg({ curlVal, maxBox, killVal, ownerVal }: M_MELEE_ACTIVE_INFO): void {
    // The keys must match the field names exactly: after renaming a field, `Object.assign` would
    // still compile and fill a property that nobody reads.
    Object.assign(this, { curlVal, maxBox: maxBox.value, killVal, ownerVal });
    this.emit(MeleeActivitiesBase.EVENT_ACTIVE_INFO_UPDATE);
  }

  parseMeleeActivitySkikeMsg({ cityInfo, nationRank, playerRank }: M_MELEE_STRIKE_PANEL): void {
    this.strikeCityList = cityInfo.map((city) => new MeleeStrikeCityVo(city));
    this.strikeCountryRankList = toRanking(nationRank);
    this.strikePlayerRankList = toRanking(playerRank);
    // Emitted last, so that listeners find the cities and both rankings from the same message.
    this.emit(MeleeActivitiesBase.EVENT_STRIKE_INFO_UPDATE);
  }

  parseMeleeActivityCenterMsg(message: M_MELEE_CENTER_PANEL): void {
    this.centerOwnerNation = message.ownerNation.value;
    this.centerDefNum = message.defNum;
    this.centerEndTime = message.endTime;
    this.centerCountryRankList = toRanking(message.nationRank);
    this.centerPlayerRankList = toRanking(message.playerRank);
    this.emit(MeleeActivitiesBase.EVENT_CENTER_INFO_UPDATE);
  }

  parseMeleeActivityDonateMsg({ grassNum, joinNum, nationRank, playerRank }: M_MELEE_DONATE_PANEL): void {
    // Kept as text, so it has to be converted before it is compared with the numeric `grassNum` of
    // the target.
    this.donateGrassNum = grassNum.toString();
    this.donateJoinNum = joinNum;
    this.donateCountryRankList = toRanking(nationRank);
    this.donatePlayerRankList = toRanking(playerRank);
    this.emit(MeleeActivitiesBase.EVENT_DONATE_INFO_UPDATE);
  }
}
