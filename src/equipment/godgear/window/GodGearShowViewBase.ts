/*
 * Draws the selected piece of god gear, or its empty slot, from the selection manager it is given.
 * updateData reads the selection, switches between the piece and the placeholder, and ends by
 * refreshing the lock. A subclass supplies drawLock, and may override general to show pieces that
 * belong to no slot. The visibility of the lock doubles as the state that decides whether a tap
 * may open the choice of pieces.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import type { MasterVo } from '#generals/data/MasterVo';
import type { SlotLock } from '#generals/shared/SlotLock';
import { BagType } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import type { GodGearManagerBase } from '../GodGearManagerBase';
import { word } from '../godGearTexts';

const WIDTH = 340;
/**
 * Shared by the cell, the placeholder and the lock, which lie on one another.
 */
const SLOT = { x: 114, y: 207 };
const NAME_SIZE = 26;
const MUTED = '#8799b4';

/** The selected piece on its dais; else the empty slot, which a tap fills unless it is locked. */
export abstract class GodGearShowViewBase extends BaseContainer {
  readonly placeholder: Image;
  private readonly nameLabel: Label;
  private readonly cell: PropsGrid;
  private readonly emptyHint: Box;

  constructor(
    private readonly selection: GodGearManagerBase,
    private readonly subType: number,
    sheet: string,
    readonly lock: SlotLock,
  ) {
    super();
    this.add(new Image(UrlManager.getGodEquipBgImageUrl()), { width: WIDTH, height: 567 });
    this.add(new Image('godEquip_json.showBg_png'), { x: 10, y: 120 });
    this.nameLabel = this.add(new Label(), { y: 56, width: WIDTH, size: NAME_SIZE, textAlign: 'center' });
    this.cell = this.add(new PropsGrid(), SLOT);
    this.placeholder = this.add(new Image(`${sheet}.default_1_png`), SLOT);
    this.onTap(this.placeholder, this.pickPiece);
    this.emptyHint = this.add(new Box(), { x: 52, y: 484, touchable: false });
    this.emptyHint.add(new Image('iconSkin_json.icon_wen_bg_png'), { width: 40, height: 40 });
    this.emptyHint.add(new Image(`${sheet}.activeFont_1_png`), { x: 36, y: 4 });
    // Added last, so that it lies above the cell and the placeholder.
    this.add(lock, SLOT);
  }

  /** Whose slot is shown, if it is a slot. */
  protected get general(): MasterVo | undefined {
    return MasterManager.getInstance().getMasterVoById(this.selection.roleSelId);
  }

  updateData(): void {
    const piece = this.selection.selecteEquip;
    // A copy, because bagType is changed below and the piece held by the selection must keep its
    // own.
    const copy = piece?.clone();
    // The card of such a copy offers to change it and to take it off, which only a worn piece can be.
    if (copy) copy.bagType = copy.generalId > 0 ? BagType.BUILD_VIEW : BagType.NONE;
    // With nothing selected this passes undefined, and the cell is hidden in the next step.
    this.cell.setDataByPropVo(copy);
    this.cell.visible = piece !== undefined;
    // The opposite of the cell's visibility, so exactly one of the two states shows.
    this.placeholder.visible = this.emptyHint.visible = !piece;
    this.nameLabel.htmlText = piece
      ? StringUtil.getMaterName(piece.colorName, NAME_SIZE)
      : HtmlUtil.color(word('emptySlot'), MUTED);
    this.updateLock();
  }

  updateLock(): void {
    // Without a general there is no slot to lock, and a lock left over from an earlier selection
    // has to be hidden.
    const { general } = this;
    // The first slot of a kind has the number of its sub type.
    if (general) this.drawLock(this.selection.pos - this.subType, general);
    else this.lock.visible = false;
  }

  /**
   * The slot index is the position minus the sub type: the first slot gives 0, the next 1. It must
   * set the lock's visibility, since a tap is judged by it.
   */
  protected abstract drawLock(slotIndex: number, general: MasterVo): void;

  protected override active(): void {
    this.updateData();
  }

  private pickPiece(): void {
    const { general, subType: equipType, selection } = this;
    // Where no general is shown the lock is hidden too, so the general has to be tested
    // separately.
    if (!general || this.lock.visible) return;
    GameDispatcher.getInstance().emit(EventName.OPEN_MASTER_EQUIP_PANEL, {
      masterId: general.id,
      equipType,
      pos: selection.pos,
    });
  }
}
