import Phone from 'jest-expo/src/preset/nativeEnvironment.js';
import { startSandbox } from '../../sandbox/startSandbox.ts';

/** Each test file has, on each phone, an airline of its own. Its address reaches the app as a setting of the build. */
export default class extends Phone {
  async setup() {
    await super.setup();
    this.global.airline = await startSandbox({ port: 0, now: '2030-05-06T14:05' });
    this.global.process.env.EXPO_PUBLIC_STAND_IN = this.global.airline.url;
  }

  async teardown() {
    await this.global.airline.stop();
    await super.teardown();
  }
}
