import qrcode from 'qrcode-generator';

window.qrcode = qrcode;
