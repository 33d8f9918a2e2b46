/*
 * Sends the request to awaken a piece of god armour and celebrates the server's reply. The page's
 * request comes in through the base class, and a slot's event opens the material panel. A
 * general's id above 0 means that the piece is worn, and 0 that it lies in the bag.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { C_BAOJIA_UPGRADE, M_BAOJIA_UPGRADE } from '#protocol';
import { RoleEquipManager } from '../../forge/RoleEquipManager';
import { GodClothAwakenManager } from '../GodClothAwakenManager';
import { GodAwakenControllerBase } from './GodAwakenControllerBase';
import { GodClothAwakenMaterialPanel } from './GodClothAwakenMaterialPanel';
import { GodClothAwakenSucPanel } from './GodClothAwakenSucPanel';

/** Awakens god armour, worn or in the bag. */
export class GodClothAwakenController extends GodAwakenControllerBase {
  protected readonly manager = GodClothAwakenManager.getInstance();

  static getInstance(): GodClothAwakenController {
    return singleton(GodClothAwakenController);
  }

  protected get materialPanel(): GodClothAwakenMaterialPanel {
    return singleton(GodClothAwakenMaterialPanel);
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_GOD_CLOTH_AWAKEN_MATERIAL, this.onOpenMaterialHandler);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_BAOJIA_UPGRADE, ({ generalId, baojiaId }) => {
      // The reply carries ids, so the piece is looked up where it lies: general 1001 leads to his
      // worn equipment, general 0 to the bag. An undefined piece opens no panel.
      const piece =
        generalId > 0
          ? RoleEquipManager.getInstance().getEquipById(generalId, baojiaId)
          : BagManager.getInstance().getPropsById(baojiaId);
      this.showSuccess(GodClothAwakenSucPanel, piece);
    });
  }

  protected sendRequest({ generalId, id }: PropsVo, equipEatIdList: number[]): void {
    this.socket.send(C_BAOJIA_UPGRADE.of({ generalId, baojiaId: id, equipEatIdList }));
  }
}
