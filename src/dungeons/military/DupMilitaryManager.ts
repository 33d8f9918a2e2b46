import { GameManager } from '#core/app/GameManager';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { DupConst, type M_MIRAGE_DUP_INFO, type MirageEnemyPlayerSocketVo } from '#protocol';
import { DreamShopManager } from '../dreamShop/DreamShopManager';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import { reportDot } from '../map/reportDot';
import { DupMilitaryBaseVo } from './DupMilitaryBaseVo';
import { DupMilitaryRankAwardBaseVo } from './DupMilitaryRankAwardBaseVo';

const MONDAY = 1;
const OPENING_HOUR = 5;

/** The stages of the military dungeon, the enemies of the player's chapter, and the hours of fighting. */
export class DupMilitaryManager extends Emitter {
  static readonly OPEN_RANK_PANEL = eventType('OPEN_RANK_PANEL');
  static readonly REQ_REFRESH = eventType('REQ_REFRESH');
  static readonly DUP_INFO_UPDATE = eventType('DUP_INFO_UPDATE');
  static readonly CHAPTERS_SHOWN = 4;

  /** The highest chapter. */
  allChapter = 0;
  /** One for each stage of the chapter; nothing before the server's first list. */
  enemyList: readonly MirageEnemyPlayerSocketVo[] | undefined;
  myScore = 0;

  private stages = new Map<number, DupMilitaryBaseVo>();
  private rankAwards: DupMilitaryRankAwardBaseVo[] = [];
  private isUnseen = true;

  static getInstance(): DupMilitaryManager {
    return singleton(DupMilitaryManager);
  }

  get dupVo(): DupVo | undefined {
    return DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_MILITARY);
  }

  /** That of the stage to fight; the highest when none is left. */
  get currentChapter(): number {
    return this.stages.get(this.dupVo?.currentId ?? 0)?.chapter ?? this.allChapter;
  }

  /** Mondays from 05:00, in the device's time zone. */
  get isCanFight(): boolean {
    const now = new Date(GameManager.getInstance().clientMSTime);
    return now.getDay() === MONDAY && now.getHours() >= OPENING_HOUR;
  }

  /** A stage is left, and the screen has not yet been opened with one. */
  get isFirstShowRed(): boolean {
    return Boolean(this.dupVo?.currentId) && this.isUnseen;
  }

  set isFirstShowRed(value: boolean) {
    this.isUnseen = value;
    this.setFlag();
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupMilitaryBaseVo().parseConfigData(id, row));
    for (const { chapter } of this.stages.values()) this.allChapter = Math.max(this.allChapter, chapter);
  }

  parseRankConfigData(table: unknown): void {
    const rows = mapTable(table, (index, row) => new DupMilitaryRankAwardBaseVo().parseConfigData(index, row));
    this.rankAwards = [...rows.values()].sort((a, b) => a.index - b.index);
  }

  parseDupInfoMsg({ enemyList }: M_MIRAGE_DUP_INFO): void {
    this.enemyList = enemyList;
    this.emit(DupMilitaryManager.DUP_INFO_UPDATE);
    this.setFlag();
  }

  getRankConfigList(): readonly DupMilitaryRankAwardBaseVo[] {
    return this.rankAwards;
  }

  getDupBaseVoById(stageId: number): DupMilitaryBaseVo | undefined {
    return this.stages.get(stageId);
  }

  /** The stages of that stage's chapter, in their order. */
  getDupBaseVoListById(stageId: number): DupMilitaryBaseVo[] {
    const chapter = this.stages.get(stageId)?.chapter;
    return [...this.stages.values()].filter((stage) => stage.chapter === chapter).sort((a, b) => a.sort - b.sort);
  }

  /** The lowest chapter on the screen: the current one is the top as soon as there are enough below it. */
  getCurShowMinChapter(): number {
    return Math.max(this.currentChapter - DupMilitaryManager.CHAPTERS_SHOWN + 1, 1);
  }

  setFlag(): void {
    const isDue = DreamShopManager.getInstance().isFlag || (Boolean(this.enemyList?.length) && this.isFirstShowRed);
    reportDot(DupConst.TYPE_MILITARY, isDue);
  }
}
