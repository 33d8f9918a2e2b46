/*
 * Lists the mount templates by quality and marks the collected ones as `HorseBookManager` knows
 * them. The sections are filled once from the item configuration; later updates refresh only what
 * is collected.
 */
import type { PropsConfigVo } from '#items/PropsConfigVo';
import { PropsManager } from '#items/PropsManager';
import { PropsEquipSubType, PropsType } from '#protocol';
import { PopTabView } from '#ui/base/PopTabView';
import { SectionList } from '../../book/pages/SectionList';
import { HorseBookItem } from './HorseBookItem';
import { HorseBookManager } from './HorseBookManager';

const LOOK = { width: 810, height: 560, first: { x: 6, y: 6 }, entryY: 570 };

/** The page of the mount window that lists all mounts, those that the player has collected in colour. */
export class HorseBookView extends PopTabView {
  private list: SectionList<PropsConfigVo>;

  updateData(): void {
    this.list.updateActive();
  }

  protected override configUI(): void {
    this.list = this.add(new SectionList(HorseBookItem, LOOK));
    this.list.fill((color) =>
      PropsManager.getInstance().getPropsByTypeSubTypeColor(PropsType.EQUIP, PropsEquipSubType.HORSE, color),
    );
  }

  protected override active(): void {
    this.listen(HorseBookManager.getInstance(), HorseBookManager.UPDATE_DATA, this.updateData);
    // The page first shows the list from the last answer, then asks for a new one. The listener is
    // already in place, so the reply redraws the page through `UPDATE_DATA`.
    this.updateData();
    HorseBookManager.getInstance().emit(HorseBookManager.BOOK_REQ);
  }
}
