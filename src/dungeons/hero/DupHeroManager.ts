/*
 * Holds the hero dungeon's configured tables together with the player's progress in them. The
 * three config parsers fill the tables, and the two message parsers store progress, refresh the
 * red dot and then emit an event for open windows. The getters join both sides by id, for example
 * to find the chapter of the next stage. Everything is shared through one instance, and the lists
 * handed out contain the stored objects themselves, not copies.
 */
import { raw } from '#core/config/raw';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { DupConst, type DupGeneralStarSocketVo, type M_DUP_HERO_AWARD, type M_DUP_HERO_DATA } from '#protocol';
import { reportDot } from '../map/reportDot';
import { DupHeroBaseVo } from './DupHeroBaseVo';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroStarVo, StarAwardState } from './DupHeroStarVo';

export interface DupHeroChapterVo {
  id: number;
  name: string;
  /** The difficulty. */
  type: number;
  enter_lv: number;
  /**
   * Not part of the config row: it starts as false and is changed by the view's cards. As the
   * chapter objects are shared, a choice written here is seen by whoever asks for the list later.
   */
  isSelect: boolean;
}

const readChapter = raw.record({ name: raw.text, type: raw.number, enter_lv: raw.number });

/**
 * Spreads the values into a new array before sorting, so the map keeps its order and callers may
 * change the list they get. Rows are ordered by id.
 */
const ofDifficulty = <Row extends { id: number; type: number }>(rows: Map<number, Row>, type: number) =>
  [...rows.values()].filter((row) => row.type === type).sort((a, b) => a.id - b.id);

/** The chapters, stages and star awards of the hero dungeon, and the player's stars in both difficulties. */
export class DupHeroManager extends Emitter {
  static readonly EVENT_DUP_HERO_UPDATE = eventType('EVENT_DUP_HERO_UPDATE');
  /** A star award was claimed. */
  static readonly EVENT_DUP_HERO_AWARD = eventType('EVENT_DUP_HERO_AWARD');

  easyStar = 0;
  hardStar = 0;
  /** The stage to fight next; 0 for none. */
  easyDup = 0;
  hardDup = 0;

  private stages = new Map<number, DupHeroBaseVo>();
  private chapters = new Map<number, DupHeroChapterVo>();
  private starAwards = new Map<number, DupHeroStarVo>();
  /**
   * Keyed by stage id. A missing key means the stage hasn't been passed.
   */
  private starRecords = new Map<number, DupGeneralStarSocketVo>();
  private claimed = new Set<number>();

  static getInstance(): DupHeroManager {
    return singleton(DupHeroManager);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupHeroBaseVo().parseData(id, row));
  }

  parseChapterData(table: unknown): void {
    // A new table builds new chapter objects, so earlier choices are lost and older references no
    // longer match.
    this.chapters = mapTable(table, (id, row) => ({ id, ...readChapter(row, String(id)), isSelect: false }));
  }

  parseStarAwardData(table: unknown): void {
    this.starAwards = mapTable(table, (id, row) => new DupHeroStarVo().parseData(id, row));
  }

  parseDupHeroMsg(message: M_DUP_HERO_DATA): void {
    // The message carries the whole progress, so records and claims are replaced, not merged;
    // whatever it leaves out is gone afterwards.
    this.starRecords = new Map(message.dupStarInfo.map((record) => [record.dupId.value, record]));
    this.easyStar = message.easyStar.value;
    this.hardStar = message.hardStar.value;
    this.easyDup = message.easyDup.value;
    this.hardDup = message.hardDup.value;
    this.claimed = new Set(message.starAward.map(({ value }) => value));
    // Runs after all fields are stored and before the event, so the dot is judged on complete data
    // and listeners find it up to date.
    this.setFlag();
    this.emit(DupHeroManager.EVENT_DUP_HERO_UPDATE);
  }

  parseDupHeroAwardMsg({ id }: M_DUP_HERO_AWARD): void {
    // A set takes the same id twice without effect, so a repeated reply does no harm to the stored
    // claims.
    this.claimed.add(id.value);
    this.setFlag();
    this.emit(DupHeroManager.EVENT_DUP_HERO_AWARD);
  }

  getStarTotal(type: number): number {
    // Any type other than the hard one is answered with the easy value; getCurrentIdByType treats
    // it the same way.
    return type === DupHeroConst.TYPE_HARD ? this.hardStar : this.easyStar;
  }

  getStarAwardHasGet(id: number): boolean {
    return this.claimed.has(id);
  }

  getStarAwardVo(id: number): DupHeroStarVo | undefined {
    return this.starAwards.get(id);
  }

  getStarAwardListByType(type: number): DupHeroStarVo[] {
    return ofDifficulty(this.starAwards, type);
  }

  getDupHeroBaseVo(stageId: number): DupHeroBaseVo | undefined {
    return this.stages.get(stageId);
  }

  getDupHeroChapterList(type: number): DupHeroChapterVo[] {
    return ofDifficulty(this.chapters, type);
  }

  getDupHeroChapterVo(type: number, chapterId: number): DupHeroChapterVo | undefined {
    const chapter = this.chapters.get(chapterId);
    // Chapters of both difficulties share one map, so an id that belongs to the other difficulty
    // is refused with undefined.
    return chapter?.type === type ? chapter : undefined;
  }

  /** The stage to fight next; 0 when none is left. */
  getCurrentIdByType(type: number): number {
    return type === DupHeroConst.TYPE_HARD ? this.hardDup : this.easyDup;
  }

  /** The chapter of the stage to fight next; nothing when none is left. */
  getShowChapterIdByType(type: number): number | undefined {
    return this.stages.get(this.getCurrentIdByType(type))?.chapter;
  }

  /** Whether the player has not come that far yet. */
  isChapterAhead({ id, type }: DupHeroChapterVo): boolean {
    // If the next stage is in chapter 3, chapter 4 is ahead and chapters 2 and 3 are not. With no
    // such stage the id is compared with itself, so no chapter counts as ahead.
    return id > (this.getShowChapterIdByType(type) ?? id);
  }

  getDupHeroListByChapter(chapterId: number): DupHeroBaseVo[] {
    // Ordered by place in the chapter rather than by id, since the map draws its path in this
    // order.
    return [...this.stages.values()].filter(({ chapter }) => chapter === chapterId).sort((a, b) => a.sort - b.sort);
  }

  /** Only a passed stage has one. */
  getStarInfoByDupId(stageId: number): DupGeneralStarSocketVo | undefined {
    return this.starRecords.get(stageId);
  }

  getStarsOf(stageId: number): number {
    // Stars are counted as entries of the record; a stage without one has 0.
    return this.getStarInfoByDupId(stageId)?.starInfo.length ?? 0;
  }

  /** Whether it is the stage to fight next in its difficulty. */
  getDupIdIsShow(stageId: number): boolean {
    // Both difficulties are compared because the caller passes only an id, not its type.
    return stageId === this.easyDup || stageId === this.hardDup;
  }

  setFlag(): void {
    // One claimable award in either difficulty is enough to light the dot.
    const canClaim = [...this.starAwards.values()].some(({ state }) => state === StarAwardState.CLAIMABLE);
    reportDot(DupConst.TYPE_HERO, canClaim);
  }
}
