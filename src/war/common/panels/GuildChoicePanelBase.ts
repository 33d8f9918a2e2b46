/*
 * Builds a titled window with a two-column heading, a list of guild rows and a confirm button. The
 * subclass supplies the rows through `createRow`, fills `list` and acts on the choice in
 * `confirm`.
 */
import { DataList } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { addHeader } from '#ui/base/tableFrame';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { GuildCheckRowBase } from './GuildCheckRowBase';

const word = languageTexts({ guild: 713, cities: 1358 });

/** The base of a window in which guilds are ticked and then confirmed. A subclass fills the list. */
export abstract class GuildChoicePanelBase extends PopPanel {
  confirmButton: SimpleButton;
  protected list: DataList<GuildCheckRowBase>;

  constructor(title: string) {
    super('', true, 2, 1);
    this.setSize(618, 504);
    this.setImgTitle(title);
    this.setInnerBg(571, 330);
  }

  protected abstract createRow(): GuildCheckRowBase;

  protected abstract confirm(): void;

  /**
   * Runs within the base constructor, so `list` and `confirmButton` exist once `super` returns to
   * a subclass's constructor.
   */
  protected override configUI(): void {
    addHeader(this, { y: 79, width: 567 }, [385], { 200: word('guild'), 455: word('cities') });
    // The list gets a factory, not finished rows, so `createRow` must return a new row at each
    // call.
    this.list = this.add(new DataList(() => this.createRow()), { x: 26, y: 115, width: 566, height: 290 });
    this.confirmButton = this.add(new SimpleButton('btnTxtSkin_json.btn_confirm_png'), { y: 418, horizontalCenter: 0 });
    this.onTap(this.confirmButton, this.confirm);
  }
}
