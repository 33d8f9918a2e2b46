import type { TierLook } from '../RankedRow';

/** The tier rows with a sealed claim, and room for four awards. */
export const SCORE_TIER: TierLook = {
  frame: { x: 136, y: 10, width: 548 },
  mark: { x: 140, y: 19 },
  caption: { x: 5, y: 40, width: 130, size: 24 },
  strip: { x: 176, y: 15, width: 500 },
  count: { x: 690, y: 18, width: 180 },
  seal: { source: 'iconSkin_json.icon_seal_ylq_png', x: 715, y: 15 },
  button: { x: 700, y: 46 },
};

/** The tier rows that count time or goes. */
export const TIME_TIER: TierLook = {
  ...SCORE_TIER,
  strip: { x: 176, y: 15, width: 550 },
  seal: { source: 'activeSkin_json.active_4_png', x: 726, y: 16 },
};
