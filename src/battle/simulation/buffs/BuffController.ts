/*
 * Keeps each unit's displayed buffs in step with the buff messages, but only while a fight runs:
 * entering the scene hooks up both handlers, and finish or end unhooks them. An add message
 * becomes a new `BuffVo`, filled first from the buff's row and then from the message, and is put
 * on the target's record. A remove message needs only the buff's id.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { M_ADD_BUFF, M_REMOVE_BUFF } from '#protocol';
import { SceneManager } from '../../SceneManager';
import { BuffVo } from './BuffVo';

/** Hangs the announced buffs on the unit records, where bodies and the HUD find them. */
export class BuffController extends Controller {
  static getInstance(): BuffController {
    return singleton(BuffController);
  }

  protected override listNotification(): void {
    this.on(EventName.ENTER_FIGHT_SCENE_SUCCESS, this.startListening);
    this.on(EventName.FIGHT_FINISH, this.stopListening);
    // A battle that is cut off never finishes.
    this.on(EventName.FIGHT_END, this.stopListening);
  }

  private startListening(): void {
    this.socket.addMsgListener(M_ADD_BUFF, this.onAddBuff, this);
    this.socket.addMsgListener(M_REMOVE_BUFF, this.onRemoveBuff, this);
  }

  private stopListening(): void {
    this.socket.removeMsgListener(M_ADD_BUFF, this.onAddBuff, this);
    this.socket.removeMsgListener(M_REMOVE_BUFF, this.onRemoveBuff, this);
  }

  private onAddBuff({ target, buff, src, addNum, oddTime }: M_ADD_BUFF): void {
    const record = new BuffVo();
    record.setBaseData(buff.value);
    // `addNum` arrives wrapped, like `buff`, so its number is taken out.
    Object.assign(record, { src, oddTime, addNum: addNum.value });
    // A message for a unit that the scene doesn't know is dropped.
    SceneManager.getInstance().getLivethingVo(target)?.addBuff(record);
  }

  private onRemoveBuff({ id, buff }: M_REMOVE_BUFF): void {
    SceneManager.getInstance().getLivethingVo(id)?.removeBuff(buff.value);
  }
}
