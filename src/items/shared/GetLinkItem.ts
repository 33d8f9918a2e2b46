import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { PropsGetVo } from '../PropsGetVo';
import type { PropsVo } from '../PropsVo';

const LONG_NAME = 6;

class Spares {
  readonly buttons = new Pool(() => new GetLinkItem());
}

/** The button of one way to obtain an item. Its owner hears the taps, which bubble, and follows the way. */
export class GetLinkItem extends SimpleButton {
  propsVo: PropsVo | undefined;
  propsGetVo: PropsGetVo | undefined;

  constructor() {
    super('btnSkin_json.btn_13_png');
    this.set<SimpleButton>({ width: 226, height: 65, labelColor: 0x8799b4 });
  }

  static getGetWayItem(): GetLinkItem {
    return singleton(Spares).buttons.take();
  }

  setWay(item: PropsVo, way: PropsGetVo): this {
    this.propsVo = item;
    this.propsGetVo = way;
    this.label = way.name;
    this.labelSize = way.name.length >= LONG_NAME ? 20 : 28;
    return this;
  }

  /** Takes the button off its parent and puts it into the pool. */
  dispose(): void {
    this.removeFromParent();
    this.propsVo = this.propsGetVo = undefined;
    singleton(Spares).buttons.release(this);
  }
}
