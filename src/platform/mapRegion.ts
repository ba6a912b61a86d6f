export type Place = { latitude: number; longitude: number };

/** West, south, east and north of a region as many degrees wide as it's high */
export function boundsOf({ latitude, longitude }: Place, degrees: number): [number, number, number, number] {
  const half = degrees / 2;
  return [longitude - half, Math.max(-90, latitude - half), longitude + half, Math.min(90, latitude + half)];
}
