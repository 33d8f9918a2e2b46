/*
 * Fits the shared selection panel to the dungeon: its own texts, no slot locks, and a dead general
 * who ignores taps in the list. A confirmed team leaves through `sendFight`, directly or after a
 * question.
 */
import type { MasterVo } from '#generals/data/MasterVo';
import { DnfManager } from '#modes/dnf/DnfManager';
import { Alert } from '#ui/base/Alert';
import { ColorUtil } from '#ui/util/ColorUtil';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import type { PrepFightBaseManager } from '../../PrepFightBaseManager';
import { PrepFightBasePanel } from '../../PrepFightBasePanel';
import { kindWord } from '../kindTexts';

/** The selection of the underground dungeon's team. */
export class PreFightDnfPanel extends PrepFightBasePanel {
  constructor(manager: PrepFightBaseManager) {
    super(manager, {
      heading: kindWord('chooseForUnderground') + HtmlUtil.color(kindWord('undergroundWarning'), ColorUtil.RED_STR),
      confirmLabel: kindWord('enterUnderground'),
      noFood: true,
    });
  }

  /** No city opens a further slot here. */
  protected override updateShowItemLock(): void {
    super.updateShowItemLock();
    // Follows the base call, so that a lock shown there is hidden again.
    for (const slot of this.gShowHeadList) slot.hideShowGroupLock();
  }

  /** A dead general leaves through his slot only. */
  protected override onGeneralTap(general: MasterVo): void {
    if (!DnfManager.getInstance().isGeneralDead(general.id)) super.onGeneralTap(general);
  }

  protected override onFightTapHandler(): void {
    if (!this.checkChosen(kindWord('nobodyForUnderground'))) return;
    // The dungeon's manager sets `maxExpeCount` to 1: one chosen general goes at once, another
    // count that passed the check above waits for the player's OK.
    if (this.gMgr.getSeletedList().length === this.gMgr.maxExpeCount) this.sendFight();
    else Alert.ask({ text: kindWord('askOddTeam'), noLabel: kindWord('cancel'), onOk: () => this.sendFight() });
  }
}
