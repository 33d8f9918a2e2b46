import { raw } from '#core/config/raw';
import { AwardPackageManager } from '#core/role/AwardPackageManager';
import { type AwardEntry, readAwards } from '#core/role/AwardPackageVo';
import { PropsVo } from '#items/PropsVo';

const readRow = raw.record({
  next_id: raw.number,
  name: raw.text,
  sort: raw.number,
  dup_guard: raw.list(raw.number),
  battle_scene: raw.number,
  city_pic: raw.number,
  hero_exp: raw.number,
  main_exp: raw.number,
  grass_cost: raw.number,
  first_award: raw.number,
  show_drop: readAwards,
  general_head: raw.number,
  show: raw.number,
});

/** A stage on a chapter's map: of the expedition, the crusade or the cut-area. */
export class DupMapStageBaseVo {
  id = 0;
  nextId = 0;
  name = '';
  /** Its place in the chapter, from 1. */
  sort = 0;
  /** The templates of its defenders. */
  dupGrade: readonly number[] = [];
  battleScene = 0;
  cityPic = 0;
  heroExp = 0;
  mainExp = 0;
  grassCost = 0;
  /** A general's template. */
  headPic = 0;
  /** The template of the item that it features. */
  showProp = 0;
  /** An award package. */
  protected gFirstDropId = 0;
  protected gShowDropList: readonly AwardEntry[] = [];

  get firstDropList(): PropsVo[] {
    return PropsVo.fromEntries(AwardPackageManager.getInstance().getAwardList(this.gFirstDropId));
  }

  get showDropList(): PropsVo[] {
    return PropsVo.fromEntries(this.gShowDropList);
  }

  get dropList(): PropsVo[] {
    return [...this.firstDropList, ...this.showDropList];
  }

  parseConfigData(id: number, data: unknown): this {
    const row = readRow(data, String(id));
    this.id = id;
    this.nextId = row.next_id;
    this.name = row.name;
    this.sort = row.sort;
    this.dupGrade = row.dup_guard;
    this.battleScene = row.battle_scene;
    this.cityPic = row.city_pic;
    this.heroExp = row.hero_exp;
    this.mainExp = row.main_exp;
    this.grassCost = row.grass_cost;
    this.headPic = row.general_head;
    this.showProp = row.show;
    this.gFirstDropId = row.first_award;
    this.gShowDropList = row.show_drop;
    return this;
  }
}
