/*
 * Shows the picture of the map and above it an item for each city that a guild holds. The items
 * are built anew from RoyalBattleManager at each update of the battle data.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { CountryWarManager } from '../../../country/CountryWarManager';
import { RoyalBattleManager } from '../../RoyalBattleManager';
import { RoyalBattleCityItem } from './RoyalBattleCityItem';

const SIZE = { width: 1280, height: 720 };

/** The map of the royal battle, with the cities that guilds hold. */
export class RoyalBattleMap extends BaseContainer {
  private mapLayer: Box;
  private itemLayer: Box;

  protected override configUI(): void {
    this.set(SIZE);
    this.mapLayer = this.add(new Box(), { touchable: false });
    this.mapLayer.add(new Image(UrlManager.getRoyalBattleMapUrl()), SIZE);
    // Turns off touches for the layer itself only; the plates of the items inside must still take
    // taps.
    this.itemLayer = this.add(new Box(), { touchEnabled: false, inLayout: false });
  }

  protected override active(): void {
    CountryWarManager.getInstance().setCountryMapImg(this.mapLayer);
    this.listen(RoyalBattleManager.getInstance(), RoyalBattleManager.EVENT_BATTLE_DATA_UPDATE, this.updateCity);
    // The data may have arrived before the map was shown, so the first drawing does not wait for
    // an event.
    this.updateCity();
  }

  private updateCity(): void {
    this.itemLayer.removeChildren();
    for (const city of RoyalBattleManager.getInstance().cityVoList) {
      if (city.guildId === '') continue;
      const item = new RoyalBattleCityItem();
      // Goes before addChild, because the item reads its city as soon as it becomes active.
      item.setData(city);
      this.itemLayer.addChild(item);
    }
  }
}
