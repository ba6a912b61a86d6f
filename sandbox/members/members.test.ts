import { afterAll, beforeEach, expect, test } from 'vitest';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset());

test('a member signs in by number or e-mail, and is known for thirty days', async () => {
  for (const username of ['1000234567', 'Amina@members.example']) {
    const { headers, data } = await ask('POST /auth/authenticateUser', { body: { username, password: '1234' } });
    const member = headers.get('x-loyalty-token') ?? '';
    expect(data).toMatchObject({ surname: 'Mansour', tierMile: { name: 'GOLD' } });
    expect((await ask('GET /lms/profile', { member })).data).toEqual(data);
  }
  airline.clock({ add: 31 * 24 * 3600 });
  expect((await ask('GET /lms/profile', { member: 'tok-1' })).data.error).toBe('ERR001');
});

test('a wrong PIN signs nobody in', async () => {
  const { status, headers, data } = await ask('POST /auth/authenticateUser', {
    body: { username: '1000234567', password: '4321' },
  });
  expect([status, data.error, headers.get('x-loyalty-token')]).toEqual([401, 'ERR008', null]);
});
