import { toast } from '../toast';
import {
  askShell,
  logPluginError,
  logRefusal,
  NO_ANSWER,
  readPluginJson,
  ShellFailure,
  tellShell,
} from './shell';

/** Tells the user, and the log, what did not work. */
export function reportPhotoFault(text: string): void {
  logPluginError('PhotoPicker', 'Plugin error', text);
  toast(text);
}

const isDeclined = (failure: unknown): boolean =>
  failure instanceof ShellFailure && [NO_ANSWER, 'usercancel'].includes(String(failure.reason));

/** Lets the user choose photos; gives their local paths. When the phone offers no choice, the user hears of it. */
export async function photoPicker(maxSelect: number, width = 0, height = 0): Promise<string[]> {
  try {
    const answer = await askShell('x_system', 'photoPicker', maxSelect, width, height);
    const paths = readPluginJson<unknown[]>('PhotoPicker', answer, Array.isArray);
    if (paths) return paths.map(String);
  } catch (error) {
    if (isDeclined(error)) return [];
    logRefusal('PhotoPicker', 'failcallback', error);
  }
  reportPhotoFault('调起图片插件失败！');
  return [];
}

/** A file on the phone and the name that it gets in the object storage. */
interface UploadFile {
  filePath: string;
  ossPath: string;
}

/** Uploads the files; gives the phone's answer, one entry for each uploaded file as JSON text. */
export const uploadFiles = (
  bucket: string,
  endpoint: string,
  ossFolder: string,
  files: UploadFile[],
): Promise<string> =>
  askShell('x_system', 'uploadFiles', JSON.stringify({ bucket, endpoint, ossFolder, files }));

/** Shows pictures full screen. */
export const viewImageList = (addresses: string[]): void =>
  tellShell('x_system', 'viewImageList', JSON.stringify(addresses));
