import type { TextAlign } from './markup';

export type VerticalAlign = 'top' | 'middle' | 'bottom';

/** How a text box sets its text wherever the markup says nothing. `FormattedText` explains each field. */
export interface TextFormat {
  size: number;
  bold: boolean;
  textColor: number;
  stroke: number;
  strokeColor: number;
  textAlign: TextAlign;
  verticalAlign: VerticalAlign;
  lineSpacing: number;
  letterSpacing: number;
  wordWrap: boolean;
  multiline: boolean;
  maxWidth: number;
}

export const DEFAULT_FORMAT: Readonly<TextFormat> = {
  size: 30,
  bold: false,
  textColor: 0xffffff,
  stroke: 0,
  strokeColor: 0,
  textAlign: 'left',
  verticalAlign: 'top',
  lineSpacing: 0,
  letterSpacing: 0,
  wordWrap: true,
  multiline: true,
  maxWidth: Number.NaN,
};

/** The share of the spare room that goes before the text. */
export const ROOM_BEFORE = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 } as const;
