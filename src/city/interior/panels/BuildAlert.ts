/*
 * Asks the player to confirm a cost and calls back only on a yes. One instance is shared, so each
 * show overwrites the text, the amount, the note and the callback of the one before.
 */
import { singleton } from '#core/lib/singleton';
import { Column } from '#engine';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { word } from '../interiorTexts';
import { InteriorPanelBase } from './InteriorPanelBase';
import { MUTED_LINE } from './interiorMarkup';

/** The interior's question before money changes hands. */
export class BuildAlert extends InteriorPanelBase {
  private textLabel: Label;
  private amountLine: MoneyLine;
  private noteLabel: Label;
  private onConfirm: () => void;

  constructor() {
    super(608, 380, true);
    this.setImgTitle('alert');
    this.setInnerBg(562, 194);
  }

  /**
   * The type parameters tie owner and args to the callback, so a wrong argument list fails at
   * compile time.
   */
  static show<O, A extends unknown[]>(
    moneyType: number,
    amount: number,
    text: string,
    secondText: string | null | undefined,
    callback: (this: O, ...args: A) => void,
    owner: O,
    args: A,
  ): void {
    const alert = singleton(BuildAlert);
    // The labels are filled before the panel opens, so configUI must have run by then.
    alert.textLabel.htmlText = text;
    alert.amountLine.setData('', moneyType, String(amount));
    // Without a note the label leaves the layout too, so that the column centres the other two
    // lines with no gap below them.
    alert.noteLabel.set({ htmlText: secondText ?? '', inLayout: Boolean(secondText) });
    // The arguments are fixed when the question is asked, not when it is answered.
    alert.onConfirm = () => callback.apply(owner, args);
    alert.open();
  }

  protected override configUI(): void {
    const column = this.add(new Column({ gap: 16, align: 'center', justify: 'center' }), { x: 44, y: 77, height: 194 });
    const centred = { width: 520, textAlign: 'center', wordWrap: true, lineSpacing: 6 } as const;
    this.textLabel = column.add(new Label(), { ...centred, size: 24 });
    this.amountLine = column.add(new MoneyLine(), { scale: 1.25 });
    this.noteLabel = column.add(new Label(), { ...centred, ...MUTED_LINE, size: 20 });
    const cancel = new SimpleButton('btnSkin_json.btn_2_png', word('cancel'));
    const confirm = new SimpleButton('btnSkin_json.btn_3_png', word('confirm'));
    this.onTap(this.add(cancel, { x: 116, y: 290 }), this.onClickCloseHandler);
    this.onTap(this.add(confirm, { x: 362, y: 290 }), () => {
      // Closed first, because the callback may show this same shared panel again, and a later
      // close would hide that new question.
      this.close();
      this.onConfirm();
    });
  }
}
