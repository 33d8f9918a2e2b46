/*
 * Lays out a fixed page: a background, three service texts and a contact with a button that copies
 * it. Everything is built once in `configUI`, and nothing is redrawn later.
 */
import { Image } from '#core/lib/Image';
import { SysParamConst } from '#core/role/SysParamConst';
import { SysParamManager } from '#core/role/SysParamManager';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { VipWindowBase } from '../vip/VipWindowBase';
import { copyText } from './copyText';
import { ownWord, word } from './platformTexts';

/**
 * The name of each text with the y at which it stands on the background.
 */
const SERVICES = [
  ['firstService', 297],
  ['secondService', 386],
  ['thirdService', 478],
] as const;

/** What the customer service of the highest VIP levels offers, and how to reach it. */
export class SvipPanel extends VipWindowBase {
  protected override configUI(): void {
    this.add(new Image('svipSkin_json.bg_png'), { horizontalCenter: 0, y: 30 });
    for (const [name, y] of SERVICES) {
      this.add(new Label(), { x: 680, y, width: 415, size: 24, lineSpacing: 10, htmlText: word(name) });
    }
    // Read once for both the label and the button, so what is copied is what is shown. A missing
    // parameter gives an empty label.
    const contact = SysParamManager.getInstance().getSysText(SysParamConst.SUPER_VIP_CONTACT) ?? '';
    this.add(new Label(), { x: 735, y: 587, width: 200, size: 24, textAlign: 'center', text: contact });
    const copy = new SimpleButton('btnSkin_json.btn_2_png', ownWord('copy'));
    this.onTap(this.add(copy, { x: 953, y: 570, width: 147 }), () => copyText(contact));
  }
}
