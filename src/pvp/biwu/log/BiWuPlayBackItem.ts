/*
 * Extends the row of a fight's result with its number and a button that requests the battle of
 * this row. Which fight is meant comes from the manager's logVo at the time of the tap, and the
 * row number from the constructor.
 */
import type { MasterVo } from '#generals/data/MasterVo';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { BiWuManager } from '../BiWuManager';
import { ownWord } from '../biWuTexts';
import { BiWuEndItem } from '../fight/BiWuEndItem';

const WATCH = { x: 336, width: 106 };

/** A row of a logged fight, which can be watched as a battle if two generals have met in it. */
export class BiWuPlayBackItem extends BiWuEndItem {
  private watchButton: SimpleButton;

  /**
   * Rows count from 1, both in the label and in the request.
   */
  constructor(private readonly row: number) {
    super();
    this.add(new Label(ownWord('row', row)), { ...WATCH, y: 8, size: 18, textAlign: 'center', touchable: false });
  }

  /**
   * If either side had no general in this row, there was no battle to watch, and the button is
   * hidden.
   */
  override setData(isWon: boolean, attacker: MasterVo | undefined, defender: MasterVo | undefined): void {
    super.setData(isWon, attacker, defender);
    this.watchButton.visible = attacker !== undefined && defender !== undefined;
  }

  protected override configUI(): void {
    super.configUI();
    this.outcome.x = 240;
    const button = new SimpleButton('btnSkin_json.btn_2_png', ownWord('watch'));
    this.watchButton = this.add(button, { ...WATCH, y: 32, height: 46 });
    this.onTap(this.watchButton, () => {
      const manager = BiWuManager.getInstance();
      // Without a chosen log entry there is no id, and the tap does nothing.
      const id = manager.logVo?.id;
      if (id !== undefined) manager.emit(BiWuManager.REQ_WATCH_REPORT, { id, row: this.row });
    });
  }

  /** The button stands in their place. */
  protected override drawArrows(): void {}
}
