/*
 * Turns the event `BUILD_WASH` into a request to the server and passes the answer on. The wash is
 * sent only if the forge has an item, the table has a row for its quality and sub type, and the
 * bag holds enough material; otherwise the first check that fails shows its message. The answer is
 * emitted as `WASH_BACK`, so the page learns of success without listening to the socket.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { C_WASHING_EQUIP, M_WASHING_EQUIP } from '#protocol';
import { Message } from '#ui/base/Message';
import { GearConst } from '../../shared/GearConst';
import { BuildManager } from '../BuildManager';
import { BuildWashManager } from './BuildWashManager';
import { word } from './washTexts';

/** Checks and sends the wash of the forge's item. */
export class BuildWashController extends Controller {
  private readonly manager = BuildWashManager.getInstance();

  static getInstance(): BuildWashController {
    return singleton(BuildWashController);
  }

  protected override listNotification(): void {
    this.on(EventName.BUILD_WASH, ({ data }) => this.wash(data.autoBuy));
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_WASHING_EQUIP, () => {
      this.manager.emit(BuildWashManager.WASH_BACK);
      SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND);
    });
  }

  private wash(autoBuy: number): void {
    const { manager } = this;
    const item = BuildManager.getInstance().selecteEquip;
    const row = manager.getWashBaseVo(item);
    if (!item) Message.show(word('noItem'));
    else if (!row) Message.show(word('notWashable'));
    else if (!manager.hasWashItems(row)) Message.show(word('tooFewItems'));
    else {
      // Lock items are not counted here: the caller settles that and sends 1 as `autoBuy` when
      // missing ones are to be bought.
      const lockIndexList = [...manager.getSelectList()];
      this.socket.send(C_WASHING_EQUIP.of({ generalId: item.generalId, equipId: item.id, autoBuy, lockIndexList }));
    }
  }
}
