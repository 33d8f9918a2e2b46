import { FlagManagerBase } from '#core/lib/FlagManagerBase';
import { singleton } from '#core/lib/singleton';

/** The tabs of the social panel, in their order. */
export enum SOCIAL_TYPE {
  MESSAGE,
  FRIEND,
  APPLY,
  BLACK,
}

/** The flags behind the red dot of the friend icon, by `SOCIAL_TYPE`. */
export class SocialManager extends FlagManagerBase {
  static getInstance(): SocialManager {
    return singleton(SocialManager);
  }
}
