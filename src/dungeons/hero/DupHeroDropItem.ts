import { DropCellBase } from '../stageParts/DropCellBase';

/** An item of a hero stage. */
export class DupHeroDropItem extends DropCellBase {
  protected override get firstMarkSource(): string {
    return 'dupHeroSkin_json.dupHero_6_png';
  }
}
