import { Image } from '#core/lib/Image';
import { BaseContainer } from '#ui/base/BaseContainer';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import type { DefenseCountryRankVo } from '../DefenseCountryRankVo';

const word = languageTexts({ cities: 100480 });
const TEXT = { y: 21, size: 20, textAlign: 'center' } as const;

/** A country's place on the map of the city defense. */
export class DefenseSceneRankItem extends BaseContainer {
  /** For the place, the emblem and the number of cities. */
  static readonly COLUMNS = [
    { x: 0, width: 80 },
    { x: 80, width: 95 },
    { x: 175, width: 130 },
  ];

  private place: Label;
  private emblem: Image;
  private cities: Label;

  /** Without a country the row is hidden. */
  setData(data: DefenseCountryRankVo | undefined): void {
    this.visible = data !== undefined;
    if (!data) return;
    this.place.text = String(data.rank);
    this.emblem.source = `master_json.camp_${data.country}_png`;
    this.cities.text = word('cities', data.occupyNum);
  }

  protected override configUI(): void {
    this.touchable = false;
    const [place, emblem, cities] = DefenseSceneRankItem.COLUMNS;
    this.place = this.add(new Label(), { ...TEXT, ...place });
    this.emblem = this.add(new Image(), { x: emblem.x + emblem.width / 2, y: 31, scale: 0.6, centered: true });
    this.cities = this.add(new Label(), { ...TEXT, ...cities });
  }
}
