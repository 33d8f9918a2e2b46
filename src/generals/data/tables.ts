// The shapes of the generals' configuration tables, under their names in the pack.
import { type Reader, type RowOf, raw, type Shape } from '#core/config/raw';

/** So many of an item, or of a currency by its item id. */
export interface StepItemVo {
  tid: number;
  count: number;
}

/** The generals that one material slot consumes; a `tid` or `type` of 0 accepts any. */
export interface ConsumeMasterVo {
  tid: number;
  type: number;
  /** The least number of stars. */
  starLvl: number;
  count: number;
}

const { number, text, flag, list } = raw;
const numbers = list(number);
const rows = <S extends Shape>(shape: S) => list(raw.record(shape));
const rowsByLevel = <S extends Shape>(shape: S) => raw.byId(raw.record(shape));

/** `[item id, count]` */
const item: Reader<StepItemVo> = (value, place) => {
  const [tid = 0, count = 0] = numbers(value, place);
  return { tid, count };
};

/** `[general template, kind, least stars, count]` */
const generals: Reader<ConsumeMasterVo> = (value, place) => {
  const [tid = 0, type = 0, starLvl = 0, count = 0] = numbers(value, place);
  return { tid, type, starLvl, count };
};

/** Under "1" the general's tile, under every other number a soldier's. */
const tiles = raw.byId(raw.record({ x: number, y: number }));

export const masterTables = {
  /** By template id. */
  generals_list: {
    name: text,
    color: number,
    masterType: number,
    camp: number,
    sex: number,
    pic: number,
    head: number,
    cloth_model: number,
    horse_model: number,
    weapon_model: number,
    skills: numbers,
    awake_skill: number,
    default_skill: number,
    /** The named way in which he fights; 0 for that of his kind. */
    ai: number,
    troop: number,
    formation: number,
    // The template as an enemy.
    force: number,
    intellect: number,
    marshal: number,
    hp: number,
    mp: number,
    soldier_num: number,
    book_show: number,
    /** It may be sent to the training ground. */
    can_train: flag,
    speak_attack: text,
    speak_defense: text,
  },

  /** By the id of a template that borrows the row of the template `tid`. */
  generals_derived: { tid: number },

  /** By template id; a row is the price of reaching its `step`. */
  generals_upgrade: {
    generals_upgrade: rows({ step: number, items: list(item), limit_awake: number, skill_id: number }),
  },

  /** By template id; a row is the price of reaching its level `awake`. */
  general_awake: {
    general_awake: rows({
      awake: number,
      skill_id: number,
      attr_persent: number,
      dex: list(text),
      awake_cost1: list(item),
      awake_cost2: list(generals),
    }),
  },

  /** By the id of an awakening or quality-up material: the item that stands in for it, one for one. */
  awake_debris: { debris: number },

  /** By template id; `feats` is the merit that reaches the rank `lv`. */
  general_officer: {
    general_officer: rows({ lv: number, name: text, feats: number, skill_id: number, color: number }),
  },

  /** By base template id; a row is the price of reaching its step `evolution`, as the template `evolution_id`. */
  general_evolution: {
    general_evolution: rows({
      evolution: number,
      evolution_id: number,
      attr_persent: number,
      dex: list(text),
      skill_id: numbers,
      evolution_cost1: list(item),
      evolution_cost2: list(generals),
    }),
  },

  /** By template id; a row is the price of reaching its `lv`. */
  generals_tupo: { generals_tupo: rows({ lv: number, materials: list(item), skill: number }) },

  /** By skill id. */
  tupo_skill: {
    name: text,
    tupo_lvl: number,
    item: number,
    num: number,
    dec: text,
    num_type: number,
    base_num: number,
    show_num: number,
    lvl_attr: rows({ key: number, value: number }),
  },

  /** By template id; a row is the price of leaving its `level`. */
  counsellor_skill: {
    counsellor_skill: rows({ level: number, up_item1: item, up_item2: item, skill: number, show: flag, awake: number }),
  },

  /** By fetter id; `general` holds template ids, and the effects count from level 0. */
  general_fetter: { name: text, general: numbers, effect: rows({ lv: number, dec: text }) },

  /** By troop id; a cost is the price of leaving the level that it stands under. */
  troop: {
    name: text,
    restraint: numbers,
    max_lvl: number,
    model: number,
    /** The soldiers' default attack. */
    skill: number,
    troop_cost: rowsByLevel({ lvl_item: number, item_num: number }),
  },

  /** By formation id, as the three below. */
  formation: { name: text, tiles_left: tiles, tiles_right: tiles, restraint: numbers },

  /** `stance` numbers the cells that hold a soldier, from 1 and row by row. */
  formation_preview: { rows: number, columns: number, stance: numbers },

  /** A cost is the price of leaving the level that it stands under. */
  formation_lvlup: {
    formation_cost: rowsByLevel({
      lvl_item: number,
      item_num: number,
      ex_attr: number,
      dex: text,
      ex_attr_buff: number,
    }),
  },

  /** As above, by refine step; `lvl_item` is `[item id, count, item id, count, ...]`. */
  formation_refine: {
    formation_cost: rowsByLevel({
      lvl_item: numbers,
      formation_attr: number,
      ex_attr: number,
      dex: text,
      ex_attr_buff: number,
      limit_lv: number,
    }),
  },

  /** By skill id. */
  skill: {
    name: text,
    dec: text,
    icon: number,
    /** The picture of the name. */
    skill_name: number,
    skill_type: number,
    skill_lv: number,
    expression_id: number,
    cost_value: number,
    cd: number,
    is_singe_cd: number,
    dis: number,
    calc_type: number,
    damage_percent: number,
    damage_percent_2: number,
    damage_percent_3: number,
    lv_damage_percent: number,
    lv_damage_percent_2: number,
    lv_damage_percent_3: number,
    att_start_buff: numbers,
    att_mater_buff: numbers,
    att_mater_buff_before: numbers,
    att_solider_buff: numbers,
    att_solider_buff_before: numbers,
    en_master_buff: numbers,
    en_master_buff_before: numbers,
    en_solider_buff: numbers,
    en_solider_buff_before: numbers,
    passive_skill: numbers,
    sub_skill: numbers,
  },
};

type Tables = typeof masterTables;

/** One entry of a table. */
export type TableRow<Name extends keyof Tables> = RowOf<Tables[Name]>;

/** One level's row of a table that nests them. */
export type LevelRow<Name extends keyof Tables> = Inner<TableRow<Name>[keyof TableRow<Name>]>;
type Inner<Rows> = Rows extends Map<number, infer Row> ? Row : Rows extends (infer Row)[] ? Row : never;

/** Turns each row of a table into its record. */
export function mapRows<Row, Vo>(table: Map<number, Row>, make: (id: number, row: Row) => Vo): Map<number, Vo> {
  return new Map(Array.from(table, ([id, row]) => [id, make(id, row)]));
}
