import { build } from 'vite';

/** Builds what the stories open, once for all of them. */
export default async function buildWebRoot(): Promise<void> {
  await build({ logLevel: 'warn' });
}
