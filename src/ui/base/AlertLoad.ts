import { type Box, stage } from '#engine';
import { Alert } from './Alert';

/** The alert of the loader, which has one sheet, no language table and no layers. */
export class AlertLoad extends Alert {
  override setImgTitle(): void {}

  protected override get sheet(): string {
    return 'gameloader_json';
  }

  protected override get defaultOkLabel(): string {
    return '確定';
  }

  protected override layerFor(): Box {
    return stage;
  }
}
