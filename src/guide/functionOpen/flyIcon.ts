import { LayerManager } from '#core/app/LayerManager';
import { Box, type Point, tween } from '#engine';

const FLIGHT_MS = 520;

/** Takes an icon out of its view and flies its centre to a stage point; without one it has landed at once. */
export function flyIcon(image: Box, to: Point | null, onLanded: () => void): void {
  const { width, height } = image;
  const sprite = LayerManager.topLayer.add(new Box(), { ...image.getStageRect().center, touchable: false });
  sprite.add(image, { horizontalCenter: Number.NaN, verticalCenter: Number.NaN, x: -width / 2, y: -height / 2 });
  const land = () => {
    sprite.removeFromParent();
    onLanded();
  };
  if (to) tween(sprite).to({ x: to.x, y: to.y }, FLIGHT_MS).call(land);
  else land();
}
