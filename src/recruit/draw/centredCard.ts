import type { Box } from '#engine';
import { PubHeadSubView } from '../shared/PubHeadSubView';
import { CARD_CENTRE, CARD_SCALE } from './drawConst';

/** Puts a large card in its place in a result. It only shows, and grows about its middle. */
export function centredCard<T extends Box>(card: T): T {
  const middle = { anchorOffsetX: PubHeadSubView.WIDTH / 2, anchorOffsetY: PubHeadSubView.HEIGHT / 2 };
  return Object.assign(card, CARD_CENTRE, middle, { scale: CARD_SCALE, touchable: false });
}
