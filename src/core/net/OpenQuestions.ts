import { soon } from '#engine';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { hearReconnect } from '../app/hearReconnect';
import type { ReplyMessage, RequestMessage } from '../codec/index';
import { WebSocket } from './WebSocket';

/**
 * What the open windows have asked of the server. After a lost connection it is asked again: the answer may be lost, and
 * so are the pushes that would have changed it since.
 */
export class OpenQuestions {
  private readonly socket = WebSocket.getInstance();
  private readonly asked = new Map<PopPanel, RequestMessage[]>();
  /** Asked on the return by whoever hears of it too, and so not again here. */
  private renewed: Set<string> | undefined;

  constructor() {
    PopPanelManager.getInstance().addEventListener(PopPanelManager.PANEL_CLOSE_EVENT, ({ data: panel }) => {
      this.asked.delete(panel);
    });
    // Maps and tutorials first go back to where they were, and close what is in their way.
    hearReconnect(() => {
      this.renewed = new Set();
      soon(() => this.askAgain());
    }, this);
  }

  /** A question belongs to the window that is on top once the player's tap has had its effect: many ask, then open. */
  note(question: RequestMessage): void {
    this.renewed?.add(keyOf(question));
    soon(() => {
      const panel = PopPanelManager.getInstance().openPanels.at(-1);
      if (!panel) return;
      const key = keyOf(question);
      const others = this.asked.get(panel)?.filter((it) => keyOf(it) !== key) ?? [];
      this.asked.set(panel, [...others, question]);
    });
    if (typeof question.asks === 'function') this.socket.addMsgListener(question.asks(), this.forgetAnswered, this);
  }

  private forgetAnswered({ MSG }: ReplyMessage): void {
    for (const [panel, questions] of this.asked) {
      const isOpen = ({ asks }: RequestMessage) => typeof asks !== 'function' || asks().MSG !== MSG;
      this.asked.set(panel, questions.filter(isOpen));
    }
  }

  private askAgain(): void {
    const questions = new Map([...this.asked.values()].flat().map((it) => [keyOf(it), it]));
    for (const [key, question] of questions) {
      if (!this.renewed?.has(key)) this.socket.sendCmd(question.CMD, question);
    }
    this.renewed = undefined;
  }
}

const keyOf = (question: RequestMessage) => `${question.CMD}${JSON.stringify(question)}`;
