/*
 * Takes the shared selection panel for the melee: a smaller slot row, a button that saves, and an
 * event with the chosen team in place of a fight.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';
import { PrepFightMeleeManager } from './PrepFightMeleeManager';

/** The selection of the melee team, with eight small slots. */
export class PrepFightMeleePanel extends PrepFightBasePanel {
  constructor(manager: PrepFightMeleeManager) {
    super(manager, { confirmLabel: kindWord('save') });
  }

  protected override get slotRow() {
    return { count: PrepFightMeleeManager.TEAM_SIZE, step: 78, scale: 0.65 };
  }

  protected override configUI(): void {
    super.configUI();
    this.gGroupShow.move(193, 526);
  }

  protected override sendFight(): void {
    // The spread makes a new array, so a listener that keeps or changes it does not touch the
    // manager's list.
    GameDispatcher.getInstance().emit(EventName.SEND_MELEE_DISPOSE, [...this.gMgr.getSeletedList()]);
    this.close();
  }
}
