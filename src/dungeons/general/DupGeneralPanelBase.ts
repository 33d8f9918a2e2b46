import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { DupConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { buyFight } from '../main/buyFight';
import { FightsLeftBar } from '../stageParts/FightsLeftBar';
import { DupGeneralManager } from './DupGeneralManager';

/** The frame of both screens of the general dungeon, with the fights that all generals share at its foot. */
export abstract class DupGeneralPanelBase extends PopPanel {
  constructor() {
    super('', false, 0, 1);
    this.setSize(1280, 685);
    this.setImgTitle('dupGeneral');
  }

  protected get manager(): DupGeneralManager {
    return DupGeneralManager.getInstance();
  }

  /** First thing in `configUI`. */
  protected addFrame(background: string, unit: 'times' | 'fights'): void {
    this.add(new Image(UrlManager.getDupGeneralUrl(background)), { y: 29 });
    const buy = () => buyFight(DupConst.TYPE_GENERAL, this.manager, 'isRemindConsume');
    this.gBottomTitleGp.add(new FightsLeftBar(DupConst.TYPE_GENERAL, unit, buy), { y: 10 });
  }
}
