/*
 * Shows what one chapter's box holds in a small window, a singleton that is refilled at each
 * `show`.
 */
import { Image } from '#core/lib/Image';
import { singleton } from '#core/lib/singleton';
import { Scroller } from '#engine';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { stretched } from '#ui/widgets/stretched';
import { NamedAwardRow } from '../shared/NamedAwardRow';
import type { DupTrialBaseVo } from './DupTrialBaseVo';

const word = languageTexts({ title: 100708 });

const [WIDTH, HEIGHT] = [441, 273];

/** What the box at the end of a chapter holds. */
export class DupTrialBoxAwardView extends PopPanel {
  private items: NamedAwardRow;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, HEIGHT);
  }

  static show({ treasure }: DupTrialBaseVo): void {
    const view = singleton(DupTrialBoxAwardView);
    // The row is filled before the window opens, so `configUI` must already have built it when
    // `singleton` returns. A stage without treasure passes an empty list.
    view.items.setItems(treasure);
    view.open();
  }

  protected override configUI(): void {
    this.add(stretched('panel'), { width: WIDTH, height: HEIGHT });
    // A margin of 18 stays free on either side: 441 - 36 = 405.
    this.add(new Image('bgSkin_json.bg_6_png'), { x: 18, y: 14, width: WIDTH - 36 });
    this.add(new Label(word('title')), { y: 22, width: WIDTH, size: 26, textAlign: 'center' });
    const strip = this.add(new Scroller(), { x: 120, y: 90, width: 200, height: 150 });
    this.items = strip.content.add(new NamedAwardRow(170), { x: 44 });
  }
}
