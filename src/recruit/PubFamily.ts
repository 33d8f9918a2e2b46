import { EventName } from '#core/app/EventName';
import { pubEvents } from '#core/app/events/recruit';
import { GameDispatcher } from '#core/app/GameDispatcher';
import type { Emitter } from '#engine';
import { PubManager } from './data/PubManager';
import type { PubManagerBase } from './data/PubManagerBase';
import { SubPubManager } from './data/SubPubManager';
import { SuperPubManager } from './data/SuperPubManager';
import type { SuperPubManagerBase } from './data/SuperPubManagerBase';
import { SuperSubPubManager } from './data/SuperSubPubManager';
import { PUB_MESSAGES, type PubMessages, SUB_PUB_MESSAGES } from './pubMessages';
import { SubPubConst } from './SubPubConst';

/**
 * What differs between the generals' pubs and their twins for sub-generals. A pair of twins is one abstract base that
 * reads its `family`, and two thin classes that name it in a getter, which `configUI` can read as well.
 */
export interface PubFamily {
  readonly manager: PubManagerBase;
  /** It also carries the events of its super pub. */
  readonly superManager: SuperPubManagerBase;
  /** Where `events` travel. */
  readonly dispatcher: Emitter;
  readonly events: typeof pubEvents & {
    OPEN_LIST: typeof EventName.OPEN_PUB_PANEL;
    OPEN_DETAIL: typeof EventName.OPEN_PUB_DETAIL_PANEL;
  };
  readonly messages: PubMessages;
  /** The sheet of the pictures that each family has its own of. */
  readonly sheet: 'pubSkin_json' | 'subPubSkin_json';
  /** The picture that stands for a score award. */
  readonly awardPicture: string;
}

export const GENERAL_PUBS: PubFamily = {
  get manager() {
    return PubManager.getInstance();
  },
  get superManager() {
    return SuperPubManager.getInstance();
  },
  get dispatcher() {
    return GameDispatcher.getInstance();
  },
  events: { ...pubEvents, OPEN_LIST: EventName.OPEN_PUB_PANEL, OPEN_DETAIL: EventName.OPEN_PUB_DETAIL_PANEL },
  messages: PUB_MESSAGES,
  sheet: 'pubSkin_json',
  awardPicture: 'master_2_json.awakenMaterial_png',
};

export const SUB_GENERAL_PUBS: PubFamily = {
  get manager() {
    return SubPubManager.getInstance();
  },
  get superManager() {
    return SuperSubPubManager.getInstance();
  },
  get dispatcher() {
    return SubPubManager.getInstance();
  },
  events: {
    ...pubEvents,
    OPEN_LIST: SubPubConst.OPEN_SUB_PUB_PANEL,
    OPEN_DETAIL: SubPubConst.OPEN_SUB_PUB_DETAIL_PANEL,
  },
  messages: SUB_PUB_MESSAGES,
  sheet: 'subPubSkin_json',
  awardPicture: 'subMaster_json.awakenMaterial_png',
};
