import { DefenseMiniMapItem } from '../map/DefenseMiniMapItem';

/** A city's point on the map of the guessing game: nobody fights there whom the player could join. */
export class DefenseGuessMapItem extends DefenseMiniMapItem {
  protected override get isFought(): boolean {
    return false;
  }

  protected override get isOwn(): boolean {
    return false;
  }
}
