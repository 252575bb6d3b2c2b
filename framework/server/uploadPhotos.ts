import { uploadTarget } from '../../contract/system';
import { photoPicker, reportPhotoFault, uploadFiles } from '../runtime/phone/photos';
import { post } from './post';
import { text } from './sent';

/** A photo and where it can be seen once it is uploaded. */
export interface UploadFileBean {
  localPath: string;
  objectName: string;
  address: string;
}

interface UploadedPhotos {
  files: UploadFileBean[];
  /** How many did not arrive; which ones is not known. The user has been told. */
  failedCount: number;
}

/** Who has chosen photos waits rather than choose them again. */
const TARGET_WITHIN = 20_000;

/** Random, so that no photo takes the place of another. */
function newObjectName(folder: string): string {
  const [name, suffix] = crypto.getRandomValues(new Int32Array(2));
  return `${folder}/${name}_${Math.abs(suffix! % 100)}.jpg`;
}

const pictureHost = (endPoint: string): string =>
  endPoint.startsWith('oss') ? endPoint.replaceAll('oss', 'img') : endPoint;

/** The phone answers a list with one entry for each photo that arrived. */
function countUploadResults(answer: string): number {
  try {
    const entries: unknown = JSON.parse(answer);
    return Array.isArray(entries) ? entries.length : 0;
  } catch {
    return 0;
  }
}

/** Uploads photos from the phone. Undefined when the server names no place for them; the user knows by then. */
export async function uploadPhotos(localPaths: string[]): Promise<UploadedPhotos | undefined> {
  const target = await post(uploadTarget, {}, { atLeastMs: TARGET_WITHIN });
  if (!target) return undefined;
  const [bucket, endPoint, folder] = [text(target.BUCKET), text(target.END_POINT), text(target.DIR)];
  const files = localPaths.map((localPath) => {
    const objectName = newObjectName(folder);
    return { localPath, objectName, address: `http://${bucket}.${pictureHost(endPoint)}/${objectName}` };
  });
  let arrived = 0;
  if (bucket && endPoint && folder) {
    const paths = files.map(({ localPath, objectName }) => ({ filePath: localPath, ossPath: objectName }));
    const answer = await uploadFiles(bucket, endPoint, folder, paths).catch(() => '');
    arrived = countUploadResults(answer);
  }
  if (arrived < files.length) reportPhotoFault('图片上传失败！');
  return { files, failedCount: files.length - arrived };
}

interface PickOptions {
  /** In pixels; as they are without. */
  width?: number;
  height?: number;
  /** Hears which photos are about to be uploaded. */
  onPicked?: (localPaths: string[]) => void;
}

/** Lets the user choose photos and uploads them. Undefined when nothing was chosen or could be uploaded. */
export async function pickAndUploadPhotos(
  maxSelect: number,
  { width, height, onPicked }: PickOptions = {},
): Promise<UploadedPhotos | undefined> {
  const chosen = await photoPicker(maxSelect, width, height);
  if (!chosen.length) return undefined;
  onPicked?.(chosen);
  return uploadPhotos(chosen);
}

/** As above; gives the addresses. There are none when a photo got lost, because nobody knows which. */
export async function pickPhotos(maxSelect: number, options?: PickOptions): Promise<string[]> {
  const photos = await pickAndUploadPhotos(maxSelect, options);
  return photos && !photos.failedCount ? photos.files.map(({ address }) => address) : [];
}
