import { getIpAddressAsync } from 'expo-network';

/** The phone's address in its network */
export const ipAddress = (): Promise<string> => getIpAddressAsync();
