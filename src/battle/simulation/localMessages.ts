import type { ReplyMessage } from '#core/codec/index';
import { SocketProxy } from '#core/net/SocketProxy';
import { AttrIntSocketVo, FightHurtType, M_SEE_FLY_HURT, M_UPDATE_ATT } from '#protocol';
import { AttConst } from '../AttConst';
import { SceneManager } from '../SceneManager';

/** Hands a message of the local battle server to its handlers, before it returns. */
export function inject(message: ReplyMessage): void {
  SocketProxy.getInstance().receiveMsgNow(message.MSG, message);
}

/** The record of an attribute's new value. */
export function attrOf(key: number, value: number): AttrIntSocketVo {
  return AttrIntSocketVo.of({ key, value });
}

/** Shows a flying number that no cast accounts for. */
export function flyHurt(id: number, type: FightHurtType, value: number): void {
  inject(M_SEE_FLY_HURT.of({ skillHurtList: [{ id, type, value, relValue: value }] }));
}

/** Sets an attribute of a unit, without a number. */
export function sendAtt(id: number, key: number, value: number): void {
  inject(M_UPDATE_ATT.of({ id, attrList: [attrOf(key, value)] }));
}

/** Sets attributes of a unit; a change of a general's hit points flies as a number first. */
export function publishAtts(id: number, attrList: AttrIntSocketVo[]): void {
  const unit = SceneManager.getInstance().getLivethingVo(id);
  if (unit?.isMaster) {
    const skillHurtList = attrList
      .filter(({ key, value }) => key.value === AttConst.ATTR_HP_NOW && value !== unit.hp)
      .map(({ value }) => ({
        id,
        type: value < unit.hp ? FightHurtType.HP : FightHurtType.ADD_HP,
        value: Math.abs(value - unit.hp),
      }));
    if (skillHurtList.length > 0) inject(M_SEE_FLY_HURT.of({ skillHurtList }));
  }
  inject(M_UPDATE_ATT.of({ id, attrList }));
}
