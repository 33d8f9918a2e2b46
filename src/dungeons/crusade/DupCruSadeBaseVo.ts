import { raw } from '#core/config/raw';
import { DupMapChapterBaseVo } from '../map/DupMapChapterBaseVo';
import { DupCruSadeListBaseVo } from './DupCruSadeListBaseVo';

const readRow = raw.record({ page_lvl: raw.number });

/** A chapter of the crusade. */
export class DupCruSadeBaseVo extends DupMapChapterBaseVo<DupCruSadeListBaseVo> {
  /** Below this level the player may enter none of its cities. */
  pageLv = 0;

  override parseConfigData(chapter: number, data: unknown): this {
    this.pageLv = readRow(data, String(chapter)).page_lvl;
    return super.parseConfigData(chapter, data);
  }

  protected createStage(): DupCruSadeListBaseVo {
    return new DupCruSadeListBaseVo();
  }
}
