import { raw } from '#core/config/raw';
import type { Point } from '#engine';

const readRow = raw.record({
  id1: raw.number,
  id2: raw.number,
  point: raw.byId(raw.record({ pos_x: raw.number, pos_y: raw.number })),
});

/** A road between two cities. */
export class MeleeRoadVo {
  id = 0;
  cityId1 = 0;
  cityId2 = 0;
  /** From the first city to the second. */
  roadList: readonly Point[] = [];

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.cityId1 = row.id1;
    this.cityId2 = row.id2;
    const points = [...row.point].sort(([one], [other]) => one - other);
    this.roadList = points.map(([, { pos_x, pos_y }]) => ({ x: pos_x, y: pos_y }));
    return this;
  }

  /** Its points in walking order; nothing if it does not join the two cities. */
  getRoadList(from: number, to: number): readonly Point[] | undefined {
    if (from === this.cityId1 && to === this.cityId2) return this.roadList;
    return from === this.cityId2 && to === this.cityId1 ? this.roadList.toReversed() : undefined;
  }
}
