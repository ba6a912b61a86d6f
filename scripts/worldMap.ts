/**
 * Writes the dotted world map that passes behind the welcome screen, from the land outline of Natural Earth.
 * Its two edges meet, so that copies side by side look like one.
 */
import fs from 'node:fs';
import { type Point, readOutlines } from './naturalEarth.ts';

const coasts = readOutlines('land-110m.json', 'land').flat();

/** Inside a coast, an odd number of its lines lies to the east. */
const isWithin = (coast: Point[], x: number, y: number) =>
  coast.filter(([x1, y1], i) => {
    const [x2, y2] = coast[(i + 1) % coast.length];
    return y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1);
  }).length %
    2 ===
  1;
const isLand = (x: number, y: number) =>
  coasts.some((coast) => [x - 360, x, x + 360].some((turned) => isWithin(coast, turned, y)));

const [width, height, step] = [704, 352, 8];
const [north, south] = [1.85, -1.17];
/** Miller's projection, between 77° north and 57° south; the Pacific is cut at 170° west */
const latitude = (y: number) => {
  const stretched = north - (y / height) * (north - south);
  return ((2.5 * Math.atan(Math.exp(0.8 * stretched)) - 0.625 * Math.PI) * 180) / Math.PI;
};
const longitude = (x: number) => (((x / width) * 360 + 10) % 360) - 180;

// A dot is a line of next to no length with round ends; not every phone draws one of no length at all.
let dots = '';
for (let y = step / 2; y < height; y += step) {
  let last = 0;
  for (let x = step / 2; x < width; x += step) {
    if (!isLand(longitude(x), latitude(y))) continue;
    dots += last ? `m${x - last - 0.1} 0h.1` : `M${x} ${y}h.1`;
    last = x;
  }
}
fs.writeFileSync(
  'src/ui/pictures/worldMap.generated.ts',
  `export const worldMap = { width: ${width}, height: ${height}, dots: '${dots}' };\n`,
);
