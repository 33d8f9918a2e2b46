/** The address of an unsigned query to the game server's web port, with its fields in their order. */
export function plainQuery(address: string, fields: Record<string, string | number>): string {
  // By way of the bytes, half an emoji becomes a character; encodeURIComponent would throw on it.
  const encode = (value: string | number) =>
    encodeURIComponent(new TextDecoder().decode(new TextEncoder().encode(String(value))));
  const pairs = Object.entries(fields).map(([name, value]) => `${name}=${encode(value)}`);
  return `${address}?${pairs.join('&')}`;
}
