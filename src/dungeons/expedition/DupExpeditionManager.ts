import { PrepFightBaseManager } from '#battle/prebattle/PrepFightBaseManager';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import { DupConst, PrepFightBattleConst } from '#protocol';
import { ChapterAtlas } from '../map/ChapterAtlas';
import { reportDot } from '../map/reportDot';
import { DupExpeditionBaseVo } from './DupExpeditionBaseVo';
import type { DupExpeditionListBaseVo } from './DupExpeditionListBaseVo';

/** The expedition's chapters and stages, and the army that is being chosen for it. */
export class DupExpeditionManager extends PrepFightBaseManager {
  static readonly CHAPTER_CHANGE = ChapterAtlas.CHAPTER_CHANGE;
  static readonly CHANGE_SELECTED_LIST = PrepFightBaseManager.SELECT_MASTER_CHANGE;
  static readonly OPEN_DEFENSE_PANEL = eventType<DupExpeditionListBaseVo>('OPEN_DEFENSE_PANEL');
  static readonly OPEN_PRE_FIGHT_PANEL = eventType<{ isSweep: boolean } | undefined>('OPEN_PRE_FIGHT_PANEL');
  /** The tutorial's prompt has sent the player on to the expedition panel. */
  static readonly CLOSE_GUIDE_PANEL_TIPS = eventType('CLOSE_GUIDE_PANEL_TIPS');

  readonly atlas: ChapterAtlas<DupExpeditionBaseVo> = new ChapterAtlas(
    DupConst.TYPE_EXPEDITION,
    DupExpeditionBaseVo,
    this,
  );
  private isMapUnseen = true;

  constructor() {
    super(PrepFightBattleConst.BATTLE_TYPE_DUP_EXPEDITION);
  }

  static getInstance(): DupExpeditionManager {
    return singleton(DupExpeditionManager);
  }

  /** The stage to fight; 0 when there is none. */
  get currentId(): number {
    return this.atlas.record?.currentId ?? 0;
  }

  /** Resets left today; 0 as well while the march stands at its first stage. */
  get resetTimes(): number {
    const isAtStart = this.currentId === this.getBaseVoByChapter(1)?.pageList.at(0)?.id;
    return isAtStart ? 0 : (this.atlas.record?.resetTimes ?? 0);
  }

  override get costFood(): number {
    return this.getBaseListVoById(this.currentId)?.grassCost ?? 0;
  }

  get allChapterNum(): number {
    return this.atlas.chapters.length;
  }

  get curChapter(): number {
    return this.atlas.curChapter;
  }

  get curShowChapter(): number {
    return this.atlas.curShowChapter;
  }

  set curShowChapter(chapter: number) {
    this.atlas.curShowChapter = chapter;
  }

  /** True until the map has been shown. */
  get isFirst(): boolean {
    return this.isMapUnseen;
  }

  set isFirst(value: boolean) {
    this.isMapUnseen = value;
    this.setFlag();
  }

  getBaseVoByChapter(chapter: number): DupExpeditionBaseVo | undefined {
    return this.atlas.chapterAt(chapter);
  }

  /** The chapter that holds a stage. */
  getBaseVoById(stageId: number): DupExpeditionBaseVo | undefined {
    return this.atlas.chapterOf(stageId);
  }

  getBaseListVoById(stageId: number): DupExpeditionListBaseVo | undefined {
    return this.atlas.stageOf(stageId);
  }

  getCanFightList(countries: readonly number[], types: readonly number[]): MasterVo[] {
    return this.getMasterShowList(countries, types);
  }

  /** Takes an entry of the chosen list, which is a general's id. */
  getMasterVoByTid(entry: number | undefined): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(entry ?? 0);
  }

  setFlag(): void {
    reportDot(DupConst.TYPE_EXPEDITION, this.currentId > 0 && this.isFirst);
  }
}
