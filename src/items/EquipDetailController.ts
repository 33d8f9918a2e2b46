/*
 * Links the equipment cache to the socket in both directions. The first miss for a state raises
 * `REQUEST_BY_TID`, which goes out as `C_EQUIP_DETAIL`; the `M_EQUIP_DETAIL` that comes back is
 * handed to the cache, which matches it to its open requests. The controller itself keeps no
 * record of what it has asked.
 */
import { Controller } from '#core/app/Controller';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { C_EQUIP_DETAIL, M_EQUIP_DETAIL } from '#protocol';
import type { EquipAttRequestVo } from './EquipAttRequestVo';
import { EquipManager } from './EquipManager';

/** Carries the questions of the equipment detail cache to the server, and the answers back. */
export class EquipDetailController extends Controller {
  private readonly cache = EquipManager.getInstance();

  static getInstance(): EquipDetailController {
    return singleton(EquipDetailController);
  }

  override gameStartCallBack(): void {
    this.cache.askAgain();
  }

  protected override listNotification(): void {
    this.cache.addEventListener(EquipManager.REQUEST_BY_TID, ({ data }) => this.ask(data), this);
    hearReconnect(this.cache.askAgain, this.cache);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_EQUIP_DETAIL, (message) => this.cache.parseEquipDetailMsg(message));
  }

  private ask({ tid, strength, step, flyUp, gemInfoList, danList }: EquipAttRequestVo): void {
    // Empty holes go along with `stoneTid` 0; the cache leaves them out when it compares an answer
    // with what was asked.
    const request = C_EQUIP_DETAIL.of({
      tid,
      strengthLv: strength,
      upgradeLv: step,
      upQualityStep: flyUp,
      stoneList: gemInfoList.map(({ holeId, stoneTid }) => ({ holeId, stoneTid })),
      danAttr: danList.map(({ key, value }) => ({ key, value })),
    });
    this.socket.send(request);
  }
}
