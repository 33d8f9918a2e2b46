import { type Bitmap, clock, Sheet } from '#engine';
import { raw } from '../config/raw';
import { MovieClipFrameData } from './MovieClipFrameData';
import { RESProxy } from './RESProxy';

const readFrame = raw.record({ res: raw.text, x: raw.number, y: raw.number, duration: raw.number });
const readConfig = raw.record({
  mc: raw.byName(raw.record({ frames: raw.list(readFrame) })),
  // The sheet checks the rectangles.
  res: (rectangles) => rectangles ?? {},
});

/**
 * The frames of one clip sheet, shared by all clips that show it. Its JSON is
 * `{ mc: { clip: { frames: [{ res, x, y, duration? }] } }, res: { name: { x, y, w, h } } }`.
 */
export class MovieClipData {
  private config: unknown;
  private texture: Bitmap | null = null;
  private frames: MovieClipFrameData[] | undefined;
  private holders = 0;
  private usedAt = 0;

  /** `name` is the path of its two files without their extension. */
  constructor(readonly name: string) {}

  /** Whether both parts are in. */
  get hasInit(): boolean {
    return this.frames !== undefined;
  }

  get length(): number {
    return this.frames?.length ?? 0;
  }

  /** How many clips hold it. */
  get useTime(): number {
    return this.holders;
  }

  set useTime(value: number) {
    if (value !== this.holders) this.markUsed();
    this.holders = value;
  }

  /** On the engine clock; 0 if it was never used. */
  get lastUseTime(): number {
    return this.usedAt;
  }

  /** Puts off its release as if a clip had just let go of it. */
  markUsed(): void {
    this.usedAt = clock.now;
  }

  /** True if the sheet is now complete or had this part already. Completing it throws if the JSON is malformed. */
  setConfig(json: unknown): boolean {
    if (this.config) return true;
    this.config = json;
    return this.build();
  }

  /** As `setConfig`, for the picture. */
  setTexture(png: Bitmap | null | undefined): boolean {
    if (this.texture) return true;
    this.texture = png ?? null;
    return this.build();
  }

  /** Frames are numbered from 1. */
  getFrameData(frame: number): MovieClipFrameData | undefined {
    return this.frames?.[frame - 1];
  }

  /** Forgets the frames and releases the two files. */
  dispose(): void {
    this.config = this.frames = undefined;
    this.texture = null;
    RESProxy.getInstance().destroyRes(`${this.name}.json`);
    RESProxy.getInstance().destroyRes(`${this.name}.png`);
  }

  private build(): boolean {
    const { config, texture } = this;
    if (!config || !texture) return false;
    const { mc, res } = readConfig(config);
    const sheet = new Sheet(texture, res);
    const entries = [...mc.keys()].sort().flatMap((clip) => mc.get(clip)?.frames ?? []);
    this.frames = entries.flatMap(({ res, x, y, duration }) =>
      Array<MovieClipFrameData>(duration || 1).fill(new MovieClipFrameData(sheet, res, x, y)),
    );
    return true;
  }
}
