/*
 * Shows one piece of equipment with its wearer or the generals it is made for, its main attribute
 * and a button. The general being equipped is not part of the item's data: it is read from
 * `loadEquipId` of the roster, which the pick list sets before it fills its rows. A press sends a
 * request to wear the item or to take it over, through the bus for generals and through the
 * sub-role store for sub-generals.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { AttrConst } from '#core/role/AttrConst';
import { EquipSuitManager } from '#equipment/forge/EquipSuitManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { EquipManager } from '#items/EquipManager';
import type { PropsVo } from '#items/PropsVo';
import { PropsEquipSubType, UpdateAttrConst } from '#protocol';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { MasterManager } from '../../data/MasterManager';
import { PickCellBase } from '../../shared/PickCellBase';
import { word } from '../panelTexts';
import { guideAfterWearing } from '../tutorial/guideAfterWearing';

/**
 * A type that is not listed, such as a horse, gets an empty attribute line.
 */
const MAIN_ATTRIBUTES: Record<number, number | undefined> = {
  [PropsEquipSubType.WEAPON]: UpdateAttrConst.FORCE,
  [PropsEquipSubType.CLOTH]: UpdateAttrConst.HP_MAX,
  [PropsEquipSubType.JADE]: UpdateAttrConst.INTELLECT,
  [PropsEquipSubType.BOOK]: UpdateAttrConst.COMMANDER,
  [PropsEquipSubType.SUB_WEAPON]: UpdateAttrConst.FORCE,
  [PropsEquipSubType.SUB_CLOTH]: UpdateAttrConst.HP_MAX,
  [PropsEquipSubType.SUB_JADE]: UpdateAttrConst.INTELLECT,
  [PropsEquipSubType.SUB_BOOK]: UpdateAttrConst.COMMANDER,
};

/** One item of the pick list, with the button that puts it on, or takes it over from its wearer. */
export class MasterEquipItem extends PickCellBase<PropsVo> {
  private cell: PropsGrid;
  private exclusiveMark: Image;

  protected override configUI(): void {
    super.configUI();
    this.cell = this.add(new PropsGrid(), { x: 15, y: 15, scale: 0.9 });
    this.exclusiveMark = this.add(new Image('master_json.equip_state_png'), { touchable: false, visible: false });
  }

  protected override active(): void {
    // Details can arrive after the row was drawn. Updates are matched by template, so rows with
    // the same `tid` all redraw this line.
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, ({ data }) => {
      if (data.tid === this.data?.tid) this.drawAttribute();
    });
  }

  protected override dataChanged(): void {
    const item = this.data;
    // A `generalId` of 0 means that nobody wears the item.
    const isWorn = item.generalId > 0;
    const roster = MasterManager.getInstance();
    const owners = exclusiveOwners(item);
    this.cell.setDataByPropVo(item);
    this.nameLabel.htmlText = item.colorName;
    this.drawOffer(isWorn, word(isWorn ? 'takeOver' : 'wear'));
    this.desLabel.htmlText = isWorn ? wornBy(item) : madeFor(owners);
    // Marks an item made for the very general being equipped. Owners are template ids, so the
    // general's own id has to be turned into its template first; 0 stands in when the roster does
    // not know the general.
    this.exclusiveMark.visible = owners.includes(roster.getMasterVoById(roster.loadEquipId)?.baseMasterTid ?? 0);
    this.drawAttribute();
  }

  private drawAttribute(): void {
    const mainKey = MAIN_ATTRIBUTES[Number(this.data.subType)];
    // The detail is looked up only for types with a main attribute. If it or the attribute is
    // missing, the line is emptied, so a reused row keeps no old value.
    const detail = mainKey ? EquipManager.getInstance().getEquipByVo(this.data) : undefined;
    const attr = detail?.totalAttList.find(({ key }) => key === mainKey);
    this.detailLabel.text = attr ? `${AttrConst.getAttNameByType(attr.key)}：${attr.value}` : '';
  }

  protected override pick(): void {
    const { id: equipId, generalId: robbedGeneralId, isSubGeneralEquip } = this.data;
    const roleId = MasterManager.getInstance().loadEquipId;
    const [bus, subStore] = [GameDispatcher.getInstance(), SubRoleEquipManager.getInstance()];
    // Suppose general 7 is being equipped with item 31. Worn by general 12, it is requested as
    // `robGeneralId` 7, `robbedGeneralId` 12, `equipId` 31; with a `generalId` of 0 the request is
    // `roleId` 7, `equipId` 31.
    if (robbedGeneralId > 0) {
      const takeOver = { robGeneralId: roleId, robbedGeneralId, equipId };
      if (isSubGeneralEquip) subStore.emit(SubRoleEquipManager.REQ_ROB_EQUIP, takeOver);
      else bus.emit(EventName.BUILD_ROB_EQUIP, takeOver);
    } else if (isSubGeneralEquip) subStore.emit(SubRoleEquipManager.REQ_LOAD_EQUIP, { roleId, equipId });
    else bus.emit(EventName.BUILD_ITEM_EQUIP, { roleId, equipId });
    // Runs as soon as the request is sent, whichever of the four it was.
    guideAfterWearing();
  }
}

/** The templates of the generals that an item is made for. */
function exclusiveOwners({ tid, isHorse, isSubGeneralEquip }: PropsVo): readonly number[] {
  // Gear of sub-generals has no owners here. Horses keep a list of them, other equipment at most
  // one, and a missing record gives an empty list.
  if (isSubGeneralEquip) return [];
  if (isHorse) return HorseManager.getInstance().getBaseVoByTid(tid)?.exclusiveList ?? [];
  const owner = EquipSuitManager.getInstance().getEquipBaseVoByTid(tid)?.exclusiveId;
  return owner ? [owner] : [];
}

function madeFor(owners: readonly number[]): string {
  // A template without a configuration adds no name, because `flatMap` drops the empty array.
  const names = owners.flatMap((tid) => MasterManager.getInstance().getAllMasterConfigVo().get(tid)?.colorName ?? []);
  return names.length > 0 ? word('exclusiveTo', names.join(',')) : '';
}

function wornBy({ generalId, isSubGeneralEquip }: PropsVo): string {
  // Generals and sub-generals are kept in separate stores, so the flag must choose where the id is
  // looked up.
  const wearer = isSubGeneralEquip
    ? SubMasterManager.getInstance().getSubMasterVo(generalId)
    : MasterManager.getInstance().getMasterVoById(generalId);
  return wearer ? word('wornBy', wearer.colorName) : '';
}
