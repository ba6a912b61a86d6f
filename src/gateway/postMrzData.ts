import { upload } from '../platform/files';
import type { MrzRequest } from './checkinRecords';
import { GatewayError } from './GatewayError';
import { serviceConfig } from './serviceConfig';

const LIMIT = 60_000;

/**
 * Sends a document's photo to be read and completes with the answer's text, whatever its status. Progress is told in
 * whole percent, each one once. An upload that takes too long goes on by itself, but nobody hears of it any more.
 */
export const postMrzData = (request: MrzRequest, apiKey: string, onProgress: (percent: number) => void) =>
  new Promise<string>((resolve, reject) => {
    let reported = 0;
    const timer = setTimeout(() => {
      reported = 100;
      reject(new GatewayError('Request Timeout'));
    }, LIMIT);

    upload(serviceConfig.MRZ_SCANNER_BASE, {
      headers: { 'Api-Key': apiKey },
      fields: { country_code: request.nationality, card_code: request.cardCode },
      file: { field: 'scan_image', name: 'scan_image.jpg', type: 'image/jpg', uri: request.scanImage.uri },
      onProgress: (share) => {
        const percent = Math.round(share * 100);
        if (percent <= reported) return;
        reported = percent;
        onProgress(percent);
      },
    })
      .finally(() => clearTimeout(timer))
      .then(resolve, reject);
  });
