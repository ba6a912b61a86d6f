import { startSandbox } from './startSandbox.ts';

// A folder with another build of the app may be named. All interfaces, so that a phone in the same network gets here.
const { url } = await startSandbox({
  port: Number(process.env.PORT || 4600),
  hostname: '::',
  appFolder: process.argv[2],
});
console.log(`The stand-in airline answers at ${url.replace('127.0.0.1', 'localhost')}`);
