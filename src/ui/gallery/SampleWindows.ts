/*
 * Provides small windows that each extend a different base class, for the gallery to open. The
 * constructors settle frame, size and title, while configUI adds the content. The hub gets its
 * content from its pages instead: tabDatas and initClasss both number the pages by their position
 * in SAMPLE.hubTabs, and the two must agree for a tab to find its page.
 */
import { Image } from '#core/lib/Image';
import { stretched } from '#ui/widgets/stretched';
import { BaseTips } from '../base/BaseTips';
import { PopPanel } from '../base/PopPanel';
import { PopTabPanel } from '../base/PopTabPanel';
import { PopTabView } from '../base/PopTabView';
import { SucBasePanel } from '../base/SucBasePanel';
import { ColorUtil } from '../util/ColorUtil';
import { languageTexts } from '../util/languageTexts';
import { Label } from '../widgets/Label';
import { SimpleButton } from '../widgets/SimpleButton';
import { TabData } from '../widgets/TabData';
import { SAMPLE } from './samples';

const word = languageTexts({ confirm: 103 });

/**
 * Makes a new label on each call, centred in whatever it is added to. Layout given when the label
 * is added comes later and replaces these values.
 */
const centredText = (text: string) =>
  new Label(text).set({ size: 26, lineSpacing: 14, textAlign: 'center', horizontalCenter: 0, verticalCenter: 0 });

/** A full-screen panel under the top strip. */
export class SampleFullPanel extends PopPanel {
  constructor() {
    super('', false, 0, 1, true, true, 9);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('bag');
  }

  protected override configUI(): void {
    this.add(new Image('bgSkin_json.bg_panel_1_png', [15, 17, 1, 1]), { x: 290, y: 158, width: 700, height: 340 });
    this.add(centredText(SAMPLE.body));
  }
}

/** The ordinary dialog. */
export class SampleDialog extends PopPanel {
  constructor() {
    super('', true, 2, 1);
    this.setSize(616, 380);
    this.setInnerBg(569, 200);
  }

  protected override configUI(): void {
    // Replaces the centring at 0, which moves the text off the middle while the button below keeps
    // its fixed y.
    this.add(centredText(SAMPLE.body), { verticalCenter: -14 });
    const ok = new SimpleButton('btnSkin_json.btn_3_png', word('confirm'));
    // Confirming goes through the panel's own close handler, so the button does nothing but close
    // the dialog.
    this.onTap(this.add(ok, { horizontalCenter: 0, y: 292 }), this.onClickCloseHandler);
  }
}

/**
 * One class serves all the tabs of the hub, so show looks up the text by tabIndex. It writes to
 * the label that configUI creates, which must therefore have run before.
 */
class SampleHubPage extends PopTabView {
  private label: Label;

  override show(): void {
    this.label.text = SAMPLE.hubTabs[this.tabIndex];
  }

  protected override configUI(): void {
    const card = this.add(stretched('card'), { x: 270, width: 882, height: 150 });
    this.label = card.add(centredText(''));
  }
}

/** A tabbed panel with the measures of an activity hub. */
export class SampleHub extends PopTabPanel {
  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1187, 700);
    this.setTitle(SAMPLE.tabbed, true);
    this.setInnerBg(1141, 600);
  }

  protected get tabDatas(): TabData[] {
    const [up, selected] = ['btnSkin_json.btn_13_png', 'btnSkin_json.btn_14_png'];
    // The last argument is the page number, here the position of the title. initClasss uses the
    // same number as its key.
    return SAMPLE.hubTabs.map((title, page) => new TabData(236, 67, title, up, selected, false, 0, false, page));
  }

  protected override configUI(): void {
    this.add(stretched('well'), { x: 261, y: 80, width: 900, height: 595 });
  }

  protected override initTabDatas(): void {
    this.setTabBtnFormat(0, 246, 560, true);
    this.setTabBtnPos(25, 40);
  }

  protected initClasss(): void {
    for (const page of SAMPLE.hubTabs.keys()) this.gClass[page] = SampleHubPage;
  }
}

/** An award panel that closes by itself. */
export class SampleSuccess extends SucBasePanel {
  constructor() {
    super('', true, -1, -1);
    this.setSize(1064, 360);
  }

  protected override get titleRes(): string {
    return 'suc_award';
  }

  protected override configUI(): void {
    // Has to come first: the lines below use gImgBg and gContentGp, which this class does not
    // create itself.
    super.configUI();
    this.gImgBg.height = 535;
    this.gContentGp.set({ width: 1064, height: 300 }).add(centredText(SAMPLE.reward));
  }

  protected override active(): void {
    super.active();
    this.setTime();
  }
}

/** A detail card. */
export class SampleCard extends BaseTips<string> {
  private text: Label;

  override setTip(text: string): void {
    super.setTip(text);
    this.text.htmlText = text;
    // The height can only be read once the text is set, since wrapping decides it. A text 100 high
    // gives a card of 80 + 100 + 36 = 216, and the background follows because it is sized in
    // percent.
    this.height = this.text.y + this.text.height + 36;
  }

  protected override configUI(): void {
    this.width = 420;
    this.add(new Image('bgSkin_json.bg_tips_png', [30, 30, 1, 1]), { percentWidth: 100, percentHeight: 100 });
    this.add(new Label(SAMPLE.cardTitle), { horizontalCenter: 0, y: 28, size: 28, textColor: ColorUtil.ORANGE_NUM });
    // The width of 352 is the card's 420 less a margin of 34 on either side, so the two must
    // change together.
    this.text = this.add(new Label(), { x: 34, y: 80, width: 352, size: 22, lineSpacing: 8, wordWrap: true });
  }
}
