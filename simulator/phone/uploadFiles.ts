import type { Scene } from './Scene';

interface UploadRequest {
  bucket: string;
  endpoint: string;
  ossFolder: string;
  files: { filePath: string; ossPath?: string }[];
}

/** Answers JSON text with the address of every photo that got through. */
export function uploadFiles({ bucket, endpoint, ossFolder, files }: UploadRequest, scene: Scene): string {
  if (!scene.online) throw 'no network';
  const uploaded = files.slice(0, files.length - scene.failingUploads);
  const nameOf = (filePath: string) => `${ossFolder}/${filePath.split('/').at(-1)}`;
  return JSON.stringify(
    uploaded.map(({ filePath, ossPath }) => `http://${bucket}.${endpoint}/${ossPath ?? nameOf(filePath)}`),
  );
}
