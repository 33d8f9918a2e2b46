import { Box } from '#engine';
import { languageTexts } from '../util/languageTexts';
import { Label } from './Label';
import { SimpleButton } from './SimpleButton';

const word = languageTexts({ invitation: 100283 });

/** A floating button that says, in one character, what waits for the player. Listen for taps on it. */
export class ZorBubbleIcon extends Box {
  static readonly TYPE_GUILD_INTITE = 1;

  private kind = 0;
  private readonly caption: Label;

  constructor() {
    super();
    this.add(new SimpleButton('btnSkin_json.btn_22_png'));
    this.caption = this.add(new Label(), { x: 23, y: 20, size: 26, touchable: false });
  }

  get type(): number {
    return this.kind;
  }

  setData(kind: number): void {
    this.kind = kind;
    this.caption.text = kind === ZorBubbleIcon.TYPE_GUILD_INTITE ? word('invitation') : '';
  }
}
