import { qrCode } from './qrCode';

/** Light modules around a code, without which scanners do not find it. */
const MARGIN = 2;

/** The QR code of a text as a square PNG picture in Base64. */
export function qrPicture(text: string, width: number): string {
  const code = qrCode(text);
  const count = code.getModuleCount() + 2 * MARGIN;
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = width;
  const pen = canvas.getContext('2d')!;
  pen.fillStyle = '#fff';
  pen.fillRect(0, 0, width, width);
  pen.fillStyle = '#000';
  const edge = (module: number) => Math.round(((module + MARGIN) * width) / count);
  for (let row = 0; row < code.getModuleCount(); row++) {
    for (let column = 0; column < code.getModuleCount(); column++) {
      if (!code.isDark(row, column)) continue;
      const [x, y] = [edge(column), edge(row)];
      pen.fillRect(x, y, edge(column + 1) - x, edge(row + 1) - y);
    }
  }
  return canvas.toDataURL('image/png').split(',')[1]!;
}
