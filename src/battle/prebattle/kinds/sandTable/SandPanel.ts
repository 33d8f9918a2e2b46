import type { MasterVo } from '#generals/data/MasterVo';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import { askUnlessMuted } from '#ui/base/askUnlessMuted';
import { type PrepFightBaseManager, TeamChange } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';

type Question = 'askGuardLeaves' | 'askMarch';

/** A selection of the sand table: it asks before it takes a general who guards a building. */
export class SandPanel<
  Manager extends PrepFightBaseManager = PrepFightBaseManager,
> extends PrepFightBasePanel<Manager> {
  private silenced: Record<Question, boolean>;

  protected override configUI(): void {
    super.configUI();
    this.silenced = { askGuardLeaves: false, askMarch: false };
  }

  protected override onGeneralTap(general: MasterVo): void {
    const { id, isSelected } = general;
    if (isSelected || !SandFightManager.getInstance().getMasterIsGuard(id)) super.onGeneralTap(general);
    else this.ask('askGuardLeaves', () => this.sendChangeMaster(id, TeamChange.ADD));
  }

  /** The check box turns a question off for the rest of the run. */
  protected ask(question: Question, onOk: () => void, ...args: number[]): void {
    const labels = { checkLabel: kindWord('doNotRemind') };
    askUnlessMuted(kindWord(question, ...args), this.silenced, question, onOk, labels);
  }
}
