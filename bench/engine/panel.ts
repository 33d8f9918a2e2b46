/*
 * Provides the panel whose cost is measured, along with the pictures it needs. The sheet is drawn
 * on a canvas and served through blobs, so the usual loading by manifest and key works without a
 * server. `loadPanelSheet` has to finish before `showPanel` asks for its pictures.
 */
import { Box, Picture, resources, stage, TextBox } from '#engine';

const CELLS = 20;
const NAMES = ['虎賁將軍', '青龍偃月刀', '高級經驗丹', '赤兔追風馬', '諸葛連弩'];

/** Serves a sheet of ten pictures from memory, so that the panel asks for them by key as a real one does. */
export async function loadPanelSheet(): Promise<void> {
  const canvas = new OffscreenCanvas(640, 64);
  canvas.getContext('2d')?.fillRect(0, 0, 640, 64);
  // Ten squares of 64 pixels side by side fill the canvas: `p3_png` starts at x 192.
  const frames = Object.fromEntries(
    Array.from({ length: 10 }, (_, i) => [`p${i}_png`, { x: i * 64, y: 0, w: 64, h: 64 }]),
  );
  const json = (data: unknown) => new Blob([JSON.stringify(data)]);
  const files: Record<string, Blob> = {
    'manifest.json': json({ groups: {}, resources: { panel_json: { url: 'panel.json', kind: 'sheet' } } }),
    'panel.json': json({ file: 'panel.png', frames }),
    'panel.png': await canvas.convertToBlob(),
  };
  // Must be in place before the manifest is loaded, since both loads below find their files
  // through it.
  resources.mapUrl = (path) => URL.createObjectURL(files[path]);
  await resources.loadManifest('manifest.json');
  await resources.load('panel_json', 'sheet');
}

/** Builds and draws 100 labels and 60 pictures: plain, outlined, marked-up and wrapped; plain and sliced. */
export function showPanel(): void {
  const panel = new Box().set({ width: 1250, height: 680, horizontalCenter: 0, verticalCenter: 0 });
  // Each cell adds five labels and three pictures, which makes 100 and 60 for 20 cells. They stand
  // in five columns and four rows: cell 7 lies at x 500, y 170.
  for (let i = 0; i < CELLS; i++) {
    const cell = panel.add(new Box(), { x: (i % 5) * 250, y: Math.floor(i / 5) * 170, width: 240, height: 160 });
    cell.add(new Picture('panel_json.p0_png', [20, 20, 24, 24]), { left: 0, right: 0, top: 0, bottom: 0 });
    cell.add(new Picture(`panel_json.p${i % 10}_png`), { x: 10, y: 10 });
    cell.add(new Picture('panel_json.p1_png', [20, 20, 24, 24]), { width: 120, height: 40, right: 8, bottom: 8 });
    cell.add(new TextBox(NAMES[i % NAMES.length]), { size: 22, stroke: 2, x: 84, y: 10 });
    cell.add(new TextBox(`Lv.${i * 7}`), { size: 18, stroke: 1, x: 10, y: 56 });
    cell.add(new TextBox(), { size: 18, x: 84, y: 40, htmlText: `戰力 <font color="#05df38">+${i * 1234}</font>` });
    cell.add(new TextBox('使用後可獲得大量經驗，提升武將的等級。'), {
      size: 16,
      width: 220,
      horizontalCenter: 0,
      y: 80,
    });
    cell.add(new TextBox('領取'), { size: 20, right: 48, bottom: 18 });
  }
  stage.addChild(panel);
  stage.draw();
}
