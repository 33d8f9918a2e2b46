import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, eventType } from '#engine';

/** The picture of the main city, without its named buildings. */
export class MainCityBgLayer extends Box {
  static readonly MAINCITY_BG_COMPLETE = eventType('MAINCITY_BG_COMPLETE');

  isLoadComplete = false;
  private readonly picture = this.add(new Image());

  /** After a failed load, calling it again tries anew. */
  loadMap(): void {
    this.picture.once(Image.RES_READY, this.onReady, this);
    this.picture.reset();
    this.picture.loadByURL(UrlManager.getMainCityUrl());
  }

  private onReady(): void {
    this.isLoadComplete = true;
    this.emit(MainCityBgLayer.MAINCITY_BG_COMPLETE);
  }
}
