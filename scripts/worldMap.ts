/**
 * Writes the dotted world map that passes behind the welcome screen, from the land outline of Natural Earth.
 * Its two edges meet, so that copies side by side look like one.
 */
import fs from 'node:fs';
import { createRequire } from 'node:module';

type Point = [number, number];
type Topology = {
  transform: { scale: Point; translate: Point };
  arcs: Point[][];
  objects: { land: { geometries: { arcs: number[][][] }[] } };
};
const { arcs, objects, transform }: Topology = createRequire(import.meta.url)('world-atlas/land-110m.json');

// Each point of an arc is stored as its distance from the one before.
const lines = arcs.map((arc) => {
  let [x, y] = [0, 0];
  return arc.map(([dx, dy]): Point => {
    x += dx;
    y += dy;
    return [x * transform.scale[0] + transform.translate[0], y * transform.scale[1] + transform.translate[1]];
  });
});
const coasts = objects.land.geometries
  .flatMap((land) => land.arcs.flat())
  .map((ring) => ring.flatMap((index) => (index < 0 ? [...lines[~index]].reverse() : lines[index])))
  .map(unwrap)
  // Antarctica lies below the map, and its coast runs round the pole.
  .filter((coast) => coast.some(([, y]) => y > -60));

/** Lets the longitudes of a coast that crosses the date line run on past 180 */
function unwrap(coast: Point[]): Point[] {
  let turns = 0;
  return coast.map(([x, y], i) => {
    const step = i ? x - coast[i - 1][0] : 0;
    if (Math.abs(step) > 180) turns -= Math.sign(step) * 360;
    return [x + turns, y];
  });
}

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
