/*
 * Opens the forge panel on a page, for an item that an event names or, for a link, on the item
 * last worked on or else the first worn piece. Both ways pass the same gate first. If a link finds
 * no last item while some general has only a light record, the jump is parked in `awaited` and the
 * worn items are requested kind by kind. The store's event for the last kind then resumes the
 * jump, unless another panel has been opened or the connection was lost.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { singleton } from '#core/lib/singleton';
import { MasterManager } from '#generals/data/MasterManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType } from '#protocol';
import { Message } from '#ui/base/Message';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { word } from '../shared/forge/forgeTexts';
import { BuildAdvanceController } from './advance/BuildAdvanceController';
import { BuildConst } from './BuildConst';
import { BuildManager } from './BuildManager';
import { BuildPanel } from './BuildPanel';
import { BuildGemsynController } from './gems/BuildGemsynController';
import { BuildMosiaController } from './gems/BuildMosiaController';
import { RoleEquipManager } from './RoleEquipManager';
import { BuildStrengthController } from './strength/BuildStrengthController';
import { BuildWashController } from './wash/BuildWashController';

const { WEAPON, CLOTH, JADE, BOOK } = PropsEquipSubType;
/** Each is also the number of its slot. */
const KINDS = [WEAPON, CLOTH, JADE, BOOK];
const PAGE_CONTROLLERS = [
  BuildStrengthController,
  BuildWashController,
  BuildAdvanceController,
  BuildMosiaController,
  BuildGemsynController,
];

/** Opens the forge of the generals' equipment, and starts the controllers of its pages. */
export class BuildController extends Controller {
  private readonly forge = BuildManager.getInstance();
  private panel: BuildPanel | undefined;
  /** A jump that waits to learn what the generals wear, with the panels that were open when it was asked for. */
  private awaited: { page: number; panels: readonly PopPanel[] } | undefined;

  static getInstance(): BuildController {
    return singleton(BuildController);
  }

  override init(): void {
    super.init();
    for (const controller of PAGE_CONTROLLERS) controller.getInstance().init();
  }

  /** Opens a page for a link, which names no item. */
  jumpTo(page: number): void {
    if (!this.passesGate()) return;
    const hasLightRecords = MasterManager.getInstance()
      .getMasterList()
      .some(({ isPreData }) => isPreData);
    // A remembered item or complete records give the answer at once. Otherwise the jump waits, and
    // a second one replaces the first, so at most one is pending.
    if (this.lastSelection || !hasLightRecords) this.openOnAny(page);
    else {
      this.awaited = { page, panels: PopPanelManager.getInstance().openPanels };
      this.askWornItems();
    }
  }

  protected override listNotification(): void {
    this.on(EventName.OPEN_BUILD, ({ data: { equip, page = BuildConst.VIEW_INDEX_STRENGTH } }) => {
      if (!this.passesGate()) return;
      this.open(equip, page);
      // Has to follow `open`, because it acts only when the panel is up and looks at the wearer
      // who is selected by then.
      this.completeColumn();
    });
    // The replies may be lost with the connection. A jump left waiting would be set off by a later
    // request, such as the one that `completeColumn` makes after a reconnect, and open the forge
    // unasked.
    this.on(EventName.SOCKET_CLOSE, () => {
      this.awaited = undefined;
    });
    this.forge.store.addEventListener(RoleEquipManager.TYPE_EQUIP_UPDATE, ({ data }) => this.onWornItems(data), this);
    hearReconnect(this.completeColumn, this);
  }

  /** The item last worked on, if it is still worn. */
  private get lastSelection(): PropsVo | undefined {
    return this.forge.roleSelId > 0 ? this.forge.selecteEquip : undefined;
  }

  /**
   * Goes through the generals in roster order and through each one's slots in the order of KINDS,
   * skipping empty slots. A general who wears only a JADE and a BOOK yields the JADE; one who
   * wears only a mount or god gear is passed over.
   */
  private get firstWornPiece(): PropsVo | undefined {
    const piecesOf = (id: number) => KINDS.flatMap((slot) => this.forge.store.getEquipByPos(id, slot) ?? []);
    const generals = MasterManager.getInstance().getMasterList();
    const wearer = generals.find(({ id }) => piecesOf(id).length > 0);
    return wearer && piecesOf(wearer.id)[0];
  }

  private passesGate(): boolean {
    return FunctionOpenManager.getInstance().isOpen(this.forge.strength.gate, true);
  }

  private openOnAny(page: number): void {
    const item = this.lastSelection ?? this.firstWornPiece;
    // The synthesis page is the only one that a link can open with nothing worn.
    if (item || page === BuildConst.VIEW_INDEX_GEMSYN) this.open(item, page);
    else Message.show(word('noItem'));
  }

  private open(item: PropsVo | undefined, page: number): void {
    const { forge } = this;
    // Tested before anything is selected, so a refusal leaves the current selection and the panel
    // as they were.
    if (page === BuildConst.VIEW_INDEX_ADVANCE && !forge.advance.isOpenFor(item?.generalId ?? 0, true)) return;
    if (item) forge.select(item);
    else forge.selecteId = 0;
    this.panel ??= singleton(BuildPanel);
    this.panel.showPanel(page);
  }

  /** A light record, as a reconnect may bring, does not say what the general wears. */
  private completeColumn(): void {
    const wearer = MasterManager.getInstance().getMasterVoById(this.forge.roleSelId);
    if (this.panel?.isPop && wearer?.isPreData) this.askWornItems();
  }

  private askWornItems(): void {
    // The order matters: `onWornItems` takes the list of the last kind as the sign that all four
    // are there, which relies on replies coming in the order of the requests. RoleEquipController
    // sends them only while some general has a light record, as both callers here have checked.
    for (const type of KINDS) this.dispatcher.emit(EventName.REQ_WORN_OF_TYPE, type);
  }

  private onWornItems({ equipSubType }: { equipSubType: number }): void {
    const { awaited } = this;
    if (!awaited || equipSubType !== KINDS.at(-1)) return;
    // Cleared before opening, so that a later list of the same kind cannot open the forge again.
    this.awaited = undefined;
    // The player may have gone elsewhere meanwhile.
    const { openPanels } = PopPanelManager.getInstance();
    // Panels may have been closed since, but none opened. Asked for with A and B open, the jump
    // goes on if only A is left, and is dropped if A and C are open.
    if (openPanels.every((panel) => awaited.panels.includes(panel))) this.openOnAny(awaited.page);
  }
}
