/** The effects of the ceremony and of the results. */
export const DrawEffect = {
  TITLE_LIGHT: 10005,
  TITLE_STARS: 10006,
  /** Below a card that is about to appear. */
  GROUND_RING: 10022,
  /** The light out of which a card comes. */
  CARD_FORMING: 10040,
  CARD_FLASH: 10041,
  /** Stays with a card. */
  CARD_GLOW: 10042,
  LAMP_LIGHT: 10049,
  BOWLS: 10050,
  SPECIAL_RAYS: 10053,
  GATHERING: 10054,
} as const;

/** The middle of a result's large card, in the design's 1280 x 720. */
export const CARD_CENTRE = { x: 640, y: 334 };
export const CARD_SCALE = 0.8;
