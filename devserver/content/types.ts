/** Draws a picture of the given size and returns the inside of its SVG. The families in `art` make these. */
export type Painter = (width: number, height: number) => string;

/**
 * One picture. The key is a sheet key (`btnSkin_json.btn_2_png`) or a path below `resource/assets/`
 * (`image/panelTitle/panelTitle_alert.png`).
 */
export type PictureRow = readonly [key: string, width: number, height: number, family: Painter];

/** One frame clip, served as `<path>.json` and `<path>.png` below `resource/assets/`. */
export interface ClipRow {
  path: string;
  width: number;
  height: number;
  frames: number;
  /** The point of a frame that lies on the clip's position; its middle when left out. */
  origin?: readonly [x: number, y: number];
  /** Draws the frame at a time from 0 to 1. */
  draw: (time: number) => string;
}

/** A configuration table: rows by id. */
export type Table = Record<string | number, unknown>;
