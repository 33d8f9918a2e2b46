import { eventType } from '#engine';
import type { EditableText } from '#ui/widgets/EditableText';
import { Label } from '#ui/widgets/Label';
import type { SimpleButton } from '#ui/widgets/SimpleButton';
import { LoginFormBase } from './LoginFormBase';

export interface DebugAccount {
  account: string;
  host: string;
  /** As it was typed. */
  port: string;
}

/** The page's own server first, then the ports that Vite takes for development and for its preview. */
const presets = () => [
  { label: '本頁', host: location.hostname, port: location.port },
  ...['5173', '5174', '5175', '5176', '4173'].map((port) => ({ label: port, host: 'localhost', port })),
];

/** The developer login, by account name alone: only debug builds offer it, on a page without start parameters. */
export class DebugLoginView extends LoginFormBase {
  static readonly LOGIN = eventType<DebugAccount>('LOGIN');

  accountInput: EditableText;
  hostInput: EditableText;
  portInput: EditableText;
  loginButton: SimpleButton;

  protected override configUI(): void {
    const servers = presets();
    const form = this.addDialog('開發者登入', 200 + 40 * servers.length);
    const { host, port } = servers[0];
    this.hostInput = this.addInput(form, { x: 0, y: 0, width: 250, height: 28 }, { text: host, size: 20 });
    this.portInput = this.addInput(form, { x: 270, y: 0, width: 80, height: 28 }, { text: port, size: 20 });
    this.accountInput = this.addInput(form, { x: 0, y: 40, width: 350, height: 120 }, { text: 'sss', size: 30 });
    this.loginButton = this.addSubmitButton(form, '进入游戏', this.onLogin);
    for (const [index, server] of servers.entries()) {
      const label = form.add(new Label(server.label), { y: 200 + 40 * index, size: 30, touchEnabled: true });
      this.onTap(label, () => {
        this.hostInput.text = server.host;
        this.portInput.text = server.port;
      });
    }
  }

  private onLogin(): void {
    const { accountInput, hostInput, portInput } = this;
    this.emit(DebugLoginView.LOGIN, { account: accountInput.text, host: hostInput.text, port: portInput.text });
  }
}
