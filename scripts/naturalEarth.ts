import { createRequire } from 'node:module';

export type Point = [longitude: number, latitude: number];
/** Its coast, and those of its lakes and enclosed countries */
export type Polygon = Point[][];

type Topology = {
  transform: { scale: Point; translate: Point };
  arcs: Point[][];
  objects: Record<
    string,
    { geometries: ({ type: 'Polygon'; arcs: number[][] } | { type: 'MultiPolygon'; arcs: number[][][] })[] }
  >;
};

/** Lets the longitudes of a coast that crosses the date line run on past 180 */
function unwrap(coast: Point[]): Point[] {
  let turns = 0;
  return coast.map(([x, y], i) => {
    const step = i ? x - coast[i - 1][0] : 0;
    if (Math.abs(step) > 180) turns -= Math.sign(step) * 360;
    return [x + turns, y];
  });
}

/**
 * The outlines of Natural Earth (public domain) without Antarctica, whose coast runs round the pole. Two countries share
 * the line of their border: what `thin` leaves out of it opens no gap between them.
 */
export function readOutlines(file: string, kind: 'land' | 'countries', thin = (line: Point[]) => line): Polygon[] {
  const { arcs, objects, transform }: Topology = createRequire(import.meta.url)(`world-atlas/${file}`);
  // Each point of an arc is stored as its distance from the one before.
  const lines = arcs.map((arc) => {
    let [x, y] = [0, 0];
    const line = arc.map(([dx, dy]): Point => {
      x += dx;
      y += dy;
      return [x * transform.scale[0] + transform.translate[0], y * transform.scale[1] + transform.translate[1]];
    });
    return thin(line);
  });
  const lineOf = (index: number) => (index < 0 ? [...lines[~index]].reverse() : lines[index]);
  return (
    objects[kind].geometries
      .flatMap((shape) => (shape.type === 'Polygon' ? [shape.arcs] : shape.arcs))
      // A line begins where the one before has ended
      .map((rings) => rings.map((ring) => unwrap(ring.flatMap((index, i) => lineOf(index).slice(i ? 1 : 0)))))
      .filter(([coast]) => coast.some(([, y]) => y > -60))
  );
}
