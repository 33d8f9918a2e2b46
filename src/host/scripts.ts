/**
 * Whether a script may run in this page: it comes from the page's own origin, or over https from one that the operator
 * has listed. A server list names where its program lies, and whoever forged one would otherwise own the session.
 */
export function isAllowedScript(url: URL, pageOrigin: string, allowedOrigins: readonly unknown[]): boolean {
  if (url.protocol === 'https:' && allowedOrigins.includes(url.origin)) return true;
  // A blob: address has the origin of its maker.
  return url.origin === pageOrigin && /^https?:$/.test(url.protocol);
}

/** Runs the scripts that the page may run. */
export class ScriptLoader {
  constructor(private readonly allowedOrigins: readonly unknown[]) {}

  /** One of our own by its path below a content address, which may be empty or relative to the page. */
  async loadProgram(name: string, contentAddress = ''): Promise<void> {
    const folder = new URL(contentAddress.replace(/([^/])$/, '$1/') || './', document.baseURI);
    // A built program is one line that names its hashed code, and must never come from a cache.
    const file = import.meta.env.DEV ? `src/${name}.ts` : `${name}.js?v=${Date.now()}`;
    await this.load(new URL(file, folder), 'module');
  }

  async loadClassic(address: string): Promise<void> {
    await this.load(new URL(address, document.baseURI), 'text/javascript');
  }

  private load(url: URL, type: string): Promise<unknown> {
    if (!isAllowedScript(url, location.origin, this.allowedOrigins)) {
      throw new Error(`Scripts from ${url.protocol}//${url.host} are not allowed`);
    }
    return new Promise((resolve, reject) => {
      const script = Object.assign(document.createElement('script'), { type, src: url.href });
      script.addEventListener('load', resolve);
      script.addEventListener('error', () => reject(new Error(`Could not load ${url.href}`)));
      document.head.append(script);
    });
  }
}
