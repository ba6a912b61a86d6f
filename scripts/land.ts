/**
 * Writes the land and borders that the map shows without a style of its own. Around the airline's network they are exact
 * enough for an office on the coast; farther away, every half degree will do.
 * Run it with `npx node scripts/land.ts`.
 */
import fs from 'node:fs';
import { type Point, readOutlines } from './naturalEarth.ts';

const isNear = ([longitude, latitude]: Point) => longitude > -12 && longitude < 45 && latitude > 25 && latitude < 60;
const round = (degrees: number) => Math.round(degrees * 100) / 100;

function thin(line: Point[]): Point[] {
  let last = line[0];
  return line.filter((point, i) => {
    const step = Math.hypot(point[0] - last[0], point[1] - last[1]);
    const isKept = i === 0 || i === line.length - 1 || step >= (isNear(point) ? 0.01 : 0.5);
    if (isKept) last = point;
    return isKept;
  });
}

const coordinates = readOutlines('countries-50m.json', 'countries', thin)
  .map((rings) => rings.map((ring) => ring.map((point) => point.map(round))))
  // Small islands far away have shrunk to a line
  .map((rings) => rings.filter((ring) => new Set(ring.map(String)).size > 2))
  .filter((rings) => rings.length > 0);

fs.writeFileSync(
  'src/platform/land.generated.ts',
  `// Natural Earth, public domain
type MultiPolygon = { type: 'MultiPolygon'; coordinates: number[][][][] };

export const land: MultiPolygon = { type: 'MultiPolygon', coordinates: ${JSON.stringify(coordinates)} };
`,
);
