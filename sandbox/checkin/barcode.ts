import bwipjs from 'bwip-js/node';
import type { Context } from 'hono';
import { settings } from '../../src/platform/settings.ts';

/** Pixels across; bwip-js counts in millimetres of 72 pixels an inch. */
const SIZE = 300;
const MILLIMETRES = (SIZE / 72) * 25.4;

/** Draws what a boarding pass holds. The text comes as Base64, and the key in the address: images have no headers. */
export async function barcode(c: Context) {
  const { gatewayAndroid, gatewayIos } = settings.keys;
  if (![gatewayAndroid, gatewayIos].includes(c.req.query('key') ?? '')) return c.text('key is wrong', 401);
  const text = Buffer.from(c.req.param('data') ?? '', 'base64').toString('latin1');
  if (!text) return c.notFound();
  const options = { bcid: 'azteccode', text, binarytext: true, scale: 1, width: MILLIMETRES, height: MILLIMETRES };
  const picture = await bwipjs.toBuffer({ ...options, backgroundcolor: 'FFFFFF' });
  return c.body(new Uint8Array(picture), 200, { 'Content-Type': 'image/png' });
}
