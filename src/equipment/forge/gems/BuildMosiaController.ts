/*
 * Checks the player's wish to set in or take out a gem, sends the request for the forge's chosen
 * item, and announces the server's answer. A failed check ends in a message and nothing is sent.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import { PropsManager } from '#items/PropsManager';
import { C_EQUIP_STONE, C_UNLOAD_STONE, M_EQUIP_STONE, M_UNLOAD_STONE } from '#protocol';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { GearConst } from '../../shared/GearConst';
import { BuildManager } from '../BuildManager';
import { BuildMosiaManager } from './BuildMosiaManager';
import { word } from './gemTexts';

/** Sets gems into the forge's item and takes them out. */
export class BuildMosiaController extends Controller {
  private readonly forge = BuildManager.getInstance();

  static getInstance(): BuildMosiaController {
    return singleton(BuildMosiaController);
  }

  /**
   * Read anew for each request, so it names the general and the piece chosen at that moment.
   */
  private get target(): { generalId: number; equipId: number } {
    return { generalId: this.forge.roleSelId, equipId: this.forge.selecteId };
  }

  protected override listNotification(): void {
    // This event carries a bag id, the next one a template id.
    this.on(EventName.BUILD_MOSIA_STONE, ({ data }) => this.inlay(data));
    this.on(EventName.BUILD_UNLOAD_STONE, ({ data }) => this.takeOut(data));
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_EQUIP_STONE, ({ stoneId }) => announce(stoneId, word('inlaid')));
    this.onMsg(M_UNLOAD_STONE, ({ stoneTid }) => announce(stoneTid, word('takenOut')));
  }

  private inlay(stoneId: number): void {
    // The first failing check gives the message. An item takes one gem of a kind, so a better gem
    // of a kind already set in is refused until the old one is taken out.
    const rules = BuildMosiaManager.getInstance();
    const item = this.forge.selecteEquip;
    const gem = BagManager.getInstance().getPropsById(stoneId);
    if (!item) Message.show(word('noItem'));
    else if (!gem) Message.show(word('gemGone'));
    else if (!rules.checkMosiaCount(item)) Message.show(word('noFreeHole'));
    else if (rules.getHasMosiaType(item, gem.subType)) Message.show(word('kindInlaid'));
    else this.socket.send(C_EQUIP_STONE.of({ ...this.target, stoneId }));
  }

  private takeOut(stoneTid: number): void {
    // The gem needs a place in the bag, so a full bag stops the request.
    if (!this.forge.selecteEquip) Message.show(word('noItem'));
    else if (BagManager.getInstance().isFull) Message.show(word('bagFull'));
    else this.socket.send(C_UNLOAD_STONE.of({ ...this.target, stoneTid }));
  }
}

function announce(stoneTid: number, what: string): void {
  const gem = PropsManager.getInstance().getPropConfigData(stoneTid);
  // An unknown template gives neither message nor sound.
  if (!gem) return;
  // Only the level and name are wrapped in the gem's colour; `what` follows outside it.
  Message.show(HtmlUtil.quality(`${gem.stoneLv}${word('level')}${gem.name}`, gem.color) + what);
  SoundUtil.playEffectSound(GearConst.SUCCESS_SOUND);
}
