import { eventType } from '../events/GameEvent';
import type { Point } from '../geometry/Point';
import { Rect } from '../geometry/Rect';
import { drawFrame, getRenderer, startRenderer } from '../render/renderer';
import { loadFont } from '../text/font';
import { glyphAtlas } from '../text/GlyphAtlas';
import { clock } from '../time/Clock';
import { Fingers } from '../touch/Fingers';
import { Box } from './Box';

/** More device pixels than two for each stage pixel cost a phone much and show nothing. */
const MAX_RESOLUTION = 2;

export interface StageOptions {
  /** False leaves drawing to `draw`, which spares tests the work. */
  autoDraw?: boolean;
}

/** The root of the display tree. The design size is always wholly visible; the longer direction grows. */
export class Stage extends Box {
  static readonly DESIGN_WIDTH = 1280;
  static readonly DESIGN_HEIGHT = 720;
  /** `width` or `height` has changed. */
  static readonly RESIZE = eventType('resize');
  /** The page has come back to the foreground. */
  static readonly ACTIVATE = eventType('activate');
  /** The page has gone to the background. */
  static readonly DEACTIVATE = eventType('deactivate');
  /** The mouse wheel has turned by that many pixels. It is raised on the box under the pointer and bubbles. */
  static readonly WHEEL = eventType<Point>('wheel');

  readonly fingers = new Fingers(this);
  /** Device pixels for each stage pixel. */
  resolution = 1;
  /** Where the stage lies in the page, in CSS pixels. */
  _pageRect = new Rect(0, 0, Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
  private started: Promise<void> | undefined;

  constructor() {
    super();
    this._onStage = true;
    this._resize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
  }

  get canvas(): HTMLCanvasElement {
    return getRenderer().canvas;
  }

  /** Fills the element with the stage and sets time going. Both programs may call it: only the first call counts. */
  start(parent: HTMLElement, options: StageOptions = {}): Promise<void> {
    this.started ??= this.boot(parent, options);
    return this.started;
  }

  /** Draws the stage now. */
  draw(): void {
    drawFrame(this._view);
  }

  /** Takes the size that fits an element of that many CSS pixels. It follows its own element by itself. */
  fit(cssWidth: number, cssHeight: number): void {
    const zoom = Math.min(cssWidth / Stage.DESIGN_WIDTH, cssHeight / Stage.DESIGN_HEIGHT);
    if (!(zoom > 0)) return;
    const [width, height] = [Math.round(cssWidth / zoom), Math.round(cssHeight / zoom)];
    const resized = width !== this.width || height !== this.height;
    this.resolution = Math.min(zoom * devicePixelRatio, MAX_RESOLUTION);
    glyphAtlas.setResolution(this.resolution);
    getRenderer().resize(width, height, this.resolution);
    Object.assign(this.canvas.style, { width: `${cssWidth}px`, height: `${cssHeight}px` });
    const { left, top } = this.canvas.getBoundingClientRect();
    this._pageRect = new Rect(left, top, cssWidth, cssHeight);
    this._resize(width, height);
    if (resized) this.emit(Stage.RESIZE);
  }

  private async boot(parent: HTMLElement, { autoDraw = true }: StageOptions): Promise<void> {
    const [{ canvas }] = await Promise.all([startRenderer(), loadFont()]);
    Object.assign(canvas.style, { display: 'block', touchAction: 'none', userSelect: 'none' });
    parent.append(canvas);
    const fitParent = () => this.fit(parent.clientWidth, parent.clientHeight);
    fitParent();
    new ResizeObserver(() => {
      fitParent();
      // Resizing empties the canvas after this frame's drawing, which would show as a black flash.
      if (autoDraw) this.draw();
    }).observe(parent);
    this.hearPointers(canvas);
    document.addEventListener('visibilitychange', () => {
      if (document.hidden) this.fingers.abortAll();
      this.emit(document.hidden ? Stage.DEACTIVATE : Stage.ACTIVATE);
    });
    const onScreenFrame = () => {
      requestAnimationFrame(onScreenFrame);
      clock._screenFrame();
      if (autoDraw) this.draw();
    };
    requestAnimationFrame(onScreenFrame);
  }

  private hearPointers(canvas: HTMLCanvasElement): void {
    const pointOf = (event: MouseEvent): Point => {
      const page = canvas.getBoundingClientRect();
      const x = ((event.clientX - page.left) / page.width) * this.width;
      return { x, y: ((event.clientY - page.top) / page.height) * this.height };
    };
    const onWheel = (event: WheelEvent) => {
      const { x, y } = pointOf(event);
      this.fingers.targetAt(x, y).dispatchEventWith(Stage.WHEEL, true, { x: event.deltaX, y: event.deltaY });
    };
    const forward = (action: 'press' | 'move' | 'release') => (event: PointerEvent) => {
      const { x, y } = pointOf(event);
      if (action === 'move' || event.button === 0)
        this.fingers[action](x, y, event.pointerId, clock._at(event.timeStamp));
    };
    canvas.addEventListener('pointerdown', forward('press'));
    // On the window, so that a drag goes on outside the canvas.
    window.addEventListener('pointermove', forward('move'));
    window.addEventListener('pointerup', forward('release'));
    window.addEventListener('pointercancel', (event) => this.fingers.abort(event.pointerId));
    canvas.addEventListener('wheel', onWheel, { passive: true });
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
  }
}

/** The one stage, shared by the loader and the main program. */
export const stage = new Stage();
