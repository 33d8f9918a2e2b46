/*
 * Carries a strengthening from the player's command to the server and its answer back to the
 * views. Both commands share one chain of checks, and only a request that passes them all reaches
 * the subclass's send. The answer is emitted on the forge's strength manager, where pages and
 * slots listen.
 */
import { Controller } from '#core/app/Controller';
import { SoundUtil } from '#core/lib/SoundUtil';
import { type M_STRENTH_EQUIP, MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { GearConst } from '../GearConst';
import type { ForgeManagerBase } from './ForgeManagerBase';
import { word } from './forgeTexts';
import { StrengthManagerBase } from './StrengthManagerBase';

export interface StrengthRequest {
  equipId: number;
  generalId: number;
  isKey: number;
}

/** Checks and sends the strengthening of a forge's item, and passes the result on. */
export abstract class StrengthControllerBase extends Controller {
  protected abstract readonly forge: ForgeManagerBase;

  protected abstract send(request: StrengthRequest): void;

  protected strengthen(): void {
    this.request(0);
  }

  protected strengthenByKey(): void {
    this.request(1);
  }

  protected onResult({ result, equipId, isKey }: Pick<M_STRENTH_EQUIP, 'result' | 'equipId' | 'isKey'>): void {
    if (result.value === 1) SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND);
    // Failures are emitted too, since the views show them. The id goes along so that each listener
    // can tell whether the result is its own.
    this.forge.strength.emit(StrengthManagerBase.STRENG_BACK, { result: result.value, equipId, isKey: isKey.value });
  }

  private request(isKey: number): void {
    const { selecteEquip: item, strength } = this.forge;
    const level = strength.getStrengBaseVo(item);
    if (!item) Message.show(word('noItem'));
    // An item without a level record ends here with no message.
    if (!item || !level) return;
    // The order decides which single message appears. The top level is tested before the money
    // because the price is 0 there as well and would not reveal it.
    if (strength.isHeldBack(item)) Message.show(word('playerTooLow'));
    else if (level.materiaTid <= 0) Message.show(word('topLevel'));
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.SILVER_COIN, level.count)) {
      this.send({ equipId: item.id, generalId: item.generalId, isKey });
    }
  }
}
