/*
 * Copies photos from their local addresses to a storage address built from the request, all at the
 * same time.
 */
import type { Scene } from './Scene';

interface UploadRequest {
  bucket: string;
  endpoint: string;
  ossFolder: string;
  files: { filePath: string; ossPath?: string }[];
}

/** Puts photos where their addresses say. Answers JSON text with the address of every one that got through. */
export async function uploadFiles(request: UploadRequest, { failingUploads }: Scene): Promise<string> {
  const { bucket, endpoint, ossFolder, files } = request;
  // The scene's failures are taken from the end: with 3 files and 1 failing upload, only the first
  // 2 are tried.
  const uploads = files.slice(0, files.length - failingUploads).map(async ({ filePath, ossPath }) => {
    const name = ossPath ?? `${ossFolder}/${filePath.split('/').at(-1)}`;
    const address = `http://${bucket}.${endpoint}/${name}`;
    const photo = await fetch(filePath);
    // A `no-cors` response is opaque, so an error status goes unnoticed; only a fetch that rejects
    // counts as failed.
    await fetch(address, { method: 'POST', mode: 'no-cors', body: await photo.blob() });
    return address;
  });
  const results = await Promise.allSettled(uploads);
  return JSON.stringify(results.flatMap((result) => (result.status === 'fulfilled' ? result.value : [])));
}
