import { type RowOf, raw } from '#core/config/raw';

export const MONSTER_ROW = { name: raw.text, mon_type: raw.number, model: raw.text, battle_scene: raw.number };

/** A kind of bandits as the configuration has it. */
export class MonsterBaseVo {
  readonly name: string;
  /** The difficulty, from 1 to 5. */
  readonly mon_type: number;
  readonly model: string;
  readonly fightScene: number;

  constructor(row: RowOf<typeof MONSTER_ROW>) {
    this.name = row.name;
    this.mon_type = row.mon_type;
    this.model = row.model;
    this.fightScene = row.battle_scene;
  }
}
