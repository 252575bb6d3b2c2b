import { qrPicture } from '../qrPicture';
import { CodeScanner } from '../questions/CodeScanner';
import type { Service } from './Service';

export const barcodeScanner: Service = ({ scene, ask }) => ({
  scanQRCode: () => scene.scan ?? ask(new CodeScanner()),
  encodeQRCode: (qrCode: string, width: number) => qrPicture(qrCode, width),
});
