import { EventName } from '#core/app/EventName';
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { BaseTips } from '#ui/base/BaseTips';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { AwardGrid } from '#welfare/shared/AwardGrid';

const word = languageTexts({ title: 100357 });

const WIDTH = 523;
const PER_ROW = 3;
const PITCH = 150;
const ROW_PITCH = 130;
/** The place of a single item; more of them spread to both sides. */
const MIDDLE_X = 203;
/** Of the rows below a full one. */
const LEFT_X = 57;

/** Lists what the award box of a war ranking holds. */
export class CountryWarKillBoxTips extends BaseTips<readonly PropsVo[]> {
  private awards: AwardGrid;

  static override showTip(items: readonly PropsVo[]): void {
    singleton(CountryWarKillBoxTips).setTip(items);
  }

  override setTip(items: readonly PropsVo[]): void {
    const rows = Math.max(Math.ceil(items.length / PER_ROW), 1);
    this.set({ width: WIDTH, height: rows === 1 ? 220 : 100 + ROW_PITCH * rows });
    this.awards.x = rows === 1 ? MIDDLE_X - ((items.length - 1) / 2) * PITCH : LEFT_X;
    this.awards.show(items);
    super.setTip(items);
  }

  protected override configUI(): void {
    const ground = new Image('bgSkin_json.bg_12_png', [18, 18, 6, 6]);
    this.add(ground, { percentWidth: 100, percentHeight: 100, inLayout: false });
    this.add(new Image('bgSkin_json.bg_6_png', [75, 13, 2, 2]), { x: 18, y: 11, width: WIDTH - 36 });
    this.add(new Label(word('title')), { y: 22, width: WIDTH, size: 24, textAlign: 'center', touchable: false });
    const look = { perRow: PER_ROW, pitch: PITCH, rowPitch: ROW_PITCH, hasNames: true };
    this.awards = this.add(new AwardGrid(look), { y: 68 });
  }

  protected override active(): void {
    this.listenBus(EventName.OPEN_PROPS_TIPS_LINK, () => this.close());
  }
}
