/*
 * Shows an item's details as a column of sections chosen by its kind of gear. `setData` stores the
 * item and fits the column's height, and `updateModuleView` picks the sections and draws them. The
 * same redraw runs when the pane becomes active and when the equipment or mount manager reports an
 * update.
 */
import { GodClothManager } from '#equipment/godgear/GodClothManager';
import { HorseManager } from '#equipment/mounts/HorseManager';
import { BagDetailsBase } from '../bag/BagDetailsBase';
import { EquipManager } from '../EquipManager';
import { PropsConst } from '../PropsConst';
import type { PropsVo } from '../PropsVo';
import {
  equipSections,
  type GearSections,
  godClothSections,
  godEquipSections,
  horseSections,
} from './sections/gearSections';
import { SectionScroller } from './sections/SectionScroller';
import { PANE_STYLE, type SectionStyle } from './sections/SectionStyle';
import { slotLine } from './sections/tipTexts';
import { ValuesSection } from './sections/ValuesSection';

type SectionMaker = (style: SectionStyle) => GearSections;

/**
 * Ordinary equipment gets one section more than `equipSections` makes: a line with the name of its
 * type, placed on top.
 */
const slotAndEquipSections: SectionMaker = (style) => [
  new ValuesSection<PropsVo>(style, undefined, ({ type, subType }) => [
    slotLine(PropsConst.getPropTypeName(type, subType)),
  ]),
  ...equipSections(style),
];

/** The bag's detail pane for equipment, mounts and god gear. */
export class BagEquipDetailsView extends BagDetailsBase {
  private scroller: SectionScroller<PropsVo>;
  /** Those of each kind of gear are made for its first item. */
  private sections: Map<SectionMaker, GearSections>;

  override setData(item: PropsVo): void {
    super.setData(item);
    // Without buttons the column takes their room.
    this.scroller.height = this.useButton.visible || this.waysButton.visible ? 310 : 375;
    // Off the stage only the item is kept; `active` draws it when the pane is shown.
    if (this.onStage) this.updateModuleView();
  }

  protected override configUI(): void {
    super.configUI();
    this.sections = new Map();
    this.scroller = this.add(new SectionScroller<PropsVo>(PANE_STYLE), { horizontalCenter: 0, y: 185 });
    this.useButton.source = 'btnTxtSkin_json.btn_build_png';
  }

  protected override active(): void {
    this.listen(EquipManager.getInstance(), EquipManager.EQUIP_DETAIL_UPDATE, this.updateModuleView);
    this.listen(HorseManager.getInstance(), HorseManager.DAN_INFO_COMPLETE, this.updateModuleView);
    this.updateModuleView();
  }

  private updateModuleView(): void {
    const { item } = this;
    // An update may arrive before the pane has been given an item.
    if (!item) return;
    const make = makerFor(item);
    // The maker function itself is the key, so a second mount reuses the sections of the first.
    // This works because `makerFor` returns the same function for a kind each time; a function
    // created on each call would miss the map and build new sections.
    const sections = this.sections.get(make) ?? make(PANE_STYLE);
    this.sections.set(make, sections);
    // Runs on every redraw, so an update from a manager also takes the reader back to the top.
    this.scroller.toTop();
    this.scroller.show(sections, item);
    this.useButton.setBubble(GodClothManager.getInstance().checkGodClothFlag(item));
  }
}

/**
 * The checks go in order and the first match wins; an item with none of the three flags is treated
 * as ordinary equipment.
 */
function makerFor(item: PropsVo): SectionMaker {
  if (item.isHorse) return horseSections;
  if (item.isGodEquip) return godEquipSections;
  return item.isGodCloth ? godClothSections : slotAndEquipSections;
}
