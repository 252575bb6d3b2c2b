/** The path as the server knows it: without the service label in front. */
export function normalizeApiPath(path: string): string {
  const bare = path.replace(/^\//, '');
  const slash = bare.indexOf('/');
  if (slash <= 0) return bare;
  return bare.includes('-api') ? bare.slice(slash) : `/${bare}`;
}
