/*
 * Reads a chapter's config row. The area's number, name and icon are repeated on each chapter's
 * row and are taken here, before the base class parses the same row. createStage gives the base
 * the class for the chapter's cities.
 */
import { raw } from '#core/config/raw';
import { DupMapChapterBaseVo } from '../map/DupMapChapterBaseVo';
import { DupCutAreaListBaseVo } from './DupCutAreaListBaseVo';

const readRow = raw.record({ land_num: raw.number, land_name: raw.text, land_icon: raw.number });

/** A chapter of the cut-area. Its number is counted over all areas. */
export class DupCutAreaBaseVo extends DupMapChapterBaseVo<DupCutAreaListBaseVo> {
  areaId = 0;
  areaName = '';
  areaIcon = 0;

  override parseConfigData(chapter: number, data: unknown): this {
    const row = readRow(data, String(chapter));
    this.areaId = row.land_num;
    this.areaName = row.land_name;
    this.areaIcon = row.land_icon;
    return super.parseConfigData(chapter, data);
  }

  protected createStage(): DupCutAreaListBaseVo {
    return new DupCutAreaListBaseVo();
  }
}
