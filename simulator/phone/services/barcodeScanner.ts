/*
 * Offers pages the scanning of a code and the drawing of one.
 */
import { qrPicture } from '../qrPicture';
import { CodeScanner } from '../questions/CodeScanner';
import type { Service } from './Service';

export const barcodeScanner: Service = ({ scene, ask }) => ({
  scanQRCode() {
    const scanner = new CodeScanner();
    // A text preset in the scene is handed to the scanner before it is shown.
    if (scene.scan !== undefined) scanner.read(scene.scan);
    return ask(scanner);
  },
  encodeQRCode: (qrCode: string, width: number) => qrPicture(qrCode, width),
});
