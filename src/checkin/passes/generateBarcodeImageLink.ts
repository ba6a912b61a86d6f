import { serviceConfig } from '../../gateway/serviceConfig';
import { btoaConverter } from './base64Encoder';

const { baseBarcode } = serviceConfig.service;

/**
 * Where the gateway draws a pass's barcode, if it can be drawn. The address holds what the pass says: it's for the
 * traveller's phone alone, and stands in no log.
 */
export function generateBarcodeImageLink(barcodeData: string | undefined, gatewayKey: string): string | undefined {
  if (!barcodeData || barcodeData.startsWith(baseBarcode)) return barcodeData || undefined;
  try {
    const encoded = btoaConverter(barcodeData).replaceAll('/', '%2F');
    return `${baseBarcode}/ticket/barcode/AZTEC/${encoded}/?key=${gatewayKey}&width=300&height=300`;
  } catch {
    return undefined;
  }
}
