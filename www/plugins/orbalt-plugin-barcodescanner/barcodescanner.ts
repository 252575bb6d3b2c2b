import { definePlugin } from '../definePlugin';

definePlugin('orbalt-plugin-barcodescanner', 'BarcodeScanner', {
  scanQRCode: [],
  encodeQRCode: ['qrCode', 'width'],
});
