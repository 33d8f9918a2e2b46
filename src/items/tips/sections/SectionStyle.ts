/** How the same sections look in the bag's narrow pane and on the cards. */
export interface SectionStyle {
  width: number;
  /** From the left edge to the texts. */
  inset: number;
  titleSize: number;
  textSize: number;
  /** Of a bonus that is not in force. */
  inactiveColor: string;
  /** Between the two columns of a list of values; 0 for a single column. */
  columnStep: number;
  /** From the inset to the bonuses of a suit, and to its pieces. */
  suitTextX: number;
  suitPiecesX: number;
  /** Whether the first section, too, begins with a separator. */
  ruleOnTop: boolean;
  /** Between sections. */
  gap: number;
}

export const NAME_COLOR = 0x8799b4;
export const VALUE_COLOR = '#d4d4d4';
/** Of a step that is still to come. */
export const LATER_COLOR = '#535862';
/** The gem and exclusive lines are made at this text size, and scaled to any other. */
export const LINE_SIZE = 24;

export const PANE_STYLE: SectionStyle = {
  width: 258,
  inset: 0,
  titleSize: 20,
  textSize: 22,
  inactiveColor: '#535761',
  columnStep: 0,
  suitTextX: 90,
  suitPiecesX: 10,
  ruleOnTop: false,
  gap: 10,
};

export const CARD_STYLE: SectionStyle = {
  width: 394,
  inset: 8,
  titleSize: 22,
  textSize: 24,
  inactiveColor: '#525862',
  columnStep: 0,
  suitTextX: 96,
  suitPiecesX: 96,
  ruleOnTop: true,
  gap: 12,
};

/** The right side of the mount's and the sub-general's card. */
export const WIDE_STYLE: SectionStyle = {
  ...CARD_STYLE,
  width: 462,
  inset: 18,
  columnStep: 215,
  ruleOnTop: false,
  gap: 15,
};
