import type { Port } from '../../gateway/contentRecords';
import { isRecord } from '../../platform/storage';
import { translate } from '../../texts/localization';
import { setEntry } from '../flights/setEntry';
import type { ChosenPort, PortSelectionType } from './portSlice';

/** An airport that can be chosen */
export type PickerPort = ChosenPort & { port: string };

/** A part of the picker's list */
export type PortSection = {
  /** Its title, as it's shown */
  key: string;
  data: PickerPort[];
  /** False while a search hides it */
  isDisplay: boolean;
  showStar: boolean;
};

export type PortSections = [recent: PortSection, favourite: PortSection, all: PortSection];

/** What the picker shows, by pair of airports. Until a departure is chosen, there's nowhere to go. */
export type ShowPortList = { departure: PortSections[]; return?: PortSections[] };

/** By pair of airports; none before they're loaded */
export const sectionsOf = (lists: ShowPortList | [], type: PortSelectionType): PortSections[] =>
  ('departure' in lists && lists[type]) || [];

const isSection = (value: unknown): boolean => isRecord<PortSection>(value) && Array.isArray(value.data);

const isListOfSections = (value: unknown): boolean =>
  Array.isArray(value) && value.every((three) => Array.isArray(three) && three.length === 3 && three.every(isSection));

export const isShowPortList = (value: unknown): value is ShowPortList =>
  isRecord<ShowPortList>(value) && isListOfSections(value.departure) && isListOfSections(value.return ?? []);

export const getPortObjectByCodeFromShowList = (
  list: readonly PickerPort[] | undefined,
  code: string | undefined,
): PickerPort | undefined => list?.find(({ port }) => port === code);

/** The same for the airports of the reference data */
export const getPortObjectByCode = (ports: readonly Port[], code: string): Port | undefined =>
  ports.find((port) => port.code === code);

export const isPortInPortList = (list: readonly PickerPort[], { port }: ChosenPort): boolean =>
  getPortObjectByCodeFromShowList(list, port) !== undefined;

/** Those of the list that are among the places, in the places' order */
const inOrderOf = (places: readonly { port: string }[], list: readonly PickerPort[]): PickerPort[] =>
  places.flatMap(({ port }) => getPortObjectByCodeFromShowList(list, port) ?? []);

/** The list with stars at the favourites. An airport that keeps its star, or its lack of one, stays the same record. */
export const generateStarredArray = (list: readonly PickerPort[], favourites: readonly PickerPort[]): PickerPort[] =>
  list.map((port) => {
    const starred = isPortInPortList(favourites, port);
    return Boolean(port.starred) === starred ? port : { ...port, starred };
  });

const recentSection = (data: PickerPort[]): PortSection => ({
  key: translate('port_recent'),
  data,
  isDisplay: true,
  showStar: false,
});

const starredSections = (favourites: PickerPort[], all: PickerPort[]): [favourite: PortSection, all: PortSection] => {
  const shown = { isDisplay: true, showStar: true };
  return [
    { key: translate('port_favourite'), data: generateStarredArray(favourites, favourites), ...shown },
    { key: translate('port_all_airports'), data: generateStarredArray(all, favourites), ...shown },
  ];
};

/** The same favourites and recent airports, above these */
const withAll = ([recent, favourite]: PortSections, all: PickerPort[]): PortSections => [
  recentSection(recent.data),
  ...starredSections(favourite.data, all),
];

export const newShowPortList = (portMatrix: PickerPort[], count: number): ShowPortList => ({
  departure: Array.from({ length: count }, () => [recentSection([]), ...starredSections([], portMatrix)]),
});

/** The stored lists with today's network, names and titles */
export const checkShowPortList = (stored: ShowPortList, portMatrix: PickerPort[]): ShowPortList => ({
  ...stored,
  departure: stored.departure.map(([recent, favourite]) => [
    recentSection(inOrderOf(recent.data, portMatrix)),
    ...starredSections(inOrderOf(favourite.data, portMatrix), portMatrix),
  ]),
});

/** The lists with the places that a departure leads to, as its arrivals */
export function withArrivals(lists: ShowPortList, index: number, places: PickerPort[]): ShowPortList {
  const [recent, favourite] = lists.departure[index];
  const arrivals: PortSections = [
    recentSection(inOrderOf(places, recent.data)),
    ...starredSections(inOrderOf(places, favourite.data), places),
  ];
  return { ...lists, return: setEntry(lists.return ?? [], index, arrivals) };
}

const maxRecent = 3;

/** A chosen airport comes first among the recent departures, if it's one. One that's among them keeps its place. */
export const addRecent = (lists: ShowPortList, { port }: ChosenPort): ShowPortList => ({
  ...lists,
  departure: lists.departure.map(([recent, favourite, all]) => {
    const found = getPortObjectByCodeFromShowList(all.data, port);
    const isNew = found && !isPortInPortList(recent.data, found);
    return [recentSection(isNew ? [found, ...recent.data].slice(0, maxRecent) : recent.data), favourite, all];
  }),
});

/** The recent arrivals are those recent departures that can be reached. */
export const withRecentArrivals = (lists: ShowPortList, reachable: PickerPort[][]): ShowPortList => ({
  ...lists,
  return: lists.return?.map(([, favourite, all], index) => {
    const recent = inOrderOf(reachable[index] ?? all.data, lists.departure[index][0].data);
    return [recentSection(recent), favourite, all];
  }),
});

/**
 * Makes an airport the first of the favourites, or no longer one. From the arrivals, it changes the departures'
 * favourites too, if flights leave from there.
 */
export function toggleFavourite(lists: ShowPortList, type: PortSelectionType, port: PickerPort): ShowPortList {
  const isFavourite = lists[type]?.some(([, favourite]) => isPortInPortList(favourite.data, port));
  const toggled = ([recent, favourite, all]: PortSections, added: PickerPort | undefined): PortSections => {
    const others = favourite.data.filter((other) => other.port !== port.port);
    return [recent, ...starredSections(isFavourite || !added ? others : [added, ...others], all.data)];
  };
  return {
    departure: lists.departure.map((sections) =>
      toggled(sections, getPortObjectByCodeFromShowList(sections[2].data, port.port)),
    ),
    return: type === 'return' ? lists.return?.map((sections) => toggled(sections, port)) : lists.return,
  };
}

/** In small letters and without accents, which few people type */
const plain = (text = ''): string =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();

/** Only the airports whose code or name holds the text. An empty text brings everything back. */
export function searchSections(sections: PortSections, all: PickerPort[], text: string): PortSections {
  const [recent, favourite, every] = withAll(sections, all);
  const searched = plain(text);
  const found = ({ port, portName, cityName }: PickerPort) =>
    [port, portName, cityName].some((name) => plain(name).includes(searched));
  return [
    { ...recent, isDisplay: !text },
    { ...favourite, isDisplay: !text },
    { ...every, data: every.data.filter(found) },
  ];
}

/** The lists as they were before a search */
export const restoreShowPortList = (
  lists: ShowPortList,
  portMatrix: PickerPort[],
  reachable: PickerPort[][],
): ShowPortList => ({
  departure: lists.departure.map((sections) => withAll(sections, portMatrix)),
  return: lists.return?.map((sections, index) => withAll(sections, reachable[index] ?? sections[2].data)),
});
