import { FightEndPanel } from '#battle/shared/FightEndPanel';
import type { PropsVo } from '#items/PropsVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';

/** The win panel of an emergency, whose awards are shown once more when it closes. */
export class SuddenFightWinPanel extends FightEndPanel {
  private awards: readonly PropsVo[] | undefined;

  override setAwardList(items: readonly PropsVo[]): void {
    super.setAwardList(items);
    this.awards = items;
  }

  protected override deActive(): void {
    super.deActive();
    ShowRewardPropPanel.showByPropsList(this.awards ?? []);
  }
}
