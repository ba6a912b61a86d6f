import { settings } from './settings';

/** Where events for the airline's statistics go. In a build that names no address, nothing leaves the device. */
export const analytics = {
  async logEvent(name: string, parameters: Record<string, unknown> = {}): Promise<void> {
    if (!settings.analytics) return;
    await fetch(settings.analytics, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ name, parameters }),
    });
  },
};
