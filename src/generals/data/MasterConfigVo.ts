import { AttConst } from '#battle/AttConst';
import { AttVo } from '#core/role/AttVo';
import type { M_GENERAL_CFG } from '#protocol';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { AdviserManager } from './growth/AdviserManager';
import type { TableRow } from './tables';

const toSkillList = (ids: readonly number[]) => ids.map((id) => ({ id }));

/** A template of generals: one row of the general table. */
export class MasterConfigVo {
  /** The template whose row it borrows; its own id when it borrows none. */
  baseTid: number;
  readonly name: string;
  color: number;
  readonly masterType: number;
  readonly camp: number;
  readonly sex: number;
  readonly pic: number;
  readonly head: number;
  readonly clothModel: number;
  readonly horseModel: number;
  readonly weaponModel: number;
  skillList: readonly { id: number }[];
  awakeSkill: number;
  readonly defaultSkill: number;
  /** The named way in which he fights; 0 for that of his kind. */
  readonly ai: number;
  readonly curTroopId: number;
  readonly curFormationId: number;
  enemy_force: number;
  enemy_intellect: number;
  enemy_marshal: number;
  enemy_hp: number;
  enemy_mp: number;
  enemy_soldierNum: number;
  /** 1 when the collection book lists it. */
  bookShow: number;
  readonly canXiuLian: boolean;
  /** The server has told the attributes; `GET_MASTER_CONFIG_ATTR_DATA` asks for them. */
  hasInitAttr = false;
  private attributes: [key: number, value: number][] = [];

  constructor(
    readonly tid: number,
    private readonly row: TableRow<'generals_list'>,
  ) {
    this.baseTid = tid;
    this.name = row.name;
    this.color = row.color;
    this.masterType = row.masterType;
    this.camp = row.camp;
    this.sex = row.sex;
    this.pic = row.pic;
    this.head = row.head;
    this.clothModel = row.cloth_model;
    this.horseModel = row.horse_model;
    this.weaponModel = row.weapon_model;
    this.skillList = toSkillList(row.skills);
    this.awakeSkill = row.awake_skill;
    this.defaultSkill = row.default_skill;
    this.ai = row.ai;
    this.curTroopId = row.troop;
    this.curFormationId = row.formation;
    this.enemy_force = row.force;
    this.enemy_intellect = row.intellect;
    this.enemy_marshal = row.marshal;
    this.enemy_hp = row.hp;
    this.enemy_mp = row.mp;
    this.enemy_soldierNum = row.soldier_num;
    this.bookShow = row.book_show;
    this.canXiuLian = row.can_train;
  }

  get colorName(): string {
    return HtmlUtil.quality(this.name, this.color);
  }

  /** The row of a template that borrows this one. It stays out of the book, which would list the general twice. */
  derive(tid: number): MasterConfigVo {
    const derived = new MasterConfigVo(tid, this.row);
    derived.baseTid = this.tid;
    derived.bookShow = 0;
    return derived;
  }

  setServerData(message: M_GENERAL_CFG): void {
    this.baseTid = message.baseTid.value || this.baseTid;
    this.color = message.color.value;
    this.skillList = toSkillList(message.skillList);
    this.awakeSkill = message.awakeSkill;
    this.enemy_force = message.force;
    this.enemy_intellect = message.intellect;
    this.enemy_marshal = message.marshal;
    this.enemy_hp = message.hp;
    this.enemy_mp = message.mp;
    this.enemy_soldierNum = message.soldierNum;
    this.attributes = [
      [AttConst.ATTR_FORCE, message.force],
      [AttConst.ATTR_INTELLECT, message.intellect],
      [AttConst.ATTR_COMMANDER, message.marshal],
      [AttConst.ATTR_HP_MAX, message.hp],
      [AttConst.ATTR_MP_MAX, message.mp],
      [AttConst.ATTR_ARMY_MAX, message.soldierNum],
      [AttConst.ATTR_HIT, message.hit],
      [AttConst.ATTR_EVADE, message.evade],
      [AttConst.ATTR_CRIT, message.crit],
    ];
    this.hasInitAttr = true;
  }

  /** A new list, empty until `hasInitAttr`. Like a general's own, it has the plain keys and the shown ones. */
  getConfigAtttList(): AttVo[] {
    return this.attributes.flatMap(([key, value]) =>
      Array.from(new Set([key, AttConst.getSwitchAttrType(key)]), (each) => new AttVo(each, value)),
    );
  }

  /** The skill of the first adviser level; 0 for none. */
  getShowAdviserSkill(): number {
    return AdviserManager.getInstance().getShownSkill(this.baseTid, 0);
  }

  /** What the general says before a battle. */
  getSpeech(isAttacker: boolean): string {
    return isAttacker ? this.row.speak_attack : this.row.speak_defense;
  }
}
