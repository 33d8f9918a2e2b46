/*
 * Checks a raw config row against a schema and copies it into a typed stage under the names used
 * by the rest of the code, such as preId for pra_id.
 */
import { raw } from '#core/config/raw';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  name: raw.text,
  sort: raw.number,
  pra_id: raw.number,
  dup_guard: raw.list(raw.number),
  battle_scene: raw.number,
  show_drop: readAwards,
});

/** A stage of an emergency. */
export class SuddenDupBaseVo {
  id = 0;
  name = '';
  sort = 0;
  /** The stage that must be passed first; 0 for none. */
  preId = 0;
  /** The defenders' templates. */
  cityGuard: number[] = [];
  battleScene = 0;
  private drops: AwardEntry[] = [];

  get showDrop(): PropsVo[] {
    // The entries are kept as read and turned into props on access.
    return PropsVo.fromEntries(this.drops);
  }

  get firstGuard(): number {
    // An empty guard list gives 0, which SuddenDupItem takes as the sign to reset the head.
    return this.cityGuard.at(0) ?? 0;
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.name = row.name;
    this.sort = row.sort;
    this.preId = row.pra_id;
    this.cityGuard = row.dup_guard;
    this.battleScene = row.battle_scene;
    this.drops = row.show_drop;
    // Returning itself lets the manager create and fill a stage in one expression.
    return this;
  }
}
