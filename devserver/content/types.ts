/** Draws a picture of the given size and returns the inside of its SVG. The families in `art` make these. */
export type Painter = (width: number, height: number) => string;

/**
 * One picture. The key is a sheet key (`btnSkin_json.btn_2_png`), a path below `resource/assets/`
 * (`image/panelTitle/panelTitle_alert.png`) or a resource key of its own (`cloud_loading_png`).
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
  /** Also lists the clip as a manifest group named by its file stem, which is how `NoConfigEffect` loads it. */
  group?: boolean;
  /** Draws the frame at a time from 0 to 1. */
  draw: (time: number) => string;
  /** The part of that frame which holds all its drawing: only this goes into the sheet. */
  crop?: (time: number) => Box;
}

/** In whole pixels. */
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** A configuration table: rows by id. */
export type Table = Record<string | number, unknown>;

/** A row of the table `effect`. */
export interface EffectRow {
  /** The clip's path below `effect/`. */
  src: string;
  /** Milliseconds a frame. */
  delay: number;
  loop: boolean;
  blend?: 'add';
}

/** Makes the samples of one sound, from -1 to 1. The instruments in `synth` make these. */
export type Synth = () => Float32Array;

/** What one feature adds to the sample content. */
export interface FeatureContent {
  pictures?: readonly PictureRow[];
  clips?: readonly ClipRow[];
  /** Rows by table name. Rows from several files go in as a list: spreading them would hide an id used twice. */
  tables?: Record<string, Table | readonly Table[]>;
  /** What writes a text file, by its path below `resource/assets/`. */
  files?: Record<string, () => string>;
  /** By file name. Each gets a row of the table `sound` under that name, unless a feature gives one. */
  sounds?: Record<string, Synth>;
  /** Resource keys (`bagSkin_json`) that load with a manifest group; what is in none loads on demand. */
  groups?: Record<string, readonly string[]>;
}
