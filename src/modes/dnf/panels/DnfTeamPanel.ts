/*
 * Draws the adviser and the generals of the dungeon team. DnfManager supplies who is in it,
 * PreFightDnfManager how many slots are open, and FunctionOpenManager whether advisers are
 * available. configUI builds the slots once; update fills them on opening and again at
 * UPDATE_TEAM. The panel changes nothing itself: a tap on an open slot sends an event that asks
 * for the selection panel.
 */
import { PreFightDnfManager } from '#battle/prebattle/kinds/underground/PreFightDnfManager';
import { PrepFightBattleConst } from '#battle/prebattle/PrepFightBattleConst';
import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { DnfManager } from '../DnfManager';
import { dnfWord } from '../dnfTexts';
import { DnfHeadItem } from './DnfHeadItem';

const SIZE = { width: 818, height: 300 };
const SLOTS = 5;
const SLOT_STEP = 124;
const ROW_Y = 86;
/** Smaller than the others, in the middle of their height. */
const ADVISER = { x: 40, y: ROW_Y + 14 };
const FIRST_SLOT_X = 186;

/** The team of the underground dungeon; a tap on its open slot chooses another. */
export class DnfTeamPanel extends PopPanel {
  private adviser: PrepFightShowItem;
  private slots: DnfHeadItem[];

  constructor() {
    super('', true, -1, -1);
    this.setSize(SIZE.width, SIZE.height);
  }

  protected override configUI(): void {
    this.add(stretched('panel'), SIZE);
    const caption = this.add(new Label(dnfWord('team')), { y: 28, width: SIZE.width, size: 26, textAlign: 'center' });
    caption.textColor = ColorUtil.ORANGE_NUM;
    this.add(new SimpleButton('prepFightSkin_json.prepFight_4_png'), ADVISER);
    this.adviser = this.add(new PrepFightShowItem(), { ...ADVISER, touchable: false });
    this.slots = Array.from({ length: SLOTS }, (_, index) => {
      // The slots stand side by side from x 186 in steps of 124, so the fifth, index 4, is at 682.
      const slot = this.add(new DnfHeadItem(index), { x: FIRST_SLOT_X + SLOT_STEP * index, y: ROW_Y });
      // The lock is read at the tap, so a slot that update has opened since then works without a
      // new handler.
      this.onTap(slot, () => slot.isLock || chooseTeam());
      return slot;
    });
  }

  protected override active(): void {
    this.listen(DnfManager.getInstance(), DnfManager.UPDATE_TEAM, this.update);
    this.update();
  }

  private update(): void {
    this.updateShowItemLock();
    this.updateDownItemInfo();
    this.updateAdviser();
  }

  private updateShowItemLock(): void {
    const { maxExpeCount } = PreFightDnfManager.getInstance();
    // The count is compared with an index from 0: with maxExpeCount 3, slots 0 to 2 are open, 3
    // and 4 locked.
    for (const [index, slot] of this.slots.entries()) slot.setLock(index >= maxExpeCount);
  }

  private updateDownItemInfo(): void {
    const { generalList } = DnfManager.getInstance();
    // Past the end of the list at gives undefined, which makes setData empty the slot. So a
    // shorter team also clears the places it no longer fills.
    for (const [index, slot] of this.slots.entries()) slot.setData(generalList.at(index));
  }

  private updateAdviser(): void {
    const { adviserId } = DnfManager.getInstance();
    const isOpen = FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_ADVISER);
    this.adviser.isLock = !isOpen;
    this.adviser.hideShowGroupLock();
    // Three cases: a closed function shows the slot locked and without an adviser; an open one
    // with an adviserId above 0 shows that adviser; an open one with id 0 hides the item, which
    // leaves the picture under it in view.
    this.adviser.visible = !isOpen || adviserId > 0;
    this.adviser.data = isOpen ? adviserId : 0;
  }
}

function chooseTeam(): void {
  const battleType = PrepFightBattleConst.BATTLE_TYPE_CLIENT_DNF;
  GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType, cityId: 0 });
}
