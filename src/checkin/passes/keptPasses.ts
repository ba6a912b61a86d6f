import dayjs from 'dayjs';
import type { BoardingPassRecord, CheckinSegment } from '../../gateway/checkinRecords';
import { now } from '../../platform/clock';
import { files } from '../../platform/files';
import { isList, isRecord, storage } from '../../platform/storage';
import { appConstants } from '../../store/appConstants';
import { readDate, rewriteDate } from '../../ui/dateUtils';

/** The boarding passes on the phone, the oldest first */
export const keptPasses = storage.record('boardingPassList', isList<BoardingPassRecord>);

const DAY = 'DD/MM/YYYY';

const arrivalOf = ({ fligthInformation }: BoardingPassRecord) => readDate(fligthInformation?.arrivalDate ?? '', DAY);

/** Nobody loses a pass because it doesn't say when its flight arrives: the flight does. */
export function datedPass(pass: BoardingPassRecord, flight?: CheckinSegment): BoardingPassRecord {
  if (arrivalOf(pass).isValid()) return pass;
  const arrivalDate = rewriteDate(flight?.arrDateTime ?? '', 'DD.MM.YYYY', DAY);
  return { ...pass, fligthInformation: { ...pass.fligthInformation, arrivalDate } };
}

/** A pass is of use until some days after the flight. One that doesn't say when that was shows no longer. */
export function isOfUse(pass: BoardingPassRecord): boolean {
  const { cacheTime, timeType } = appConstants.boardingPassTimeLimit;
  const arrival = arrivalOf(pass);
  return arrival.isValid() && arrival.add(cacheTime, timeType).isAfter(dayjs(now()), 'day');
}

/** Pictures of barcodes as Base64 text, by what the barcode says */
export type BarcodePictures = Partial<Record<string, string>>;

/** Beside the passes, which stay as they were issued */
export const barcodePictures = storage.record('barcodePictures', isRecord<BarcodePictures>);

/** How PNG begins. A network that wants somebody to sign in answers with a page of its own. */
const PNG = 'iVBORw0K';

/** Gives nothing where it can't be had. */
export async function fetchPicture(link: string): Promise<string | undefined> {
  const picture = await files.readBase64(link).catch(() => '');
  return picture.startsWith(PNG) ? picture : undefined;
}
