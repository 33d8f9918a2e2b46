/** Spare objects of one class, last in, first out. */
export class Pool<T> {
  private readonly spare = new Set<T>();
  private readonly order: T[] = [];

  constructor(private readonly make: () => T) {}

  get length(): number {
    return this.order.length;
  }

  /** A spare object, or else a new one. */
  take(): T {
    const item = this.order.pop() ?? this.make();
    this.spare.delete(item);
    return item;
  }

  /** Takes back an object that its owner has cleaned. A second return of the same object does nothing. */
  release(item: T): void {
    if (this.spare.has(item)) return;
    this.spare.add(item);
    this.order.push(item);
  }
}
