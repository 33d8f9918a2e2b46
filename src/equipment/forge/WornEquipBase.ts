import { Emitter, eventType } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { BagType, type PropBagSocketVo } from '#protocol';

const keyOf = (wearerId: number, itemId: number) => `${wearerId}_${itemId}`;

/**
 * A store of worn items, in the order of their arrival. A changed item is a new record, so readers look it up again
 * on the events; who needs a changed copy clones it.
 */
export abstract class WornEquipBase extends Emitter {
  static readonly EQUIP_LIST_INIT = eventType('equip_list_init');
  static readonly EQUIP_UPDATE = eventType('equip_udpate');
  static readonly TYPE_EQUIP_UPDATE = eventType<{ equipSubType: number }>('type_equip_udpate');

  /** The sub types whose complete list has arrived. */
  readonly reqState = new Set<number>();
  private readonly worn = new Map<string, PropsVo>();

  /** Entries that the list does not name stay. */
  parseRoleEquipInitMsg(wearers: readonly { equipList: readonly PropBagSocketVo[] }[]): void {
    for (const { equipList } of wearers) this.put(equipList);
    this.emit(WornEquipBase.EQUIP_LIST_INIT);
  }

  parseTypeEquipUpdateMsg({ type, list }: { type: number; list: readonly PropBagSocketVo[] }): void {
    this.put(list);
    this.reqState.add(type);
    this.emit(WornEquipBase.TYPE_EQUIP_UPDATE, { equipSubType: type });
  }

  delEquipByGeneralId(wearerId: number): void {
    const ids = this.getAllOf(wearerId).map(({ id }) => id);
    this.update(wearerId, [], ids);
  }

  /** Without an event. */
  resetEquipDic(): void {
    this.worn.clear();
  }

  /** By "wearer id_item id". */
  getEquipDic(): ReadonlyMap<string, PropsVo> {
    return this.worn;
  }

  getEquipByKey(key: string): PropsVo | undefined {
    return this.worn.get(key);
  }

  getEquipById(wearerId: number, itemId: number): PropsVo | undefined {
    return this.worn.get(keyOf(wearerId, itemId));
  }

  wearsAnything(wearerId: number): boolean {
    return this.getAllOf(wearerId).length > 0;
  }

  getEquipByPos(wearerId: number, pos: number): PropsVo | undefined {
    return this.getAllOf(wearerId).find((item) => item.pos === pos);
  }

  getEquipListByPos(pos: number): PropsVo[] {
    return [...this.worn.values()].filter((item) => item.pos === pos);
  }

  getEquipListBySubType(subType: number): PropsVo[] {
    return [...this.worn.values()].filter((item) => item.subType === subType);
  }

  /** An empty record for this store's kind of wearer. */
  protected abstract createItem(): PropsVo;

  protected getAllOf(wearerId: number): PropsVo[] {
    return [...this.worn.values()].filter((item) => item.generalId === wearerId);
  }

  /** Changed items go under the wearer that each names itself; only the removals concern `wearerId`. */
  protected update(wearerId: number, changed: readonly PropBagSocketVo[], removedIds: readonly number[]): void {
    this.put(changed);
    for (const id of removedIds) this.worn.delete(keyOf(wearerId, id));
    this.emit(WornEquipBase.EQUIP_UPDATE);
  }

  private put(infos: readonly PropBagSocketVo[]): void {
    for (const info of infos) {
      const item = this.createItem().setPropBagMsgData(info);
      item.bagType = BagType.MASTER;
      this.worn.set(keyOf(item.generalId, item.id), item);
    }
  }
}
