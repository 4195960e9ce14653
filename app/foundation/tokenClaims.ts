/** What a JSON Web Token says, unverified. Nothing if it can't be read. */
export function claimsOf(token: string): Record<string, unknown> {
  const [, claims = ''] = token.split('.');
  try {
    const base64 = claims.replaceAll('-', '+').replaceAll('_', '/');
    return Object(JSON.parse(atob(base64.padEnd(Math.ceil(base64.length / 4) * 4, '='))));
  } catch {
    return {};
  }
}
