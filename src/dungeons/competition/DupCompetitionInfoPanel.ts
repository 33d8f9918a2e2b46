/*
 * Shows the player's general against the offered one and lets him fight or sweep a task. `setData`
 * fills both sides, chooses the next task and fills the strip; `drawTask` then draws what depends
 * on the chosen task. The choice itself lives in the manager, whose change event calls `drawTask`
 * again. Both buttons go through `setOut`, which checks the common needs before `fight` or `sweep`
 * sends the request.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { DupConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupMainManager } from '../main/DupMainManager';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import { CAPTION, FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import { CompetitionRival } from './CompetitionRival';
import { CompetitionTaskStrip } from './CompetitionTaskStrip';
import { word } from './competitionTexts';
import { DupCompetitionManager } from './DupCompetitionManager';

const manager = () => DupCompetitionManager.getInstance();

/** One general against his double: the choice of a task, its drops, and the fight or the sweep. */
export class DupCompetitionInfoPanel extends PopPanel {
  fightButton: SimpleButton;
  sweepButton: SimpleButton;
  strip: CompetitionTaskStrip;
  private own: CompetitionRival;
  private enemy: CompetitionRival;
  private drops: NamedAwardRow;

  constructor() {
    super('', false, 0, 1, true, true, 3);
    this.setSize(1280, 650);
    this.setImgTitle('dup_competition');
  }

  setData(generalTid: number): void {
    const entry = manager().getOneInfoListByMasterId(generalTid);
    const copy = manager().getOwnCopy(generalTid);
    // Without an offer or a general of his own the panel stays as it was.
    if (!entry || !copy) return;
    this.own.show(copy);
    this.own.showPower(copy.power);
    this.enemy.showTemplate(generalTid);
    const next = manager().getMasterFightById(generalTid);
    if (next) {
      // This puts the choice back to the next task, also when new info arrives while the panel is
      // open.
      manager().currentDupId = next.competitionId;
      const tasks = manager().getInfoByMasterId(generalTid)?.dupList ?? [];
      // Sorts count from 1 and the strip's places from 0, so a next task of sort 3 is at index 2.
      this.strip.fill(tasks, manager().nextSort - 1, entry.competitionTask.length);
    }
    // The setter of `currentDupId` stays silent when the task is the same, so the drawing is asked
    // for here as well.
    this.drawTask();
  }

  protected override configUI(): void {
    this.add(new Image('dupCompetition_json.infoBg_png'), { x: 70, y: 14 });
    this.add(new Image('dupCompetition_json.my_png'), { x: 280, y: 44 });
    this.add(new Image('dupCompetition_json.enemy_png'), { x: 860, y: 44 });
    this.add(new Image('dupCompetition_json.vs_png'), { horizontalCenter: 0, y: 120 });
    this.own = this.add(new CompetitionRival('front_fight', 0), { x: 250, y: 110 });
    this.enemy = this.add(new CompetitionRival('front_fight', 0), { x: 830, y: 110 });
    this.strip = this.add(new CompetitionTaskStrip(), { x: 96, y: 470 });
    this.add(new Label(word('drops')), { x: 646, y: 428, ...CAPTION });
    this.drops = this.add(new NamedAwardRow(117, 0.9), { x: 640, y: 462 });
    // The two buttons share one place, and `drawTask` shows at most one of them.
    const place = { x: 1016, y: 484 };
    this.fightButton = this.add(new SimpleButton(FIGHT_FACE), place);
    this.sweepButton = this.add(new SimpleButton(SWEEP_FACE), { ...place, visible: false });
    this.onTap(this.fightButton, () => this.setOut(this.fight));
    this.onTap(this.sweepButton, () => this.setOut(this.sweep));
  }

  protected override active(): void {
    this.listen(manager(), DupCompetitionManager.SELECTED_DUPID_CHANGE, this.drawTask);
    this.listen(manager(), DupCompetitionManager.INFO_INIT_COMPLETE, () =>
      this.setData(manager().currentSelectMasterId),
    );
  }

  private drawTask(): void {
    const { currentDupId, currentSelectMasterId, nextSort } = manager();
    // Without a next task there is no `task` either: both buttons hide, the power is 0 and the
    // drops are empty.
    const next = manager().getMasterFightById(currentSelectMasterId);
    const task = next && manager().getInfoByDupId(currentDupId);
    // If the next task has sort 3 and is not passed, tasks 1 and 2 offer the sweep and task 3 the
    // fight. Once the next task is itself a passed one, nothing is left to fight and the sweep is
    // offered throughout.
    const isOpen = task !== undefined && task.sort >= nextSort && next?.state.value === 0;
    this.fightButton.visible = isOpen;
    this.sweepButton.visible = task !== undefined && !isOpen;
    this.enemy.showPower((task && manager().getDupMsgVoById(currentDupId)?.power) ?? 0);
    this.drops.setItems(task?.dropList ?? []);
  }

  /** What a fight and a sweep both need: the task, the player's general and the food. */
  private setOut(go: (taskId: number, generalId: number) => void): void {
    const task = manager().getInfoByDupId(manager().currentDupId);
    const copy = manager().getOwnCopy(manager().currentSelectMasterId);
    if (!task || !copy) return;
    // Food that exactly meets the cost is enough: a cost of 10 passes with 10 and is refused with
    // 9.
    if (task.grass_cost > RoleManager.getInstance().roleInfo.foodGrass) Message.show(word('noFood'));
    else go.call(this, task.dupId, copy.id);
  }

  private fight(cityId: number, generalId: number): void {
    // The task's id travels as `cityId`, and the army is the one general.
    const army = { cityId, battleType: manager().battleType, masterIdList: [generalId] };
    GameDispatcher.getInstance().emit(EventName.PREP_FIGHT_SELECT_OVER, army);
    this.close();
  }

  private sweep(dupId: number, generalId: number): void {
    // The panel stays open after a sweep, unlike after a fight.
    const request = { type: DupConst.TYPE_COMPETITION, dupId, generalList: [generalId] };
    DupMainManager.getInstance().emit(DupMainManager.SAO_DANG_CLICK, request);
  }
}
