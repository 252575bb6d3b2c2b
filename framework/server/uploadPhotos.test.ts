import { expect, test, vi } from 'vitest';
import { markDeviceReady } from '../runtime/phone/deviceReady';
import { uploadPhotos } from './uploadPhotos';

markDeviceReady();

const target = { BUCKET: 'photos', END_POINT: 'oss-east.oss.example', DIR: 'card' };
const cityAnswers = (body: object) =>
  vi
    .spyOn(window, 'fetch')
    .mockResolvedValue(new Response(JSON.stringify({ RSPCD: '000000', RSPMSG: 'succeed', BODY: body })));

type Done = (answer?: string) => void;
const uploadFiles = vi.fn<(done: Done, fail: Done, request: string) => void>();
Object.assign(window, { x_system: { uploadFiles } });

test('uploads photos to where their addresses say', async () => {
  cityAnswers(target);
  uploadFiles.mockImplementation((done) => done('["1","2"]'));
  const { files } = (await uploadPhotos(['file://1.png', 'file://2.png']))!;
  expect(new Set(files.map(({ objectName }) => objectName)).size).toBe(2);
  for (const { objectName, address } of files) {
    expect(objectName).toMatch(/^card\/-?\d+_\d\d?\.jpg$/);
    expect(address).toBe(`http://photos.img-east.img.example/${objectName}`);
  }
  expect(JSON.parse(uploadFiles.mock.lastCall![2])).toEqual({
    bucket: 'photos',
    endpoint: 'oss-east.oss.example',
    ossFolder: 'card',
    files: files.map(({ localPath, objectName }) => ({ filePath: localPath, ossPath: objectName })),
  });
});

test.each([
  ['["1","2"]', 0],
  ['["1"]', 1],
  ['[]', 2],
  ['', 2],
  ['{"1":1}', 2],
  ['unreadable', 2],
])('of two photos with the answer %s, %i failed', async (answer, failedCount) => {
  cityAnswers(target);
  uploadFiles.mockImplementation((done) => done(answer));
  expect((await uploadPhotos(['1', '2']))!.failedCount).toBe(failedCount);
});

test('ends when the phone fails and when the city names no place', async () => {
  cityAnswers(target);
  uploadFiles.mockImplementation((_, fail) => fail());
  expect((await uploadPhotos(['1']))!.failedCount).toBe(1);
  cityAnswers({ BUCKET: 'photos' });
  expect((await uploadPhotos(['1']))!.failedCount).toBe(1);
  vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError());
  expect(await uploadPhotos(['1'])).toBeUndefined();
});
