/*
 * Keeps a second scene of plain PixiJS objects in step with what the stage shows, as something to
 * compare the game's drawing with. One pass walks the visible boxes, compares them with what their
 * twins were last given and queues a closure for each difference. The drawing pass runs that queue
 * in order, empties it and renders. A caller therefore observes first and draws afterwards, and
 * only the second step does work on the PixiJS objects already in the scene.
 */
import { BitmapText, Container, NineSliceSprite, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { type Bitmap, type Box, Picture, stage, TextBox } from '#engine';

type Change = () => void;

/** The stage's pictures and texts as plain PixiJS objects, which make the same moves without any of our code. */
export class BareScene {
  private readonly root = new Container();
  /**
   * Holds just the boxes reached by the last walk, so its size is the number of objects shown.
   */
  private readonly twins = new Map<Box, Container>();
  /** What each twin was last given, by property. */
  private readonly known = new WeakMap<Container, Record<string, unknown>>();
  private readonly textures = new Map<Bitmap, Texture>();
  private changes: Change[] = [];

  private constructor(private readonly renderer: WebGLRenderer) {}

  static async create(): Promise<BareScene> {
    const renderer = new WebGLRenderer();
    await renderer.init({ width: stage.width, height: stage.height, antialias: false, skipExtensionImports: true });
    document.body.append(renderer.canvas);
    return new BareScene(renderer);
  }

  get size(): number {
    return this.twins.size;
  }

  /** Notes what has changed on the stage since the last call. This is no part of the time measured. */
  observe(): void {
    const seen = new Set<Box>();
    for (const child of stage.children) this.follow(child, this.root, seen);
    // A box that was not reached has been removed or hidden, by itself or with a parent. Its twin
    // is forgotten, so if the box comes back it gets a new one with an empty record, and its
    // properties are queued afresh.
    for (const [box, twin] of this.twins) {
      if (seen.has(box)) continue;
      this.twins.delete(box);
      this.changes.push(() => twin.removeFromParent());
    }
  }

  /** Makes the noted changes and draws. */
  draw(): void {
    for (const change of this.changes) change();
    this.changes = [];
    this.renderer.render(this.root);
  }

  private follow(box: Box, parent: Container, seen: Set<Box>): void {
    // Leaving here skips the children too, so the twins of a whole hidden branch are dropped.
    if (!box.visible) return;
    seen.add(box);
    const twin = this.twins.get(box) ?? this.addTwin(box, parent);
    const { x, y, scaleX, scaleY, rotation, alpha, anchorOffsetX, anchorOffsetY } = box;
    // Pairs are compared as strings, because two arrays with the same numbers would count as
    // different.
    this.when(twin, 'place', `${x},${y}`, () => twin.position.set(x, y));
    this.when(twin, 'anchor', `${anchorOffsetX},${anchorOffsetY}`, () => twin.pivot.set(anchorOffsetX, anchorOffsetY));
    this.when(twin, 'scale', `${scaleX},${scaleY}`, () => twin.scale.set(scaleX, scaleY));
    this.when(twin, 'angle', rotation, () => Object.assign(twin, { angle: rotation }));
    this.when(twin, 'alpha', alpha, () => Object.assign(twin, { alpha }));
    // Texts and pictures end the walk; only other boxes have their children followed.
    if (box instanceof TextBox) this.when(twin, 'text', box.text, () => Object.assign(twin, { text: box.text }));
    else if (box instanceof Picture) this.followPicture(box, twin, [scaleX, scaleY]);
    else for (const child of box.children) this.follow(child, twin, seen);
  }

  private followPicture({ bitmap, width, height }: Picture, twin: Container, [scaleX, scaleY]: number[]): void {
    if (!bitmap) return;
    const texture = this.textureOf(bitmap);
    this.when(twin, 'texture', texture, () => Object.assign(twin, { texture }));
    // A sprite's size comes from its scale: a bitmap 100 wide, shown at width 50 with scaleX 2,
    // needs 1. This has to be queued after the plain scale, which it overrides. A nine-slice twin
    // keeps that scale and gets the width and height instead.
    const stretch = [(scaleX * width) / bitmap.width, (scaleY * height) / bitmap.height];
    this.when(twin, 'size', `${stretch}`, () =>
      twin instanceof NineSliceSprite ? twin.setSize(width, height) : twin.scale.set(stretch[0], stretch[1]),
    );
  }

  /**
   * Queues the change only if the value differs from the recorded one. A new twin has no record,
   * so its first values are queued.
   */
  private when(twin: Container, property: string, value: unknown, change: Change): void {
    const known = this.known.get(twin) ?? {};
    if (known[property] !== value) this.changes.push(change);
    this.known.set(twin, { ...known, [property]: value });
  }

  private addTwin(box: Box, parent: Container): Container {
    const twin = makeTwin(box);
    this.twins.set(box, twin);
    // Queued before the twin's properties and its children, so a parent is in place before what
    // belongs to it.
    this.changes.push(() => parent.addChild(twin));
    return twin;
  }

  private textureOf(bitmap: Bitmap): Texture {
    const { image, frame } = bitmap.origin;
    const { x, y, width, height } = frame;
    // Makes one texture per bitmap, cut out of its image by the frame, and hands out the same one
    // later, so the comparison by identity sees no change.
    const texture =
      this.textures.get(bitmap) ??
      new Texture({ source: Texture.from(image).source, frame: new Rectangle(x, y, width, height) });
    this.textures.set(bitmap, texture);
    return texture;
  }
}

/**
 * The kind of twin is settled once, when the box is first seen. The texture and the text follow as
 * queued changes.
 */
function makeTwin(box: Box): Container {
  if (box instanceof TextBox) return new BitmapText({ style: { fontSize: box.size, fill: 0xffffff } });
  if (box instanceof Picture) return box.scale9Grid ? new NineSliceSprite({ texture: Texture.EMPTY }) : new Sprite();
  return new Container(box.blendMode === 'add' ? { blendMode: 'add' } : {});
}
