/*
 * Holds the state of one family's super pub and answers whether something in it can be drawn or
 * bought. The two parse methods fill the types and the shops from config tables; until they run,
 * lookups by type give undefined and the bubble checks give false. The server's pushes then set
 * the score and the log. A push changes the state before its event is emitted, so a listener that
 * reads the getters sees the new values. Whether a draw is possible is worked out from the bag at
 * each call, not stored.
 */
import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { M_PUB_SUPER_LOG_UPDATE, M_PUB_SUPER_PANEL } from '#protocol';
import type { PubFamily } from '../PubFamily';
import { DrawLog } from './DrawLog';
import type { DrawLogVo } from './DrawLogVo';
import { SuperPubConfigVo, type SuperPubScoreConfigVo } from './SuperPubConfigVo';
import { SuperPubLogVo } from './SuperPubLogVo';

interface OfType {
  masterType: number;
}

const readGoods = raw.record({ tid: raw.number, num: raw.number, score: raw.number, color: raw.number });

/** The super pub of one family: a pool and a score shop for each general type, one score and one log for all. */
export abstract class SuperPubManagerBase extends Emitter {
  static readonly OPEN_SUPER_PUB_DETAIL_PANEL = eventType<{ pubId: number }>('OPEN_SUPER_PUB_DETAIL_PANEL');
  static readonly OPEN_SUPER_PUB_PICTURE_PANEL = eventType<OfType>('OPEN_SUPER_PUB_PICTURE_PANEL');
  static readonly OPEN_SUPER_PUB_AWARD_PANEL = eventType<OfType>('OPEN_SUPER_PUB_AWARD_PANEL');
  static readonly REQ_SUPER_PUB_DRAW = eventType<OfType>('REQ_SUPER_PUB_DRAW');
  /** The result of a draw has been shown to its end. */
  static readonly REQ_SUPER_PUB_DRAW_EFFECT = eventType('REQ_SUPER_PUB_DRAW_EFFECT');
  static readonly REQ_SUPER_PUB_SCORE_AWARD = eventType<OfType & { tid: number }>('REQ_SUPER_PUB_SCORE_AWARD');
  static readonly REQ_SUPER_PUB_LOG = eventType('REQ_SUPER_PUB_LOG');
  static readonly UPDATE_SUPER_PUB_DATA = eventType('UPDATE_SUPER_PUB_DATA');
  static readonly UPDATE_SUPER_PUB_LOG = eventType('UPDATE_SUPER_PUB_LOG');
  static readonly SUPER_PUB_DRAW_BACK = eventType('SUPER_PUB_DRAW_BACK');

  private types: SuperPubConfigVo[] = [];
  private shops: SuperPubScoreConfigVo[] = [];
  private points = 0;
  private readonly log = new DrawLog();

  protected abstract get family(): PubFamily;

  get score(): number {
    return this.points;
  }

  /**
   * Replaces the whole list, so parsing again leaves no old type behind.
   */
  parseConfig(table: unknown): void {
    const types = mapTable(table, (type, row) => new SuperPubConfigVo(type, row));
    this.types = [...types.values()].sort((a, b) => a.type - b.type);
  }

  parseScoreConfig(table: unknown): void {
    const rows = readTable(table, { name: raw.text, award: raw.list(readGoods) });
    // The colour decides only where the scores are equal and their difference is 0: goods of score
    // 100 and colour 5, 300 and 4, 300 and 5 come out as 300/5, 300/4, 100/5.
    this.shops = [...rows].map(([type, { name, award }]) => ({
      type,
      typeName: name,
      propsList: award.sort((a, b) => b.score - a.score || b.color - a.color),
    }));
  }

  /**
   * Takes the full state, so the log is replaced and not merged. The score is read as unsigned:
   * -25536 in 16 bits counts as 40000. The family's manager checks its bubble last, when the new
   * score is in place.
   */
  updatePubDetailData({ score, pubSuperLog }: M_PUB_SUPER_PANEL): void {
    this.log.replace(pubSuperLog.map((record) => new SuperPubLogVo(record)));
    this.points = score.unsigned;
    this.emit(SuperPubManagerBase.UPDATE_SUPER_PUB_DATA);
    this.family.manager.checkBubble();
  }

  /**
   * Merges the entries into the log that is there, and leaves the score as it is.
   */
  updatePubLog({ pubSuperLog }: M_PUB_SUPER_LOG_UPDATE): void {
    this.log.merge(pubSuperLog.map((record) => new SuperPubLogVo(record)));
    this.emit(SuperPubManagerBase.UPDATE_SUPER_PUB_LOG);
  }

  /** An exchange has been made. What is left of the score comes with the next push. */
  updatePubScoreAwardData(): void {
    this.emit(SuperPubManagerBase.UPDATE_SUPER_PUB_DATA);
  }

  /** The lowest type first. */
  getConfigList(): readonly SuperPubConfigVo[] {
    return this.types;
  }

  getConfigByType(type: number): SuperPubConfigVo | undefined {
    return this.types.find((config) => config.type === type);
  }

  getScoreConfigList(): readonly SuperPubScoreConfigVo[] {
    return this.shops;
  }

  getScoreConfigByType(type: number): SuperPubScoreConfigVo | undefined {
    return this.shops.find((shop) => shop.type === type);
  }

  getLogList(): DrawLogVo[] {
    return this.log.read();
  }

  /** The bag covers one draw of the type. */
  isEnoughByType(type: number): boolean {
    const config = this.getConfigByType(type);
    // An unknown type counts as not enough, not as an error.
    return config !== undefined && this.judgeDrawByConfig(config);
  }

  /**
   * Exactly `onceNum` is enough: where 10 are needed, 9 held give false and 10 give true.
   */
  judgeDrawByConfig({ material, onceNum }: SuperPubConfigVo): boolean {
    return BagManager.getInstance().getPropsCountByTid(material) >= onceNum;
  }

  /**
   * One affordable item is enough, and a price equal to the score can be paid: with 150 points,
   * goods at 300, 200 and 100 give true through the last. An empty shop gives false.
   */
  judgeScoreByConfig({ propsList }: SuperPubScoreConfigVo): boolean {
    return propsList.some((goods) => goods.score <= this.score);
  }

  judgeDrawBubble(): boolean {
    return this.types.some((config) => this.judgeDrawByConfig(config));
  }

  judgeScoreBubble(): boolean {
    return this.shops.some((shop) => this.judgeScoreByConfig(shop));
  }

  checkBubble(): boolean {
    return this.judgeDrawBubble() || this.judgeScoreBubble();
  }
}
