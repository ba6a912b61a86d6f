import { addNetworkStateListener } from 'expo-network';

export const network = {
  /** Tells each time that the phone has a network again, or another one. */
  onReturn(listener: () => void): () => void {
    const subscription = addNetworkStateListener(({ isConnected }) => {
      if (isConnected) listener();
    });
    return () => subscription.remove();
  },
};
