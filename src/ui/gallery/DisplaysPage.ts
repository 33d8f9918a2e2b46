/*
 * Lays out widgets that only display something, at fixed positions on a page of 1100 by 600.
 * configUI builds the groups one after another and gives nearly all of them their values at once.
 * The exception is the preview bar: configUI creates and styles it and keeps it in a field, and
 * active sets its value, so configUI has to run first. The one button raises a level that a bar
 * and a rolling number follow together.
 */
import { Image } from '#core/lib/Image';
import { Row } from '#engine';
import { stretched } from '#ui/widgets/stretched';
import { PopTabView } from '../base/PopTabView';
import { ThingTipManager } from '../base/ThingTipManager';
import { ImageFront } from '../widgets/ImageFront';
import { NumberSlotMachine } from '../widgets/NumberSlotMachine';
import { RoleHead } from '../widgets/RoleHead';
import { RollArrow } from '../widgets/RollArrow';
import { SimpleButton } from '../widgets/SimpleButton';
import { Title } from '../widgets/Title';
import { ProgressBarType, ProgressLabelType, UIProgressBar } from '../widgets/UIProgressBar';
import { ZorBubbleIcon } from '../widgets/ZorBubbleIcon';
import { addCaption } from './addCaption';

/**
 * Each key names a picture sheet and each value is the gap handed to ImageFront with it. The order
 * of the keys decides the place in the grid that addNumbers draws.
 */
const FONT_GAPS = {
  front_while: -5,
  front_active: -5,
  front_vip: -40,
  front_black: 0,
  front_fight: 0,
  front_green: -5,
};

/** The gallery's page of what only shows something: progress bars, picture numbers, heads and titles. */
export class DisplaysPage extends PopTabView {
  private previewBar: UIProgressBar;

  protected override configUI(): void {
    this.width = 1100;
    this.height = 600;
    this.addBars();
    this.addMoving();
    this.addNumbers();
    this.addPlayers();
  }

  protected override active(): void {
    this.previewBar.setPreValue(4, 10, 3);
  }

  private addBar(x: number, y: number, labelType: ProgressLabelType): UIProgressBar {
    // The track is added before the fill so that the fill lies on top of it. The fill starts 2
    // further in on both axes, which leaves the edge of the track visible.
    const track = this.add(stretched('barTrack'), { x, y, width: 240 });
    return new UIProgressBar(this.add(stretched('barFill'), { x: x + 2, y: y + 2 }), track, labelType);
  }

  private addBars(): void {
    addCaption(this, 'UIProgressBar', 20, 10);
    this.addBar(20, 40, ProgressLabelType.NONE).setValue(3, 10);
    this.addBar(290, 40, ProgressLabelType.CURRENT).setValue(0, 10);
    this.addBar(560, 40, ProgressLabelType.PERCENT).setValue(7, 10);
    // The value is above the maximum here, 15 of 10, while the second bar of this row stands at 0.
    this.addBar(830, 40, ProgressLabelType.REQUESTED).setValue(15, 10);
    this.previewBar = this.addBar(20, 85, ProgressLabelType.FRACTION);
    this.previewBar.setPreBarStyle(stretched('barFill'));
    const lit = this.addBar(290, 85, ProgressLabelType.FRACTION).set({ showEffect: true });
    lit.setWord('經驗 ');
    lit.setValue(80, 100);
    const cut = this.add(new Image('progress_json.bar_3_png'), { x: 560, y: 87 });
    // There is no track here, so null is passed; the image itself is the bar and is cut by the
    // mask.
    new UIProgressBar(cut, null, ProgressLabelType.FRACTION, ProgressBarType.MASK).setValue(6, 10);
    const mirrored = this.add(new Image('progress_json.bar_4_png'), { x: 1070, y: 87 });
    // The same bar with a direction of -1. Its image is placed at x 1070, near the right edge of
    // the page.
    new UIProgressBar(mirrored, null, ProgressLabelType.FRACTION, ProgressBarType.MASK, -1).setValue(6, 10);
  }

  private addMoving(): void {
    addCaption(this, 'NumberSlotMachine', 470, 140);
    const power = this.add(new NumberSlotMachine(), { x: 470, y: 175 });
    power.setValue(98765, 1, false);
    const bar = this.addBar(20, 178, ProgressLabelType.FRACTION);
    // The level lives in the closure of the tap handler, and only a tap changes it.
    let level = 1;
    bar.setValue(7, 10);
    this.onFastTap(this.add(new SimpleButton('btnSkin_json.btn_2_png', '升級'), { x: 290, y: 158 }), () => {
      level++;
      // Value and maximum grow together, so after the first tap the bar is always 40 percent full:
      // 8 of 20 at level 2, then 12 of 30 at level 3. Only the start differs, with 7 of 10.
      bar.setValue(level * 4, level * 10, true, false, true, true);
      // Builds on the number's own value: from 98765 the first tap leads to 103086, which needs
      // one digit more.
      power.setValue(power.value + 4321);
    });

    addCaption(this, 'RollArrow', 720, 140);
    this.add(new RollArrow(), { x: 720, y: 172 }).setParam(3, 120, 30);
    this.add(new RollArrow(), { x: 930, y: 172, scaleX: -1 }).setParam(3, 120, 30);
  }

  private addNumbers(): void {
    addCaption(this, 'ImageFront', 20, 245);
    for (const [index, [sheet, gap]] of Object.entries(FONT_GAPS).entries()) {
      const text = sheet === 'front_vip' ? '0123456789' : '+0123456789%';
      // Three samples to a row, 290 apart, with rows 50 apart. Index 4 comes to x 310 and y 325.
      this.add(new ImageFront(text, sheet, gap), { x: 20 + (index % 3) * 290, y: 275 + Math.floor(index / 3) * 50 });
    }
    const hit = this.add(new ImageFront(), { x: 910, y: 295 });
    // The word picture is put in front of the digit pictures of 386, so that word and number form
    // one run with the same gap of -5.
    hit.setTextByClassName(['front_fightHurt_json.baoji_png', ...hit.getNumTextClassList(386, 'front_fightHurt')], -5);
    hit.setBg('front_fightHurt_json.baojiBg_png', -13, -8);
  }

  private addPlayers(): void {
    addCaption(this, 'RoleHead', 20, 400);
    const row = this.add(new Row({ gap: 24 }), { x: 20, y: 440 });
    row.add(new RoleHead(), { headId: 1001 });
    row.add(new RoleHead(), { headId: 1002 }).setFrame(1);
    row.add(new RoleHead(), { headId: 1003, showBg: false });
    // A head without any headId, to show the widget in its initial state.
    row.add(new RoleHead());

    addCaption(this, 'Title', 560, 400);
    this.add(new Title(), { x: 648, y: 510 }).setId(1);

    addCaption(this, 'ZorBubbleIcon', 800, 400);
    const bubble = this.add(new ZorBubbleIcon(), { x: 800, y: 450 });
    bubble.setData(ZorBubbleIcon.TYPE_GUILD_INTITE);
    ThingTipManager.showTipIcon(bubble, 40, 0);
  }
}
