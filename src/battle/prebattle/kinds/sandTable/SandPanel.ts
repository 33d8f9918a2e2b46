import type { MasterVo } from '#generals/data/MasterVo';
import { SandFightManager } from '#modes/sandtable/SandFightManager';
import { Alert } from '#ui/base/Alert';
import { type PrepFightBaseManager, TeamChange } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';

type Question = 'askGuardLeaves' | 'askMarch';

/** A selection of the sand table: it asks before it takes a general who guards a building. */
export class SandPanel<
  Manager extends PrepFightBaseManager = PrepFightBaseManager,
> extends PrepFightBasePanel<Manager> {
  private silenced: Set<Question>;

  protected override configUI(): void {
    super.configUI();
    this.silenced = new Set();
  }

  protected override onGeneralTap(general: MasterVo): void {
    const { id, isSelected } = general;
    if (isSelected || !SandFightManager.getInstance().getMasterIsGuard(id)) super.onGeneralTap(general);
    else this.ask('askGuardLeaves', () => this.sendChangeMaster(id, TeamChange.ADD));
  }

  /** The check box turns a question off for the rest of the run. */
  protected ask(question: Question, onOk: () => void, ...args: number[]): void {
    if (this.silenced.has(question)) {
      onOk();
      return;
    }
    Alert.ask({
      text: kindWord(question, ...args),
      noLabel: kindWord('cancel'),
      checkLabel: kindWord('doNotRemind'),
      onOk,
      onCheck: () => this.silenced.add(question),
    });
  }
}
