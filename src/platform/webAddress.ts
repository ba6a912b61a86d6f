import { settings } from './settings';

const thisMachine = ['localhost', '127.0.0.1', '[::1]'];

const read = (address: string): URL | undefined => {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
};

/**
 * Whether the app shows a page from there: over https from anywhere; over plain http only from this machine itself and,
 * in a development build, from the gateway's host.
 */
export function isPageAddress(address: string): boolean {
  const { protocol, hostname, host } = read(address) ?? {};
  if (protocol === 'https:') return true;
  if (protocol !== 'http:' || !hostname) return false;
  return thisMachine.includes(hostname) || (__DEV__ && host === read(settings.hosts.gateway)?.host);
}
