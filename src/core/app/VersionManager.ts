import { singleton } from '../lib/singleton';
import { ConfigManager } from './ConfigManager';
import { WebInterfaceUtil } from './WebInterfaceUtil';

/** Turns the path of a resource into its address on the content server, by the host page's version table. */
export class VersionManager {
  readonly versionDic = new Map(
    Object.entries(WebInterfaceUtil.getVerData() ?? {}).map(([path, version]) => [
      `resource/${path}`,
      `${version ?? ''}`,
    ]),
  );

  static getInstance(): VersionManager {
    return singleton(VersionManager);
  }

  /** `a.png` of version 12 is `a_12.png`; a file without a version is never taken from a cache. Needs no receiver. */
  readonly getVirtualUrl = (path: string): string => {
    const version = this.versionDic.get(path);
    if (!version) return `${ConfigManager.cdn_url}${path}?v=${Math.random()}`;
    return ConfigManager.cdn_url + path.replace(/(\.[^./]*)?$/, (extension) => `_${version}${extension}`);
  };
}
