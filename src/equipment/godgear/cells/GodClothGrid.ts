import { GodGridBase } from './GodGridBase';

/** The cell of a piece of god armour. */
export class GodClothGrid extends GodGridBase {
  protected get sheet(): string {
    return 'godCloth_json';
  }
}
