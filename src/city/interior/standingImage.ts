import { Image } from '#core/lib/Image';

/** An untouchable picture whose position is its bottom centre, whatever it is given to show. */
export function standingImage(source = ''): Image {
  return new Image(source).set({ pivot: Image.FOOT, touchable: false, inLayout: false });
}
