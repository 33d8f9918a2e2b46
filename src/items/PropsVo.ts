import { GameManager } from '#core/app/GameManager';
import { AttVo } from '#core/role/AttVo';
import type { AwardEntry } from '#core/role/AwardPackageVo';
import { MasterManager } from '#generals/data/MasterManager';
import { OtherPlayerManager } from '#generals/data/OtherPlayerManager';
import { BagType, type PropAwardSocketVo, type PropBagSocketVo, PropsEquipSubType, PropsType } from '#protocol';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import { BagManager } from './BagManager';
import { PropsConfigVo, type PropsSubType } from './PropsConfigVo';
import { PropsManager } from './PropsManager';

const { WEAPON, CLOTH, JADE, BOOK, SUB_WEAPON, SUB_CLOTH, SUB_JADE, SUB_BOOK } = PropsEquipSubType;
const NO_TEMPLATE = new PropsConfigVo();

/**
 * The item record that the whole client passes around: a template with a count, or a held item with its state.
 * The template is looked up when it is read, so a record may be made before the tables are decoded.
 */
export class PropsVo {
  /** The instance; 0 for a bare template. */
  id = 0;
  /** The place in the bag, from 1, or the slot of a worn item. */
  pos = 0;
  bagType: BagType = BagType.NONE;
  /** The general or sub-general that wears it; 0: nobody. */
  generalId = 0;
  /** False for the equipment of another player. */
  isMySelf = true;
  /** Server seconds; 0 or less: never. */
  expiredTime = 0;
  strengthenLv = 0;
  /** The advance step of equipment or a mount. */
  step = 0;
  flyUpLv = 0;
  /** A mount's experience. */
  exp = 0;
  /** `stoneTid` is 0 for an empty hole. */
  gemInfoList: { holeId: number; stoneTid: number }[] = [];
  /** Attributes added by pills. */
  danList: { key: number; value: number }[] = [];
  washList: AttVo[] = [];

  private config: PropsConfigVo | undefined;
  private wornByMaster: boolean | undefined;

  constructor(
    public tid = 0,
    public count = 0,
  ) {}

  static fromAwards(awards: readonly PropAwardSocketVo[]): PropsVo[] {
    return awards.map((award) => new PropsVo().setPropAwardMsgData(award));
  }

  static fromEntries(entries: readonly AwardEntry[]): PropsVo[] {
    return entries.map((entry) => new PropsVo().setAwardPackgeData(entry));
  }

  get name(): string {
    return this.template.name;
  }

  get colorName(): string {
    return this.template.colorName;
  }

  get color(): number {
    return this.template.color;
  }

  get icon(): number {
    return this.template.icon;
  }

  get type(): number {
    return this.template.type;
  }

  get subType(): PropsSubType {
    return this.template.subType;
  }

  get sort(): number {
    return this.template.sort;
  }

  get des(): string {
    return this.template.des;
  }

  get useLvl(): number {
    return this.template.useLvl;
  }

  get uiCode(): number {
    return this.template.uiCode;
  }

  get effectType(): number {
    return this.template.effectType;
  }

  get effectList(): readonly number[] {
    return this.template.effectList;
  }

  get isCanUseMore(): boolean {
    return this.template.isCanUseMore;
  }

  get stoneLv(): number {
    return this.template.stoneLv;
  }

  /** Any equipment: of generals and sub-generals, mounts and god gear. */
  get isEquip(): boolean {
    return this.type === PropsType.EQUIP;
  }

  get isGeneralEquip(): boolean {
    return this.isEquipOf(WEAPON, CLOTH, JADE, BOOK);
  }

  get isSubGeneralEquip(): boolean {
    return this.isEquipOf(SUB_WEAPON, SUB_CLOTH, SUB_JADE, SUB_BOOK);
  }

  get isHorse(): boolean {
    return this.isEquipOf(PropsEquipSubType.HORSE);
  }

  get isGodEquip(): boolean {
    return this.isEquipOf(PropsEquipSubType.GOD_WEAPON);
  }

  get isGodCloth(): boolean {
    return this.isEquipOf(PropsEquipSubType.GOD_CLOTH);
  }

  get isStone(): boolean {
    return this.type === PropsType.JEWEL;
  }

  /** False while the server's clock is unknown. */
  get isExpired(): boolean {
    return this.expiredTime > 0 && this.expiredTime <= GameManager.getInstance().clientTime;
  }

  /** Whether it belongs on a general and not on a sub-general. Its kind decides, unless a store has said so. */
  get isMaster(): boolean {
    return this.wornByMaster ?? !this.isSubGeneralEquip;
  }

  set isMaster(value: boolean) {
    this.wornByMaster = value;
  }

  /** The template id of its wearer; 0 when nobody wears it. */
  get generalTid(): number {
    const { generalId, isMySelf } = this;
    if (generalId === 0) return 0;
    const others = OtherPlayerManager.getInstance();
    if (this.isMaster) return (isMySelf ? MasterManager.getInstance() : others).getMasterVoById(generalId)?.tid ?? 0;
    const wearer = isMySelf
      ? SubMasterManager.getInstance().getSubMasterVo(generalId)
      : others.getSubMasterVoById(generalId);
    return wearer?.tid ?? 0;
  }

  /** Whether the bag holds that many of its template. */
  isEnough(count: number): boolean {
    return BagManager.getInstance().getPropsCountByTid(this.tid) >= count;
  }

  /** The caller sets `bagType`, and `isMaster` and `isMySelf` where they matter. */
  setPropBagMsgData(item: PropBagSocketVo): this {
    this.id = item.id;
    this.tid = item.tid;
    this.pos = item.pos.value;
    this.count = item.count;
    this.expiredTime = item.expiredTime;
    this.strengthenLv = item.strength.value;
    this.step = item.upgrade.value;
    this.exp = item.rideExp;
    this.flyUpLv = item.upQualityStep.value;
    this.generalId = item.generalId;
    this.gemInfoList = item.stoneInfo.map(({ holeId, stoneTid }) => ({ holeId: holeId.value, stoneTid }));
    this.danList = item.danAttr.map(({ key, value }) => ({ key: key.value, value }));
    this.washList = item.washingAttr.map(({ key, value }) => new AttVo(key.value, value));
    return this;
  }

  setPropAwardMsgData(award: PropAwardSocketVo): this {
    this.tid = award.tid;
    this.count = award.count;
    this.expiredTime = award.expiredTime;
    return this;
  }

  /** From one entry of an award package. */
  setAwardPackgeData(entry: AwardEntry): this {
    this.tid = entry.tid;
    this.count = entry.num;
    return this;
  }

  setConfigData(config: PropsConfigVo): this {
    this.tid = config.tid;
    this.config = config;
    return this;
  }

  /** A copy whose gems, pills and wash lines can be changed without touching this one's. */
  clone(): PropsVo {
    return Object.assign(new PropsVo(), this, {
      gemInfoList: this.gemInfoList.map((hole) => ({ ...hole })),
      danList: this.danList.map((pill) => ({ ...pill })),
      washList: this.washList.map(({ key, value }) => new AttVo(key, value)),
    });
  }

  private get template(): PropsConfigVo {
    if (this.config?.tid !== this.tid) this.config = PropsManager.getInstance().getPropConfigData(this.tid);
    return this.config ?? NO_TEMPLATE;
  }

  private isEquipOf(...subTypes: PropsSubType[]): boolean {
    return this.isEquip && subTypes.includes(this.subType);
  }
}
