import { CityMapManager } from '#city/cityMap/CityMapManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import type { GuideFunPreConfigVo } from './GuideFunPreConfigVo';
import { type Word, word } from './previewTexts';

/** The icon of a function to come above its name, centred on x = 0. */
export class PreviewEmblem extends BaseContainer {
  private icon: Image;
  private namePicture: Image;

  show(previewId: number): void {
    this.icon.loadByURL(UrlManager.getFunctionNoticeIconUrl(previewId));
    this.namePicture.loadByURL(UrlManager.getFunctionNoticeNameUrl(previewId));
  }

  protected override configUI(): void {
    this.set({ width: 0 });
    this.add(new Image('functionOpenSkin_json.iconBg_png'), { x: -60 });
    this.icon = this.add(new Image(), { centered: true, y: 60 });
    this.add(new Image('functionOpenSkin_json.nameBg_png'), { x: -92, y: 117 });
    this.namePicture = this.add(new Image(), { horizontalCenter: 0, y: 126 });
  }
}

/** What opens the function, in one of two wordings; empty for a city that the map does not have. */
export function lockTextOf({ cityId, lv }: GuideFunPreConfigVo, cityText: Word, levelText: Word): string {
  if (cityId <= 0) return word(levelText, lv);
  const city = CityMapManager.getInstance().getCityMapBaseVoById(cityId);
  return city ? word(cityText, city.name) : '';
}
