/**
 * Writes the imports of the flag pictures, one for each country of the list.
 * Run it with `npx node scripts/flags.ts` whenever a country is added.
 */
import fs from 'node:fs';
import { countryList } from '../src/texts/countryList.ts';

const pictures = 'svg-country-flags/png100px';
const codes = countryList.map(([, iso2]) => iso2).sort();
for (const code of codes) fs.accessSync(`node_modules/${pictures}/${code}.png`);

fs.writeFileSync(
  'src/resources/flags/flags.generated.ts',
  `import type { ImageSourcePropType } from 'react-native';
${codes.map((code) => `import ${code.toUpperCase()} from '${pictures}/${code}.png';\n`).join('')}
/** The countries' flags by lower-case two-letter code */
export const flags: Readonly<Record<string, ImageSourcePropType>> = {
${codes.map((code) => `  ${code}: ${code.toUpperCase()},\n`).join('')}};
`,
);
