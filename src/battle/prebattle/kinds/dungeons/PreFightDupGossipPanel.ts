import { DupGossipManager } from '#dungeons/gossip/DupGossipManager';
import { Alert } from '#ui/base/Alert';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';

/** The army selection of the gossip dungeon; it asks before the fight that starts a run. */
export class PreFightDupGossipPanel extends PrepFightBasePanel {
  protected override onFightTapHandler(): void {
    if (!this.checkChosen() || !this.checkFood()) return;
    if (DupGossipManager.getInstance().startTime > 0) this.sendFight();
    else Alert.ask({ text: kindWord('askGossipStart'), noLabel: kindWord('cancel'), onOk: () => this.sendFight() });
  }
}
