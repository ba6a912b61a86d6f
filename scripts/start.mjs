/** `npm start`: the stand-in airline and the app beside it, until Ctrl-C. */
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { installPackages, startProgram } from './packages.mjs';

const airlinePort = 4600;
const appPort = 8081;

const isFree = (port) =>
  new Promise((resolve) => {
    const server = createServer();
    server.once('error', () => resolve(false));
    server.listen(port, () => server.close(() => resolve(true)));
  });

const stop = (message) => {
  console.error(message);
  process.exit(1);
};

installPackages();
for (const port of [airlinePort, appPort])
  if (!(await isFree(port))) stop(`Port ${port} is taken. End the program that uses it, then start again.`);

const addresses = Object.values(networkInterfaces()).flat();
const inNetwork = addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? 'localhost';

// Started anew whenever one of its files changes; the app's text tables are among them
const airline = startProgram('--watch', ['sandbox/main.ts'], { PORT: String(airlinePort) });
const app = startProgram('node_modules/expo/bin/cli', ['start', '--port', String(appPort)], {
  // Phones have to reach the airline through the network
  EXPO_PUBLIC_STAND_IN: process.env.EXPO_PUBLIC_STAND_IN ?? `http://${inNetwork}:${airlinePort}`,
});

for (const [name, program] of Object.entries({ airline, app })) {
  program.on('exit', () => stop(`The ${name} has ended.`));
  program.stderr.pipe(process.stderr);
}
process.on('exit', () => {
  airline.kill();
  app.kill();
});
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

app.stdout.on('data', function untilReady(text) {
  if (!`${text}`.includes('Logs for your project')) return;
  app.stdout.off('data', untilReady).pipe(process.stdout);
  console.log(`
The app:      http://localhost:${appPort}
The airline:  http://localhost:${airlinePort}/sandbox
On a phone:   http://${inNetwork}:${appPort} in its browser; "npm run android" or "npm run ios" installs the app itself
`);
});
