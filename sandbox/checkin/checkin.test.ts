import { afterAll, beforeEach, expect, test } from 'vitest';
import type { CheckinPassenger, ExpectedSeat } from '../../src/gateway/checkinRecords.ts';
import { settings } from '../../src/platform/settings.ts';
import { askAirline } from '../askAirline.ts';
import { startSandbox } from '../startSandbox.ts';

type Listed = CheckinPassenger & { seatInfo: { seatNumber: string }[] };

const airline = await startSandbox();
const ask = askAirline(airline.url);
afterAll(airline.stop);
beforeEach(() => airline.reset({ now: '2030-03-04T12:00' }));

type Documents = Record<string, Record<string, string>[]>;

/** Opens the check-in of a booking's first flight. */
async function open(bookingId: string, surname: string) {
  const { data, headers } = await ask('POST /booking/retrieve', { body: { bookingId, surname, recalculate: false } });
  const conversation = headers.get('x-conversation-token') ?? '';
  const segmentId: string = data.flights[0].segments[0].id;
  const send = (request: string, body?: unknown) =>
    ask(request.replace('{leg}', segmentId), { body, conversation, headers: { 'X-Currency': 'EUR' } });
  const passengers = async (): Promise<Listed[]> => (await send('GET /checkin/availablePassengers/{leg}')).data;
  return {
    segmentId,
    send,
    passengers,
    /** With the seats that are proposed */
    async ready() {
      const all = await passengers();
      const unseated = all.filter(({ seatInfo, passengerType }) => !seatInfo.length && passengerType !== 'INFT');
      const proposed: ExpectedSeat[] = unseated.length
        ? (await send('POST /checkin/expectedSeats/{leg}', unseated)).data
        : [];
      return all.map((one) => {
        const seat = proposed.find(({ passenger }) => passenger?.id === one.id)?.seat;
        return seat ? { ...one, seatInfo: [{ ...seat, expectedSeat: true }] } : one;
      });
    },
    perform: (list: Listed[], documents: Documents = {}) =>
      send('POST /checkin/perform', {
        segmentId,
        passengerInfoList: list.map((one) => ({
          documentList: documents[one.id] ?? [],
          addressList: [{ lines: [''] }],
          passengerInformation: one,
        })),
      }),
    passes: (passengerList: Listed[]) => send('POST /checkin/boardingpass', { segmentId, passengerList }),
  };
}

const message = ({ data }: Awaited<ReturnType<typeof ask>>): string => data.detail.message;
const seatsOf = (list: Listed[]) => list.map(({ seatInfo }) => seatInfo[0]?.seatNumber);

test('unpaid services go one by one, and the next flight alone is open', async () => {
  const { send, segmentId } = await open('OWE222', 'DOE');
  const remove = (more: object) => send('DELETE /ssrs', { segmentId, passengerId: '1', quantity: 1, ...more });
  await Promise.all([remove({ ssrCode: 'SEAT', seatNumber: '12A' }), remove({ ssrCode: 'XBAG', explanation: '20KG' })]);
  expect(airline.state().bookings.OWE222).toMatchObject({
    needPayment: false,
    specialRequests: { [`1_${segmentId}`]: [{ code: 'WFHM' }] },
  });
  const flights = (await send('GET /checkin/availableFlights')).data;
  expect(flights).toEqual([
    {
      id: segmentId,
      depPort: 'TUN',
      arrPort: 'CDG',
      depDateTime: '05.03.2030 07:10:00',
      arrDateTime: '05.03.2030 09:45:00',
      airline: 'QV',
      flightNumber: '401',
      aircraft: { type: 'A320' },
    },
  ]);

  const later = await open('MNG111', 'LOPEZ');
  expect((await later.send('GET /checkin/availableFlights')).data).toEqual([]);
  expect(message(await later.send('GET /checkin/availablePassengers/{leg}'))).toBe(
    'Flight is not available for checkin',
  );
  const counter = await open('DSK444', 'LOPEZ');
  expect((await counter.send('GET /checkin/availablePassengers/{leg}')).data.error).toBe(
    'GET_EXPECTED_SEAT_SEAT_EMPTY_ERROR',
  );
});

test('a family gets seats side by side, and holds them once it has checked in', async () => {
  const { ready, perform, passengers, passes, send } = await open('CHK111', 'LOPEZ');
  const [carlos, maria, lucia, leo] = await ready();
  const seats = seatsOf([carlos, maria, lucia]);
  expect(seats.join(' ')).toMatch(/^(\d+)A \1B \1C$|^(\d+)D \2E \2F$/);
  expect(seatsOf(await ready())).toEqual([...seats, undefined]);
  expect(seatsOf(await passengers())).toEqual([undefined, undefined, undefined, undefined]);

  expect(message(await perform([leo]))).toBe('Parent of the infant has not checked-in yet');
  const elsewhere = { ...carlos, seatInfo: [{ seatNumber: '20A' }] };
  expect(message(await perform([elsewhere, maria]))).toBe('The seat {0} is not free');
  const everybody = [carlos, maria, lucia, leo];
  for (const _ of [1, 2]) {
    expect((await perform(everybody)).data.checkinInformationList).toEqual([
      { passenger: { id: '1' }, boardingCardPrintable: true },
      { passenger: { id: '2' }, boardingCardPrintable: false },
      { passenger: { id: '3' }, boardingCardPrintable: false },
      { passenger: { id: '2INFT' }, boardingCardPrintable: false },
    ]);
  }
  expect((await passengers()).map(({ isChecked }) => isChecked)).toEqual([true, true, true, true]);
  expect(seatsOf(await passengers())).toEqual([...seats, undefined]);
  expect((await send('GET /booking/retrieve')).data.specialRequests).toEqual({});
  expect(message(await passes([carlos, maria]))).toMatch(/^Boarding card for not checkedin passengers/);

  // Nobody else can have them any more
  const neighbours = await open('ADT555', 'LOPEZ');
  const { cabins } = (await neighbours.send('GET /ssrs/seatMap/{leg}')).data;
  const taken = cabins[0].rows.flatMap((row: { seats: { seatNumber: string; status: string }[] }) =>
    row.seats.filter(({ seatNumber }) => seats.includes(seatNumber)),
  );
  expect(taken.map(({ status }: { status: string }) => status)).toEqual(['C', 'C', 'C']);
  const [first] = await neighbours.ready();
  expect(message(await neighbours.perform([{ ...first, seatInfo: [{ seatNumber: seats[0] }] }]))).toBe(
    'The seat {0} is not free',
  );
});

test('a bought seat takes the place of the proposed one, once it is paid', async () => {
  const { ready, perform, send, segmentId } = await open('ADT555', 'LOPEZ');
  const [carlos] = await ready();
  await send('POST /ssrs/batch', [{ segmentId, passengerId: '1', ssrCode: 'SEAT', quantity: 1, seatNumber: '20A' }]);
  const moved = { ...carlos, seatInfo: [{ seatNumber: '20A' }] };
  expect(message(await perform([moved]))).toBe('Pax has non ticketed seat ssr');
  await send('POST /payment/initializePayment', {
    productNo: 'ADT555',
    operation: 'SellPnr',
    otherPayment: { amount: 9.5 },
  });
  airline.pay('APPROVED');
  expect(message(await perform([carlos]))).toBe('The seat {0} is not free');
  expect((await perform([moved])).data.checkinInformationList).toMatchObject([{ boardingCardPrintable: true }]);
});

test('who has checked in, who can’t, and who still may', async () => {
  const { passengers, perform } = await open('MIX666', 'DOE');
  const all = await passengers();
  expect(all.map(({ isElligibleForCheckin, isChecked }) => [isElligibleForCheckin, isChecked])).toEqual([
    [false, false],
    [true, true],
    [true, false],
  ]);
  expect(message(await perform([all[0]]))).toBe('You are not allowed to checkin');
});

test('each nationality shows its documents, and the booking keeps them', async () => {
  const { ready, perform, passengers, send, segmentId } = await open('ALG333', 'MARTIN');
  expect((await send('GET /checkin/availableFlights')).data).toMatchObject([{ apisRequired: true }]);
  const asked = async (nationality: string) =>
    (await send('POST /checkin/retrieveApisFields', { segmentId, nationality })).data.map(
      ({ code }: { code: string }) => code,
    );
  expect([await asked('FR'), await asked('DE'), await asked('DZ')]).toEqual([
    ['PASSPORT', 'VISA', 'PASSPORT'],
    ['PASSPORT'],
    [],
  ]);

  const [paul, , anna, yacine] = await ready();
  expect(paul.documents).toBeUndefined();
  expect(anna.documents).toMatchObject([
    { docType: 'PASSPORT', docHolderNationality: 'DEU', docExpireDate: '04.03.2035' },
  ]);
  const passport = {
    docType: 'PASSPORT',
    docId: 'P1',
    docExpireDate: '04.03.2035',
    docIssueLocation: 'FRA',
    docHolderNationality: 'FRA',
    birthDate: '04.03.2000',
    title: 'M',
  };
  const confirmed = { ...paul, nationality: 'FRA', title: 'M' };
  expect((await perform([confirmed], { 1: [passport] })).data).toMatchObject({
    error: 'ERR007',
    detail: { args: ['docId'] },
  });
  const documents = { 1: [passport, { ...passport, docType: 'VISA', docId: 'V1' }] };
  expect((await perform([confirmed, yacine], documents)).status).toBe(200);
  expect((await passengers())[0].documents).toMatchObject([
    { docType: 'PASSPORT', docId: 'P1', docEffectiveDate: '' },
    { docType: 'VISA', docId: 'V1' },
  ]);
});

test('a pass names its passenger, and its barcode is a picture', async () => {
  const { ready, perform, passes } = await open('ADT555', 'LOPEZ');
  const [carlos, , rosa] = await ready();
  await perform([carlos, rosa]);
  const { data } = await passes([rosa, carlos]);
  expect(data).toMatchObject([
    { passengerName: 'LOPEZ/ROSA', bookingId: 'ADT555', seatName: rosa.seatInfo[0].seatNumber },
    {
      passengerName: 'LOPEZ/CARLOS',
      fligthInformation: {
        airlineCode: 'QV',
        flightNo: '401',
        departureLocation: { cityName: 'Tunis' },
        arrivalLocation: { cityName: 'Paris' },
        departureDate: '05/03/2030',
        departureTime: '07:10',
        arrivalDate: '05/03/2030',
        arrivalTime: '09:45',
      },
    },
  ]);
  const text = btoa(data[0].barcodeData).replaceAll('/', '%2F');
  const picture = (key: string) =>
    fetch(`${airline.url}/pax-gateway/ticket/barcode/AZTEC/${text}/?key=${key}&width=300&height=300`);
  expect((await picture('')).status).toBe(401);
  const answer = await picture(settings.keys.gatewayIos);
  expect(answer.headers.get('content-type')).toBe('image/png');
  const bytes = Buffer.from(await answer.arrayBuffer());
  expect(bytes.subarray(1, 4).toString()).toBe('PNG');
  expect(bytes.readUInt32BE(16)).toBeGreaterThan(250);
});
