/*
 * Carries the advance of a mount from the page's button to the server and back to the screen. The
 * bus events lead to the inherited request and chooser handlers, while `send` packs the general,
 * the mount and the chosen copies into the request. The server's answer then ends the selection,
 * tells the page and opens the result panel.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { C_RIDE_UPGRADE, M_RIDE_UPGRADE } from '#protocol';
import { Message } from '#ui/base/Message';
import { languageTexts } from '#ui/util/languageTexts';
import { RoleEquipManager } from '../../forge/RoleEquipManager';
import { CopyAdvanceControllerBase } from '../../shared/CopyAdvanceControllerBase';
import { HorseAdvanceManager } from '../HorseAdvanceManager';
import { word } from '../horseTexts';
import { HorseAdvanceMaterialPanel } from './HorseAdvanceMaterialPanel';
import { HorseAdvanceSucPanel } from './HorseAdvanceSucPanel';

/** Advances the selected mount by the copies chosen. */
export class HorseAdvanceController extends CopyAdvanceControllerBase {
  protected readonly manager = HorseAdvanceManager.getInstance();
  protected readonly word = languageTexts({
    noItem: 245,
    topStep: 246,
    noneChosen: 247,
    tooFew: 248,
    advanced: 249,
    strengthened: 250,
    cancel: 104,
  });

  static getInstance(): HorseAdvanceController {
    return singleton(HorseAdvanceController);
  }

  protected override get chooser(): HorseAdvanceMaterialPanel {
    return singleton(HorseAdvanceMaterialPanel);
  }

  protected override listNotification(): void {
    this.on(EventName.HORSE_ADVANCE, this.requestAdvance);
    this.on(EventName.OPEN_HORSE_ADVANCE_MATERIAL, this.openChooser);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_RIDE_UPGRADE, this.onAdvanced);
  }

  protected override send({ generalId, id }: PropsVo, materialIdList: number[]): void {
    this.socket.send(C_RIDE_UPGRADE.of({ generalId, rideId: id, materialIdList }));
  }

  private onAdvanced({ generalId, rideId }: M_RIDE_UPGRADE): void {
    // The choice is dropped before the event goes out, because the advance page redraws its copies
    // on `ADVANCE_SUC` and would otherwise still find the old ones chosen.
    this.manager.clearSelectList();
    this.manager.emit(HorseAdvanceManager.ADVANCE_SUC);
    Message.show(word('stepUp'));
    // Looked up by the ids in the answer, since the player may have selected another mount in the
    // meantime. If it is not found, only the panel is left out.
    const mount = RoleEquipManager.getInstance().getEquipById(generalId, rideId);
    if (!mount) return;
    const panel = singleton(HorseAdvanceSucPanel);
    panel.open();
    panel.setData(mount);
  }
}
