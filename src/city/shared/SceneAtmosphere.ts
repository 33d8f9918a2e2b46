import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';

/** The fog, the sky and the light that lie over a map scene and stay put while it moves. */
export class SceneAtmosphere extends Box {
  constructor(skyAlpha: number) {
    super();
    this.set({ percentWidth: 100, percentHeight: 100, touchable: false });
    this.add(new Image(UrlManager.getMainCityFogUrl()), { percentWidth: 100, bottom: 0, height: 139 });
    this.add(new Image(UrlManager.getMainCitySkyUrl()), { percentWidth: 100, alpha: skyAlpha });
    this.add(new Image(UrlManager.getMainCityLightUrl()), { right: 0, width: 707 });
  }
}
