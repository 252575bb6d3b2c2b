import { askShell, logRefusal, NO_ANSWER, readPluginJson, ShellFailure, tellShell } from './shell';

const isDeclined = (failure: unknown): boolean =>
  failure instanceof ShellFailure && [NO_ANSWER, 'usercancel'].includes(String(failure.reason));

/** Lets the user choose photos; gives their local paths, undefined when the phone offered no choice. */
export async function photoPicker(maxSelect: number, width = 0, height = 0): Promise<string[] | undefined> {
  try {
    const answer = await askShell('x_system', 'photoPicker', maxSelect, width, height);
    return readPluginJson<unknown[]>('PhotoPicker', answer, Array.isArray)?.map(String);
  } catch (error) {
    if (isDeclined(error)) return [];
    logRefusal('PhotoPicker', 'failcallback', error);
    return undefined;
  }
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
