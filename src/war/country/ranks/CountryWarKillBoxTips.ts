import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import type { PropsVo } from '#items/PropsVo';
import { BaseTips } from '#ui/base/BaseTips';
import { languageTexts } from '#ui/util/languageTexts';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { addTipFrame } from '../addTipFrame';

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
    addTipFrame(this, WIDTH, word('title'));
    const look = { perRow: PER_ROW, pitch: PITCH, rowPitch: ROW_PITCH, hasNames: true };
    this.awards = this.add(new AwardGrid(look), { y: 68 });
  }

  protected override active(): void {
    this.listenBus(EventName.OPEN_PROPS_TIPS_LINK, () => this.close());
  }
}
