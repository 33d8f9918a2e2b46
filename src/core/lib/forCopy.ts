import { singleton } from './singleton';

type Body = abstract new (...args: never[]) => { readonly copy: unknown };

interface CopyStatics {
  /** The one instance of the class that it is called on. */
  getInstance<T>(this: new () => T): T;
}

/** By body, then by row. */
const bound = new Map<unknown, Map<unknown, unknown>>();

/**
 * The class of one numbered copy of an activity: the `Body` that all copies share, with the row of what this one has of
 * its own in `copy`. The row is there before any constructor runs. The same pair gives the same class.
 *
 *     export class PayShopManager_2 extends forCopy(PayShopBaseManager, SHOP_2) {}
 *
 * A body says `declare readonly copy: Row`, and never asks which copy it is. It binds the views that it makes:
 * `new (forCopy(PayShopPanel, this.copy))()`.
 */
/* @__NO_SIDE_EFFECTS__ */
export function forCopy<B extends Body>(body: B, copy: InstanceType<B>['copy']): B & CopyStatics {
  const classes = bound.get(body) ?? new Map<unknown, unknown>();
  bound.set(body, classes);
  const known = classes.get(copy) ?? bind(body, copy);
  classes.set(copy, known);
  return known as B & CopyStatics;
}

function bind(body: Body, copy: unknown): unknown {
  const Base = body as unknown as new () => object;
  class Copy extends Base {
    static getInstance(): Copy {
      // biome-ignore lint/complexity/noThisInStatic: `this` is the named class that extends this one.
      return singleton(this);
    }
  }
  Object.defineProperty(Copy.prototype, 'copy', { value: copy });
  return Copy;
}
