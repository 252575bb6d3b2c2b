import { loadLibrary } from '../loadLibrary';
import { within } from '../within';
import { askShell } from './shell';

const WIDTH = 300;
/** The page can do it too: whoever stands before a reader must not wait for the phone. */
const PATIENCE = 1000;

async function drawHere(text: string): Promise<string> {
  const qrcode = await loadLibrary('qrcode');
  const code = qrcode(0, 'M');
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)), 'Byte');
  code.make();
  return code.createDataURL(8, 16);
}

/**
 * Draws a text as a QR code and gives the picture's address. Where the phone does not draw it in time, the page does. Empty
 * when neither can.
 */
export async function encodeQRCode(text: string): Promise<string> {
  const drawn = askShell('x_scanner', 'encodeQRCode', text, WIDTH).then(
    (picture) => picture && `data:image/png;base64,${picture}`,
    () => '',
  );
  return (await within(PATIENCE, drawn)) || drawHere(text).catch(() => drawn);
}
