const instances = new Map<unknown, unknown>();
const UNDER_CONSTRUCTION = Symbol();

/** The one instance of a class, made on first use: `static getInstance() { return singleton(BagManager); }`. */
export function singleton<T>(type: new () => T): T {
  const known = instances.get(type);
  if (known === UNDER_CONSTRUCTION) throw new Error(`${type.name} is needed by its own constructor`);
  if (known) return known as T;
  instances.set(type, UNDER_CONSTRUCTION);
  try {
    const instance = new type();
    instances.set(type, instance);
    return instance;
  } catch (error) {
    instances.delete(type);
    throw error;
  }
}

/** Forgets every instance and returns them, so that the next test starts with a new game. */
export function dropSingletons(): unknown[] {
  const dropped = [...instances.values()];
  instances.clear();
  return dropped;
}

/** Reads and writes the singleton of a class as if its members were static: for a store with many plain fields. */
export function staticFace<T extends object>(type: new () => T): T {
  return new Proxy({} as T, {
    get: (_, name) => Reflect.get(singleton(type), name),
    set: (_, name, value) => Reflect.set(singleton(type), name, value),
  });
}
