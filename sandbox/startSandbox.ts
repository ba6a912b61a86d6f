import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { fileURLToPath } from 'node:url';
import { getRequestListener } from '@hono/node-server';
import type { Start } from './Airline.ts';
import { createRoutes } from './routes.ts';
import { createSteering } from './steering/steering.ts';

type Options = Start & {
  /** 0: any free one; missing: the one that the app's settings name in this process */
  port?: number;
  /** Other machines reach it too. */
  open?: boolean;
  /** Where the app made for browsers lies */
  appFolder?: string;
};

export type Sandbox = Awaited<ReturnType<typeof startSandbox>>;

/**
 * Starts an airline of its own, with everything to steer it by.
 *
 *     const airline = await startSandbox({ now: '2025-05-01T09:00' });
 *     airline.next({ call: 'getPorts', status: 500 });
 *     …
 *     await airline.stop();
 */
export async function startSandbox({ port, open, appFolder, ...start }: Options = {}) {
  const steering = createSteering(start);
  const dist = appFolder ?? fileURLToPath(new URL('../dist', import.meta.url));
  const server = createServer(getRequestListener(createRoutes(steering, dist).fetch));
  // On a connection used before, browsers send again what was cut off, and no test would see the cut
  server.maxRequestsPerSocket = 1;

  await new Promise<void>((listening, failed) => {
    server.once('error', failed);
    server.listen(
      port ?? Number(new URL(process.env.EXPO_PUBLIC_STAND_IN ?? 'http://localhost:4600').port),
      open ? undefined : '127.0.0.1',
      listening,
    );
  });
  const address = server.address() as AddressInfo;

  return {
    ...steering,
    url: `http://127.0.0.1:${address.port}`,
    async stop() {
      const closed = new Promise((done) => server.close(done));
      server.closeAllConnections();
      await closed;
    },
  };
}
