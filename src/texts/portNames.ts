import type { Port } from '../gateway/contentRecords';

const nameFrom =
  (name: 'cityName' | 'portName') =>
  (ports: readonly Port[], code = ''): string =>
    ports.find((port) => port.code === code)?.[name] ?? '';

/** Of an airport's code; the empty text where no airport has it */
export const getCityNameByCode = nameFrom('cityName');
export const getPortNameFromCode = nameFrom('portName');

/** The city as travellers read it: an airport that nobody has named shows its code */
export const cityOrCode = (ports: readonly Port[], code = ''): string => getCityNameByCode(ports, code) || code;
