/*
 * Shows one general at a time in a fixed layout that is built once. The constructor makes the
 * rays, the portrait and the text boxes, and `show` only refills them and lets the portrait pop.
 * `cheer` is independent of this: each call adds a text of its own, which removes itself when its
 * tween ends.
 */
import { Box, Ease, Picture, Shape, stopTweens, TextBox, tween } from '#engine';
import { type General, powerOf } from './generals';
import { Head } from './Head';

/**
 * Half the card's width of 460; the centred texts are made twice as wide.
 */
const MIDDLE = 230;
const HEAD_Y = 178;
/**
 * Twelve rays start 30 degrees apart and are 14 wide, which leaves gaps of 16.
 */
const RAYS = 12;

/** The chosen general: a portrait before turning rays, and marked-up text with a picture and a link. */
export class GeneralCard extends Box {
  private readonly head: Head;
  private readonly title: TextBox;
  private readonly story: TextBox;

  constructor() {
    super();
    const rays = this.add(new Shape(), { x: MIDDLE, y: HEAD_Y, blendMode: 'add' });
    for (let from = 0; from < 360; from += 360 / RAYS) {
      // The three sectors overlap and their light adds up, so a ray fades outwards in steps: three
      // layers up to 90, two up to 104, one up to 118.
      for (const radius of [90, 104, 118]) rays.sector(0, 0, radius, from, from + 14, { fill: 0xff9a45, alpha: 0.11 });
    }
    tween(rays, { loop: true }).to({ rotation: 360 }, 24_000);
    // The anchor is half of the head's 98 pixels, so it grows from its middle.
    this.head = this.add(new Head(), { x: MIDDLE, y: HEAD_Y, anchorOffsetX: 49, anchorOffsetY: 49 });
    this.add(new Picture('bgSkin_json.bg_9_png', [84, 0, 2, 41]), { x: MIDDLE - 130, y: 14, width: 260 });
    this.title = this.add(new TextBox(), { y: 22, width: 2 * MIDDLE, textAlign: 'center', size: 26, bold: true });
    this.title.set({ textColor: 0xfff0cf, stroke: 2 });
    this.add(new Picture('lineSkin_json.line_1_png', [65, 0, 1, 0]), { x: 24, y: 302, width: 412 });
    this.story = this.add(new TextBox(), { name: 'story', x: 30, y: 324, width: 400, size: 21, lineSpacing: 12 });
    this.story.textColor = 0xd9c6a4;
  }

  show(general: General): void {
    const { name, level, number } = general;
    this.title.text = name;
    this.head.show(general);
    this.story.htmlText = [
      `<b>${name}</b>少年從軍，名列點將台第 <font color="#edac00">${number}</font> 位，`,
      `現為 <font color="#05df38">${level} 級</font>，戰力 <font size="26" color="#fff3c4">${powerOf(general)}</font>。<br>`,
      `操練一次需 <img src="mainUISkin_json.money_2_png" width="28" height="28"> ${level * 120}<br>`,
      '<a href="event:next"><u><font color="#7fd6b8">看看下一位</font></u></a>',
    ].join('');
    // When generals change quickly, the old pop must stop first, or two tweens would set the same
    // scale.
    stopTweens(this.head);
    tween(this.head).set({ scale: 1 }).to({ scale: 1.3 }, 320, Ease.backOut);
  }

  /** Lets a few words float up from the portrait. */
  cheer(words: string): void {
    // Not touchable, so that it does not take taps from the link below while it floats.
    const note = this.add(new TextBox(words), { name: 'cheer', y: HEAD_Y + 30, width: 2 * MIDDLE, touchable: false });
    note.set({ textAlign: 'center', size: 34, bold: true, textColor: 0x05df38, stroke: 3 });
    tween(note)
      .to({ y: HEAD_Y - 100 }, 700, Ease.cubicOut)
      .to({ alpha: 0 }, 400)
      .call(note.removeFromParent, note);
  }
}
