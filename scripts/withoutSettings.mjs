/** Tests talk to the stand-in airline, whatever this machine's own settings say. */
process.env.EXPO_NO_DOTENV = '1';
for (const name in process.env) if (name.startsWith('EXPO_PUBLIC_')) delete process.env[name];
