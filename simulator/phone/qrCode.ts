/*
 * Encodes a text as a QR code.
 */
import qrcode from 'qrcode-generator';

export function qrCode(text: string): QRCode {
  // Type 0 lets the library pick the smallest size that fits.
  const code = qrcode(0, 'M');
  // Byte mode takes one byte per character, so Chinese text goes in as its UTF-8 bytes.
  code.addData(String.fromCharCode(...new TextEncoder().encode(text)), 'Byte');
  code.make();
  return code;
}
