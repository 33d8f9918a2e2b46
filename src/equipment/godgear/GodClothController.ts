/*
 * Opens the two windows of god armour on request and keeps the red dot on its tab of the bag up to
 * date. Both windows pass the same gate and show the piece held by `GodClothManager`, so the
 * selection is set before a window is shown. The dot follows changes of the bag and does not
 * depend on either window.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import type { GearTarget } from '#core/app/events/equipment';
import { singleton } from '#core/lib/singleton';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { BagManager } from '#items/BagManager';
import { BagTabType } from '#items/BagTabType';
import { hearBag } from '#items/shared/hearBag';
import { PropsEquipSubType, PropsType } from '#protocol';
import { GodClothAwakenController } from './awaken/GodClothAwakenController';
import { GodClothConst } from './GodClothConst';
import { GodClothManager } from './GodClothManager';
import { GodClothPanel } from './window/GodClothPanel';
import { GodClothPanel2 } from './window/GodClothPanel2';

const passesGate = () => FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_GOD_CLOTH_AWAKEN, true);

/** Opens the two windows of god armour, and keeps the dot on its tab of the bag. */
export class GodClothController extends Controller {
  private readonly selection = GodClothManager.getInstance();

  static getInstance(): GodClothController {
    return singleton(GodClothController);
  }

  override init(): void {
    super.init();
    // The awakening has its own controller, which is started from here.
    GodClothAwakenController.getInstance().init();
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_GOD_CLOTH_PANEL, ({ data }) => this.openOnGeneral(data));
    this.on(EventName.OPEN_GOD_CLOTH_PANEL2, ({ data }) => this.openOnPiece(data));
    hearBag(this.updateBagFlag, this);
  }

  private openOnGeneral({ equip, page = GodClothConst.VIEW_INDEX_AWAKEN }: GearTarget): void {
    // The gate comes first, so a refused request leaves the present selection as it was.
    if (!passesGate()) return;
    this.selection.selectSlot(equip);
    singleton(GodClothPanel).showPanel(page);
  }

  private openOnPiece({ equip, page = GodClothConst.VIEW_INDEX_AWAKEN }: GearTarget): void {
    if (!passesGate()) return;
    // The position is set to 0 before the piece is selected, whereas `openOnGeneral` leaves both
    // to `selectSlot`.
    this.selection.pos = 0;
    this.selection.select(equip);
    singleton(GodClothPanel2).showPanel(page);
  }

  private updateBagFlag(): void {
    const bag = BagManager.getInstance();
    const pieces = bag.getPropListByType(PropsType.EQUIP, PropsEquipSubType.GOD_CLOTH);
    // One piece that can be awakened is enough for the flag 1; a bag without god armour gives 0.
    // Worn pieces do not count.
    bag.setFlagValue(BagTabType.GOD_CLOTH, Number(pieces.some((piece) => this.selection.checkGodClothFlag(piece))));
  }
}
