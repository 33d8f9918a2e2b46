/*
 * Turns the synthesis page's events into requests, and the server's answers into manager updates,
 * messages and a sound. The synthesis event carries only the type; the gem is read from the
 * manager when the event arrives.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { C_STONE_ATTR_GET, C_UPGRADE_STONE, M_STONE_ATTR_GET, M_UPGRADE_STONE } from '#protocol';
import { Message } from '#ui/base/Message';
import { GearConst } from '../../shared/GearConst';
import { BuildGemsynManager } from './BuildGemsynManager';
import { word } from './gemTexts';

/** Sends the synthesis of the chosen gem, and asks what gems give. */
export class BuildGemsynController extends Controller {
  private readonly manager = BuildGemsynManager.getInstance();

  static getInstance(): BuildGemsynController {
    return singleton(BuildGemsynController);
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    this.on(EventName.BUILD_GEMSYN_STONE, ({ data: { type } }) => {
      const gem = manager.selectedGem;
      // The template id goes out, not the bag id. If the chosen gem has left the bag, nothing is
      // sent.
      if (gem) socket.send(C_UPGRADE_STONE.of({ type, stoneTid: gem.tid }));
    });
    this.on(EventName.BUILD_GET_STONE_ATT, ({ data: tid }) => socket.send(C_STONE_ATTR_GET.of({ tid })));
    // The page asks again once the player is back.
    this.on(EventName.SOCKET_CLOSE, () => {
      // Zero differs from the chosen gem's template, so the next `showGem` of the bench sends its
      // question anew.
      manager.tidAtt = 0;
    });
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_STONE_ATTR_GET, (message) => this.manager.updateStoneAtt(message));
    this.onMsg(M_UPGRADE_STONE, ({ type }) => {
      // Synthesis by key ends in a message, a single one in the page's success mark; the sound
      // follows both.
      if (type.value === BuildGemsynManager.BY_KEY) Message.show(word('allSynthesised'));
      else this.manager.emit(BuildGemsynManager.GEMSYN_BACK);
      SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND);
    });
  }
}
