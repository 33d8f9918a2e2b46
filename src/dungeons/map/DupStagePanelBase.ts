/*
 * Shows a city's defenders, drops, food cost and remaining fights, and starts a fight or a sweep
 * from it. `show` stores the city, draws it and opens the panel; while the panel is active,
 * changed records or food draw it again. A tap goes through `refusalOf`, then either `refuse` or
 * `setOut`, and a subclass can override each of these steps. The city is the only state kept here:
 * the record and the role are looked up at each use.
 */
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { Message } from '#ui/base/Message';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import { hearRecords } from '../main/hearRecords';
import { openSelection } from '../stageParts/controls';
import { FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import { DupDefenseBasePanel } from './DupDefenseBasePanel';
import type { DupMapStageBaseVo } from './DupMapStageBaseVo';
import { word } from './mapTexts';

/**
 * A function rather than a constant, so the role is asked for at use and not when the module
 * loads.
 */
const role = () => RoleManager.getInstance().roleInfo;

/** One city of the crusade or the cut-area: the way to its fight or, once it is passed, to its sweep. */
export class DupStagePanelBase extends DupDefenseBasePanel {
  private city: DupMapStageBaseVo | undefined;
  private foodLabel: Label;
  private fightsLabel: Label;

  constructor(
    private readonly dupType: number,
    private readonly battleType: number,
  ) {
    super();
  }

  show(city: DupMapStageBaseVo): void {
    this.city = city;
    // The panel may still hold the city shown before, so it is redrawn ahead of opening.
    this.updateInfo();
    this.open();
  }

  protected override configUI(): void {
    super.configUI();
    this.foodLabel = this.add(new Label(), { x: 56, y: 469, size: 22 });
    this.fightsLabel = this.add(new Label(), { x: 480, y: 469, size: 22 });
  }

  protected override active(): void {
    this.whileActive(hearRecords(this.updateInfo, this));
    this.listen(role(), RoleVo.CHANGE_FOOD_GRASS, this.updateInfo);
  }

  protected onFight(): void {
    const { city, record } = this;
    if (!city || !record) return;
    const refusal = this.refusalOf(city, record);
    // The record is read anew at the tap, so the choice between fight and sweep doesn't depend on
    // the button's face.
    if (refusal) this.refuse(refusal);
    else this.setOut(city.id, record.canSweep(city.id));
  }

  /**
   * Returns the text of the first reason against setting out, or undefined when there is none. The
   * lock is checked first, so a locked city with no fights left reports the lock.
   */
  protected refusalOf({ id }: DupMapStageBaseVo, record: DupVo): string | undefined {
    if (record.stateOf(id) === 'locked') return word('locked');
    return record.passTimes > 0 ? undefined : word('noFights');
  }

  protected refuse(text: string): void {
    Message.show(text);
  }

  protected setOut(cityId: number, isSweep: boolean): void {
    openSelection(this.battleType, cityId, isSweep);
  }

  private get record(): DupVo | undefined {
    return DupMainManager.getInstance().getDupVoByType(this.dupType);
  }

  private updateInfo(): void {
    const { city, record } = this;
    if (!city || !record) return;
    const isPassed = record.canSweep(city.id);
    this.showDefenders(city.dupGrade);
    // A passed city shows its usual drops alone, since the first pass is over.
    if (isPassed) this.showDrops(city.showDropList);
    else this.showDrops(city.dropList, city.firstDropList.length);
    this.fightButton.source = isPassed ? SWEEP_FACE : FIGHT_FACE;
    // A cost equal to the food at hand still counts as met.
    this.foodLabel.htmlText = word('foodCost') + HtmlUtil.condition(city.grassCost, city.grassCost <= role().foodGrass);
    this.fightsLabel.htmlText = word('fightsLeft') + HtmlUtil.condition(record.passTimes, record.passTimes > 0);
  }
}
