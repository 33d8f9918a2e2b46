/*
 * Carries strengthening requests from the page to the server. The plain event and the one for the
 * key have separate inherited handlers, `strengthen` and `strengthenByKey`. `send` puts a finished
 * request into the message for sub-generals' equipment, and the reply ends in the inherited
 * `onResult`.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { StrengthControllerBase, type StrengthRequest } from '#equipment/shared/forge/StrengthControllerBase';
import { C_STRENGTH_SUB_EQUIP, M_STRENGTH_SUB_EQUIP } from '#protocol';
import { SubBuildManager } from '../SubBuildManager';

/** Strengthens the equipment of sub-generals. */
export class SubBuildStrengthController extends StrengthControllerBase {
  protected readonly forge = SubBuildManager.getInstance();

  static getInstance(): SubBuildStrengthController {
    return singleton(SubBuildStrengthController);
  }

  protected override listNotification(): void {
    this.on(EventName.SUB_BUILD_STRENGTH, this.strengthen);
    this.on(EventName.SUB_BUILD_STRENGTH_KEY, this.strengthenByKey);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_STRENGTH_SUB_EQUIP, this.onResult);
  }

  protected override send(request: StrengthRequest): void {
    this.socket.send(C_STRENGTH_SUB_EQUIP.of(request));
  }
}
