import AsyncStorage from '@react-native-async-storage/async-storage';

/** Texts that the device keeps under keys. Records go through `storage`. */
export const keyValues = {
  get: (key: string): Promise<string | null> => AsyncStorage.getItem(key),
  set: (key: string, text: string): Promise<void> => AsyncStorage.setItem(key, text),
  remove: (keys: string[]): Promise<void> => AsyncStorage.multiRemove(keys),
};
