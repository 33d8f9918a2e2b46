/*
 * Shows the selected sub-general with name, stars and head, or an inviting empty slot. updateData
 * reads the selection from SubMasterManager and switches between the two states; configUI builds
 * the parts for both beforehand. A tap on the slot sends an event that opens the choice for the
 * current general. The getter isMasterView lets a subclass turn off the invitation, the choice and
 * the card's menu together.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { StringUtil } from '#ui/util/StringUtil';
import { Label } from '#ui/widgets/Label';
import { SubMasterManager } from '../roster/SubMasterManager';
import { SubMasterGrid } from '../shared/SubMasterGrid';
import { word } from '../subTexts';

const MIDDLE = 166;
/**
 * The head is 111 wide, so starting at 166 - 56 = 110 puts its centre at about 166.
 */
const SLOT = { x: MIDDLE - 56, y: 190 };
const NAME_SIZE = 26;
/** The kinds of menu on a sub-general's card. */
const MENU = { none: 0, changeOrUnload: 2 };

/** The sub-general that the chosen general carries, or the empty slot that leads to the choice of one. */
export class SubMasterShowView extends BaseContainer {
  private nameLabel: Label;
  private head: SubMasterGrid;
  private invitation: Box;

  /** Whether a general is chosen, and the sub-general only through him. */
  get isMasterView(): boolean {
    return true;
  }

  updateData(): void {
    const subGeneral = SubMasterManager.getInstance().selSubMasterVo;
    this.head.visible = subGeneral !== undefined;
    // Without a general there is nobody to choose for, so the slot stays empty but does not invite
    // a tap.
    this.invitation.visible = !subGeneral && this.isMasterView;
    if (!subGeneral) {
      this.nameLabel.htmlText = HtmlUtil.color(word('emptySlot'), '#8799b4');
      return;
    }
    this.nameLabel.htmlText = StringUtil.getMaterName(subGeneral.fullName, NAME_SIZE);
    // Mode 5 looks the record up by its own id, which is what brings the stars; a template id
    // would give none.
    this.head.show(subGeneral.id, 5, false);
    // Has to follow show, which resets the cell and with it the tap set here.
    this.head.setSubMasterTipInfo(subGeneral, this.isMasterView ? MENU.changeOrUnload : MENU.none);
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getSubMasterBgUrl('showBg')), { x: 4 });
    // Lies under the head at the same place, so it takes the taps while the head is hidden.
    this.onTap(this.add(new Image('subMaster_json.defaultBg_png'), SLOT), this.choose);
    this.nameLabel = this.add(new Label(), {
      x: MIDDLE - 150,
      y: 47,
      width: 300,
      size: NAME_SIZE,
      textAlign: 'center',
    });
    this.head = this.add(new SubMasterGrid(), SLOT);
    // Not touchable, so that a tap on the plus sign reaches the slot below it.
    this.invitation = this.add(new Box(), { touchable: false });
    this.invitation.add(new Image('master_2_json.add_png'), { centered: true, x: MIDDLE, y: SLOT.y + 56 });
    this.invitation.add(new Image('iconSkin_json.icon_wen_bg_png'), { centered: true, x: MIDDLE, y: 420 });
    this.invitation.add(new Image('subMaster_json.activeFont_png'), { centered: true, x: MIDDLE, y: 484 });
  }

  protected override active(): void {
    this.updateData();
  }

  private choose(): void {
    // The tap is registered in the subclass too, so the check is made here, when it happens.
    if (!this.isMasterView) return;
    const masterId = SubMasterManager.getInstance().roleSelId;
    GameDispatcher.getInstance().emit(EventName.OPEN_SUB_MASTER_WEAR_PANEL, { masterId });
  }
}
