import type { Visit } from '../desk/Call.ts';
import { matching, record } from '../desk/shapes.ts';

const linkBody = record({ link: matching(/^https?:\/\//, 'an address') });

/** The same link gets the same short one. */
export function shortenLink({ airline: { links }, read, host }: Visit) {
  const { link } = read(linkBody);
  if (!links.includes(link)) links.push(link);
  return { shortLink: `${host}/l/${links.indexOf(link) + 1}` };
}
