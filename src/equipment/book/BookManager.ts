/*
 * Holds for each page the ids that the last reply named, and picks from the config managers the
 * templates that the book lists. The two are independent: the lists are complete without a reply,
 * and the ids only decide what is lit. Pages and the controller meet through the events emitted
 * here.
 */
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import type { MasterConfigVo } from '#generals/data/MasterConfigVo';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterTabType } from '#generals/data/MasterTabType';
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { PropsManager } from '#items/PropsManager';
import type {
  M_BAOJIA_MANUAL,
  M_GENERAL_MANUAL,
  M_GOD_EQUIP_MANUAL,
  M_RIDE_MANUAL,
  M_SUB_GENERAL_MANUAL,
} from '#protocol';
import type { SubMasterConfigVo } from '#subgenerals/roster/SubMasterConfigVo';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { BookConst } from './BookConst';

/**
 * Returns a predicate for `filter`. For colour 3 and type `ALL` it passes every template of colour
 * 3 whose `bookShow` is 1; with another type `masterType` must match too.
 */
const isListed = (color: number, type: number) => (template: MasterConfigVo | SubMasterConfigVo) =>
  template.bookShow === 1 && template.color === color && (type === MasterTabType.ALL || template.masterType === type);

/** What the collection book lists, and which of it the server last called collected. */
export class BookManager extends Emitter {
  static readonly UPDATE_DATA = eventType('UPDATE_DATA');
  /** A page of `BookConst` asks for its list. */
  static readonly BOOK_REQ = eventType<number>('BOOK_REQ');

  /**
   * Keyed by the page numbers of `BookConst`; a page has no entry before its first reply.
   */
  private readonly collected = new Map<number, ReadonlySet<number>>();

  static getInstance(): BookManager {
    return singleton(BookManager);
  }

  parseMasterMsgData({ generalTidList }: M_GENERAL_MANUAL): void {
    this.store(BookConst.PAGE_MASTER, generalTidList);
  }

  parseSubMasterMsgData({ subGeneralTidList }: M_SUB_GENERAL_MANUAL): void {
    this.store(BookConst.PAGE_SUB_MASTER, subGeneralTidList);
  }

  parseHorseMsgData({ rideTidList }: M_RIDE_MANUAL): void {
    this.store(BookConst.PAGE_HORSE, rideTidList);
  }

  parseGodEquipMsgData({ godEquipTidList }: M_GOD_EQUIP_MANUAL): void {
    this.store(BookConst.PAGE_GOD_EQUIP, godEquipTidList);
  }

  parseGodClothMsgData({ baojiaTidList }: M_BAOJIA_MANUAL): void {
    this.store(BookConst.PAGE_GOD_CLOTH, baojiaTidList);
  }

  /**
   * Answers false for a page without a reply yet, so its cells start out grey.
   */
  checkIsActive(page: number, tid: number): boolean {
    return this.collected.get(page)?.has(tid) ?? false;
  }

  /** `type` is a `MasterTabType`. */
  getMasterList(color: number, type: number): MasterConfigVo[] {
    return [...MasterManager.getInstance().getAllMasterConfigVo().values()].filter(isListed(color, type));
  }

  getSubMasterList(color: number, type: number): SubMasterConfigVo[] {
    return SubMasterManager.getInstance().getAllSubMasterConfigVo().filter(isListed(color, type));
  }

  /**
   * `flatMap` makes a new array, so sorting it in place leaves the lists of `PropsManager` in
   * their order. Sub types with the ids 7, 9 and 8 give 7, 8, 9.
   */
  getPropsList(color: number, type: number, subTypes: readonly number[]): PropsConfigVo[] {
    const props = PropsManager.getInstance();
    return subTypes.flatMap((it) => props.getPropsByTypeSubTypeColor(type, it, color)).sort((a, b) => a.tid - b.tid);
  }

  /**
   * Replaces the page's ids and does not merge them: one that the new reply leaves out turns grey.
   * The event follows the change, so listeners read the new state. It names no page.
   */
  private store(page: number, tids: readonly number[]): void {
    this.collected.set(page, new Set(tids));
    this.emit(BookManager.UPDATE_DATA);
  }
}
