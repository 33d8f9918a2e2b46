import { CanvasSource, Container, Rectangle, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { Bitmap, Box, Picture, type Point, stage } from '#engine';

const BODIES = 400;
const EFFECTS = 100;
const NUMBERS = 50;
const DIGITS = 4;
const DIGIT_WIDTH = 12;
const BODY_SHEETS = 10;
const FRAMES = 10;
const CELL = 24;

/** Moves everything to where it is at that tick, and draws. */
export type Field = (tick: number) => void;

/** The sheets of the bodies, then that of the effects, then that of the digits. */
const SHEETS = Array.from({ length: BODY_SHEETS + 2 }, (_, i) => {
  const canvas = Object.assign(document.createElement('canvas'), { width: FRAMES * CELL, height: CELL });
  const pen = canvas.getContext('2d');
  if (pen) Object.assign(pen, { fillStyle: `hsl(${i * 30} 60% 50%)` }).fillRect(0, 2, canvas.width, CELL - 4);
  return canvas;
});

const times = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
/** Frames differ in size, as trimmed ones do. */
const frameWidth = (frame: number) => CELL - (frame % 3);

/** Neighbours walk in different directions, so the order by y changes with every tick. */
function placeOf(i: number, tick: number): Point {
  return {
    x: ((i * 97) % 1200) + 40 * Math.cos(i + tick / 20),
    y: 60 + ((i * 53) % 600) + 40 * Math.sin(i + tick / 20),
  };
}

/** As a battle would build it: a box for each body and each number, effects and numbers in layers above. */
export function engineField(): Field {
  const sheets = SHEETS.map((canvas) => Bitmap.from(canvas));
  const frames = sheets.map((sheet) => times(FRAMES, (i) => sheet.cut(i * CELL, 0, frameWidth(i), CELL)));
  const field = stage.add(new Box(), { ownBatch: true });
  const [bodyLayer, effectLayer, numberLayer] = times(3, () => field.add(new Box()));
  const bodies = times(BODIES, () => bodyLayer.add(new Box()));
  const looks = bodies.map((body) => body.add(new Picture()));
  const effects = times(EFFECTS, () => effectLayer.add(new Picture(), { blendMode: 'add' }));
  const numbers = times(NUMBERS, () => numberLayer.add(new Box()));
  const digits = numbers.map((number) => times(DIGITS, (i) => number.add(new Picture(), { x: i * DIGIT_WIDTH })));
  const walk = (box: Box, i: number, tick: number) => {
    const { x, y } = placeOf(i, tick);
    box.move(x, y);
  };
  return (tick) => {
    bodies.forEach((body, i) => {
      walk(body, i, tick);
      looks[i].bitmap = frames[i % BODY_SHEETS][(i + tick) % FRAMES];
    });
    effects.forEach((effect, i) => {
      walk(effect, i, tick);
      effect.bitmap = frames[BODY_SHEETS][(i + tick) % FRAMES];
    });
    numbers.forEach((number, i) => {
      walk(number, i, tick);
      for (let at = 0; at < DIGITS; at++) digits[i][at].bitmap = frames[BODY_SHEETS + 1][digitOf(i, at, tick)];
    });
    bodyLayer.sortChildren((a, b) => a.y - b.y);
    stage.draw();
  };
}

/** The same quads in one container. The effects lie together above the bodies, where they cost pixi least. */
export async function spriteField(): Promise<Field> {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: stage.width, height: stage.height, antialias: false, skipExtensionImports: true });
  document.body.append(renderer.canvas);
  const sheets = SHEETS.map((resource) => new CanvasSource({ resource }));
  const frames = sheets.map((source) =>
    times(FRAMES, (i) => new Texture({ source, frame: new Rectangle(i * CELL, 0, frameWidth(i), CELL) })),
  );
  const field = new Container({ sortableChildren: true });
  const bodies = times(BODIES, () => field.addChild(new Sprite()));
  const effects = times(EFFECTS, () => field.addChild(new Sprite({ blendMode: 'add', zIndex: 1000 })));
  const numbers = times(NUMBERS, () => times(DIGITS, () => field.addChild(new Sprite({ zIndex: 2000 }))));
  return (tick) => {
    bodies.forEach((body, i) => {
      body.position.copyFrom(placeOf(i, tick));
      body.zIndex = body.y;
      body.texture = frames[i % BODY_SHEETS][(i + tick) % FRAMES];
    });
    effects.forEach((effect, i) => {
      effect.position.copyFrom(placeOf(i, tick));
      effect.texture = frames[BODY_SHEETS][(i + tick) % FRAMES];
    });
    numbers.forEach((digits, i) => {
      const { x, y } = placeOf(i, tick);
      for (let at = 0; at < DIGITS; at++) {
        digits[at].position.set(x + at * DIGIT_WIDTH, y);
        digits[at].texture = frames[BODY_SHEETS + 1][digitOf(i, at, tick)];
      }
    });
    renderer.render(field);
  };
}

/** Each number gives way to another every fifteen ticks. */
function digitOf(number: number, at: number, tick: number): number {
  return (Math.floor((tick + number) / 15) * 7 + at) % FRAMES;
}
