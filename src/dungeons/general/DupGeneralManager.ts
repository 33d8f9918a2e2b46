import { raw } from '#core/config/raw';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { DupConst, type DupGeneralInfoSocketVo, type M_DUP_GENERAL_DATA, type M_DUP_GENERAL_UPDATE } from '#protocol';
import { DupMainManager } from '../main/DupMainManager';
import type { StageState } from '../main/DupVo';
import { reportDot } from '../map/reportDot';
import { DupGeneralBaseVo } from './DupGeneralBaseVo';

/** How far the player has come in one general's dungeon. */
export interface DupGeneralVo {
  /** The stage to fight next; one without a row when none is left. */
  dupId: number;
  /** By stage. */
  stars: ReadonlyMap<number, number>;
}

const PER_ROW = 4;
const readDescription = raw.record({ des: raw.text });

function entryOf({ generalId, curlDup, dupStar }: DupGeneralInfoSocketVo): [number, DupGeneralVo] {
  const stars = new Map(dupStar.map(({ dupId, starInfo }) => [dupId.value, starInfo.length]));
  return [generalId, { dupId: curlDup.value, stars }];
}

/** The stages of the general dungeon, and the player's record with each general. */
export class DupGeneralManager extends Emitter {
  static readonly OPEN_CHAPTER_PANEL = eventType<{ tid: number }>('OPEN_CHAPTER_PANEL');
  static readonly CHAPTER_ITEM_CHANGE = eventType('CHAPTER_ITEM_CHANGE');
  static readonly DUP_GENERAL_UPDATE_DATE = eventType('DUP_GENERAL_UPDATE_DATE');
  /** A finger has come down on the items of a stage card, and has left them. */
  static readonly PROP_BEGIN_TOUCH = eventType('PROP_BEGIN_TOUCH');
  static readonly PROP_BEGIN_END = eventType('PROP_BEGIN_END');

  /** While set, buying a fight asks first. */
  isRemindConsume = true;

  private stages = new Map<number, DupGeneralBaseVo>();
  private descriptions = new Map<number, string>();
  private records = new Map<number, DupGeneralVo>();
  private chapter = 1;

  static getInstance(): DupGeneralManager {
    return singleton(DupGeneralManager);
  }

  /** From 1. */
  get selectedChapter(): number {
    return this.chapter;
  }

  set selectedChapter(chapter: number) {
    this.chapter = chapter;
    this.emit(DupGeneralManager.CHAPTER_ITEM_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupGeneralBaseVo().parseConfigData(id, row));
  }

  parseDesData(table: unknown): void {
    this.descriptions = mapTable(table, (tid, row) => readDescription(row, String(tid)).des);
  }

  parseMsgData({ dupGeneralInfo }: M_DUP_GENERAL_DATA): void {
    this.records = new Map(dupGeneralInfo.map(entryOf));
    this.announce();
  }

  parseMsgUpdateData({ dupGeneralInfo }: M_DUP_GENERAL_UPDATE): void {
    this.records.set(...entryOf(dupGeneralInfo));
    this.announce();
  }

  /** Templates, in rows: the open generals first, then the better ones. */
  getGeneralList(): number[][] {
    const isOpen = (tid: number) => Number(this.records.has(tid));
    const qualityOf = (tid: number) => MasterManager.getInstance().getMasterConfigVo(tid)?.color ?? 0;
    const tids = [...new Set([...this.stages.values()].map(({ generalTid }) => generalTid))];
    tids.sort((a, b) => isOpen(b) - isOpen(a) || qualityOf(b) - qualityOf(a) || a - b);
    const rows = Math.ceil(tids.length / PER_ROW);
    return Array.from({ length: rows }, (_, row) => tids.slice(row * PER_ROW, (row + 1) * PER_ROW));
  }

  /** Nothing while his dungeon is locked. */
  getVoByGeneralId(tid: number): DupGeneralVo | undefined {
    return this.records.get(tid);
  }

  getBaseVoById(stageId: number): DupGeneralBaseVo | undefined {
    return this.stages.get(stageId);
  }

  /** The stage to fight next with this general. */
  getCurrentStage(tid: number): DupGeneralBaseVo | undefined {
    return this.stages.get(this.records.get(tid)?.dupId ?? 0);
  }

  getChapterNumByGeneralTid(tid: number): number {
    return Math.max(0, ...this.stagesOf(tid).map(({ chapter }) => chapter));
  }

  getPartListByGeneralAndChapter(tid: number, chapter: number): DupGeneralBaseVo[] {
    return this.stagesOf(tid)
      .filter((stage) => stage.chapter === chapter)
      .sort((a, b) => a.sort - b.sort);
  }

  getStarsOf({ generalTid, tid }: DupGeneralBaseVo): number {
    return this.records.get(generalTid)?.stars.get(tid) ?? 0;
  }

  getStateOf(stage: DupGeneralBaseVo): StageState {
    if (this.getStarsOf(stage) > 0) return 'passed';
    return stage === this.getCurrentStage(stage.generalTid) ? 'current' : 'locked';
  }

  getCurStarByGeneralTid(tid: number): number {
    return this.stagesOf(tid).reduce((sum, stage) => sum + this.getStarsOf(stage), 0);
  }

  getMaxStarByGeneralTid(tid: number): number {
    return this.stagesOf(tid).reduce((sum, { starLimit }) => sum + starLimit.length, 0);
  }

  getDesById(tid: number): string {
    return this.descriptions.get(tid) ?? '';
  }

  /** The dot shines while a fight is left and an open general has a stage to spend it on. */
  setFlag(): void {
    const dup = DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_GENERAL);
    const hasStage = [...this.records.keys()].some((tid) => this.getCurrentStage(tid));
    reportDot(DupConst.TYPE_GENERAL, (dup?.passTimes ?? 0) > 0 && hasStage);
  }

  private stagesOf(tid: number): DupGeneralBaseVo[] {
    return [...this.stages.values()].filter(({ generalTid }) => generalTid === tid);
  }

  private announce(): void {
    this.setFlag();
    this.emit(DupGeneralManager.DUP_GENERAL_UPDATE_DATE);
  }
}
