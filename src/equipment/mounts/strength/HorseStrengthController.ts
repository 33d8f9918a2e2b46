/*
 * Checks a request to feed the selected mount and, when it holds, sends one message with the
 * chosen materials. A HORSE_STRENGTH event first needs a selected mount, then a level row that
 * still has a cost and a player level that allows it, and at last enough materials. Apart from a
 * missing level row, which ends the attempt silently, a refusal is shown as a message. Where
 * surplus would be lost a question comes first, and a yes runs the checks again.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { GuideManager } from '#guide/GuideManager';
import type { PropsVo } from '#items/PropsVo';
import { C_RIDE_STRENTH, M_RIDE_STRENTH } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { GearConst } from '../../shared/GearConst';
import { HorseManager } from '../HorseManager';
import type { HorseStrengthBaseVo } from '../HorseStrengthBaseVo';
import { HorseStrengthManager } from '../HorseStrengthManager';
import { word } from '../horseTexts';
import { startMountGuide } from './mountGuide';

/** Feeds the selected mount up to its next level, and starts the guide to that. */
export class HorseStrengthController extends Controller {
  private readonly manager = HorseStrengthManager.getInstance();

  static getInstance(): HorseStrengthController {
    return singleton(HorseStrengthController);
  }

  protected override listNotification(): void {
    this.on(EventName.HORSE_STRENGTH, this.onStrengthHandler);
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, startMountGuide);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, startMountGuide, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_RIDE_STRENTH, () => SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND));
  }

  private onStrengthHandler(): void {
    const mount = HorseManager.getInstance().selecteEquip;
    if (mount) this.strengthen(mount);
    else Message.show(word('noMount'));
  }

  private strengthen(mount: PropsVo, isAgreed = false): void {
    const level = this.manager.getStrengBaseVo(mount);
    if (!level) return;
    // A row whose `exp` is 0 marks the top level. It has to be caught before `feed`, which
    // subtracts the mount's own `exp` from the row's.
    if (level.exp === 0) Message.show(word('topLevel'));
    else if (this.manager.isAtPlayerLevel(mount)) Message.show(word('playerLevelCap'));
    else this.feed(mount, level, isAgreed);
  }

  /** `isAgreed`: the player accepts the loss. By then earlier taps may have been answered: all is counted anew. */
  private feed({ id, generalId, exp }: PropsVo, level: HorseStrengthBaseVo, isAgreed: boolean): void {
    // Only the missing part is sought: with 300 in the row and 120 on the mount, materials for 180
    // are chosen.
    const { list, surplus } = this.manager.chooseMaterials(level.exp - exp);
    // Surplus counts as lost only when the next row is the top one, with `exp` 0. A missing next
    // row gives undefined, which is not 0, so nothing is asked.
    const isSurplusLost = surplus > 0 && this.manager.getStrengBaseVoByKey(level.nextKey)?.exp === 0;
    const onOk = () => {
      // Looked up again by its ids; if the store no longer has the mount, the yes does nothing.
      const mount = HorseManager.getInstance().store.getEquipById(generalId, id);
      if (mount) this.strengthen(mount, true);
    };
    // Tested before the question, so the player is not asked about a loss when there is nothing to
    // send.
    if (list.length === 0) Message.show(word('tooFewItems'));
    else if (isSurplusLost && !isAgreed) Alert.ask({ text: word('surplusLost'), onOk, noLabel: word('cancel') });
    else this.socket.send(C_RIDE_STRENTH.of({ rideId: id, generalId, materialTidList: list }));
  }
}
