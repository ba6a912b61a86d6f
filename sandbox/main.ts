import { startSandbox } from './startSandbox.ts';

// The folder of another build of the app may be named. Open, so that a phone in the same network gets here.
const { url } = await startSandbox({
  port: Number(process.env.PORT || 4600),
  open: true,
  appFolder: process.argv[2],
});
console.log(`The stand-in airline answers at ${url.replace('127.0.0.1', 'localhost')}`);
