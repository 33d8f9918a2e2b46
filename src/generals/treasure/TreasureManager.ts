import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { toAttList } from '#core/role/attributes';
import { MallManager } from '#economy/mall/MallManager';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { type M_UPDATE_PLAYER_TREASURE, MallConst } from '#protocol';
import { MASTER_LINK_TYPE } from '../link/MasterLinkConst';
import { MasterLinkManager } from '../link/MasterLinkManager';
import { TreasureConfigVo } from './TreasureConfigVo';

const held = (tid: number) => BagManager.getInstance().getPropsCountByTid(tid);

/** The account's treasure: its table, its step and experience, and what the next upgrade costs. */
export class TreasureManager extends Emitter {
  static readonly REQ_TREASURE_DATA = eventType('REQ_TREASURE_DATA');
  /** `isAutoBuy` 1 lets the server buy missing material for gold. */
  static readonly REQ_TREASURE_UP = eventType<{ isAutoBuy: 0 | 1 }>('REQ_TREASURE_UP');
  static readonly TREASURE_UP_RESULT = eventType<{ result: boolean }>('TREASURE_UP_RESULT');
  static readonly UPDATE_TREASURE = eventType<{ isStepUp: boolean }>('UPDATE_TREASURE');
  static readonly OPEN_TREASURE_SUC_PANEL = eventType('OPEN_TREASURE_SUC_PANEL');
  /** The list holds what an upgrade takes, of which the bag has too little. */
  static readonly OPEN_AUTO_BUY_PANEL = eventType<{ list: readonly PropsVo[]; isAutoClick: boolean }>(
    'OPEN_AUTO_JINJIE_PANEL',
  );
  /** The player has agreed to buy. */
  static readonly TREASURE_AUTOBUY_UPDATE = eventType<{ isAutoClick: boolean }>('TREASURE_AUTOBUY_UPDATE');

  /** By ascending step. */
  treasureList: readonly TreasureConfigVo[] = [];
  /** False while missing material is bought without asking. */
  isPopAutoBuy = true;
  private gCurStep = -1;
  private gCurExp = -1;
  private gAttrList: readonly AttVo[] = [];
  private gOldAttrList: readonly AttVo[] = [];

  static getInstance(): TreasureManager {
    return singleton(TreasureManager);
  }

  /** -1 before the first message, as is the experience. */
  get curTreasureStep(): number {
    return this.gCurStep;
  }

  get curTreasureExp(): number {
    return this.gCurExp;
  }

  get curConfigVo(): TreasureConfigVo | undefined {
    return this.getTreasureConfigVo(this.gCurStep);
  }

  /** Nothing at the top step. */
  get nextConfigVo(): TreasureConfigVo | undefined {
    return this.getTreasureConfigVo(this.gCurStep + 1);
  }

  get curAttList(): readonly AttVo[] {
    return this.gAttrList;
  }

  /** The attributes before the last message. */
  get oldAttList(): readonly AttVo[] {
    return this.gOldAttrList;
  }

  set oldAttList(list: readonly AttVo[]) {
    this.gOldAttrList = list.map(({ key, value }) => new AttVo(key, value));
  }

  parseConfigData(table: unknown): void {
    this.treasureList = [...mapTable(table, (step, row) => new TreasureConfigVo(step, row)).values()];
  }

  getTreasureConfigVo(step: number): TreasureConfigVo | undefined {
    return this.treasureList.find((row) => row.step === step);
  }

  updateMsg({ step, stepExp, attrList }: M_UPDATE_PLAYER_TREASURE): void {
    const isStepUp = this.gCurStep > 0 && step > this.gCurStep;
    this.gCurStep = step;
    this.gCurExp = stepExp;
    this.gAttrList = toAttList(attrList);
    this.emit(TreasureManager.UPDATE_TREASURE, { isStepUp });
    this.checkCanStep();
  }

  /** Whether the bag pays for an upgrade; also sets the red dot, once the step is known. */
  checkCanStep(): boolean {
    const row = this.curConfigVo;
    if (!row) return false;
    const canStep = this.nextConfigVo !== undefined && held(row.consumeTid) >= row.consumeCount;
    MasterLinkManager.getInstance().setFlag(MASTER_LINK_TYPE.TREASURE, canStep);
    return canStep;
  }

  /** The experience gained since a former state. */
  getChangeExp(oldStep: number, oldExp: number): number {
    if (this.gCurStep < oldStep) return 0;
    const filled = this.treasureList.filter(({ step }) => step >= oldStep && step < this.gCurStep);
    return filled.reduce((sum, { maxExp }) => sum + maxExp, this.gCurExp - oldExp);
  }

  /** What the bag lacks of these items costs in whole packs of the mall; 0 also when one of them is not sold. */
  getNeedGold(list: readonly PropsVo[]): number {
    let gold = 0;
    for (const { tid, count } of list) {
      if (held(tid) >= count) continue;
      const goods = MallManager.getInstance().getMallVoByTid(tid, MallConst.VIEW_PAGE_GOLD);
      if (!goods) return 0;
      gold += Math.ceil((count - held(tid)) / goods.itemCount) * goods.price;
    }
    return gold;
  }
}
