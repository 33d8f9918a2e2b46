import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { log } from '#core/lib/log';
import { singleton } from '#core/lib/singleton';
import { eventType } from '#engine';
import { RoleEquipManager } from '#equipment/forge/RoleEquipManager';
import { MasterTuPoManager } from '#generals/data/growth/MasterTuPoManager';
import { MasterManager } from '#generals/data/MasterManager';
import { MasterVo } from '#generals/data/MasterVo';
import { BagManager } from '#items/BagManager';
import { PropsConst } from '#items/PropsConst';
import { PropsManager } from '#items/PropsManager';
import { PropsVo } from '#items/PropsVo';
import {
  DebrisSubType,
  type M_ITEM_SMELT_ALL_SET,
  type M_ITEM_SMELT_PRE,
  MasterUseCode,
  PropsType,
  type SmeltSetSocketVo,
} from '#protocol';
import { SubRoleEquipManager } from '#subgenerals/equipment/SubRoleEquipManager';
import { SubMasterManager } from '#subgenerals/roster/SubMasterManager';
import type { SubMasterVo } from '#subgenerals/roster/SubMasterVo';
import { RebirthMainConst } from '../hub/RebirthMainConst';
import { RebirthMainManager } from '../hub/RebirthMainManager';
import { RebirthManager } from '../rebirth/RebirthManager';
import { SmeltConst } from './SmeltConst';

/** What a page lists. Its `id` is unique only among its own kind. */
export type SmeltEntry = PropsVo | MasterVo | SubMasterVo;

const NO_PAGE = 0;

const DEBRIS_PAGES: Partial<Record<number | string, number>> = {
  [DebrisSubType.MASTER]: SmeltConst.PAGE_MASTER_DEBRIS,
  [DebrisSubType.SUB_MASTER]: SmeltConst.PAGE_SUB_MASTER_DEBRIS,
  [DebrisSubType.EQUIP]: SmeltConst.PAGE_EQUIP_DEBRIS,
  [DebrisSubType.HORSE]: SmeltConst.PAGE_HORSE_DEBRIS,
};

const leastFirst = (a: SmeltEntry, b: SmeltEntry) => a.color - b.color || a.tid - b.tid || a.id - b.id;

/** What each smelting page lists, the selection on the page shown, its preview, and the settings and flags by page. */
export class SmeltManager extends FlagManagerBase {
  static readonly UPDATE_PRE = eventType('UPDATE_PRE');
  /** A smelt was answered. */
  static readonly SMELT_BACK = eventType('SMELT_BACK');
  static readonly TYPE_CHANGE = eventType('TYPE_CHANGE');
  /** A page's quick-select settings have arrived. */
  static readonly SETTINGS_CHANGE = eventType('SETTINGS_CHANGE');
  /** The most entries that can be picked by hand; quick-select passes it. */
  static readonly MAX_COUNT = 30;
  /** So many generals must stay. */
  static readonly MIN_COUNT = 2;

  /** What the server would give for the selection. */
  smeltPreList: readonly PropsVo[] = [];
  /** For the rest of the run, the item pages smelt without asking. */
  todayNoTips = false;
  private page = NO_PAGE;
  private readonly selection = new Map<number, number>();
  private changes = 0;
  private readonly settings = new Map<number, readonly number[]>();

  static getInstance(): SmeltManager {
    return singleton(SmeltManager);
  }

  /** The page shown. */
  get type(): number {
    return this.page;
  }

  set type(page: number) {
    this.page = page;
    this.emit(SmeltManager.TYPE_CHANGE);
  }

  /** Differs after every change of the selection. */
  get selectionVersion(): number {
    return this.changes;
  }

  /** The chosen counts by entry id. */
  getSelSmelt(): ReadonlyMap<number, number> {
    return this.selection;
  }

  getSmeltCountById(id: number): number {
    return this.selection.get(id) ?? 0;
  }

  getSelSmeltCount(): number {
    return this.selection.size;
  }

  /** The count is cut to what one request can carry. */
  addSelSemlt(id: number, count: number): void {
    const carried = Math.min(count, PropsConst.MAX_REQUEST_COUNT);
    if (carried === this.getSmeltCountById(id)) return;
    this.selection.set(id, carried);
    this.changes++;
  }

  delSelSemlt(id: number): void {
    if (!this.selection.delete(id)) return;
    this.changes++;
    if (this.selection.size === 0) this.setPreview([]);
  }

  clearSelSemlt(): void {
    this.selection.clear();
    this.changes++;
    this.setPreview([]);
  }

  /** What is gone or busy leaves the selection, and a count is cut to its stack. */
  trimSelection(): void {
    const entries = new Map(this.getEntries().map((entry) => [entry.id, entry]));
    for (const [id, count] of [...this.selection]) {
      const entry = entries.get(id);
      if (!entry || this.isBusy(entry)) this.delSelSemlt(id);
      else this.addSelSemlt(id, Math.min(count, this.wholeCountOf(entry)));
    }
  }

  wholeCountOf(entry: SmeltEntry): number {
    return entry instanceof PropsVo ? entry.count : 1;
  }

  /** The list of an item page. */
  getSelSmeltList(page = this.page): PropsVo[] {
    const items = [...BagManager.getInstance().items.values()];
    return items.filter((item) => this.getTypeByPropsVo(item) === page).sort(leastFirst);
  }

  getMasterList(): MasterVo[] {
    return MasterManager.getInstance().getMasterList().sort(leastFirst);
  }

  /** Those whom no general carries. */
  getSubMasterList(): SubMasterVo[] {
    const all = SubMasterManager.getInstance().getSubMasterList();
    return all.filter(({ generald }) => generald === 0).sort(leastFirst);
  }

  /** The page on which an item is smelted; 0 for none. */
  getTypeByPropsVo(item: PropsVo): number {
    if (item.isGeneralEquip || item.isSubGeneralEquip) return SmeltConst.PAGE_EQUIP;
    if (item.isHorse) return SmeltConst.PAGE_HORSE;
    if (item.isGodEquip) return SmeltConst.PAGE_GOD_EQUIP;
    if (item.type === PropsType.DEBRIS) return DEBRIS_PAGES[item.subType] ?? NO_PAGE;
    return MasterTuPoManager.getInstance().isMaterial(item.tid) ? SmeltConst.PAGE_SOUL : NO_PAGE;
  }

  /** Whether a general has been grown, wears anything or carries a sub-general. */
  getShowTips({ id, level, stepLvl, awakenLv, colorLvl, tuPoLv }: MasterVo): boolean {
    if (level > 1 || stepLvl > 0 || awakenLv > 0 || colorLvl > 0 || tuPoLv > 0) return true;
    return RoleEquipManager.getInstance().wearsAnything(id) || !!SubMasterManager.getInstance().getVoByMasterId(id);
  }

  getSubShowTips({ id, level, awakenLv }: SubMasterVo): boolean {
    return level > 1 || awakenLv > 0 || SubRoleEquipManager.getInstance().wearsAnything(id);
  }

  isGrown(entry: SmeltEntry): boolean {
    if (entry instanceof PropsVo) return entry.strengthenLv > 0 || entry.step > 0;
    return entry instanceof MasterVo ? this.getShowTips(entry) : this.getSubShowTips(entry);
  }

  /** 1 when the key is ticked in that page's settings. */
  getCheckState(key: number, page = this.page): number {
    return Number(this.settings.get(page)?.includes(key) ?? false);
  }

  /** Whether the page's quick-select is meant for this entry: the red dot of its cell. */
  isQuickPick(entry: SmeltEntry, page = this.page): boolean {
    if (!this.getCheckState(entry.color, page) || this.isBusy(entry)) return false;
    if (entry instanceof MasterVo && MasterManager.getInstance().masterListLen <= SmeltManager.MIN_COUNT) return false;
    return this.getCheckState(this.isGrown(entry) ? SmeltConst.CHECK_7 : SmeltConst.CHECK_8, page) === 1;
  }

  checkSmeltFlag(): void {
    for (const page of SmeltConst.PROPS_PAGE_LIST) this.checkPageFlag(page);
  }

  checkMasterFlag(): void {
    this.checkPageFlag(SmeltConst.PAGE_MASTER);
  }

  checkSubMasterFlag(): void {
    this.checkPageFlag(SmeltConst.PAGE_SUB_MASTER);
  }

  parsePreSmeltData({ awardList }: M_ITEM_SMELT_PRE): void {
    // It answers a selection that has been emptied since.
    if (this.selection.size === 0) return;
    const known = awardList.filter(({ tid }) => isKnownItem(tid));
    this.setPreview(PropsVo.fromAwards(known));
  }

  parseSmeltAllSetData({ smeltSetList }: M_ITEM_SMELT_ALL_SET): void {
    for (const smeltSet of smeltSetList) this.parseSmeltSetData(smeltSet);
  }

  parseSmeltSetData({ tag, selectList }: SmeltSetSocketVo): void {
    const keys = selectList.map((key) => key.value);
    this.settings.set(tag.value, keys);
    this.emit(SmeltManager.SETTINGS_CHANGE);
  }

  protected override flagChanged(): void {
    RebirthMainManager.getInstance().setFlagValue(RebirthMainConst.SMELT, Number(this.isFlag));
  }

  private getEntries(page = this.page): SmeltEntry[] {
    if (page === SmeltConst.PAGE_MASTER) return this.getMasterList();
    return page === SmeltConst.PAGE_SUB_MASTER ? this.getSubMasterList() : this.getSelSmeltList(page);
  }

  private isBusy(entry: SmeltEntry): boolean {
    if (!(entry instanceof MasterVo)) return false;
    return RebirthManager.getInstance().getCannotGeneralError(entry.id) !== MasterUseCode.OKAY;
  }

  private checkPageFlag(page: number): void {
    this.setFlagValue(page, Number(this.getEntries(page).some((entry) => this.isQuickPick(entry, page))));
  }

  private setPreview(items: readonly PropsVo[]): void {
    this.smeltPreList = items;
    this.emit(SmeltManager.UPDATE_PRE);
  }
}

function isKnownItem(tid: number): boolean {
  const isKnown = PropsManager.getInstance().getPropConfigData(tid) !== undefined;
  if (!isKnown) log.warn(`The smelting preview holds the unknown item ${tid}`);
  return isKnown;
}
