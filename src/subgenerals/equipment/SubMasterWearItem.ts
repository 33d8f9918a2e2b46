/*
 * Shows one sub-general in the list of SubMasterWearView and passes the choice on. The same cell
 * serves free and attached ones: a generald above 0 is the id of the general who carries him and
 * changes both the button and the line below.
 */
import { MasterManager } from '#generals/data/MasterManager';
import { PickCellBase } from '#generals/shared/PickCellBase';
import { SubMasterManager } from '../roster/SubMasterManager';
import type { SubMasterVo } from '../roster/SubMasterVo';
import { SubMasterGrid } from '../shared/SubMasterGrid';
import { word } from '../subTexts';

/** One sub-general on offer, with the button that attaches him to the chosen general. */
export class SubMasterWearItem extends PickCellBase<SubMasterVo> {
  private head: SubMasterGrid;

  protected override configUI(): void {
    super.configUI();
    this.head = this.add(SubMasterGrid.getSubMasterGrid(), { x: 15, y: 13, scale: 0.9 });
  }

  protected override dataChanged(): void {
    const { id, colorName, level, generald } = this.data;
    const isAttached = generald > 0;
    const carrier = MasterManager.getInstance().getMasterVoById(generald);
    this.head.show(id, 5, false);
    this.head.setSubMasterTipInfo(this.data);
    this.nameLabel.htmlText = colorName;
    this.detailLabel.text = word('pickLevel') + level;
    this.drawOffer(isAttached, word(isAttached ? 'takeOver' : 'attach'));
    // Written in either case, so that a cell which gets new data does not keep the name of an
    // earlier carrier.
    this.desLabel.htmlText = carrier ? word('carriedBy', carrier.colorName) : '';
  }

  protected override pick(): void {
    const roster = SubMasterManager.getInstance();
    // The receiving general is not part of the cell's data. He is roleSelId, which
    // SubMasterWearView.setPage has to set before a pick.
    roster.emit(SubMasterManager.REQ_LOAD_SUB_MASTER, { roleId: roster.roleSelId, subRoleId: this.data.id });
  }
}
