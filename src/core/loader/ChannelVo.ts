import type { ServerEntry } from './serverList';

/** One game server of the list. */
export class ChannelVo {
  serverId: number;
  /** Its place among all servers, the oldest being 1. */
  showSeverId: number | string;
  ip: string;
  port: number;
  name: string;
  /** 1 open, 0 in maintenance; any other value is neither. */
  status: number;
  openTime: number;
  isRecommend: boolean;
  group: number | string;
  /** Where its main program lies, or a part of that address. */
  cdn: string;
  is_grayscale: string;
  /** When the account last played here, if lately. */
  loginTime: number | undefined;

  constructor(entry: ServerEntry) {
    this.update(entry);
  }

  /** The name as it is shown. */
  get serverName(): string {
    return `${this.showSeverId}-${this.name}`;
  }

  get isOpen(): boolean {
    return this.status === 1;
  }

  get isInMaintenance(): boolean {
    return this.status === 0;
  }

  update(entry: ServerEntry): void {
    this.serverId = entry.srv_id;
    this.showSeverId = entry.logsrv_id;
    this.ip = entry.domain;
    this.port = entry.client_port;
    this.name = entry.srv_name;
    this.status = entry.status;
    this.openTime = entry.open_time;
    this.isRecommend = entry.is_recommend === 1;
    this.group = entry.srv_type;
    this.cdn = entry.cdn;
    this.is_grayscale = entry.is_grayscale;
  }
}
