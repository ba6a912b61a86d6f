/** For tests: numbers from 0 to 1 that look like any, but are the same for the same seed */
export function randomNumbers(seed: number) {
  let number = seed * 7919 + 1;
  const random = () => {
    number = (number * 48_271) % 2_147_483_647;
    return number / 2_147_483_647;
  };
  const below = (end: number) => Math.floor(random() * end);
  return { random, below, oneOf: <T>(list: readonly T[]): T => list[below(list.length)] };
}
