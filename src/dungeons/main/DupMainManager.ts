import { mapTable } from '#core/config/readTable';
import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { DupConst as Kind, type M_DUP_DATA, type M_DUP_UPDATE } from '#protocol';
import { DupConst } from '../DupConst';
import { DupBaseVo } from './DupBaseVo';
import { DupVo } from './DupVo';

/** The server's record of each kind of dungeon; the stages and the red dots of the material kinds. */
export class DupMainManager extends FlagManagerBase {
  /** All records were replaced. */
  static readonly DUP_LIST_INIT = eventType('DUP_LIST_INIT');
  /** One record was replaced. */
  static readonly DUP_LIST_UPDATE = eventType('DUP_LIST_UPDATE');
  static readonly SELECTED_CHANGE = eventType('SELECTED_CHANGE');
  static readonly OPEN_SWEEP_SELECT_PANEL = eventType<{ dupId: number; dupType: number }>('OPEN_SWEEP_SELECT_PANEL');
  /** Asks for a sweep of a `DupConst` kind; once, without `times`. */
  static readonly SAO_DANG_CLICK = eventType<{ type: number; dupId: number; generalList: number[]; times?: number }>(
    'SAO_DANG_CLICK',
  );
  static readonly BUY_FIGHT_NUM = eventType<{ type: number }>('BUY_FIGHT_NUM');
  /** Asks to begin a `DupConst` kind again at its first stage. */
  static readonly RESET_BTN_CLICK = eventType<{ type: number }>('RESET_BTN_CLICK');

  /** The player's rank in the kind whose rank awards are shown. */
  currDupRank = 0;

  private kinds = new Map<number, DupVo>();
  private stages = new Map<number, DupBaseVo>();
  private selectedStage = 0;

  static getInstance(): DupMainManager {
    return singleton(DupMainManager);
  }

  /** In the order of the server's last full list. */
  get dupList(): DupVo[] {
    return [...this.kinds.values()];
  }

  get materialList(): DupVo[] {
    return this.dupList.filter(({ type }) => DupConst.isMaterial(type));
  }

  /** The chosen stage of a material kind. */
  get selectId(): number {
    return this.selectedStage;
  }

  set selectId(id: number) {
    if (id === this.selectedStage) return;
    this.selectedStage = id;
    this.emit(DupMainManager.SELECTED_CHANGE);
  }

  parseConfigData(table: unknown): void {
    this.stages = mapTable(table, (id, row) => new DupBaseVo().parseConfigData(id, row));
  }

  parseDupData({ dupInfo }: M_DUP_DATA): void {
    this.kinds = new Map(dupInfo.map((info) => [info.type.value, new DupVo().parseMsgData(info)]));
    this.emit(DupMainManager.DUP_LIST_INIT);
  }

  parseDupUpdate({ dupInfo }: M_DUP_UPDATE): void {
    this.kinds.set(dupInfo.type.value, new DupVo().parseMsgData(dupInfo));
    this.emit(DupMainManager.DUP_LIST_UPDATE);
  }

  /** Nothing before the server has sent it. */
  getDupVoByType(type: number): DupVo | undefined {
    return this.kinds.get(type);
  }

  getBaseVoById(stageId: number): DupBaseVo | undefined {
    return this.stages.get(stageId);
  }

  getListByType(type: number): DupBaseVo[] {
    return [...this.stages.values()].filter((stage) => stage.type === type).sort((a, b) => a.sort - b.sort);
  }

  /** Those of the kind's first stage. */
  getOpenDayListByType(type: number): readonly number[] {
    return this.getListByType(type).at(0)?.dayList ?? [];
  }

  /** A material kind has a dot while it can be fought today. */
  checkFlag(): void {
    for (const type of Object.values(Kind).filter(DupConst.isMaterial)) {
      const dup = this.getDupVoByType(type);
      this.setFlagValue(type, Number(!!dup && dup.funntionIsOpen && dup.isOpen && dup.passTimes > 0));
    }
  }
}
