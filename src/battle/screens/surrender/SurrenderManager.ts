import { singleton } from '#core/lib/singleton';

/** What is known of the generals who were captured. */
export class SurrenderManager {
  /** The template ids of those still undecided, by general id. */
  readonly surrenderDic = new Map<number, number>();
  /** Whether a release is asked about first. */
  tipsSurrender = true;

  static getInstance(): SurrenderManager {
    return singleton(SurrenderManager);
  }
}
