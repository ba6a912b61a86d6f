import { afterAll, beforeEach } from 'vitest';
import { type Sandbox, startSandbox } from '../../sandbox/startSandbox';
import { setClock } from '../platform/clock';
import { emptyDevice } from '../platform/emptyDevice';
import { enTranslations } from '../texts/enTranslations';
import { setI18nConfig } from '../texts/localization';

/** For a file of tests: the stand-in airline, before each test as `start` says, with an app in English that's new to it */
export async function testAirline(start: Parameters<Sandbox['reset']>[0]): Promise<Sandbox> {
  const airline = await startSandbox();
  afterAll(airline.stop);
  beforeEach(() => {
    emptyDevice();
    airline.reset(start);
    setClock(airline.time);
    setI18nConfig('en', JSON.stringify(enTranslations));
  });
  return airline;
}
