/** Where a call is posted: without its service label, because all paths live in one space. */
export function normalPath(path: string): string {
  const plain = path.replace(/^\//, '');
  return plain.includes('-api') ? plain.slice(plain.indexOf('/')) : `/${plain}`;
}
