import { qrCode } from './qrCode';

/** Which of the texts a picture shows as a QR code, whoever has drawn it. */
export function readQrCode(picture: HTMLImageElement, texts: Iterable<string>): string | undefined {
  const { naturalWidth: width, naturalHeight: height } = picture;
  if (!width || !height) return undefined;
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const pen = canvas.getContext('2d')!;
  pen.drawImage(picture, 0, 0);
  const { data } = pen.getImageData(0, 0, width, height);
  const isDark = (x: number, y: number) => data[4 * (Math.floor(y) * width + Math.floor(x))]! < 128;

  // The code's upper left corner is dark, and the margin around it is the same on all sides.
  let margin = 0;
  while (margin < width / 2 && !isDark(margin, margin)) margin++;
  for (const text of texts) {
    const code = qrCode(text);
    const count = code.getModuleCount();
    const centre = (module: number) => margin + ((module + 0.5) * (width - 2 * margin)) / count;
    const modules = Array.from({ length: count ** 2 }, (_, index) => [
      index % count,
      Math.floor(index / count),
    ]);
    if (
      modules.every(([column, row]) => isDark(centre(column!), centre(row!)) === code.isDark(row!, column!))
    )
      return text;
  }
  return undefined;
}
