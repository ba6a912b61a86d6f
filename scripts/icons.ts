/**
 * Writes the paths of the icons that the app's pictures use. The icon family itself (3 MB) stays out of the app.
 * Run it with `npx node scripts/icons.ts` whenever one of them names another icon.
 */
import fs from 'node:fs';
import * as family from '@mdi/js';

const folder = 'src/ui/pictures';
const sources = fs
  .readdirSync(folder)
  .filter((file) => !file.includes('.generated.'))
  .map((file) => fs.readFileSync(`${folder}/${file}`, 'utf8'));
const used = [...new Set(sources.join('\n').match(/\bmdi[A-Z]\w*/g))].sort();
const paths: Record<string, string> = family;
const rows = used.map((name) => {
  if (!paths[name]) throw new Error(`The family has no icon ${name}`);
  return `export const ${name} = '${paths[name]}';\n`;
});
fs.writeFileSync(`${folder}/icons.generated.ts`, `// Material Design Icons, Apache License 2.0\n${rows.join('')}`);
