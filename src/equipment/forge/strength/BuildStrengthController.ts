/*
 * Carries strengthening requests from the forge's events to the server and results back. The
 * handlers come from the base class; this class binds them to its own events and message, and
 * `send` wraps a finished request in the message class of the generals' forge.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { C_STRENTH_EQUIP, M_STRENTH_EQUIP } from '#protocol';
import { StrengthControllerBase, type StrengthRequest } from '../../shared/forge/StrengthControllerBase';
import { BuildManager } from '../BuildManager';

/** Strengthens the equipment of generals. */
export class BuildStrengthController extends StrengthControllerBase {
  protected readonly forge = BuildManager.getInstance();

  static getInstance(): BuildStrengthController {
    return singleton(BuildStrengthController);
  }

  protected override listNotification(): void {
    this.on(EventName.BUILD_STRENGTH, this.strengthen);
    this.on(EventName.BUILD_STRENGTH_KEY, this.strengthenByKey);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_STRENTH_EQUIP, this.onResult);
  }

  protected override send(request: StrengthRequest): void {
    this.socket.send(C_STRENTH_EQUIP.of(request));
  }
}
