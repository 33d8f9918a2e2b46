import { FightWinBasePanel } from '#battle/shared/FightWinBasePanel';
import { placeInRow } from '#battle/shared/generalRow';
import { Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HarmLine } from './HarmLine';
import { MasterHarmGrid } from './MasterHarmGrid';
import { WorldBossManager } from './WorldBossManager';

const STRIP = { x: 210, y: 257, width: 818, height: 160 };

/** The result of a challenge of the world boss: what each general has dealt, and the award. */
export class WorldBossWinPanel extends FightWinBasePanel {
  private totalLine: HarmLine;
  private strip: Scroller;
  /** All that were ever needed; those of the last challenge are on the strip. */
  private cells: MasterHarmGrid[];

  protected override get imgSucSource(): string {
    return 'fightResultSkin_json.fightEnd_png';
  }

  protected override get imgSucY(): number {
    return 28;
  }

  protected override get effectId(): number {
    return 10058;
  }

  /** Opens with the last challenge. */
  override show(): void {
    super.show();
    const { challengeAttackNum, masterHarmList, challengeAwardList } = WorldBossManager.getInstance();
    this.totalLine.setTotal(challengeAttackNum);
    this.showGenerals(masterHarmList);
    this.setAwardList(challengeAwardList);
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    this.totalLine = this.gContentGp.add(new HarmLine(STRIP.width, 26, 'totalHarm'), { x: 231, y: 224 });
    this.strip = this.gContentGp.add(new Scroller(), { ...STRIP, scrollPolicyH: 'off', touchEnabled: false });
    this.addAwardBar();
  }

  protected override clean(): void {
    super.clean();
    this.strip.content.removeChildren();
  }

  protected override startResultTween(): void {
    this.totalLine.countUp(() => {
      this.gCanClose = true;
    });
    for (const cell of this.cells) if (cell.onStage) cell.countUp();
  }

  /** It ends no battle: that was over before the result came. */
  protected override sendFightOver(): void {}

  private showGenerals(list: readonly { tid: number; attackNum: number }[]): void {
    for (const [index, { tid, attackNum }] of list.entries()) {
      const general = MasterManager.getInstance().getMasterVoById(tid);
      if (!general) continue;
      this.cells[index] ??= new MasterHarmGrid();
      this.strip.content.add(this.cells[index], { x: placeInRow(index, list.length) }).setData(general, attackNum);
    }
  }
}
