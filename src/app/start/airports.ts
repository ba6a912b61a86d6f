import type { Port } from '../../gateway/contentRecords';
import { getCityNameByCode } from '../../texts/portNames';

type Names = Partial<Omit<Port, 'code'>>;

/** The place under the new names, as far as they're texts and not empty */
const renamed = <Place extends Names>(place: Place, names: Names): Place => ({
  ...place,
  ...Object.fromEntries(Object.entries(names).filter(([, name]) => name && typeof name === 'string')),
});

/** The airports under the content service's names, as far as it has some */
export const modifyPorts = (ports: Port[], cmsPortNames: Port[]): Port[] =>
  ports.map((port) =>
    cmsPortNames
      .filter(({ code }) => code === port.code)
      .reduce(
        (named, { portName, cityName, countryName }) => renamed(named, { portName, cityName, countryName }),
        port,
      ),
  );

/** Places to fly from or to, named after their airports and in the order of their cities */
export function modifyPortMatrix<Place extends { port: string }>(places: Place[], ports: Port[]): (Place & Names)[] {
  const city = new Map(places.map(({ port }) => [port, getCityNameByCode(ports, port).toLowerCase()]));
  const byCity = (one: Place, other: Place) => {
    const [first = '', second = ''] = [city.get(one.port), city.get(other.port)];
    return first < second ? -1 : Number(first > second);
  };
  return [...places]
    .sort(byCity)
    .map((place) =>
      ports
        .filter(({ code }) => code === place.port)
        .reduce<Place & Names>(
          (named, { portName, cityName, countryName, country }) =>
            renamed(named, { portName, cityName, countryName, country }),
          place,
        ),
    );
}
