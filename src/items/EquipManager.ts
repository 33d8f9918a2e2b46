import { singleton } from '#core/lib/singleton';
import { clock, Emitter, eventType } from '#engine';
import type { M_EQUIP_DETAIL } from '#protocol';
import { EquipAttRequestVo } from './EquipAttRequestVo';
import { EquipVo } from './EquipVo';
import { PropsManager } from './PropsManager';
import type { PropsVo } from './PropsVo';

/** Caches the attributes of equipment, which only the server can work out. Each state is asked for once. */
export class EquipManager extends Emitter {
  /** `EquipDetailController` sends the request. */
  static readonly REQUEST_BY_TID = eventType<EquipAttRequestVo>('request_by_tid');
  /** Screens ask again for the states that they show. */
  static readonly EQUIP_DETAIL_UPDATE = eventType<EquipVo>('equip_detail_update');
  /** Above this many records the oldest is dropped, if it is older than `MAX_TIME` milliseconds. */
  static readonly MAX_COUNT = 100;
  static readonly MAX_TIME = 120_000;

  private readonly gEquipVoMap = new Map<string, EquipVo>();
  /** Newest first. */
  private readonly gEquipVoList: EquipVo[] = [];
  private readonly gOnRequestingMap = new Map<string, EquipAttRequestVo>();

  static getInstance(): EquipManager {
    return singleton(EquipManager);
  }

  /** Nothing until the server has answered. */
  getEquipByVo(item: PropsVo | undefined): EquipVo | undefined {
    return item && this.getEquipVoByRequestVo(EquipAttRequestVo.createVoByPropsVo(item));
  }

  getEquipVoByRequestVo(request: EquipAttRequestVo): EquipVo | undefined {
    const { key } = request;
    if (!this.gEquipVoMap.has(key) && !this.gOnRequestingMap.has(key)) {
      this.gOnRequestingMap.set(key, request);
      this.emit(EquipManager.REQUEST_BY_TID, request);
    }
    return this.gEquipVoMap.get(key);
  }

  parseEquipDetailMsg(message: M_EQUIP_DETAIL): void {
    if (!PropsManager.getInstance().getPropConfigData(message.tid)) return;
    const detail = new EquipVo(message);
    const answered = EquipAttRequestVo.createVoByPropsVo(detail);
    const asked = [...this.gOnRequestingMap.values()].filter(({ state }) => state === answered.state);
    for (const { key } of [answered, ...asked]) {
      this.gEquipVoMap.set(key, detail);
      this.gOnRequestingMap.delete(key);
    }
    this.gEquipVoList.unshift(detail);
    this.dropOldest();
    this.emit(EquipManager.EQUIP_DETAIL_UPDATE, detail);
  }

  /** For an entry into the world: what was asked before it may have been dropped, or its answer lost. */
  askAgain(): void {
    for (const request of this.gOnRequestingMap.values()) this.emit(EquipManager.REQUEST_BY_TID, request);
  }

  private dropOldest(): void {
    if (this.gEquipVoList.length <= EquipManager.MAX_COUNT) return;
    const [oldest] = this.gEquipVoList.slice(-1);
    if (clock.now - oldest.createTime <= EquipManager.MAX_TIME) return;
    this.gEquipVoList.pop();
    for (const [key, detail] of this.gEquipVoMap) if (detail === oldest) this.gEquipVoMap.delete(key);
  }
}
