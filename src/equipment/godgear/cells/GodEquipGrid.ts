import { GodGridBase } from './GodGridBase';

/** The cell of a piece of god equipment. */
export class GodEquipGrid extends GodGridBase {
  protected get sheet(): string {
    return 'godEquip_json';
  }
}
