import { raw } from '#core/config/raw';
import { DupTierBaseVo } from '../map/DupTierBaseVo';

const readRow = raw.record({ land_num: raw.number });

/** An award for passing `dupNum` cities of one area. */
export class DupCutAreaAwardBaseVo extends DupTierBaseVo {
  areaId = 0;

  override parseData(id: number, data: unknown): this {
    this.areaId = readRow(data, String(id)).land_num;
    return super.parseData(id, data);
  }
}
