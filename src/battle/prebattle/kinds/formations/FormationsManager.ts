import type { MasterVo } from '#generals/data/MasterVo';
import { ANY, PrepFightBaseManager } from '../../PrepFightBaseManager';
import { isFitForWar, WAR_ARMY_SIZE } from '../warArmy';

/** One formation as the server holds it. */
interface StoredFormation {
  /** From 1. */
  id: number;
  generalList: readonly number[];
  counsellor: number;
}

/** Several armies that are edited side by side and saved together; the selection is the one on the screen. */
export class FormationsManager extends PrepFightBaseManager {
  /** The members of each formation. An entry may be missing. */
  formationData: (number[] | undefined)[] = [];
  /** The adviser of each formation; missing or 0 for none. */
  adviserData: (number | undefined)[] = [];
  currFormationIndex = 0;
  /** The list as it was last built: it keeps its order while the player picks. */
  showList: readonly MasterVo[] = [];
  protected override readonly refusals = { full: 'slotsTaken', twin: 'twinInArmy' } as const;

  /** The indexes of the formations that have members, but too few to be saved. */
  get unfinished(): number[] {
    return this.formationData.flatMap((members, index) =>
      members?.length && members.length < WAR_ARMY_SIZE ? [index] : [],
    );
  }

  /** Replaces all formations, and with them every edit. */
  setFormations(formations: Iterable<StoredFormation>): void {
    this.formationData = [];
    this.adviserData = [];
    for (const { id, generalList, counsellor } of formations) {
      this.formationData[id - 1] = [...generalList];
      this.adviserData[id - 1] = counsellor;
    }
  }

  showFormation(index: number): void {
    this.currFormationIndex = index;
    this.setSeletedList(this.formationData[index] ?? []);
  }

  /** The index of the formation, other than the one on the screen, that has the general as a member or as adviser. */
  otherFormationOf(generalId: number): number | undefined {
    const count = Math.max(this.formationData.length, this.adviserData.length);
    return [...Array(count).keys()].find(
      (index) =>
        index !== this.currFormationIndex &&
        (this.formationData[index]?.includes(generalId) || this.adviserData[index] === generalId),
    );
  }

  override getMasterShowList(countries = ANY, types = ANY, sexes = ANY, clearSelection = false): MasterVo[] {
    const list = super.getMasterShowList(countries, types, sexes, clearSelection);
    this.showList = list;
    return list;
  }

  override expeFightMasterChange(generalId: number, state: number): void {
    // The server's formations may have come since this one was shown.
    this.showFormation(this.currFormationIndex);
    super.expeFightMasterChange(generalId, state);
  }

  /** The server's default team is that of the last battle, and must not replace the formation on the screen. */
  override parseBattleDefualMasterMsg(): void {
    this.emit(PrepFightBaseManager.EVENT_DEFUALT_MASTER_UPDATE);
  }

  protected override get storedAdviser(): number {
    return this.adviserData[this.currFormationIndex] ?? 0;
  }

  protected override set storedAdviser(id: number) {
    this.adviserData[this.currFormationIndex] = id;
  }

  protected override isListed(general: MasterVo): boolean {
    return isFitForWar(general);
  }

  /** Its own members first, those of other formations last. */
  protected override rankOf({ id, isSelected }: MasterVo): number {
    if (isSelected) return -1;
    return this.otherFormationOf(id) === undefined ? 0 : 1;
  }

  protected override addGeneral(generalId: number): string | undefined {
    const refusal = super.addGeneral(generalId);
    this.storeSelection();
    return refusal;
  }

  protected override removeGeneral(generalId: number): string | undefined {
    const refusal = super.removeGeneral(generalId);
    this.storeSelection();
    return refusal;
  }

  private storeSelection(): void {
    this.formationData[this.currFormationIndex] = [...this.gSelectedList];
    for (const general of this.showList) general.isSelected = this.gSelectedList.includes(general.id);
  }
}
