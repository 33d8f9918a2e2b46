import { Pool } from '#core/lib/Pool';
import { singleton } from '#core/lib/singleton';

/** The spare item cells, apart for each class, so that none is handed out as another. */
export class CellPools {
  private readonly byClass = new Map<unknown, Pool<unknown>>();

  static of<T>(type: new () => T): Pool<T> {
    const { byClass } = singleton(CellPools);
    if (!byClass.has(type)) byClass.set(type, new Pool(() => new type()));
    return byClass.get(type) as Pool<T>;
  }

  /** A cell of a class that nobody borrows is simply dropped. */
  static release(cell: object): void {
    singleton(CellPools).byClass.get(cell.constructor)?.release(cell);
  }
}
