import { raw } from '#core/config/raw';
import { mapTable, readTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { Emitter, eventType } from '#engine';
import { PropsComposeBaseVo } from './PropsComposeBaseVo';
import { PropsConfigVo, type PropsSubType } from './PropsConfigVo';
import { PropsGetVo } from './PropsGetVo';
import { PropsGiftPreBaseVo } from './PropsGiftPreBaseVo';
import type { PropsVo } from './PropsVo';

type Sortable = Pick<PropsVo, 'sort' | 'color'>;

/** Holds the four item tables and answers every lookup in them. All walks go by ascending template id. */
export class PropsManager extends Emitter {
  /** The slider of a row of the feats-card dialog is grabbed, and let go. */
  static readonly SLIDER_BEGIN_TOUCH = eventType('BOX_BEGIN_TOUCH');
  static readonly SLIDER_END_TOUCH = eventType('BOX_END_TOUCH');

  /** The card that the feats-card dialog is allotting. */
  propsVo: PropsVo | undefined;
  /** How many of those cards each general gets, by general id. */
  allotDic = new Map<number, number>();

  private gConfigDic = new Map<number, PropsConfigVo>();
  private gItemGetConfigDic = new Map<number, PropsGetVo[]>();
  private gGiftPreConfigDic = new Map<number, PropsGiftPreBaseVo>();
  private gPropComposeDic = new Map<number, PropsComposeBaseVo>();
  private gPropsTargetDic = new Map<number, PropsComposeBaseVo>();

  static getInstance(): PropsManager {
    return singleton(PropsManager);
  }

  get configDic(): ReadonlyMap<number, PropsConfigVo> {
    return this.gConfigDic;
  }

  parseConfigData(table: unknown): void {
    this.gConfigDic = mapTable(table, (tid, row) => new PropsConfigVo().parseConfigData(tid, row));
  }

  parseItemGetData(table: unknown): void {
    const rows = readTable(table, { link: raw.list(raw.record({ jump_id: raw.number, jump_name: raw.text })) });
    this.gItemGetConfigDic = new Map(
      [...rows].map(([tid, { link }]) => [tid, link.map((way) => new PropsGetVo(way.jump_id, way.jump_name))]),
    );
  }

  parseGiftPreConfigData(table: unknown): void {
    this.gGiftPreConfigDic = mapTable(table, (giftId, row) => new PropsGiftPreBaseVo().parseConfigData(giftId, row));
  }

  parseComposeConfigData(table: unknown): void {
    this.gPropComposeDic = mapTable(table, (tid, row) => new PropsComposeBaseVo().parseConfigData(tid, row));
    this.gPropsTargetDic = new Map([...this.gPropComposeDic.values()].map((rule) => [rule.composeTid, rule]));
  }

  getPropConfigData(tid: number): PropsConfigVo | undefined {
    return this.gConfigDic.get(tid);
  }

  getPropsGetLinkVoByTid(tid: number): readonly PropsGetVo[] | undefined {
    return this.gItemGetConfigDic.get(tid);
  }

  getGiftPreBaseVoList(giftId: number): PropsGiftPreBaseVo | undefined {
    return this.gGiftPreConfigDic.get(giftId);
  }

  getPropsComposeBaseVo(debrisTid: number): PropsComposeBaseVo | undefined {
    return this.gPropComposeDic.get(debrisTid);
  }

  getPropsComposeDic(): ReadonlyMap<number, PropsComposeBaseVo> {
    return this.gPropComposeDic;
  }

  /** The rule that makes this result; of several, that of the highest debris id. */
  getPropsTargetVo(resultTid: number): PropsComposeBaseVo | undefined {
    return this.gPropsTargetDic.get(resultTid);
  }

  getPropsListByTypeAndSubType(type: number, subType: PropsSubType): PropsConfigVo[] {
    return [...this.gConfigDic.values()].filter((config) => config.type === type && config.subType === subType);
  }

  getPropsByTypeSubTypeColor(type: number, subType: PropsSubType, color: number): PropsConfigVo[] {
    return this.getPropsListByTypeAndSubType(type, subType).filter((config) => config.color === color);
  }

  /** The first of `getPropsByTypeSubTypeColor`. */
  getPropsByTypeSubTypeColorStep(type: number, subType: PropsSubType, color: number): PropsConfigVo | undefined {
    return this.getPropsByTypeSubTypeColor(type, subType, color).at(0);
  }

  /** A comparator: by display order, then the better quality first. */
  sortPropList(this: void, a: Sortable, b: Sortable): number {
    return a.sort - b.sort || b.color - a.color;
  }
}
