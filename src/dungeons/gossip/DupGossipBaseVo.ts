/*
 * Turns one row of the floor table into a floor with its name, first awards and doors, which the
 * manager then looks up by id.
 */
import { raw } from '#core/config/raw';
import { readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  page_name: raw.text,
  first_award: readAwards,
  dup_list: raw.byId(raw.record({ name: raw.text })),
});

/** One door of a floor. */
export interface DupGossipDoorBaseVo {
  doorId: number;
  name: string;
}

/** One floor of the gossip dungeon. */
export class DupGossipBaseVo {
  floorId = 0;
  name = '';
  /** For passing it the first time. */
  awardList: PropsVo[] = [];
  private doors: DupGossipDoorBaseVo[] = [];

  parseData(floorId: number, data: unknown): this {
    const row = readRow(data, String(floorId));
    this.floorId = floorId;
    this.name = row.page_name;
    this.awardList = row.first_award.map(({ tid, num }) => new PropsVo(tid, num));
    // A door's id is the key of its entry, not a field in it, so it is copied into the object for
    // the lookup below to find.
    this.doors = [...row.dup_list].map(([doorId, { name }]) => ({ doorId, name }));
    return this;
  }

  getDoorBaseVo(doorId: number): DupGossipDoorBaseVo | undefined {
    return this.doors.find((door) => door.doorId === doorId);
  }
}
