/*
 * Keeps the elite stages from the config, the star records from the server and the id of the stage
 * on display. Stages and records are separate maps joined by dupId, so a stage without a record
 * simply counts as having no stars. Whether a stage is open is worked out on request from the
 * progress in the step dungeon. The views share the selection through selectedId and hear of
 * changes by SELECTED_CHANGE.
 */
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import {
  DupConst,
  type DupEliteInfoSocketVo,
  type M_DUP_ELITE_CHALLENGE_DATA,
  type M_DUP_ELITE_CHALLENGE_UPDATE,
} from '#protocol';
import { DupMainManager } from '../main/DupMainManager';
import { reportDot } from '../map/reportDot';
import { DupStepManager } from '../step/DupStepManager';
import { DupEliteBaseVo } from './DupEliteBaseVo';

/** The stages of the elite dungeon, their stars, and the one on display. */
export class DupEliteManager extends Emitter {
  static readonly SELECTED_CHANGE = eventType('SELECTED_CHANGE');

  private stages = new Map<number, DupEliteBaseVo>();
  private records = new Map<number, DupEliteInfoSocketVo>();
  private selectedStage = 0;

  static getInstance(): DupEliteManager {
    return singleton(DupEliteManager);
  }

  get baseList(): DupEliteBaseVo[] {
    // The spread makes a new array, so callers may reorder their copy without touching the map.
    return [...this.stages.values()].sort((a, b) => a.dupId - b.dupId);
  }

  /** Whether any stage has a star. */
  get hasData(): boolean {
    return [...this.records.values()].some(({ starNum }) => starNum.value > 0);
  }

  /** The furthest unlocked stage, else the first. */
  get firseShowVo(): DupEliteBaseVo | undefined {
    const stages = this.baseList;
    // With sorts 1, 2, 3 and the first two unlocked, the reduce goes from 1 to 2 and stays there.
    // On equal sorts the later id wins; with no stages at all the result is undefined.
    const isFurther = (stage: DupEliteBaseVo, than: DupEliteBaseVo) =>
      this.isUnlocked(stage) && stage.sort >= than.sort;
    return stages.reduce((taken, stage) => (isFurther(stage, taken) ? stage : taken), stages[0]);
  }

  get selectedId(): number {
    return this.selectedStage;
  }

  set selectedId(id: number) {
    // Choosing the same stage again emits nothing, so a view that needs a first drawing must do it
    // itself.
    if (id === this.selectedStage) return;
    this.selectedStage = id;
    this.emit(DupEliteManager.SELECTED_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupEliteBaseVo().parseConfigData(id, row));
  }

  /**
   * Builds a new map, so records absent from the message are dropped.
   */
  parseMsgDataInit({ dupEliteInfo }: M_DUP_ELITE_CHALLENGE_DATA): void {
    this.records = new Map(dupEliteInfo.map((record) => [record.dupId.value, record]));
  }

  parseMsgDataUpdate({ dupEliteInfo }: M_DUP_ELITE_CHALLENGE_UPDATE): void {
    this.records.set(dupEliteInfo.dupId.value, dupEliteInfo);
  }

  getDupBaseVoById(id: number): DupEliteBaseVo | undefined {
    return this.stages.get(id);
  }

  getDupSocketVoById(id: number): DupEliteInfoSocketVo | undefined {
    return this.records.get(id);
  }

  getStarsOf({ dupId }: DupEliteBaseVo): number {
    return this.getDupSocketVoById(dupId)?.starNum.value ?? 0;
  }

  /** Whether the player has come far enough in the step dungeon. */
  isUnlocked({ unlock }: DupEliteBaseVo): boolean {
    const steps = DupStepManager.getInstance();
    const [needed, reached] = [steps.getBaseVoById(unlock), steps.topStage];
    // A stage whose opener has sort 5 unlocks once the top stage has sort 5 or more. If the opener
    // or the top stage is missing, it stays locked.
    return !!needed && !!reached && needed.sort <= reached.sort;
  }

  canChallenge(stage: DupEliteBaseVo): boolean {
    // A stage that already has a star stays open whatever the step dungeon says.
    return this.getStarsOf(stage) > 0 || this.isUnlocked(stage);
  }

  /** Its dot lies on the card of the step dungeon. */
  setFlag(): void {
    // No dungeon record counts as no fights left, which turns the dot off.
    const fightsLeft = DupMainManager.getInstance().getDupVoByType(DupConst.TYPE_ELITE)?.passTimes ?? 0;
    reportDot(DupConst.TYPE_STEP, fightsLeft > 0);
  }
}
