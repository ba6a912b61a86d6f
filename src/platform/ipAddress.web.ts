type Native = typeof import('./ipAddress.native');

/** The package would ask a service on the internet. */
export const ipAddress: Native['ipAddress'] = async () => '127.0.0.1';
