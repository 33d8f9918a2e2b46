import { type EventType, GameEvent } from '../events/GameEvent';

/** A tap on a link of marked-up text. Its `data` is the text after "event:". */
export class TextLink extends GameEvent<string> {
  static readonly TYPE = 'link' as EventType<TextLink>;

  constructor(
    link: string,
    readonly stageX: number,
    readonly stageY: number,
  ) {
    super(TextLink.TYPE, link, true);
  }
}
