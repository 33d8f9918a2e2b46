/*
 * Awakens a worn piece of god equipment: the page's request leads to a check of the chosen
 * sacrifices, then to the message, and the reply to the success panel. When a sacrifice exceeds
 * its slot's colour or step, sending is left to the question's outcome. Otherwise the message goes
 * out at once.
 */
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { BagManager } from '#items/BagManager';
import type { PropsVo } from '#items/PropsVo';
import { C_GOD_EQUIP_AWAKE, M_GOD_EQUIP_AWAKE } from '#protocol';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { RoleEquipManager } from '../../forge/RoleEquipManager';
import type { SacrificeCostVo } from '../../sacrifice/SacrificeCostVo';
import type { GodAwakenConsumeVo } from '../GodAwakenConsumeVo';
import { GodEquipAwakenManager } from '../GodEquipAwakenManager';
import { type Word, word } from '../godGearTexts';
import { GodAwakenControllerBase } from './GodAwakenControllerBase';
import { GodEquipAwakenMaterialPanel } from './GodEquipAwakenMaterialPanel';
import { GodEquipAwakenSucPanel } from './GodEquipAwakenSucPanel';

type Cost = SacrificeCostVo<GodAwakenConsumeVo>;

/** Awakens worn god equipment, and asks first when a sacrifice is better than its slot needs. */
export class GodEquipAwakenController extends GodAwakenControllerBase {
  protected readonly manager = GodEquipAwakenManager.getInstance();

  static getInstance(): GodEquipAwakenController {
    return singleton(GodEquipAwakenController);
  }

  protected get materialPanel(): GodEquipAwakenMaterialPanel {
    return singleton(GodEquipAwakenMaterialPanel);
  }

  protected override listNotification(): void {
    super.listNotification();
    this.on(EventName.OPEN_GOD_EQUIP_AWAKEN_MATERIAL, this.onOpenMaterialHandler);
  }

  protected override registerMsgHandler(): void {
    // No bag lookup here, unlike armour: the piece is sought on its wearer.
    this.onMsg(M_GOD_EQUIP_AWAKE, ({ generalId, godEquipId }) =>
      this.showSuccess(GodEquipAwakenSucPanel, RoleEquipManager.getInstance().getEquipById(generalId, godEquipId)),
    );
  }

  protected override ask(_piece: PropsVo, cost: Cost, send: () => void): void {
    const warning = this.warningFor(cost);
    // Both warnings share the key 'todayNoTips'.
    if (warning) askUnlessMuted(word(warning), this.manager, 'todayNoTips', send);
    else send();
  }

  protected sendRequest({ generalId, id }: PropsVo, equipEatIdList: number[]): void {
    this.socket.send(C_GOD_EQUIP_AWAKE.of({ generalId, godEquipId: id, equipEatIdList }));
  }

  private warningFor(cost: Cost): Word | undefined {
    // Despite its name, `tid` holds the id of the single piece, by which the bag finds it. A
    // choice whose piece or slot is missing yields an empty array and drops out.
    const chosen = [...this.manager.getSelectList().values()].flatMap(({ index, tid: id }) => {
      const [piece, slot] = [BagManager.getInstance().getPropsById(id), cost.getConsumeVoByIndex(index)];
      return piece && slot ? { piece, slot } : [];
    });
    // Colour is tested over all choices before any step, so at most one question comes up: for a
    // slot of colour 3 and step 0, one piece of colour 3, step 1 and one of colour 4, step 0 give
    // 'betterQuality'.
    if (chosen.some(({ piece, slot }) => piece.color > slot.color)) return 'betterQuality';
    return chosen.some(({ piece, slot }) => piece.step > slot.stepLv) ? 'higherStep' : undefined;
  }
}
