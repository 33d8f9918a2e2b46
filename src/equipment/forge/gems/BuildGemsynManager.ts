import { raw } from '#core/config/raw';
import { mapTable } from '#core/config/readTable';
import { singleton } from '#core/lib/singleton';
import { AttVo } from '#core/role/AttVo';
import { Emitter, eventType } from '#engine';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import type { AttrSocketVo, M_STONE_ATTR_GET } from '#protocol';
import type { BuildGemsynBaseVo } from './BuildGemsynBaseVo';

const readRow = raw.record({
  next_stone: raw.number,
  lvl: raw.number,
  compose_num: raw.number,
  attr: raw.list(raw.record({ type: raw.number, val: raw.number })),
});

const toAttribute = ({ key, value }: AttrSocketVo) => new AttVo(key.value, value);

/** The table of gem synthesis, the gem chosen for it, and the server's last word on a gem's attributes. */
export class BuildGemsynManager extends Emitter {
  static readonly SELECTE_CHANGE = eventType('selecte_change');
  /** The payload is the template that was answered. */
  static readonly UPDATE_STONE_ATT = eventType<number>('UPDATE_STONE_ATT');
  /** A single synthesis is done. */
  static readonly GEMSYN_BACK = eventType('GEMSYN_BACK');
  /** The types of a request. */
  static readonly ONCE = 0;
  static readonly BY_KEY = 1;

  /** The template that `curAtt` and `nextAtt` are about; 0: none. */
  tidAtt = 0;
  curAtt: readonly AttVo[] = [];
  nextAtt: readonly AttVo[] = [];
  private rows = new Map<number, BuildGemsynBaseVo>();
  private gemId = 0;

  static getInstance(): BuildGemsynManager {
    return singleton(BuildGemsynManager);
  }

  /** The bag id of the chosen gem; 0: none. */
  get selecteId(): number {
    return this.gemId;
  }

  set selecteId(id: number) {
    if (id === this.gemId) return;
    this.gemId = id;
    this.emit(BuildGemsynManager.SELECTE_CHANGE);
  }

  get selectedGem(): PropsVo | undefined {
    return BagManager.getInstance().getPropsById(this.gemId);
  }

  parseConfigData(table: unknown): void {
    this.rows = mapTable(table, (tid, source) => {
      const { next_stone, lvl, compose_num, attr } = readRow(source, String(tid));
      const attList = attr.map(({ type, val }) => new AttVo(type, val));
      return { tid, nextTid: next_stone, lv: lvl, count: compose_num, attList };
    });
  }

  getGemsynBaseVoByTid(tid: number): BuildGemsynBaseVo | undefined {
    return this.rows.get(tid);
  }

  checkCanGemsyn(gem: PropsVo | undefined): boolean {
    const row = gem && this.rows.get(gem.tid);
    return !!row?.nextTid && BagManager.getInstance().getPropsCountByTid(row.tid) >= row.count;
  }

  updateStoneAtt({ tid, curAttr, nextAttr }: M_STONE_ATTR_GET): void {
    this.tidAtt = tid;
    this.curAtt = curAttr.map(toAttribute);
    this.nextAtt = nextAttr.slice(0, curAttr.length).map(toAttribute);
    this.emit(BuildGemsynManager.UPDATE_STONE_ATT, tid);
  }
}
